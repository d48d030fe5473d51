namespace Zestova.Game.Events;

/// <summary>The reward box of the season pass: a bundle with several gifts.</summary>
[Template("Prefabs/BoxRewardSSP")]
public sealed class BoxRewardSSP : BoxReward2020
{
    protected override string? From => Texts.Of("SSP/Title");

    // Bought, played to its end, and not one gift taken.
    [State("hostile season")]
    private static void Forgotten()
    {
        ConnectDB.LoadSeasonPass();
        example = [.. ConnectDB.SeasonPassData.Keys.SelectMany(static step => Season.Gifts(step, isPaid: true).Concat(Season.Gifts(step, isPaid: false)))
            .GroupBy(static gift => gift.Kind, static gift => gift.Amount).Select(static kind => new Prize(kind.Key, kind.Sum()))];
    }
}
