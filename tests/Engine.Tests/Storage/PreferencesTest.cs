namespace Zestova.Engine.Tests.Storage;

public sealed class PreferencesTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    private string Place => Path.Combine(folder, "preferences.json");

    [Fact]
    public void AKeyHasAType()
    {
        var preferences = new Preferences(null);
        preferences.SetInt("lives", 5);
        Assert.Equal(5, preferences.GetInt("lives"));
        Assert.Equal(1.5f, preferences.GetFloat("lives", 1.5f));
        Assert.Equal("none", preferences.GetString("lives", "none"));
    }

    /// <summary>The program may be killed while it writes: whatever part of the new state is on the disk, the old or the new one is read.</summary>
    [Fact]
    public void AStopAtAnyByteOfASaveLosesNothing()
    {
        Save(1);
        Save(2);
        var old = File.ReadAllBytes(Place);
        Save(3);
        var whole = File.ReadAllBytes(Place);
        for (var length = 0; length < whole.Length; length++)
        {
            File.WriteAllBytes(Place, old);
            File.WriteAllBytes(Place + ".new", whole[..length]);
            Assert.Equal(2, new Preferences(Place).GetInt("coins"));

            // Some disks lose the end of a file that was already put in place.
            File.WriteAllBytes(Place, whole[..length]);
            File.WriteAllBytes(Place + ".old", old);
            Assert.Contains(new Preferences(Place).GetInt("coins"), new[] { 2, 3 });
        }
    }

    [Fact]
    public void AnUnreadableFileIsSetAside()
    {
        File.WriteAllText(Place, "{ not json");
        var preferences = new Preferences(Place);
        preferences.SetInt("coins", 7);
        preferences.Flush();
        Assert.Equal("{ not json", File.ReadAllText(Place + ".bad1"));
        Assert.Equal(7, new Preferences(Place).GetInt("coins"));
    }

    [Fact]
    public void ALongTextIsWrittenOutOnceForManyChanges()
    {
        var number = 0;
        var written = 0;
        var preferences = new Preferences(Place);
        for (; number < 1000; number++) preferences.SetString("numbers", Write);
        preferences.Flush();
        Assert.Equal(1, written);
        Assert.Equal("1000", new Preferences(Place).GetString("numbers"));

        string Write()
        {
            written++;
            return $"{number}";
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Save(int coins)
    {
        var preferences = new Preferences(Place);
        preferences.SetInt("coins", coins);
        preferences.SetString("name", "Žofie");
        preferences.Flush();
    }
}
