using System.Text;

namespace Zestova.Game.Tests.Startup;

/// <summary>The game on a disk that refuses: a folder stands where a file should be written or deleted.</summary>
public sealed class RefusingDiskTest : GameTest
{
    [Fact]
    public void ThePlayerIsToldOnceThatNothingIsSavedAndOnceThatItWorksAgain()
    {
        Restart(Folder);
        Services.Add(new SaveNotice());
        Step(1);
        var refusal = Path.Combine(Folder, "preferences.json.new");
        Directory.CreateDirectory(refusal);
        AddGems(7);
        Run(18);
        Assert.Single(App.Stage.Root.FindAll<Notice>());
        Run(12);
        Assert.Single(App.Stage.Root.FindAll<Notice>());

        Directory.Delete(refusal);
        Assert.Empty(App.Stage.Root.FindAll<TipText>());
        for (var i = 0; i < 100 && !App.Stage.Root.FindAll<TipText>().Any(); i++) Run(0.1f);
        Assert.Single(App.Stage.Root.FindAll<TipText>());
        var gems = GameConstan.GetGem();
        Restart(Folder);
        Assert.Equal(gems, GameConstan.GetGem());
    }

    [Fact]
    public void AnOldPackThatCantBeDeletedIsIgnored()
    {
        Restart(Folder);
        var pack = Directory.CreateDirectory(Path.Combine(Folder, "res5")).FullName;
        for (var start = 0; start < 2; start++)
        {
            ConnectDB.LoadVersionBundle();
            ContentPack.MarkShipped();
            Assert.Equal(["res5"], ContentPack.Ignored);
            Assert.True(ContentPack.Res5.IsCurrent);
            Restart(Folder);
        }
        Directory.Delete(pack);
        ContentPack.MarkShipped();
        Assert.Empty(ContentPack.Ignored);
    }

    /// <summary>The file that says who the player is to the server.</summary>
    [Fact]
    public void ALoginThatWasNotWrittenToTheEndIsTheFormerOne()
    {
        Restart(Folder);
        PrivateFile.Write("login", "Linux1"u8.ToArray());
        PrivateFile.Write("login", "Linux2"u8.ToArray());
        var file = Path.Combine(Folder, "login");
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        File.WriteAllBytes(file, []);
        Assert.Equal("Linux1", Encoding.UTF8.GetString(PrivateFile.Read("login")!));
    }

    /// <summary>Whoever isn't known at the next start would be a stranger to the server, without letters and team.</summary>
    [Fact]
    public async Task ALoginThatTheDiskRefusesForAMomentIsWrittenAllTheSame()
    {
        Restart(Folder);
        var refusal = Directory.CreateDirectory(Path.Combine(Folder, "login.new"));
        var id = DataLoginUtils.GetDeviceID();
        refusal.Delete();
        await WaitUntil(() => File.Exists(Path.Combine(Folder, "login")));
        Restart(Folder);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
    }

    // In a window's time: what is written behind the game's back needs some.
    private void Run(float seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            Step(0.1f);
            HoldUp.For(TimeSpan.FromMilliseconds(10));
        }
    }
}
