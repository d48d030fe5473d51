namespace Zestova.Game.Startup;

/// <summary>Whatever lives as long as the program, in the order in which it begins. Other services make themselves when they are first asked for.</summary>
public static class GameServices
{
    public static void Start()
    {
        // The first scene comes again when another save takes the place of this one.
        if (SkeletonIRVExample.IsInstanced) return;
        // First the connection: others ask whether there is one.
        Services.Add(new LocalServer());
        Services.Add(new SkeletonIRVExample());
        Services.Add(new SocialDataManager());
        Services.Add(new GameSocketManager());
        Login.Network ??= new SocialPlatformManager();
        Services.Add(new AllAdsController());
        Services.Add(new AddScorePiggy());
        Services.Add(new SaveNotice());
        _ = MyFirebase.Instance;
        Window.Current?.ShowIcon("title/icon");
        if (Window.Current is not null) Audio.Open();
        _ = AudioManage.instance;
        _ = GameController.Instance;
        _ = EffectController.Instance;
        _ = LoadingNew.Instance;
    }
}
