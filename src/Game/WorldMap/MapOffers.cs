namespace Zestova.Game.WorldMap;

/// <summary>
/// Offers and events that open by themselves on the map. Each has its own rule, but at most one opens each time the player comes there;
/// the others wait for the next time.
/// </summary>
internal static class MapOffers
{
    private static readonly Func<bool>[] turns = [CustomerAds, FeaturePack, FirstPurchase, SeasonPass, Tournament, FoodFestival, PiggyBank];

    private static int Level => GameData.OnGetLevel(1);

    // Which offer's turn it is; kept between starts. Some offers have a reason to open every time, and without turns the others would never be seen.
    private static int Turn
    {
        get => DataUtils.GetInt(PlayerPrefKey.OfferTurn) % turns.Length;
        set => DataUtils.SetInt(PlayerPrefKey.OfferTurn, value);
    }

    /// <summary>Tests of other things set it: nothing opens by itself then.</summary>
    internal static bool AreOff { get; set; }

    // The map goes on to the party at the world's end.
    private static bool IsPartyDue => !GameSetting.isFirstTimeLoginGame && Gates.IsWorldDone(GameSetting.IDWorldMap);

    /// <summary>Tells what was lost, or opens the next one that is due if the player wasn't interrupted yet. False when there is none.</summary>
    public static bool ShowNext()
    {
        if (LostLife()) return true;
        if (AreOff || IsPartyDue || UIMapHandle.Instance is { WasInterrupted: true } || !(NoAds() || InTurn())) return false;
        UIMapHandle.Instance?.WasInterrupted = true;
        return true;
    }

    /// <summary>Tells of an achievement that can be claimed, or of an upgrade that is done. False when there is nothing to tell.</summary>
    public static bool ShowNews() => (!AreOff && Achievement()) || Upgrade();

    private static bool InTurn()
    {
        // Each day begins with its gift.
        if (DailyBonus()) return true;
        // What was won shouldn't wait behind an offer: the festival ends.
        if (Festival.HasNewBox && FoodFestival()) return true;
        // Points count from the invitation on: it doesn't wait for its turn.
        if (!Events.Tournament.IsJoined && Tournament()) return true;
        for (var tried = 0; tried < turns.Length; tried++)
        {
            var offer = turns[Turn++];
            if (offer()) return true;
        }
        return false;
    }

    private static bool Open(Action open)
    {
        open();
        return GoOnAfterwards();
    }

    // When the screen that has just opened closes, the map goes on to the next thing.
    private static bool GoOnAfterwards()
    {
        UIController.Instance.Newest?.Closed += static () => UIMapHandle.Instance?.RefreshShowPopup();
        return true;
    }

    /// <summary>Opens what costs money: the next one of its kind waits for some shifts.</summary>
    private static bool Sell(Action open)
    {
        IAPControler.Offered();
        return Open(open);
    }

    /// <summary>Opens it once, and leaves a mark.</summary>
    private static bool OpenOnce(string mark, Action open)
    {
        if (DataUtils.HasKey(mark) || !Open(open)) return false;
        DataUtils.SetString(mark, "Ok");
        return true;
    }

    // A shift that was left halfway before the last start has cost a life.
    private static bool LostLife() => GameSetting.isFirstTimeLoginGame && TopBar.TellOfLostLife() && GoOnAfterwards();

    // After an ad between two screens, now and then.
    private static bool NoAds()
    {
        if (ConnectDB.objIAP is not { } offer || DataManager.m_DataCurrency.IsFreeOfAds) return false;
        // What was shown to a beginner is forgotten until then.
        if (Level < offer.LevelUnlock) GameSetting.showNoAds = false;
        if (!GameSetting.showNoAds || !IAPControler.MayOffer || !AllAdsController.HasInterstitials || GameSetting.NoAdsCount != 0 || !Sell(UIController.Instance.InitNoAdsIAP)) return false;
        GameSetting.NoAdsCount = 1;
        return true;
    }

    // Whoever closes it without taking the present finds it again the next time the map opens.
    private static bool DailyBonus() => LoginBonus.IsDue && Open(UIController.Instance.InitDailyBonus);

    private static bool CustomerAds()
    {
        if (GameSetting.Per_customerAds_state != 1 || GameSetting.ShowCustomer_ads < GameSetting.Customerads_Num) return false;
        if (!Open(UIController.Instance.InitPopupCustomerAds)) return false;
        GameSetting.ShowCustomer_ads = 0;
        return true;
    }

    // Three packs follow each other, each for some hours. The store has them, too.
    private static bool FeaturePack()
    {
        if (!Packs.HasReachedFeature(DataUtils.GetInt(PlayerPrefKey.IDPack, 1))) return false;
        if (GameSetting.FeaturePack != 0 || !IAPControler.MayOffer || Packs.FeatureOnOffer() is not { } pack || !IAPControler.MayOfferAgain(pack)) return false;
        GameSetting.FeaturePack = 1;
        return Sell(UIController.Instance.InitFeaturePack);
    }

    private static bool FirstPurchase()
    {
        if (DataUtils.GetInt(PlayerPrefKey.OPEN_OFFER) <= 1 || !IAPControler.MayOffer) return false;
        DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 1);
        var isDue = GameConstan.HasInternet() && GameData.HasReached(FirstPurchaseController.FirstLevel) && DataManager.m_DataCurrency.FPE_CLAIM != "1";
        return isDue && Sell(UIController.Instance.InitFirstPurchaseEvent);
    }

    private static bool SeasonPass() =>
        PointSeasonPass.isUnlockNextLevel && Level >= GameSetting.LEVEL_UNLOCK_SSP && Open(UIController.Instance.InitSSP);

    // Once after a start; later its button on the map leads there. After the end the leaderboard shows where the prize is, until it is taken.
    private static bool Tournament()
    {
        var tournament = GameSetting.EventInfo;
        if (!GameData.HasReached(GameSetting.LevelOpenEvent) || tournament.id == 0 || tournament.status != 1 || !GameConstan.HasInternet()) return false;
        if (!Events.Tournament.HasPrize && !(GameSetting.isShowEvent && GameSetting.CheckTimeEvent())) return false;
        if (Events.Tournament.HasScore && GameSetting.ItemsLeaderB.Count == 0) return false;
        Open(Events.Tournament.HasScore ? UIController.Instance.InitPopupLeaderBroad : UIController.Instance.InitPopupTournament);
        GameSetting.isShowEvent = false;
        return true;
    }

    // First its invitation, then once a start, then for each box that was reached.
    private static bool FoodFestival()
    {
        if (Level < Festival.FirstLevel) GameSetting.OpenGame = false;
        if (Festival.Left == TimeSpan.Zero || Festival.Boxes.Count == 0) return false;
        var isInvited = Level >= Festival.FirstLevel && OpenOnce(PlayerPrefKey.ShowFoodFest, UIController.Instance.InitFoodFest);
        if (isInvited || (GameSetting.OpenGame && !DataUtils.HasKey(PlayerPrefKey.CLAIM_BOX_FOODFEST3) && Open(UIController.Instance.InitFoodFest)))
        {
            GameSetting.OpenGame = false;
            return true;
        }
        return Festival.HasNewBox && Open(UIController.Instance.InitFoodFest);
    }

    private static bool PiggyBank()
    {
        if (Level < GameSetting.LEVEL_UNLOCK_PIGGY_BANK || !IAPControler.MayOffer || DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY) || !OfferTimes.Piggy.IsAhead) return false;
        var gems = DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT);
        (string Mark, bool IsDue)[] marks =
        [
            (PlayerPrefKey.OPEN_PIGGY_FISRT, DataUtils.HasKey(PlayerPrefKey.UNLOCK_PIGGY)),
            (PlayerPrefKey.OPEN_PIGGY_MIN, gems >= GameSetting.GemPiggyMin),
            (PlayerPrefKey.OPEN_PIGGY_MAX, gems >= GameSetting.GemPiggyMax),
        ];
        if (!marks.Any(static mark => mark.IsDue && OpenOnce(mark.Mark, UIController.Instance.InitPiggyBank))) return false;
        IAPControler.Offered();
        return true;
    }

    /// <summary>Tells of a tier that was reached while a screen was open. The map doesn't go on by itself after it.</summary>
    public static void TellOfAchievement()
    {
        if (!AreOff && Achievements.HasNews) UIController.Instance.InitNotiAchievement();
    }

    // It covers nothing: the map goes on once it is read.
    private static bool Achievement()
    {
        if (!Achievements.HasNews) return false;
        UIController.Instance.InitNotiAchievement();
        UIMapHandle.Instance?.RefreshShowPopup();
        return true;
    }

    /// <summary>Puts an upgrade that has come into its kitchen, and shows it.</summary>
    public static bool Upgrade()
    {
        if (TimedUpgrades.Done(GameSetting.IDWorldMap) is not { } done || !TimedUpgrades.Finish(done)) return false;
        return Open(() => UIController.Instance.ShowUpgradeDone(done.IDItem, done.IDRes, isLevelScreen: false));
    }
}
