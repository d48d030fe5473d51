namespace Zestova.Game.Events;

/// <summary>The first golden gift of the season pass: what the pass brings at once.</summary>
[Template("Prefabs/RewardPopupSSP")]
public sealed class RewardPopupSSP : BoxReward2020
{
    protected override string Title => Texts.Of("SSP/Pass");
}
