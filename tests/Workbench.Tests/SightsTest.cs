namespace Zestova.Workbench.Tests;

/// <summary>A change that players meet is committed with what they meet: then nobody makes one unawares.</summary>
public sealed class SightsTest
{
    [Fact]
    public void ScreensAndLessonsShowWhatIsRecorded() => Compare("screens.txt", Sights.All());

    [Fact]
    public void TapsDoWhatIsRecorded() => Compare("taps.txt", Taps.All());

    /// <summary>What words can't say: how letters, edges, pictures and people are drawn.</summary>
    [Fact]
    public void PicturesLookAsInTheAlbum() => Report(Album.Changes(Place("album")));

    private static string Place(string record) => Path.Combine(AppContext.BaseDirectory, record);

    private static void Compare(string record, IEnumerable<string> looks)
    {
        var recorded = File.ReadAllText(Place(record)).Trim().Split("\n\n");
        var found = looks.ToArray();
        Report(found.Except(recorded).Concat(recorded.Except(found)).Select(static look => look.Split('\n')[0]).Distinct());
    }

    private static void Report(IEnumerable<string> changed)
    {
        var names = changed.ToArray();
        Assert.True(names.Length == 0, $"""
            What players meet has changed in {names.Length} places: {string.Join("; ", names.Take(30))}
            To write it anew: dotnet run -c Release --project tools/Workbench -- screens tests/Workbench.Tests
            Look at what "git diff" says then, and at the pictures that it names. If it is meant, commit it.
            Another font or a newer drawing library may change all pictures a little: that is meant, too.
            """);
    }
}
