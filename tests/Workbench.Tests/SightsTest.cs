namespace Zestova.Workbench.Tests;

public sealed class SightsTest
{
    /// <summary>A change that players see is committed with what they see: then nobody makes one unawares.</summary>
    [Fact]
    public void ScreensAndLessonsShowWhatIsRecorded()
    {
        var recorded = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "screens.txt")).Trim().Split("\n\n");
        var seen = Sights.All().ToArray();
        var changed = seen.Except(recorded).Concat(recorded.Except(seen)).Select(static look => look.Split('\n')[0]).Distinct().ToArray();
        Assert.True(changed.Length == 0, $"""
            What is seen there has changed: {string.Join("; ", changed)}.
            Run "workbench screens tests/Workbench.Tests/screens.txt" and look at what "git diff" says. If it is meant, commit it.
            """);
    }
}
