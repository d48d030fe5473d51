using Zestova.Game.Startup.Tables;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Tests.Play;

public sealed class LevelPlayerTest
{
    [Theory]
    [InlineData(2, 1, 10, 10)]
    [InlineData(10, 1, 6, 10)]
    [InlineData(15, 3, 1, 8)]
    public void RealShiftsAreAsHardAsTheyWereMeantToBe(int level, int tier, int least, int most)
    {
        var row = ContentFolder.Find().Rows<TableGameplay>($"GamePlay1{tier}")[level];
        var tries = Enumerable.Range(0, 10).Select(player => LevelPlayer.Try(1, row, tier, player)).ToList();
        Assert.InRange(tries.Count(attempt => attempt.IsWon), least, most);
        Assert.All(tries, attempt => Assert.InRange(attempt.Goal, 0.4f, 2));
    }

    [Fact]
    public void TheSamePlayerPlaysTheSameShift()
    {
        var row = ContentFolder.Find().Rows<TableGameplay>("GamePlay13")[9];
        Assert.Equal(LevelPlayer.Try(1, row, 3, 7), LevelPlayer.Try(1, row, 3, 7));
    }
}
