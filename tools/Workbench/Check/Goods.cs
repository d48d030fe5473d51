namespace Zestova.Workbench.Check;

/// <summary>Rewards of a kind that the feature doesn't pay, and lists of kinds and amounts that don't fit together.</summary>
internal sealed class Goods : IRule
{
    // By number: 0 minutes of infinite lives, 13 lives, 14 coins, 15 gems, 17 cards, 19 to 25 items of the profile. Boosters have their own.
    private static readonly int[] usual = [0, .. Booster.Numbers, 14, 15];
    private static readonly int[] profile = [19, 20, 21, 22, 23, 24, 25];
    private static readonly int[] fromEvents = [.. Enum.GetValues<REWARD_TYPE>().Where(EventRewardInfo.IsPaid).Select(static kind => (int)kind)];

    public IEnumerable<string> Find(ContentFolder content) => Given(content).SelectMany(given =>
    {
        var faults = new List<string>();
        foreach (var kind in given.Kinds.Except(given.Paid))
            faults.Add($"tables/{given.Table}.json: {given.Row} gives kind {kind}, which isn't paid there");
        if (given.Kinds.Count != given.Amounts.Count)
            faults.Add($"tables/{given.Table}.json: {given.Row} has {given.Kinds.Count} kinds and {given.Amounts.Count} amounts");
        if (given.Kinds.Distinct().Count() != given.Kinds.Count)
            faults.Add($"tables/{given.Table}.json: {given.Row} names a kind twice");
        if (given.Amounts.Any(amount => amount <= 0))
            faults.Add($"tables/{given.Table}.json: {given.Row} gives nothing");
        return faults;
    }).Concat(Steps(content));

    private static IEnumerable<(string Table, string Row, IReadOnlyList<int> Kinds, IReadOnlyList<int> Amounts, int[] Paid)> Given(ContentFolder content)
    {
        foreach (var row in content.Read(Table.FirstPurchaseEvent))
        {
            yield return ("FirstPurchaseEvent", "a row", [row.Type], [row.Quantity], [.. usual, 17]);
        }
        foreach (var row in content.Read(Table.WelcomeBack))
        {
            yield return ("WelcomeBack", "a row", [row.Type], [row.Quantity], [.. usual, 13]);
        }
        foreach (var row in content.Read(Table.GiftboxLandmark))
            yield return ("GiftboxLandmark", $"row {row.ID}", [row.Type], [row.Quantity], usual);
        foreach (var row in content.Read(Table.ExchanceCoinShop))
            yield return ("ExchanceCoinShop", $"row {row.index}", [row.ID], [row.MaxValue], [0, .. Booster.Numbers, 14, 17]);
        foreach (var (day, row) in content.Read(Table.DailyBonus).Where(static day => day.Value.Boost != 0))
            yield return ("DailyBonus", $"day {day}", [row.Boost], [1], Booster.Numbers);
        foreach (var (world, row) in content.Read(Table.CompleteWorld))
        {
            foreach (var booster in row.Boosters.Where(static booster => booster != 0))
                yield return ("CompleteWorld", $"row {world}", [booster], [1], Booster.Numbers);
        }
        foreach (var (id, row) in content.Read(Table.GiftDaily))
            yield return ("GiftDaily", $"row {id}", [row.Reward], [row.Quantity], usual);
        foreach (var (id, row) in content.Read(Table.GiftWeekly))
        {
            yield return ("GiftWeekly", $"row {id}", Numbers(row.Reward), Numbers(row.Quantity), usual);
        }
        foreach (var (group, tasks) in content.Read(Table.DailyTask))
        {
            foreach (var task in tasks)
                yield return ("DailyTask", $"task {task.IdTask} of group {group}", [task.RewardType], [task.RewardNum], [.. Booster.Numbers, 14, 15]);
        }
        foreach (var (set, boxes) in content.Read(Table.DailyTaskGif))
        {
            foreach (var box in boxes)
            {
                var gifts = new[] { (box.Type1, box.Num1), (box.TypeBoost1, box.Numboost1), (box.TypeBoost2, box.Numboost2) }
                    .Where(gift => gift.Item1 != -1).ToList();
                yield return (
                    "DailyTaskGif", $"box {box.GifBox} of set {set}",
                    gifts.ConvertAll(gift => gift.Item1), gifts.ConvertAll(gift => gift.Item2), usual);
            }
        }
        foreach (var table in new[] { Table.MissionBig, Table.MissionBig2 })
        {
            foreach (var (id, row) in content.Read(table))
            {
                yield return (
                    table.Name, $"row {id}",
                    [row.TypeReward1, row.TypeReward2, row.TypeReward3], [row.NumberReward1, row.NumberReward2, row.NumberReward3], [.. usual, 17]);
            }
        }
        foreach (var (level, row) in content.Read(Table.SeasonPass))
        {
            yield return (
                "SeasonPass", $"the paid side of row {level}",
                Numbers(row.TypeRewardBuy), Numbers(row.CountRewardBuy), [.. usual, 13, 17, .. profile]);
            yield return (
                "SeasonPass", $"the free side of row {level}",
                Numbers(row.TypeRewardFree), Numbers(row.CountRewardFree), [.. usual, 13, 17]);
        }
        foreach (var row in content.Read(Table.SeasonPass_LastGift))
        {
            yield return ("SeasonPass_LastGift", "the gift", Numbers(row.TypeReward), Numbers(row.CountReward), [.. usual, 13, 17]);
        }
        var fest = content.Read(Table.FoodFest);
        yield return ("FoodFest", "box 1", Numbers(fest.TypeReward1), Numbers(fest.CountReward1), fromEvents);
        yield return ("FoodFest", "box 2", Numbers(fest.TypeReward2), Numbers(fest.CountReward2), fromEvents);
        yield return ("FoodFest", "box 3", Numbers(fest.TypeReward3), Numbers(fest.CountReward3), fromEvents);
        foreach (var (segment, row) in content.Read(Table.RewardAdsMap))
        {
            var (kinds, amounts) = (Numbers(row.LstIDReward.Trim('[', ']')), Numbers(row.LstNumReward.Trim('[', ']')));
            foreach (var (kind, amount) in kinds.Zip(amounts)) yield return ("RewardAdsMap", $"row {segment}", [kind], [amount], [.. usual, 13]);
        }

        // Packs say how many there are of each booster.
        foreach (var (id, row) in content.Read(Table.Shop))
            yield return Pack("Shop", $"row {id}", row.IDBoost, row.AllBoost);
        foreach (var (id, row) in content.Read(Table.StarterKit))
            yield return Pack("StarterKit", $"kit {id}", row.IDBoost, row.AllBoost);
        foreach (var (id, row) in content.Read(Table.Bundle))
            yield return Pack("Bundle", $"row {id}", row.IDBoost, row.AllBoost);
        foreach (var (id, row) in content.Read(Table.FeaturePack))
            yield return ("FeaturePack", $"pack {id}", row.LstIDBoost, row.LstQuantityReward, Booster.Numbers);
        var noAds = content.Read(Table.NoAdsIAP);
        yield return ("NoAdsIAP", "the pack", noAds.LstIDBoost, noAds.LstQuantityReward, [.. usual, 13]);
    }

    private static (string, string, IReadOnlyList<int>, IReadOnlyList<int>, int[]) Pack(string table, string row, string list, int amount)
    {
        var kinds = Numbers(list);
        return (table, row, kinds, kinds.ConvertAll(_ => amount), Booster.Numbers);
    }

    // Each video of a row pays one gift. The same kind may come again.
    private static IEnumerable<string> Steps(ContentFolder content) =>
        from row in content.Read(Table.RewardAdsMap).Values
        let kinds = row.LstIDReward.Split(',').Length
        let amounts = row.LstNumReward.Split(',').Length
        where kinds != row.NumStep || amounts != row.NumStep
        select $"tables/RewardAdsMap.json: row {row.ID} has {row.NumStep} steps, {kinds} kinds and {amounts} amounts";

    // The game would take a broken list for an empty one.
    private static List<int> Numbers(string list) =>
        ConnectDB.AreLists(list) ? ConnectDB.Numbers(list) : throw new InvalidDataException($"\"{list}\" is no list");
}
