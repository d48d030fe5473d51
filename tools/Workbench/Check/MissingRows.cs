using System.Collections;
using System.Reflection;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>Rows that the game looks up by number and counts on.</summary>
internal sealed class MissingRows : IRule
{
    private static readonly (string Table, int From, int To)[] needed =
    [
        ("Food", 1, 8), ("Revert_Upgrade", 1, 8), ("GemRestConvert", 1, 8), ("Shop", 1, 21), ("BoostShop", 1, 13), ("KeysIAPGem", 1, 1),
        ("KeysIAPBundle", 1, 1), ("StarterKit", 1, 2), ("Bundle", 1, 1), ("FeaturePack", 1, 3), ("FreeBoostAds", 1, 10), ("FreeBoostAdsCountry", 1, 10),
        ("FreeBoostAdsIAP", 1, 10), ("RewardWatchVideo", 1, 2), ("SPRest", 1, 9), ("CustomerAds", 1, 2), ("RewardAdsMap", 1, 11), ("RemoteAdsInter", 1, 11),
        ("TypeUser", 1, 11), ("RemoteAdsReward", 1, 11), ("DailyBonus", 1, 7), ("DailyTask", 1, 8), ("DailyTaskGif", 1, 1), ("DailyTaskRefresh", 1, 2),
        ("Achievement", 1, 39), ("SpinWheel", 1, 2), ("GiftDaily", 1, 1), ("GiftWeekly", 1, 1), ("CompleteWorld", 1, 2), ("RewardRest", 2, 8), ("SeasonPass", 0, 30),
        ("ControlKey_1", 1, 95), ("ControlKey_2", 1, 130), .. Booster.Numbers.Select(static number => ("BoostShop", number, number)),
    ];

    // Tables that are counted through: a gap ends them.
    private static readonly string[] gapless = ["DailyTaskGif", "GiftDaily", "GiftWeekly", "Achievement", "SeasonPass", "Mission", "Mission2", "MissionBig", "MissionBig2"];

    private static readonly (string Table, int Rows)[] lists =
        [("VolumeMusic", 10), ("AdsDecoMission", 2), ("GiftboxLandmark", 4), ("FirstPurchaseEvent", 1), ("SeasonPass_LastGift", 1)];

    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var (table, from, to) in needed)
        {
            var keys = Keys(content, table);
            for (var row = from; row <= to; row++)
            {
                if (!keys.Contains(row)) yield return $"tables/{table}.json: has no row {row}";
            }
        }
        foreach (var table in gapless)
        {
            var keys = Keys(content, table);
            if (keys.Count > 0 && keys.Max() - keys.Min() + 1 != keys.Count) yield return $"tables/{table}.json: leaves out a number";
        }
        foreach (var (table, rows) in lists)
        {
            if (((IList)Table(content, table)).Count < rows) yield return $"tables/{table}.json: needs {rows} rows";
        }
        foreach (var at in Kitchens.All)
        {
            var upgrades = content.Lists<TableUpgrade>($"Upgrade{at.Id}");
            for (var item = 1; item <= at.ItemCount; item++)
            {
                if (upgrades.GetValueOrDefault(item)?.Count != at.Top(item)) yield return $"tables/Upgrade{at.Id}.json: item {item} needs {at.Top(item)} rows";
            }
            for (var tier = 1; tier <= 4; tier++)
            {
                var rows = content.Rows<TableGameplay>($"GamePlay{at.Id}{tier}");
                var orders = content.Lists<TableCusOrder>($"Cus_Order{at.Id}{tier}");
                for (var level = at.First; level <= at.Last; level++)
                {
                    if (!rows.ContainsKey(level)) yield return $"tables/GamePlay{at.Id}{tier}.json: has no level {level}";
                    if (orders.GetValueOrDefault(level) is not { Count: > 1 }) yield return $"tables/Cus_Order{at.Id}{tier}.json: level {level} needs two customers or more";
                }
            }
        }
    }

    private static HashSet<int> Keys(ContentFolder content, string table) => [.. ((IDictionary)Table(content, table)).Keys.Cast<int>()];

    private static object Table(ContentFolder content, string table) =>
        typeof(ContentFolder).GetMethod(nameof(ContentFolder.Table))!.MakeGenericMethod(Shapes.Tables[table]).Invoke(content, BindingFlags.DoNotWrapExceptions, null, [table], null)!;
}
