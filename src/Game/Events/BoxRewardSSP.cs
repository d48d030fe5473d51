namespace Zestova.Game.Events;

/// <summary>The reward box of the season pass: a bundle with several gifts.</summary>
[Template("Prefabs/BoxRewardSSP")]
public sealed class BoxRewardSSP : BoxReward2020
{
    protected override bool IsHeard => false;
}
