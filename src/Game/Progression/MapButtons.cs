namespace Zestova.Game.Progression;

/// <summary>The buttons of the map, those at the edge of their group first. A new feature adds its line here.</summary>
public static class MapButtons
{
    public static IReadOnlyList<MapButton> All { get; } =
    [
        new("tasks", MapCorner.Today, nameof(UIController.InitDailyTask)) { Waiting = static () => Claims.Tasks, Pace = 3 },
        new("mail", MapCorner.Today, nameof(UIController.InitUIMailbox)) { Waiting = static () => Mails.Waiting },
        new("season", MapCorner.Today, nameof(UIController.InitSSP))
        {
            Level = GameSetting.LEVEL_UNLOCK_SSP,
            Left = static () => Season.Left,
            HasNews = static () => Season.HasGifts,
        },
        new("festival", MapCorner.Today, nameof(UIController.InitFoodFest))
        {
            Level = Festival.FirstLevel,
            When = static () => Festival.HasBoxesLeft,
            Left = static () => Festival.End.Left,
            CountsBegunDay = true,
            Waiting = static () => Claims.FestivalBoxes,
        },
        new("tournament", MapCorner.Today)
        {
            Level = GameSetting.LevelOpenEvent,
            When = static () => Tournament.IsShown,
            Plate = static () => Tournament.Time,
            HasNews = static () => Tournament.HasPrize,
            Tapped = Tournament.Open,
        },

        new("settings", MapCorner.Offers, nameof(UIController.InitSetting)),
        new("piggy", MapCorner.Offers, nameof(UIController.InitPiggyBank))
        {
            Level = GameSetting.LEVEL_UNLOCK_PIGGY_BANK,
            When = static () => !DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY),
            Left = static () => OfferTimes.Piggy.Left,
            CountsBegunDay = true,
            Amount = static () => OfferTimes.PiggyGems,
            AmountIcon = "ui/icons/gem",
            AmountWords = static () => OfferTimes.IsPiggyFull ? Texts.Of("PiggyBank/Full") : null,
        },
        new("exchange", MapCorner.Offers, nameof(UIController.InitExchangeCoinShop)) { Left = static () => ExchanceCoinShop.Left },
        new("video", MapCorner.Offers)
        {
            Level = 6,
            When = static () => OfferTimes.HasVideos,
            Tapped = FreeVideos.Open,
            Plate = static () => FreeVideos.Next.Text,
            PlateIcon = static () => FreeVideos.Next.Icon,
        },
        new("kit", MapCorner.Offers, nameof(UIController.InitPopupStarter_Kits))
        {
            Level = GameSetting.LEVEL_UNLOCK_STARTER_KITS,
            When = static () => Table.UnlockButton.Value.StarterKit != 0,
            Pace = 6,
        },
        new("helper", MapCorner.Offers, nameof(UIController.InitHelperPack))
        {
            When = static () => BoosterRow.IsUnlocked(Booster.CoolPans) && BoosterRow.Owned(Booster.CoolPans) == 0,
        },
        new("first", MapCorner.Offers, nameof(UIController.InitFirstPurchaseEvent))
        {
            When = static () => DataManager.m_DataCurrency.FPE_CLAIM.Length == 0,
            HasNews = static () => DataManager.m_DataCurrency.TotalPurchases > 0,
            Pace = 5,
        },

        new("map", MapCorner.Journey) { Tapped = UIMapHandle.OnShowPopupWorldMap },
        new("wheel", MapCorner.Journey, nameof(UIController.InitPopupSpinWheel)) { Waiting = static () => LuckyWheel.FreeLeft },

        new("shop", MapCorner.MyThings)
        {
            Tapped = static () => StoreDoor.Open(TAB_IAP.BUNDLES),
            HasGift = static () => OfferTimes.HasGift,
        },
        new("decorate", MapCorner.MyThings) { Tapped = AreaDoor.Open },
        new("team", MapCorner.MyThings)
        {
            Tapped = UIMapHandle.OnShowUISocial,
            // Lives are taken in the team's chat: without a team they wait for the next one.
            Waiting = static () => DataLoginUtils.SyncTeamId > 0 ? Mails.LivesWaiting : 0,
        },
        // What waits in it waits behind it.
        new("menu", MapCorner.MyThings)
        {
            Tapped = static () => ButtonMap.Instance?.ToggleMenu(),
            Sound = null,
            Waiting = static () => Claims.Achievements,
            Pace = 3,
        },
        new("achievements", MapCorner.MyThings, nameof(UIController.InitPopupUIAchievements))
        {
            IsInMenu = true,
            Waiting = static () => Claims.Achievements,
            Pace = 3,
        },
        new("backpack", MapCorner.MyThings)
        {
            IsInMenu = true,
            Amount = static () => ButtonBoot.Landed,
            Tapped = static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnBackpack),
        },
    ];
}
