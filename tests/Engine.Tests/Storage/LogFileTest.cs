namespace Zestova.Engine.Tests.Storage;

public sealed class LogFileTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;
    private readonly Action<string> output = Log.Output;

    /// <summary>It is what a player sends to whoever may help.</summary>
    [Fact]
    public void EachLineIsInTheFileAndALargeOneBecomesTheFormer()
    {
        var shown = new List<string>();
        File.WriteAllText(Path.Combine(folder, "log.txt.old"), "of last month");
        Log.Output = shown.Add;
        LogFile.Begin(folder);
        Log.Write("first");
        LogFile.Write(new string('x', 500_000));
        Log.Write("last");
        Assert.Equal(["first", "last"], shown);
        Assert.EndsWith(" last", Assert.Single(File.ReadAllLines(LogFile.Place!)), StringComparison.Ordinal);
        Assert.Collection(
            File.ReadAllLines($"{LogFile.Place}.old"),
            static line => Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d first$", line),
            static line => Assert.EndsWith("xx", line, StringComparison.Ordinal));
    }

    public void Dispose()
    {
        Log.Output = output;
        Directory.Delete(folder, recursive: true);
    }
}
