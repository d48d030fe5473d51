namespace Zestova.Game.Events;

/// <summary>The first golden gift of the season pass: what the pass brings at once, quietly and without a box.</summary>
[Template("Prefabs/RewardPopupSSP")]
public sealed class RewardPopupSSP : BoxReward2020
{
    protected override string Title => Texts.Of("SSP/Pass");

    protected override string? Box => null;

    protected override bool IsHeard => false;

    protected override void Celebrate(Vector2 box) { }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        example = [(REWARD_TYPE.Gems, 20), (REWARD_TYPE.Coins, 1000), (REWARD_TYPE.FastCooking, 2)];
    }
}
