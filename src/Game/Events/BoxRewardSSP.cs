namespace Zestova.Game.Events;

/// <summary>The reward box of the season pass: a bundle with several gifts.</summary>
[Template("Prefabs/BoxRewardSSP")]
public sealed class BoxRewardSSP : BoxReward2020
{
    protected override string? Box => "festive/bundle-3";

    protected override bool IsHeard => false;

    [State]
    private static void Example() => example = [(REWARD_TYPE.Gems, 40), (REWARD_TYPE.HeartIntiny, 60), (REWARD_TYPE.HelpingHand, 3)];
}
