namespace Zestova.Game.Ads;

/// <summary>Tells from which screens an ad was asked for: "Map_BuyHeart_Reward_PopupHeart".</summary>
internal static class AdsPlace
{
    // By the class of the screen; the last open one of the list stands in front.
    private static readonly (string Screen, string Prefix)[] screens =
    [
        ("PopupUpgrade", "Upgrade_"),
        ("SpinWheel", "SpinWell_"),
        ("LevelScreen", "SelectLevel_"),
        ("PauseGameControll", "Pausegame_"),
        ("GameLost", "GameLost_"),
        ("NeedBuyCus", "NeedBuyCus_"),
        ("NeedBuyTimes", "NeedBuyTime_"),
        ("UIBoostInfo", "BuyBoost_"),
        ("PopupHeart", "BuyHeart_"),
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
