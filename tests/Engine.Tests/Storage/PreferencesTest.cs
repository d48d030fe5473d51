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

    [Fact]
    public void ANumberThatIsNoneKeepsNothingElseFromBeingSaved()
    {
        var preferences = new Preferences(Place);
        preferences.SetFloat("speed", float.PositiveInfinity);
        preferences.SetInt("lives", 5);
        preferences.Flush();
        Assert.Equal((0, 5), (new Preferences(Place).GetFloat("speed", 1), new Preferences(Place).GetInt("lives")));
    }

    /// <summary>Where nobody knows how much room there is, nothing is refused.</summary>
    [Theory]
    [InlineData("/nowhere/at/all")]
    [InlineData("\0")]
    public void AFolderOnNoDriveHasRoom(string folder) => Assert.True(SafeFile.HasRoom(folder));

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

    /// <summary>Whoever helps can still look into it, also when it happens again.</summary>
    [Fact]
    public void UnreadableFilesAreSetAside()
    {
        string[] damaged = ["{ not json", "{ again"];
        foreach (var text in damaged)
        {
            File.WriteAllText(Place, text);
            var preferences = new Preferences(Place);
            preferences.SetInt("coins", 7);
            preferences.Flush();
            Assert.Equal(7, new Preferences(Place).GetInt("coins"));
        }
        Assert.Equal(damaged, new[] { 1, 2 }.Select(number => File.ReadAllText($"{Place}.bad{number}")));
    }

    [Fact]
    public void WhatWasSetIsThereAndWhatWasDeletedIsGoneTheNextTime()
    {
        var preferences = new Preferences(Place);
        preferences.SetInt("lives", -5);
        preferences.SetFloat("sound", 0.25f);
        preferences.SetString("name", "Žofie");
        preferences.SetString("letter", "read");
        preferences.Flush();
        preferences.Delete("letter");
        preferences.Flush();
        var next = new Preferences(Place);
        Assert.Equal([-5, 0.25f, "Žofie"], new[] { "lives", "sound", "name" }.Select(next.Get));
        Assert.Equal((3, false), (next.Keys.Count, next.Has("letter")));
    }

    /// <summary>The disk refuses for a moment, as when it is full: nothing counts as saved before it is, and nobody has to do anything for it.</summary>
    [Fact]
    public async Task WhatTheDiskRefusesIsSavedAsSoonAsItCanBe()
    {
        App.Start();
        Save(1);
        var (preferences, tries) = (new Preferences(Place), 0);
        preferences.Saving += () => tries++;
        Directory.CreateDirectory(Place + ".new");
        preferences.SetInt("coins", 500);
        preferences.SaveBehind();
        Assert.False(preferences.IsSaved);
        await Until(() => preferences.IsFailing);
        Assert.Equal((false, 1), (preferences.IsSaved, new Preferences(Place).GetInt("coins")));

        // Not in the next frame, but soon.
        Directory.Delete(Place + ".new");
        preferences.SaveBehind();
        Assert.Equal((true, 1), (preferences.IsFailing, tries));
        for (var i = 0; i < 40; i++) App.Step(0.1f);
        preferences.SaveBehind();
        await Until(() => preferences.IsSaved);
        Assert.Equal(500, new Preferences(Place).GetInt("coins"));

        Directory.CreateDirectory(Place + ".new");
        preferences.SetInt("coins", 600);
        preferences.Flush();
        Assert.False(preferences.IsSaved);
        Directory.Delete(Place + ".new");
        preferences.Flush();
        Assert.Equal((true, 600), (preferences.IsSaved, new Preferences(Place).GetInt("coins")));
    }

    /// <summary>The program may be killed at any moment.</summary>
    [Fact]
    public async Task WhatChangesInAFrameIsSavedAfterIt()
    {
        var preferences = new Preferences(Place);
        for (var coins = 1; coins < 4; coins++)
        {
            preferences.SetInt("coins", coins);
            preferences.SaveBehind();
            await Until(() => preferences.IsSaved);
            Assert.Equal(coins, new Preferences(Place).GetInt("coins"));
        }
    }

    [Fact]
    public async Task AProgramThatEndsWaitsForADiskThatRefusesForAMoment()
    {
        Directory.CreateDirectory(Place + ".new");
        var allowing = Task.Delay(20, TestContext.Current.CancellationToken).ContinueWith(_ => Directory.Delete(Place + ".new"), TaskScheduler.Default);
        Save(1);
        Assert.Equal(1, new Preferences(Place).GetInt("coins"));
        await allowing;
    }

    /// <summary>The disk refuses the first save for a moment, and the program ends meanwhile.</summary>
    [Fact]
    public async Task WhatChangedLastIsSavedLast()
    {
        var (preferences, saves) = (new Preferences(Place), 0);
        preferences.Saving += () => saves++;
        Directory.CreateDirectory(Place + ".new");
        for (var coins = 1; coins < 3; coins++)
        {
            preferences.SetInt("coins", coins);
            preferences.SaveBehind();
        }
        Assert.Equal(1, saves);
        await Task.Delay(20, TestContext.Current.CancellationToken);
        Directory.Delete(Place + ".new");
        preferences.Flush();
        // An older save that was still under way would be in the file by then.
        await Task.Delay(100, TestContext.Current.CancellationToken);
        Assert.Equal((2, 2), (saves, new Preferences(Place).GetInt("coins")));
    }

    /// <summary>Another program holds the file: it is as good as ever, and stays where it is.</summary>
    [Fact]
    public async Task AFileThatCantBeOpenedNowIsNotABrokenOne()
    {
        Save(1);
        Save(2);
        var before = Directory.GetFiles(folder).Order().ToArray();
        await using (new FileStream(Place, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Throws<IOException>(() => new Preferences(Place));
            Assert.Equal(before, Directory.GetFiles(folder).Order());
            Assert.True(SafeFile.IsHeld(Place));
        }
        Assert.False(SafeFile.IsHeld(Place));
        Assert.False(SafeFile.IsHeld(Path.Combine(folder, "nowhere")));

        var holder = new FileStream(Place, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var opening = Task.Run(() => new Preferences(Place), TestContext.Current.CancellationToken);
        await Task.Delay(100, TestContext.Current.CancellationToken);
        await holder.DisposeAsync();
        Assert.Equal(2, (await opening).GetInt("coins"));
    }

    [Fact]
    public void ABrokenFileThatCantBeSetAsideKeepsNobodyOut()
    {
        Save(1);
        Save(2);
        File.WriteAllText(Place, "{ not json");
        Directory.CreateDirectory(Place + ".bad1");
        Assert.Equal(1, new Preferences(Place).GetInt("coins"));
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

    private static async Task Until(Func<bool> condition)
    {
        for (var tries = 0; tries < 1000 && !condition(); tries++) await Task.Delay(5, TestContext.Current.CancellationToken);
        Assert.True(condition());
    }

    private void Save(int coins)
    {
        var preferences = new Preferences(Place);
        preferences.SetInt("coins", coins);
        preferences.SetString("name", "Žofie");
        preferences.Flush();
    }
}
