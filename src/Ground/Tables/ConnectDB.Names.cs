using System.Text;

namespace Zestova.Game.Tables;

/// <summary>Tables by names that only others know.</summary>
public static partial class ConnectDB
{
    /// <summary>The text of a table: the downloaded one where there is one for this version of the game, else the packaged one; empty for none.</summary>
    public static string LoadFileJson(string fileName) => ContentTable.Find(fileName).FirstOrDefault() is { } text ? Encoding.UTF8.GetString(text) : "";

    /// <summary>Chooses the free video whose rules go by the names of <see cref="GameSetting.FreeBoostAdsQuantity"/> and its neighbours.</summary>
    public static void LoadFreeBoostAdsData(int idAds) => FreeBoostAds = FreeVideo(idAds);

    public static Dictionary<int, TableDailyGift> tableDailyGift = [];
    public static Dictionary<int, TableWeeklyGift> tableWeeklyGift = [];

    /// <summary>The daily tasks by group.</summary>
    public static Dictionary<int, List<TableDailyTask>> tableDailyTask => GameSetting.lstTaskAllGroup;

    /// <summary>The map's ladder of videos, by the player's segment.</summary>
    public static Dictionary<int, ItemRewardAdsMap> dicReward => Table.RewardAdsMap.Value;

    public static void LoadRewardAdsMap() => _ = dicReward;

    public static void GetDailyGiftShop() => tableDailyGift = Table.GiftDaily.Load();
    public static void GetWeekGiftShop() => tableWeeklyGift = Table.GiftWeekly.Load();

    /// <summary>Seconds that a kitchen item of the current restaurant cooks, and seconds until its food burns.</summary>
    public static float[] GetCookingTime(int id, int rank) => UpgradeRow(GameSetting.IDRestaurant, id, rank) is { } row ? [row.Index, row.TimeBurn] : [10, 8];

    /// <summary>The price of a food of the current restaurant.</summary>
    public static int GetPriceFood(int id, int rank) => UpgradeRow(GameSetting.IDRestaurant, id, rank)?.Index ?? 0;

    /// <summary>Cups of a machine of the current restaurant.</summary>
    public static int GetSlotMachine(int id, int rank) => UpgradeRow(GameSetting.IDRestaurant, id, rank)?.Slot ?? 1;
}
