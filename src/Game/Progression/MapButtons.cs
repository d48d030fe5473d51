namespace Zestova.Game.Progression;

/// <summary>The buttons of the map, those at the edge of their group first. A new feature adds its line here, and nothing else.</summary>
public static class MapButtons
{
    public static IReadOnlyList<MapButton> All { get; } =
    [
        new("tasks", MapCorner.Today, nameof(UIController.InitDailyTask)),
        new("season", MapCorner.Today, nameof(UIController.InitSSP)) { Level = GameSetting.LEVEL_UNLOCK_SSP },
        new("festival", MapCorner.Today, nameof(UIController.InitFoodFest)) { Level = 25, Left = static () => new Deadline(PlayerPrefKey.TIME_END_FOODFEST).Left },
        new("tournament", MapCorner.Today, nameof(UIController.InitPopupTournament)) { Level = GameSetting.LevelOpenEvent, When = static () => GameSetting.EventInfo.id != 0 },

        new("settings", MapCorner.Offers, nameof(UIController.InitSetting)),
        new("piggy", MapCorner.Offers, nameof(UIController.InitPiggyBank)) { Level = GameSetting.LEVEL_UNLOCK_PIGGY_BANK, Left = static () => new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK).Left },
        new("exchange", MapCorner.Offers, nameof(UIController.InitExchangeCoinShop)) { Left = static () => ExchanceCoinShop.Left },
        new("video", MapCorner.Offers, nameof(UIController.InitPopupWatchAds)) { Level = 6, When = static () => GameSetting.IDWorldMap == 1 },
        new("kit", MapCorner.Offers, nameof(UIController.InitPopupStarter_Kits)) { Level = GameSetting.LEVEL_UNLOCK_STARTER_KITS },
        new("first", MapCorner.Offers, nameof(UIController.InitFirstPurchaseEvent)) { When = static () => DataManager.m_DataCurrency.FPE_CLAIM.Length == 0 },

        new("map", MapCorner.Journey) { Tapped = UIMapHandle.OnShowPopupWorldMap },
        new("wheel", MapCorner.Journey, nameof(UIController.InitPopupSpinWheel)),

        new("shop", MapCorner.MyThings, nameof(UIController.InitPopupShop)) { Tapped = static () => StoreDoor.Open(TAB_IAP.BUNDLES) },
        new("decorate", MapCorner.MyThings) { Tapped = AreaDoor.Open },
        new("backpack", MapCorner.MyThings, nameof(UIController.InitBackpack)),
        new("achievements", MapCorner.MyThings, nameof(UIController.InitPopupUIAchievements)),
        new("team", MapCorner.MyThings, nameof(UIController.InitPopupUISocial)) { Tapped = UIMapHandle.OnShowUISocial },
        new("mail", MapCorner.MyThings, nameof(UIController.InitUIMailbox)) { Waiting = static () => Mails.Unread },
    ];
}
