namespace Zestova.Game.WorldMap;

/// <summary>
/// What is offered by itself on the map, one window after the other.
/// Every offer and event has a rule of its own, and most have a mark that keeps them from coming on every visit.
/// </summary>
internal static class MapOffers
{
    // Those that haven't opened on this visit, in their order.
    private static List<Func<bool>> waiting = [];

    private static int Level => GameData.OnGetLevel(1);

    /// <summary>Tests of other things set it: nothing opens by itself then.</summary>
    internal static bool AreOff { get; set; }

    /// <summary>The player comes to the map, or a new day comes to him there: all have their turn.</summary>
    public static void Begin() => waiting = [NoAds, DailyBonus, CustomerAds, FeaturePack, FirstPurchase, SeasonPass, Tournament, FoodFestival, PiggyBank];

    /// <summary>The program has started. From the second time on the map may ask for a first purchase.</summary>
    public static void NoteStart() => DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, DataUtils.HasKey(PlayerPrefKey.OPEN_OFFER) ? 2 : 1);

    /// <summary>Tells what was lost, or opens the next one that is due. False when there is none.</summary>
    public static bool ShowNext() => LostLife() || (!AreOff && waiting.Find(static offer => offer()) is { } opened && waiting.Remove(opened));

    /// <summary>Tells of an achievement that can be claimed, or of an upgrade that is done. False when there is nothing to tell.</summary>
    public static bool ShowNews() => (!AreOff && Achievements.HasNews && Open(UIController.Instance.InitNotiAchievement)) || Upgrade();

    /// <summary>So that a rule is one line: it is due, and opens.</summary>
    public static bool Open(Action open)
    {
        open();
        return true;
    }

    /// <summary>Opens it once, and leaves a mark.</summary>
    private static bool OpenOnce(string mark, Action open)
    {
        if (DataUtils.HasKey(mark)) return false;
        open();
        DataUtils.SetString(mark, "Ok");
        return true;
    }

    // A shift that was left halfway before the last start has cost a life.
    private static bool LostLife() => GameSetting.isFirstTimeLoginGame && TopBar.TellOfLostLife();

    // Offers a game without ads: now and then, after an ad between two screens.
    private static bool NoAds()
    {
        if (DataManager.m_DataCurrency.IsFreeOfAds) return false;
        // A beginner isn't asked, and the ad that he has just seen is forgotten.
        if (Level < Table.NoAdsIAP.Value.LevelUnlock) GameSetting.showNoAds = false;
        if (!GameSetting.showNoAds || !AllAdsController.HasInterstitials || GameSetting.NoAdsCount != 0) return false;
        GameSetting.NoAdsCount = 1;
        return Open(UIController.Instance.InitNoAdsIAP);
    }

    // Whoever closes it without taking the present finds it again the next time the map opens.
    private static bool DailyBonus() => LoginBonus.IsDue && Open(UIController.Instance.InitDailyBonus);

    private static bool CustomerAds()
    {
        if (Table.CustomerAds[2].State != 1 || GameSetting.ShowCustomer_ads < Table.CustomerAds[1].State) return false;
        GameSetting.ShowCustomer_ads = 0;
        return Open(UIController.Instance.InitPopupCustomerAds);
    }

    // Three packs follow each other, and the last one stays, bought or not. The store has them, too.
    // When the time of one is over, the next may open in its place before its own level is reached.
    private static bool FeaturePack()
    {
        if (GameSetting.FeaturePack != 0 || !Packs.HasReachedFeature(DataUtils.GetInt(PlayerPrefKey.IDPack, 1)) || Packs.FeatureOnOffer() is null) return false;
        GameSetting.FeaturePack = 1;
        return Open(UIController.Instance.InitFeaturePack);
    }

    // Offers a gift for a first purchase: once after a start, until the gift was taken.
    private static bool FirstPurchase()
    {
        if (DataUtils.GetInt(PlayerPrefKey.OPEN_OFFER) <= 1) return false;
        DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 1);
        var isDue = GameConstan.HasInternet() && GameData.HasReached(FirstPurchaseController.FirstLevel) && DataManager.m_DataCurrency.FPE_CLAIM != "1";
        return isDue && Open(UIController.Instance.InitFirstPurchaseEvent);
    }

    private static bool SeasonPass() =>
        PointSeasonPass.isUnlockNextLevel && Level >= GameSetting.LEVEL_UNLOCK_SSP && Open(UIController.Instance.InitSSP);

    // After a start, and after each shift that was won: first the invitation, then how the player stands.
    // After the end the leaderboard shows where the prize is, until it is taken.
    private static bool Tournament()
    {
        var tournament = GameSetting.EventInfo;
        if (!GameData.HasReached(GameSetting.LevelOpenEvent) || tournament.id == 0 || tournament.status != 1 || !GameConstan.HasInternet()) return false;
        if (!Events.Tournament.HasPrize && !(GameSetting.isShowEvent && GameSetting.CheckTimeEvent())) return false;
        if (Events.Tournament.HasScore && GameSetting.ItemsLeaderB.Count == 0) return false;
        GameSetting.isShowEvent = false;
        return Open(Events.Tournament.HasScore ? UIController.Instance.InitPopupLeaderBroad : UIController.Instance.InitPopupTournament);
    }

    // The festival's window opens once as an invitation, then once a start, and again for each box that was reached.
    private static bool FoodFestival()
    {
        if (Level < Festival.FirstLevel) GameSetting.OpenGame = false;
        if (Festival.Left == TimeSpan.Zero) return false;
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
        if (Level < GameSetting.LEVEL_UNLOCK_PIGGY_BANK || DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY) || !OfferTimes.Piggy.IsAhead) return false;
        var gems = DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT);
        (string Mark, bool IsDue)[] marks =
        [
            (PlayerPrefKey.OPEN_PIGGY_FISRT, DataUtils.HasKey(PlayerPrefKey.UNLOCK_PIGGY)),
            (PlayerPrefKey.OPEN_PIGGY_MIN, gems >= Table.PiggyData.Value.GemPiggyMin),
            (PlayerPrefKey.OPEN_PIGGY_MAX, gems >= Table.PiggyData.Value.GemPiggyMax),
        ];
        return marks.Any(static mark => mark.IsDue && OpenOnce(mark.Mark, UIController.Instance.InitPiggyBank));
    }

    /// <summary>Tells of a tier that was reached while a screen was open. The map doesn't go on by itself after it.</summary>
    public static void TellOfAchievement()
    {
        if (!AreOff && Achievements.HasNews) UIController.Instance.InitNotiAchievement();
    }

    /// <summary>Puts an upgrade that has come into its kitchen, and shows it.</summary>
    public static bool Upgrade()
    {
        if (TimedUpgrades.Done(GameSetting.IDWorldMap) is not { } done || !TimedUpgrades.Finish(done)) return false;
        UIController.Instance.ShowUpgradeDone(done.IDItem, done.IDRes, isLevelScreen: false);
        return true;
    }
}
