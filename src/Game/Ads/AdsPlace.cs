namespace Zestova.Game.Ads;

/// <summary>Tells from which screens an ad was asked for: "Map_BuyHeart_Reward_PopupHeart".</summary>
internal static class AdsPlace
{
    // By the class of the screen; the last open one of the list stands in front.
    private static readonly (string Screen, string Prefix)[] screens =
    [
        (nameof(PopupUpgrade), "Upgrade_"),
        (nameof(SpinWheel), "SpinWell_"),
        (nameof(LevelScreen), "SelectLevel_"),
        (nameof(PauseGameControll), "Pausegame_"),
        (nameof(GameLost), "GameLost_"),
        (nameof(NeedBuyCus), "NeedBuyCus_"),
        (nameof(NeedBuyTimes), "NeedBuyTime_"),
        (nameof(UIBoostInfo), "BuyBoost_"),
        (nameof(PopupHeart), "BuyHeart_"),
    ];

    public static string WithScreens(string place)
    {
        var open = App.Stage.Root.FindAll<Component>().Where(static screen => screen.Node.IsAwake).Select(static screen => screen.GetType().Name).ToHashSet();
        foreach (var (screen, prefix) in screens)
        {
            if (open.Contains(screen)) place = prefix + place;
        }
        return GameSetting.ItemIdOrvaneSDK() + place;
    }
}
