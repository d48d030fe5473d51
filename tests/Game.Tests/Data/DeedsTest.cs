namespace Zestova.Game.Tests.Data;

public sealed class DeedsTest : GameTest
{
    /// <summary>"Serve 40 dishes" and "Serve 90 dishes" are two tasks: one of them would stay at none.</summary>
    [Fact]
    public void ADeedCountsForEveryTaskThatAsksForIt()
    {
        int[] tasks = [.. Table.DailyTask.Value.Values.SelectMany(static group => group).Select(static task => task.IdTask)];
        foreach (var task in tasks)
        {
            string[] expected = [.. tasks.Select(other => $"{other}: {Deeds.GetScore(other) + (Words(other) == Words(task) ? 3 : 0)}")];
            Deeds.Count(Deeds.Of(task), 3);
            Assert.Equal(expected, tasks.Select(static other => $"{other}: {Deeds.GetScore(other)}"));
        }

        static string Words(int task) => Texts.Of($"DailyTask/DailyName{task}");
    }
}
