namespace Zestova.Game.Results;

/// <summary>The rules that a level can have, and what the screens say when one is broken.</summary>
/// <param name="Loss">Its number in the statistics of lost levels.</param>
/// <param name="VideosKey">Where the second chances are counted that were paid with a video today.</param>
internal sealed record BrokenRule(LEVEL_TYPE Type, int Loss, string Title, string VideosKey, string Picture)
{
    private static readonly BrokenRule[] all =
    [
        new(LEVEL_TYPE.NO_BURN, 2, "2nd3", PlayerPrefKey.FREE_2ND_CHANCE_ADS_NO_BURN, "ui/broken-burn"),
        new(LEVEL_TYPE.NO_RECYLE, 3, "2nd2", PlayerPrefKey.FREE_2ND_CHANCE_ADS_RECYLE, "ui/broken-bin"),
        new(LEVEL_TYPE.NO_CUSTOMER_LEAVE, 4, "2nd4", PlayerPrefKey.FREE_2ND_CHANCE_ADS_LEAVE, "ui/broken-hungry"),
    ];

    /// <summary>The level's rule if it was broken in this shift.</summary>
    public static LEVEL_TYPE Now => GameSetting.ConditionType switch
    {
        LEVEL_TYPE.NO_BURN when GameSetting.isItemFire => LEVEL_TYPE.NO_BURN,
        LEVEL_TYPE.NO_RECYLE when GameSetting.isItemRecebin => LEVEL_TYPE.NO_RECYLE,
        LEVEL_TYPE.NO_CUSTOMER_LEAVE when GameSetting.isHungry => LEVEL_TYPE.NO_CUSTOMER_LEAVE,
        _ => LEVEL_TYPE.NONE,
    };

    public static BrokenRule Of(LEVEL_TYPE type) => all.First(rule => rule.Type == type);
}
