using System.Text;

namespace Zestova.Game.Tests.Startup;

/// <summary>The game on a disk that refuses: a folder stands where a file should be written or deleted.</summary>
public sealed class RefusingDiskTest : GameTest
{
    [Fact]
    public async Task ThePlayerIsToldOnceThatNothingIsSavedAndOnceThatItWorksAgain()
    {
        Restart(Folder);
        GameServices.Start();
        // A file that is being written would stand where the folder has to.
        await WaitUntil(static () => App.Preferences.IsSaved);
        var refusal = Directory.CreateDirectory(Path.Combine(Folder, "preferences.json.new"));
        AddGems(7);
        // Nothing comes between a cook and his guests.
        GameManage.Phase = ShiftPhase.Open;
        await WaitUntil(static () => App.Preferences.IsFailing);
        Step(8);
        Assert.Empty(App.Stage.Root.FindAll<Notice>());
        GameManage.Phase = ShiftPhase.Closed;
        await WaitUntil(static () => App.Stage.Root.FindAll<Notice>().Any());
        var tries = 0;
        App.Preferences.Saving = () => tries++;
        await WaitUntil(() => tries == 2);
        Step(12);
        Assert.Single(App.Stage.Root.FindAll<Notice>());

        Assert.Empty(App.Stage.Root.FindAll<TipText>());
        refusal.Delete();
        await WaitUntil(static () => App.Stage.Root.FindAll<TipText>().Any());
        Assert.Single(App.Stage.Root.FindAll<TipText>());
        var gems = GameConstan.GetGem();
        Restart(Folder);
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>What the server gives is gone there. If the game ended now, nobody would know that it was asked for.</summary>
    [Fact]
    public async Task AGiftIsOnlyAskedForOnceTheDiskHasNotedIt()
    {
        Restart(Folder);
        FakeServer.Answer("email_user_claim_gift");
        Step();
        SaveSync.Phase = SavePhase.Here;
        await WaitUntil(static () => App.Preferences.IsSaved);
        var refusal = Directory.CreateDirectory(Path.Combine(Folder, "preferences.json.new"));
        var (gems, isOver) = (GameConstan.GetGem(), false);
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [new GameRewardItem((int)REWARD_TYPE.Gems, 10)]), onFailed: () => isOver = true);
        await WaitUntil(() => isOver);
        Assert.Equal((0, gems), (FakeServer.Asked.Count(static asked => asked.Operation == "email_user_claim_gift"), GameConstan.GetGem()));
        refusal.Delete();
        await WaitUntil(() => GameConstan.GetGem() == gems + 10);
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

    /// <summary>
    /// Whoever isn't known at the next start would be a stranger to the server, without letters and team.
    /// At his first one the disk may be full, until he has read so. Perhaps he closes the game as soon as there is room.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1.5f, false)]
    [InlineData(1.5f, true)]
    public async Task ALoginThatTheDiskRefusesIsWrittenLater(float seconds, bool isClosedAtOnce)
    {
        Restart(Folder);
        var refusal = Directory.CreateDirectory(Path.Combine(Folder, "login.new"));
        GameServices.Start();
        Step();
        var id = DataLoginUtils.GetDeviceID();
        await Task.Delay(TimeSpan.FromSeconds(seconds), TestContext.Current.CancellationToken);
        refusal.Delete();
        if (!isClosedAtOnce) await WaitUntil(() => DataLoginUtils.GetDeviceID() == id && File.Exists(Path.Combine(Folder, "login")));
        Restart(Folder);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
    }
}
