using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zestova.Workbench.Check;

/// <summary>Tables that are missing, unknown, or don't have the columns that the game reads.</summary>
internal sealed class Shapes : IRule
{
    private static readonly JsonSerializerOptions strict = new() { IncludeFields = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public static readonly IReadOnlyDictionary<string, Type> Tables = All();

    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var unknown in content.Names("tables").Except(Tables.Keys)) yield return $"tables/{unknown}.json: no table of the game has this name";
        foreach (var (table, shape) in Tables)
        {
            var file = $"tables/{table}.json";
            if (!content.Has(file)) yield return $"{file}: is missing";
            else if (Fault(content.Text(file), shape) is { } fault) yield return $"{file}: {fault}";
        }
    }

    private static string? Fault(string text, Type shape)
    {
        try
        {
            JsonSerializer.Deserialize(text, shape, strict);
            return null;
        }
        catch (JsonException error)
        {
            return error.Message;
        }
    }

    private static SortedDictionary<string, Type> All()
    {
        var tables = new SortedDictionary<string, Type>(StringComparer.Ordinal);
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            Lists<TableUpgrade>($"Upgrade{restaurant}");
            for (var tier = 1; tier <= 4; tier++)
            {
                Rows<TableGameplay>($"GamePlay{restaurant}{tier}");
                Lists<TableCusOrder>($"Cus_Order{restaurant}{tier}");
            }
        }
        Rows<TableControlKey>("ControlKey_1", "ControlKey_2", "ControlKey_3");
        Rows<TableFood>("Food");
        Rows<RevertUpgrade>("Revert_Upgrade");
        Rows<TableConvertGem>("GemRestConvert");
        Rows<TableShop>("Shop");
        Rows<TableBoostShop>("BoostShop");
        Rows<TableKeyIAP>("KeysIAPGem");
        Rows<TableKeyBundleIAP>("KeysIAPBundle");
        Rows<TableStarterKit>("StarterKit");
        Rows<TableBundle>("Bundle");
        Rows<FeatureData>("FeaturePack");
        Rows<AdsCountryItem>("IAPCountry");
        Rows<TableFreeBoostAds>("FreeBoostAds", "FreeBoostAdsCountry", "FreeBoostAdsIAP");
        Rows<TableRewardVideo>("RewardWatchVideo");
        Rows<TableSmallGift>("SmallGift");
        Rows<TableSPRest>("SPRest");
        Rows<TableCustomerAds>("CustomerAds");
        Rows<ItemRewardAdsMap>("RewardAdsMap");
        Rows<ItemAdsInter>("RemoteAdsInter");
        Rows<ItemTypeUser>("TypeUser");
        Rows<ItemRemoteAdsReward>("RemoteAdsReward");
        Rows<TableDailyBonus>("DailyBonus");
        Lists<TableDailyTask>("DailyTask");
        Lists<GiftBoxDaily>("DailyTaskGif");
        Rows<DailyTaskRefresh>("DailyTaskRefresh");
        Rows<TableAchievement>("Achievement");
        Rows<SpinWheelData>("SpinWheel");
        Rows<TableDailyGift>("GiftDaily");
        Rows<TableWeeklyGift>("GiftWeekly");
        Rows<TableCompleteWorld>("CompleteWorld");
        Rows<TableRewardRest>("RewardRest");
        Rows<SeasonPassItemData>("SeasonPass");
        Rows<MisionData>("Mission", "Mission2");
        Rows<MissionBigData>("MissionBig", "MissionBig2");
        One<List<ProcessMission>>("ProcessMission", "ProcessMission2");
        One<List<ProcessMissionBig>>("ProcessMissionBig", "ProcessMissionBig2");
        One<List<FirstPurchaseData>>("FirstPurchaseEvent");
        One<List<ItemExchanceCoinData>>("ExchanceCoinShop");
        One<List<AdsDecoMission>>("AdsDecoMission");
        One<List<GiftboxLandmarkData>>("GiftboxLandmark");
        One<List<RewardWelcomback>>("WelcomeBack");
        One<List<LastGiftSSPData>>("SeasonPass_LastGift");
        One<List<TableVolumeMusic>>("VolumeMusic");
        One<List<StepTut>>("Tutorials");
        One<List<MyArray>>("MoreTutorialGP");
        One<Dictionary<string, string>>("VersionBundle");
        One<Dictionary<string, double>>("StorePrices");
        One<Dictionary<string, int>>("HandController");
        One<Dictionary<string, TableTestButton>>("TestButton");
        One<TableStateMoveCus>("ControllModeCus");
        One<TableRewardIntertitialAds>("AdsIntertitialReward");
        One<PiggyData>("PiggyData");
        One<IAPObject>("NoAdsIAP");
        One<RemoveAdsControl>("RemoveAdsControll");
        One<TableAds>("Ads");
        One<TableRateAds>("RateAds");
        One<TablePlayWithAds>("RemotePlayWithAds");
        One<RemoteRadomBoost>("RemoteRandomBoost");
        One<UnlockButton>("UnlockButton");
        One<TableRewardFullStarRes>("RewardAllStar");
        One<TableFBLogin>("FBLogin");
        One<TableCreateTeam>("CreateTeam");
        One<FoodFestData>("FoodFest");
        One<TableVersion>("Version");
        One<TableThanksUpdate>("ThanksUpdate");
        One<TableLanguage>("Language");
        One<TableCoinCombo>("CoinCombo");
        return tables;

        void One<T>(params string[] names) => Array.ForEach(names, name => tables.Add(name, typeof(T)));
        void Rows<T>(params string[] names) => One<Dictionary<int, T>>(names);
        void Lists<T>(params string[] names) => One<Dictionary<int, List<T>>>(names);
    }
}
