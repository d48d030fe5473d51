using System.Text;
using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Tables;

/// <summary>Single tables. The game asks <see cref="Table"/>.</summary>
public static class ConnectDBNames
{
    private static int chosenVideo = 1;

    internal static TableFreeBoostAds FreeBoostAds => FreeVideo(chosenVideo);

    private static Dictionary<int, int> ByKind(IEnumerable<Prize> prizes) =>
        prizes.DistinctBy(static prize => prize.Kind).ToDictionary(static prize => (int)prize.Kind, static prize => prize.Amount);

    extension(ConnectDB)
    {
        /// <summary>The text of a table: the downloaded one where there is one for this version of the game, else the packaged one; empty for none.</summary>
        public static string LoadFileJson(string fileName) => ContentTable.Find(fileName).FirstOrDefault() is { } text ? Encoding.UTF8.GetString(text) : "";

        /// <summary>Chooses the free video whose rules go by the names of <see cref="GameSetting.FreeBoostAdsQuantity"/> and its neighbours.</summary>
        public static void LoadFreeBoostAdsData(int idAds) => chosenVideo = idAds;

        /// <summary>The daily tasks by group.</summary>
        public static Dictionary<int, List<TableDailyTask>> tableDailyTask => GameSetting.lstTaskAllGroup;

        /// <summary>A restaurant's kitchen items.</summary>
        public static Dictionary<int, List<TableUpgrade>> LoadUpgradeRes(string fileJson) => new Rows<List<TableUpgrade>>(name: fileJson).Value;

        public static Dictionary<int, TableDailyBonus> tableDailyBonus => Table.DailyBonus.Value;
        public static Dictionary<int, TableCustomerAds> TableCustomerAds => Table.CustomerAds.Value;

        // These are only loaded when they aren't there yet.
        public static Dictionary<int, FeatureData> dicFeatureData => Table.FeaturePack.Value;
        public static void LoadFeaturePack() => _ = ConnectDB.dicFeatureData;

        public static Dictionary<int, TableAchievement> tableAchievement => Table.Achievement.Value;
        public static void LoadDataAchievement() => _ = ConnectDB.tableAchievement;

        public static Dictionary<int, List<GiftBoxDaily>> tableGiftDailyTask => Table.DailyTaskGif.Value;
        public static void LoadGiftDailyTask() => _ = ConnectDB.tableGiftDailyTask;

        // To load one of these is to read it anew.
        public static void LoadDataShop()
        {
            Table.Shop.Load();
            Table.Bundle.Load();
            Table.StarterKit.Load();
        }

        public static void LoadBundle() => Table.Bundle.Load();
        public static void LoadStaterKit(int idPack) => Table.StarterKit.Load();
        public static void LoadInfoBosster() => Table.BoostShop.Load();
        public static void LoadPiggy() => Table.PiggyData.Load();
        public static void LoadExchanceCoin() => Table.ExchanceCoinShop.Load();
        public static void LoadControlRemoveAds() => Table.RemoveAdsControll.Load();
        public static void LoadMaxAds() => Table.Ads.Load();
        public static void LoadRewardWatchAdsRate() => Table.RewardWatchVideo.Load();
        public static void LoadDataCustomverAds() => Table.CustomerAds.Load();
        public static void LoadDataPlayWithAds() => Table.RemotePlayWithAds.Load();
        public static void LoadRemotPlayWithAds() => Table.RemoteRandomBoost.Load();
        public static void LoadShowSPRest() => Table.SPRest.Load();
        public static void LoadSpinWheelReward() => Table.SpinWheel.Load();
        public static void LoadDailyBonus() => Table.DailyBonus.Load();
        public static void LoadDataGiftLanmark() => Table.GiftboxLandmark.Load();
        public static void LoadRewardFullStarRes() => Table.RewardAllStar.Load();
        public static void LoadRewardLoginFB() => Table.FBLogin.Load();
        public static void LoadDataCreateTeam() => Table.CreateTeam.Load();
        public static void LoadThanksUpdate() => Table.ThanksUpdate.Load();
        public static void LoadCoinCombo() => Table.CoinCombo.Load();

        public static UnlockButton UnlockButton_ => Table.UnlockButton.Value;
        public static void LoadUnlockButton() => Table.UnlockButton.Load();

        public static IAPObject objIAP => Table.NoAdsIAP.Value;
        public static void LoadNoAds() => Table.NoAdsIAP.Load();

        public static List<FirstPurchaseData> firstPurchaseDatas => Table.FirstPurchaseEvent.Value;
        public static void LoadDataFPE() => Table.FirstPurchaseEvent.Load();

        public static TableRewardIntertitialAds TableRewardIntertitialAds_ => Table.AdsIntertitialReward.Value;
        public static void LoadDataAdsIntertitialAds() => Table.AdsIntertitialReward.Load();

        public static Dictionary<int, RevertUpgrade> tblRevertUpgrade => Table.Revert_Upgrade.Value;
        public static void LoadRevertUpgrade() => Table.Revert_Upgrade.Load();

        public static Dictionary<int, TableConvertGem> LstGemMapConvert => Table.GemRestConvert.Value;
        public static void LoadGemMapConvert() => Table.GemRestConvert.Load();

        public static DailyTaskRefresh DailyTaskRefresh_ => Table.DailyTaskRefresh[CountryRow];
        public static void LoadDataFreshDailyTask() => Table.DailyTaskRefresh.Load();

        public static Dictionary<int, TableDailyGift> tableDailyGift => Table.GiftDaily.Value;
        public static void GetDailyGiftShop() => Table.GiftDaily.Load();

        public static Dictionary<int, TableWeeklyGift> tableWeeklyGift => Table.GiftWeekly.Value;
        public static void GetWeekGiftShop() => Table.GiftWeekly.Load();

        public static Dictionary<int, ItemRewardAdsMap> dicReward => Table.RewardAdsMap.Value;
        public static void LoadRewardAdsMap() => Table.RewardAdsMap.Load();

        public static void LoadAdsInter() => Table.RemoteAdsInter.Load();
        public static void LoadTypeUser() => Table.TypeUser.Load();
        public static void LoadRemoteAdsReward() => Table.RemoteAdsReward.Load();
        public static void LoadAdsDecoMission() => Table.AdsDecoMission.Load();

        // The season pass: its levels, and what each pays by kind of reward, first the paid row, then the free one; and the gift beyond the last level.
        public static Dictionary<int, SeasonPassItemData> SeasonPassData => Table.SeasonPass.Value;

        public static Dictionary<int, List<Dictionary<int, int>>> SeasonPassRewardData => ConnectDB.SeasonPassData.ToDictionary(
            static level => level.Key,
            static level => new List<Dictionary<int, int>> { ByKind(level.Value.Paid), ByKind(level.Value.Free) });

        public static List<LastGiftSSPData> LasGiftSSPData => Table.SeasonPass_LastGift.Value;
        public static Dictionary<int, int> LastGiftSSPReward => ByKind(ConnectDB.LasGiftSSPData.SelectMany(static gift => gift.Prizes));

        // The food festival: kinds and amounts in its three boxes.
        public static FoodFestData FoodFestData_ => Table.FoodFest.Value;
        public static void LoadFoodFestData() => Table.FoodFest.Load();
        public static List<int> IDReward1 => Numbers(ConnectDB.FoodFestData_.TypeReward1);
        public static List<int> IDReward2 => Numbers(ConnectDB.FoodFestData_.TypeReward2);
        public static List<int> IDReward3 => Numbers(ConnectDB.FoodFestData_.TypeReward3);
        public static List<int> CountReward1 => Numbers(ConnectDB.FoodFestData_.CountReward1);
        public static List<int> CountReward2 => Numbers(ConnectDB.FoodFestData_.CountReward2);
        public static List<int> CountReward3 => Numbers(ConnectDB.FoodFestData_.CountReward3);

        /// <summary>Seconds that a kitchen item of the current restaurant cooks, and seconds until its food burns.</summary>
        public static float[] GetCookingTime(int id, int rank) =>
            UpgradeRow(GameSetting.IDRestaurant, id, rank) is { } row ? [row.Index, row.TimeBurn] : [10, 8];

        /// <summary>The price of a food of the current restaurant.</summary>
        public static int GetPriceFood(int id, int rank) => UpgradeRow(GameSetting.IDRestaurant, id, rank)?.Index ?? 0;

        /// <summary>Cups of a machine of the current restaurant.</summary>
        public static int GetSlotMachine(int id, int rank) => UpgradeRow(GameSetting.IDRestaurant, id, rank)?.Slot ?? 1;

        /// <summary>Whether a level counts on an upgrade that its restaurant doesn't have, and that isn't on its way.</summary>
        public static bool CheckShowItTimeToUp(int idRes, int idLevel, int rank) => ConnectDB.NeededUpgrade(idRes, idLevel, rank) is not null;
    }
}
