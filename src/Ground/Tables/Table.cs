namespace Zestova.Game.Tables;

/// <summary>
/// All content tables, by the names of their files: what they hold, and the first and the last row that have to be there.
/// <c>Table.DailyBonus[3]</c> is a row, <c>Table.Ads.Value</c> a whole table. The game's start has no time to make all at once.
/// </summary>
public static class Table
{
    // Levels and kitchens.
    public static Rows<TableFood> Food => field ??= new(1, 8);
    public static Rows<TableControlKey> ControlKey_1 => field ??= new(1, GameWorld.All[0].Levels);
    public static Rows<TableControlKey> ControlKey_2 => field ??= new(1, GameWorld.All[1].Levels);
    public static Rows<TableControlKey> ControlKey_3 => field ??= new();
    public static Rows<RevertUpgrade> Revert_Upgrade => field ??= new(1, 8);
    public static Rows<TableConvertGem> GemRestConvert => field ??= new(1, 8);
    public static Table<TableCoinCombo> CoinCombo => field ??= new();
    public static Table<TableStateMoveCus> ControllModeCus => field ??= new();
    public static Table<List<StepTut>> Tutorials => field ??= new();
    public static Table<List<MyArray>> MoreTutorialGP => field ??= new();

    // The store.
    public static Rows<TableShop> Shop => field ??= new(1, 21);
    public static Rows<TableBoostShop> BoostShop => field ??= new(1, 13);
    public static Rows<TableStarterKit> StarterKit => field ??= new(1, 2);
    public static Rows<TableBundle> Bundle => field ??= new(1, 1);
    public static Rows<FeatureData> FeaturePack => field ??= new(1, 3);
    public static Rows<TableKeyIAP> KeysIAPGem => field ??= new(1, 1);
    public static Rows<TableKeyBundleIAP> KeysIAPBundle => field ??= new(1, 1);
    public static Rows<AdsCountryItem> IAPCountry => field ??= new() { IsList = true };
    public static Table<Dictionary<string, float>> StorePrices => field ??= new();
    public static Table<List<FirstPurchaseData>> FirstPurchaseEvent => field ??= new(1, 1);
    public static Table<List<ItemExchanceCoinData>> ExchanceCoinShop => field ??= new();
    public static Table<PiggyData> PiggyData => field ??= new();
    public static Table<IAPObject> NoAdsIAP => field ??= new();
    public static Table<RemoveAdsControl> RemoveAdsControll => field ??= new();

    // Videos and ads.
    public static Rows<TableFreeBoostAds> FreeBoostAds => field ??= new(1, 10);
    public static Rows<TableFreeBoostAds> FreeBoostAdsCountry => field ??= new(1, 10);
    public static Rows<TableFreeBoostAds> FreeBoostAdsIAP => field ??= new(1, 10);
    public static Rows<TableRewardVideo> RewardWatchVideo => field ??= new(1, 1) { IsList = true };
    public static Rows<TableSmallGift> SmallGift => field ??= new(1, 1) { IsList = true };
    public static Rows<TableSPRest> SPRest => field ??= new(1, 9);
    public static Rows<TableCustomerAds> CustomerAds => field ??= new(1, 2);
    public static Rows<ItemRewardAdsMap> RewardAdsMap => field ??= new(1, 11);
    public static Rows<ItemAdsInter> RemoteAdsInter => field ??= new(1, 11);
    public static Rows<ItemTypeUser> TypeUser => field ??= new() { IsList = true };
    public static Rows<ItemRemoteAdsReward> RemoteAdsReward => field ??= new(1, 11);
    public static Table<List<AdsDecoMission>> AdsDecoMission => field ??= new(1, 2);
    public static Table<TableRewardIntertitialAds> AdsIntertitialReward => field ??= new();
    public static Table<TableAds> Ads => field ??= new();
    public static Table<TableRateAds> RateAds => field ??= new();
    public static Table<TablePlayWithAds> RemotePlayWithAds => field ??= new();
    public static Table<RemoteRadomBoost> RemoteRandomBoost => field ??= new();
    public static Table<UnlockButton> UnlockButton => field ??= new();

    // What is won.
    public static Rows<TableDailyBonus> DailyBonus => field ??= new(1, 7);
    public static Rows<List<TableDailyTask>> DailyTask => field ??= new(1, 8);
    public static Rows<List<GiftBoxDaily>> DailyTaskGif => field ??= new(1, 1) { IsList = true };
    public static Rows<DailyTaskRefresh> DailyTaskRefresh => field ??= new(1, 2);
    public static Rows<TableAchievement> Achievement => field ??= new(1, 39);
    public static Rows<SpinWheelData> SpinWheel => field ??= new(1, 2);
    public static Rows<TableDailyGift> GiftDaily => field ??= new(1, 1) { IsList = true };
    public static Rows<TableWeeklyGift> GiftWeekly => field ??= new(1, 1) { IsList = true };
    public static Rows<TableCompleteWorld> CompleteWorld => field ??= new(1, 2);
    public static Rows<TableRewardRest> RewardRest => field ??= new(2, 8);
    public static Table<TableRewardFullStarRes> RewardAllStar => field ??= new();
    public static Table<List<GiftboxLandmarkData>> GiftboxLandmark => field ??= new(1, 4);
    public static Table<List<RewardWelcomback>> WelcomeBack => field ??= new(1, 1);
    public static Table<TableThanksUpdate> ThanksUpdate => field ??= new();

    // Season and festival.
    public static Rows<SeasonPassItemData> SeasonPass => field ??= new(0, 0) { IsList = true };
    public static Table<List<LastGiftSSPData>> SeasonPass_LastGift => field ??= new(1, 1);
    public static Table<FoodFestData> FoodFest => field ??= new();

    // Decoration.
    public static Rows<MisionData> Mission => field ??= new();
    public static Rows<MisionData> Mission2 => field ??= new();
    public static Rows<MissionBigData> MissionBig => field ??= new();
    public static Rows<MissionBigData> MissionBig2 => field ??= new();
    public static Table<List<ProcessMission>> ProcessMission => field ??= new();
    public static Table<List<ProcessMission>> ProcessMission2 => field ??= new();
    public static Table<List<ProcessMissionBig>> ProcessMissionBig => field ??= new();
    public static Table<List<ProcessMissionBig>> ProcessMissionBig2 => field ??= new();

    // Teams, and the game as a whole.
    public static Table<TableFBLogin> FBLogin => field ??= new();
    public static Table<TableCreateTeam> CreateTeam => field ??= new();
    public static Table<TableVersion> Version => field ??= new();
    public static Table<TableLanguage> Language => field ??= new() { IsList = true };
    public static Table<Dictionary<string, string>> VersionBundle => field ??= new();
    public static Table<List<TableVolumeMusic>> VolumeMusic => field ??= new(1, 9);
    public static Table<Dictionary<string, int>> HandController => field ??= new();
    public static Table<Dictionary<string, TableTestButton>> TestButton => field ??= new();

    // Each restaurant has its own, and so has each tier of its levels.
    public static Rows<List<TableUpgrade>> Upgrade(int restaurant) => new(name: $"Upgrade{restaurant}");
    public static Rows<TableGameplay> GamePlay(int restaurant, int tier) => new(name: $"GamePlay{restaurant}{tier}");
    public static Rows<List<TableCusOrder>> CusOrder(int restaurant, int tier) => new(name: $"Cus_Order{restaurant}{tier}");
}
