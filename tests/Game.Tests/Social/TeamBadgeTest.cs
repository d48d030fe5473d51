namespace Zestova.Game.Tests.Social;

public sealed class TeamBadgeTest : GameTest
{
    [Theory]
    [InlineData(1210202020, 12, 10, 20, 20, 20)]
    [InlineData(307120520, 3, 7, 12, 5, 20)]
    [InlineData(1010102, 1, 1, 1, 2, 0)]
    [InlineData(1000, 0, 0, 10, 0, 0)]
    public void ReadsItsFiveChoices(int id, int shape, int icon, int border, int core, int iconColor)
    {
        var badge = TeamBadge.Of(id);
        Assert.Equal(new TeamBadge(shape, icon, border, core, iconColor), badge);
        if (iconColor > 0) Assert.Equal(id, badge!.Value.Id);
    }

    [Theory]
    [InlineData(999)]
    [InlineData(-5)]
    public void OtherNumbersAreNone(int id) => Assert.Null(TeamBadge.Of(id));

    /// <summary>They come from other players' games.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(999999999)]
    [InlineData(1000)]
    public void PartsThatDontExistBreakNothing(int id)
    {
        App.Stage.Root.AddChild(new ItemBadgeController(id, 60));
        Step(0.1f);
    }
}
