namespace Zestova.Game.Tests.Kit;

public sealed class CountdownTest : GameTest
{
    /// <summary>The second that has begun still counts, and what comes at the end comes once.</summary>
    [Fact]
    public void ItCountsDownToNothingAndTellsItOnce()
    {
        var (over, ends) = (0, App.Clock.Real + 2.5);
        var label = App.Stage.Root.AddChild(new Label("", Looks.Number)
        {
            Components = { new Countdown(() => TimeSpan.FromSeconds(ends - App.Clock.Real), () => over++) },
        });
        List<(string, int)> told = [];
        for (var second = 0; second < 6; second++)
        {
            Step(second == 0 ? 0.1f : 1);
            told.Add((label.Text, over));
        }
        Assert.Equal([("00:00:03", 0), ("00:00:02", 0), ("00:00:01", 0), ("00:00:00", 1), ("00:00:00", 1), ("00:00:00", 1)], told);
    }
}
