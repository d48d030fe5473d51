namespace Zestova.Game.Tests.Data;

public sealed class DeedsTest : GameTest
{
    /// <summary>"Serve 40 dishes" and "Serve 90 dishes" are two tasks with the same words: each dish counts for both.</summary>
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
