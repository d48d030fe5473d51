namespace Zestova.Game.Tests.Kit;

public sealed class RewardCellTest : GameTest
{
    /// <summary>All but one that nobody can have.</summary>
    [Fact]
    public void NoTwoRewardsLookAlike() => Assert.Distinct(Enum.GetValues<REWARD_TYPE>().Except([REWARD_TYPE.CookDouble]).Select(RewardCell.Icon));
}
