namespace Zestova.Workbench.Check;

/// <summary>Chances that don't add up.</summary>
internal sealed class Percents : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var (number, row) in content.Read(Table.SpinWheel))
        {
            ItemSpinWheel[] slots = [row.Gem1, row.Gem2, row.Coins, row.Boost1, row.Boost2, row.Boost3, row.Boost4, row.Hearts];
            var sum = slots.Sum(slot => slot.percent);
            if (sum != 100) yield return $"tables/SpinWheel.json: the prizes of row {number} add up to {sum} %";
            // Two boosters can't be won before they are unlocked.
            if (sum <= row.Boost1.percent + row.Boost2.percent)
                yield return $"tables/SpinWheel.json: row {number} can't be drawn before its boosters are unlocked";
        }
        var chance = content.Read(Table.CustomerAds)[2];
        var all = chance.Coins + chance.Gems + chance.HeartIntinifi + chance.Candy + chance.NoBurnt + chance.EasyCombo + chance.X2Coins + chance.HelpingHand
            + chance.Patience + chance.FastCook + chance.NMT + chance.NMC;
        if (all > 99)
            yield return $"tables/CustomerAds.json: the chances of row 2 add up to {all} instead of 99 or less";
        if (content.Read(Table.SmallGift).Values.Sum(static row => row.Percent) is not 100 and var small)
            yield return $"tables/SmallGift.json: the rows add up to {small} %";
        foreach (var (number, row) in content.Read(Table.RewardWatchVideo))
        {
            if (row.percent1 is < 0 or > 100) yield return $"tables/RewardWatchVideo.json: row {number} has a chance of {row.percent1} %";
        }
    }
}
