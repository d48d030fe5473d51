namespace Zestova.Game.WorldMap;

/// <summary>What comes after the second world is still being painted: its picture hangs from a balloon and drifts about.</summary>
public sealed class ComingSoonSign : Button
{
    // Whoever is far from the end of the second world doesn't see yet that there is one.
    private const int KeysToSee = 90;

    public ComingSoonSign(int world) : base(static () => UIController.Instance.InitComingSoon())
    {
        var balloon = new Figure("life/sign-soon", "sway") { Zoom = 0.8f };
        Size = balloon.Size * balloon.Zoom;
        IsActive = DataManager.GetWorldMapKeys(world) >= KeysToSee;
        Children.Add(balloon);
        Components.Add(new AnimFly { Reach = 0.2f });
    }

    protected override void OnShown() => Get<AnimFly>()!.SetPosRanDom();
}
