using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>A guest plays with his account on another player's computer: each of them keeps his own progress.</summary>
public sealed class SharedComputerTest : AccountTest
{
    /// <summary>He has signed in there, and a former version doesn't note whose progress is here.</summary>
    /// <param name="isElsewhere">He comes back at a friend's.</param>
    /// <param name="isSeen">On his own computer such a version had sent that note along with his progress: it says "mine" here, too.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public async Task WhoComesBackFromAFormerVersionKeepsWhatHeHas(bool isElsewhere, bool isSeen)
    {
        await BeginAway();
        await Play("Ben");
        await SignIn();
        AddGems(7);
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Settle();
        await Play("Ann");
        await SignIn(code);
        DataLoginUtils.SaveOwner = "";
        if (!isSeen) DataUtils.SetString(PlayerPrefKey.SaveSeenBy, "");
        if (isElsewhere) server = away;
        await Play("Ann");
        await Settle();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>A backup has just opened the file in which the next player's progress waits.</summary>
    [Fact]
    public async Task WhoComesBackHasHisProgressAsSoonAsItsFileCanBeOpened()
    {
        await Play("Ben");
        await SignIn();
        var (code, ben) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        AddGems(7);
        var ann = GameConstan.GetGem();
        await SignIn(code);
        await Hold("save.json", PlayerChange.SignOut, ann);
        await Hold("save-*.json", static () => PlayerChange.SignIn(), ben);

        async Task Hold(string name, Action change, int gems)
        {
            var file = Directory.GetFiles(Path.Combine(Folder, "Ann"), name).Single();
            File.Move(file, file + ".held");
            Directory.CreateDirectory(file);
            change();
            await WaitUntil(static () => SaveSync.IsStartingAgain);
            await WaitUntil(static () => !LoadingNew.Instance.isStartLoading && SaveSync.Phase == SavePhase.There);
            Step(2);
            Assert.False(SaveSync.IsStartingAgain);
            Directory.Delete(file);
            File.Move(file + ".held", file);
            await WaitUntil(static () => SaveSync.IsStartingAgain);
            // Then it opens the new copy of the former player's.
            var copies = Directory.GetFiles(Path.Combine(Folder, "Ann"), "save*.json");
            foreach (var copy in copies) Directory.CreateDirectory(copy + ".new");
            await WaitUntil(() => GameConstan.GetGem() == gems);
            foreach (var copy in copies) Directory.Delete(copy + ".new");
            await Settle();
        }
    }

    /// <summary>Somebody deletes the server's records while the disk doesn't let Ann's progress make room for his, and is slow to say who she is.</summary>
    [Fact]
    public async Task AGuestWhomNobodyKnowsAnyMoreLeavesHerProgressAlone()
    {
        await Play("Ben");
        await SignIn();
        for (var i = 0; i < 3; i++)
        {
            AddGems(7);
            await Settle();
        }
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        var (ann, port) = (GameConstan.GetGem(), server.Address.Port);
        await Settle();
        Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn && !LoadingNew.Instance.isStartLoading);
        await server.DisposeAsync();
        Directory.Delete(Options.Folder!, recursive: true);
        server = await OwnServer.Start(Options with { Port = port });
        Slow(static operation => operation == "user_login_by_device_id" ? (0, 9) : default);
        Login.Begin();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn && Login.Phase == LoginPhase.Asked);
        await Settle();
        Assert.Equal((ann, "Ann"), (GameConstan.GetGem(), DataLoginUtils.SyncFullName));
    }

    /// <summary>Ann has played on elsewhere, and here her progress waits until she leaves the garden. She signs out there.</summary>
    [Fact]
    public async Task AGuestsProgressThatStillWaitsIsNobodyElses()
    {
        await Play("Ann");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await SignIn(code);
        await WinElsewhere(50);
        GameSetting.STATUSGAME = STATUSGAME.SceneDecorate;
        Login.Begin();
        await WaitUntil(static () => SaveSync.Phase == SavePhase.There);
        await SignOut();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>Somebody else's account was played here for a while, also at home.</summary>
    /// <param name="isHeld">A virus scanner has just opened the file in which her progress is to wait.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhatAGuestPlaysLeavesTheComputersOwnPlayerAlone(bool isHeld)
    {
        await BeginAway();
        server = away;
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        server = home;
        await Play("Ann");
        await GoTo(away);
        await Win();
        var gems = GameConstan.GetGem();

        if (isHeld)
        {
            var held = Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
            EventManager.onAfterLoginEvent += (_, _) => APIServerManager.Instance.After(2, () => { if (Directory.Exists(held.FullName)) held.Delete(); });
        }
        await SignIn(code);
        await GoTo(home);
        await SignOut();
        Assert.Equal(gems, GameConstan.GetGem());
        await GoTo(away);
        Assert.Equal((gems, "Ann"), (GameConstan.GetGem(), DataLoginUtils.SyncFullName));
    }
}
