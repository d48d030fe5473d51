using System.Text.Json.Nodes;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>The save goes to the server and comes back: whichever has come further counts.</summary>
public sealed class SaveSyncTest : AccountTest
{
    /// <summary>
    /// The game was left open here, while the player has played on elsewhere. The disk may refuse a copy of the save here all evening:
    /// whoever played on in that would lose it, or what he has won elsewhere.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task AGameThatWasLeftOpenTakesTheNewerSave(bool isCopyKept)
    {
        await Play("Ann");
        await Settle();
        var gems = GameConstan.GetGem();
        await WinElsewhere(50);
        if (!isCopyKept) Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));

        Time.Advance(TimeSpan.FromHours(2));
        AddGems(1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 50, 1);
    }

    /// <summary>He may have been away while he was told, and the disk still refuses.</summary>
    [Fact]
    public async Task WhoseDiskIsFullIsToldAgainAfterTheNewerSaveHasCome()
    {
        await Play("Ann");
        await Settle();
        var gems = GameConstan.GetGem();
        await WinElsewhere(50);
        await WaitUntil(static () => App.Preferences.IsSaved);
        Directory.CreateDirectory(Path.Combine(Folder, "Ann", "preferences.json.new"));
        DataUtils.SetString(PlayerPrefKey.country, "France");
        await WaitUntil(IsTold);

        Time.Advance(TimeSpan.FromHours(2));
        AddGems(1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 50, 1);
        await WaitUntil(IsTold);

        static bool IsTold() => App.Stage.Root.FindAll<Label>().Any(static label => label.Text == Texts.Of("Save/Title"));
    }

    [Fact]
    public async Task AnOlderCopyOfTheServersRecordsTakesNothingBack()
    {
        await Play("Ann");
        await Settle();
        await server.DisposeAsync();
        var records = Path.Combine(Options.Folder!, "world.db");
        var copy = await File.ReadAllBytesAsync(records, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await Settle();

        await server.DisposeAsync();
        foreach (var file in Directory.GetFiles(Options.Folder!)) File.Delete(file);
        await File.WriteAllBytesAsync(records, copy, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        await Settle();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>The player has played on there from another computer, and this one comes back from its own server with less.</summary>
    [Fact]
    public async Task WhoComesBackFromHomeTakesNothingFromWhatOthersHavePlayedOn()
    {
        await BeginAway();
        await Play("Ann");
        await GoTo(away);
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await GoTo(home);

        server = away;
        await Play("Ben");
        await SignIn(code);
        await Win();
        await SignOut();
        await GoTo(away);
        Assert.Equal(gems + 50, GameConstan.GetGem());
    }

    [Fact]
    public async Task ThePlayersSaveComesBackAfterTheComputerHasForgottenIt()
    {
        await Play("Ann");
        AddGems(7);
        DataUtils.SetInt("Res9_Price", 3);
        DataUtils.SetFloat("Res9_Time", 2);
        // Far more entries than a save has today, and fewer than a server takes.
        for (var week = 1; week <= 7 * 52; week++)
        {
            foreach (var mark in (string[])["ShowEvent", "Score_Event", "HaveScoreEvent", "CLAIM_REWARD_FT"]) DataUtils.SetString(mark + week, "ok");
        }
        var gems = GameConstan.GetGem();
        var player = DataLoginUtils.SyncUserId;
        await Settle();

        // The file of the login is all that is left.
        App.Start();
        foreach (var file in Directory.GetFiles(Path.Combine(Folder, "Ann"), "preferences.json*")) File.Delete(file);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() == gems);
        Assert.Equal((player, 3, 2f), (DataLoginUtils.SyncUserId, DataUtils.GetInt("Res9_Price"), DataUtils.GetFloat("Res9_Time")));
    }

    /// <summary>It comes from another server, and would stay: without a server that has his save nobody can sign in or out any more.</summary>
    [Theory]
    [InlineData(1, 1_100_000)]
    [InlineData(1, 200_000, '\u007f')]
    [InlineData(2_000, 1)]
    public async Task ASaveThatNoServerTakesBackIsNotTaken(int entries, int length, char letter = 'x')
    {
        await Play("Ann");
        await WaitUntil(static () => SaveSync.IsSettled, 5);
        var junk = string.Join(',', Enumerable.Range(0, entries).Select(number => $"\"junk{number}\":\"{new string(letter, length)}\""));
        SaveSync.Compare(new LoginData(
            DataLoginUtils.SyncUserId, need_pull: 1, sync_last_time: DataLoginUtils.SyncLastTime,
            all_data: $$"""{"cr_i":"{\"total_stars\":600}",{{junk}}}"""));
        await WaitUntil(static () => SaveSync.Phase != SavePhase.There && !SaveSync.IsStartingAgain, 5);
        AddGems(7);
        await WaitUntil(static () => SaveSync.IsSettled, 5);
    }

    /// <summary>The server has a save, but the game never heard so, and was played on without a connection.</summary>
    [Fact]
    public async Task AnOwnSaveWhoseAnswerWasLostDoesntComeBack()
    {
        await Play("Ann");
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0, 5);
        var mark = DataLoginUtils.SyncLastTime;
        AddGems(7);
        await WaitUntil(() => DataLoginUtils.SyncLastTime != mark, 5);
        DataLoginUtils.SyncLastTime = mark;
        AddGems(5);
        var gems = GameConstan.GetGem();
        GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";

        await Play("Ann");
        await WaitUntil(() => DataLoginUtils.SyncLastTime != mark);
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>The server takes a save only from whoever knows the one before.</summary>
    [Fact]
    public async Task WhatChangesWhileASaveIsOnItsWayArrivesToo()
    {
        await Play("Ann");
        await Settle();
        for (var change = 0; change < 5; change++)
        {
            AddGems(7);
            SaveSync.LookElsewhere();
            Step(0.1f);
        }
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        Assert.Equal(DataUtils.GetString("cr_i"), Newest());
    }

    /// <summary>The save before signing out gets lost, then an earlier one is answered.</summary>
    [Fact]
    public async Task ALateAnswerToAFormerSaveSaysNothingOfTheNewest()
    {
        await Play("Ann");
        await Settle();
        var saves = 0;
        Slow(operation => operation != "user_data_push" ? default : ++saves switch { 1 => (0, 20), 2 => (SlowNetwork.Never, 0), _ => default });
        AddGems(7);
        SaveSync.LookElsewhere();
        await WaitUntil(() => saves == 1);
        AddGems(7);
        PlayerChange.SignOut();
        await WaitUntil(static () => UINoInternetHandle.Instance is not null, 1);
        UINoInternetHandle.Instance!.Close();
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        Assert.Equal(DataUtils.GetString("cr_i"), Newest());
    }

    /// <summary>The game ends before it hears that the server has the save before, which it is to know.</summary>
    [Fact]
    public async Task TheLastSaveArrivesAlsoWhenTheAnswerToTheFormerOneIsLost()
    {
        await Play("Ann");
        await Settle();
        var saves = 0;
        Slow(operation => operation == "user_data_push" && ++saves == 1 ? (0, 20) : default);
        AddGems(7);
        SaveSync.LookElsewhere();
        await WaitUntil(() => Newest() == DataUtils.GetString("cr_i"), 0.1f);
        AddGems(7);
        var last = DataUtils.GetString("cr_i");
        Fresh.Start();
        Assert.Equal(last, Newest());
    }

    /// <summary>The game was left open here, while the player has played on elsewhere.</summary>
    [Fact]
    public async Task TheLastSaveDoesntTakeThePlaceOfOneThatHasComeFurther()
    {
        await Play("Ann");
        await WaitUntil(static () => SaveSync.IsSettled && DataSyncUtils.dictDataSync.Count == 0, 5);
        await WinElsewhere(50);
        var further = Newest();
        AddGems(1);
        Fresh.Start();
        Assert.Equal(further, Newest());
    }

    /// <summary>The same player on two computers, one of them without a connection for a while: whoever did more keeps it, and the other one gets it.</summary>
    [Theory]
    [InlineData(9, 3)]
    [InlineData(3, 9)]
    public async Task TheSaveThatHasComeFurtherCountsOnBothComputers(int here, int there)
    {
        await Play("Ann");
        await Settle();
        var gems = GameConstan.GetGem();
        App.Start();
        Directory.CreateDirectory(Path.Combine(Folder, "other"));
        foreach (var file in new[] { "preferences.json", "login" }) File.Copy(Path.Combine(Folder, "Ann", file), Path.Combine(Folder, "other", file));

        await Play("Ann");
        AddGems(there);
        await Settle();

        Fresh.Start(Path.Combine(Folder, "other"), Time);
        AddGems(here);
        await Play("Ann", "other");
        await WaitUntil(() => GameConstan.GetGem() == gems + 9);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() == gems + 9);
    }

    [Fact]
    public async Task WhoPlaysOnTwoServersKeepsTheNewestProgress()
    {
        await BeginAway();
        await Play("Ann");
        for (var visit = 1; visit < 4; visit++)
        {
            AddGems(7);
            var gems = GameConstan.GetGem();
            server = server == home ? away : home;
            await Play("Ann");
            await WaitUntil(static () => SaveSync.IsSettled && !LoadingNew.Instance.isStartLoading);
            Assert.Equal(gems, GameConstan.GetGem());
        }
    }

    // What the server's newest save has.
    private string Newest() =>
        $"{JsonNode.Parse(server.World!.Take(static turn => turn.Value<string>("SELECT data FROM save ORDER BY at DESC LIMIT 1"))!)!["cr_i"]}";
}
