namespace Zestova.Workbench.Tests;

/// <summary>A change that players meet is committed with what they meet: then nobody makes one unawares.</summary>
public sealed class SightsTest
{
    [Fact]
    public void ScreensAndLessonsShowWhatIsRecorded() => Compare("screens.txt", Sights.All());

    [Fact]
    public void TapsDoWhatIsRecorded() => Compare("taps.txt", Taps.All());

    private static void Compare(string record, IEnumerable<string> looks)
    {
        var recorded = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, record)).Trim().Split("\n\n");
        var found = looks.ToArray();
        var changed = found.Except(recorded).Concat(recorded.Except(found)).Select(static look => look.Split('\n')[0]).Distinct().ToArray();
        Assert.True(changed.Length == 0, $"""
            What players meet there has changed: {string.Join("; ", changed)}.
            Run "workbench screens tests/Workbench.Tests" and look at what "git diff" says. If it is meant, commit it.
            """);
    }
}
