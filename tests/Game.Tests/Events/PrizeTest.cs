namespace Zestova.Game.Tests.Events;

/// <summary>A tournament is over, and its prize waits while the server comes and goes: it is paid and shown exactly once.</summary>
public sealed class PrizeTest : GameTest
{
    private readonly Dictionary<string, string> replies = [];
    private readonly HashSet<FoodTournamentReward> shown = [];
    private readonly int gems;
    private int rivals = 1;
    private bool isThere, losesAnswers;

    public PrizeTest()
    {
        Services.Add(new SkeletonIRVExample());
        InternetReachabilityVerifier.Instance.Look = () =>
            Task.FromResult(new Reachability(isThere ? ReachabilityStatus.NetVerified : ReachabilityStatus.Error, HasNetwork: true));
        WorldMapScene.PlayedUpTo(30);
        (GameSetting.OpenFoodTournament, DataLoginUtils.SyncUserId, SaveSync.Phase) = (1, 1001, SavePhase.Here);
        DataUtils.SetString(PlayerPrefKey.SyncLastTime, "2026/05/20 12:00:00 server-1001");
        foreach (var board in (string[])["event_ft_get_leaderboard", "event_ft_get_leaderboard_final"])
        {
            FakeServer.Answer(board, _ => Reply(
                $$"""[{{string.Concat(Enumerable.Repeat("""{"user_id":7,"score":500},""", rivals))}}{"user_id":1001,"score":340}]"""));
        }
        FakeServer.Answer("event_ft_claiming_reward", Pay);
        gems = GameConstan.GetGem();
    }

    public enum Deed { Waits, TriesAgain, ClosesAll, Leaves }

    /// <summary>
    /// The server is away at the end of the tournament.
    /// Then the prize lies on the leaderboard, and the server gives it, but the answer is lost.
    /// </summary>
    [Theory]
    [InlineData(Deed.Waits)]
    [InlineData(Deed.TriesAgain)]
    [InlineData(Deed.ClosesAll)]
    [InlineData(Deed.Leaves)]
    public void WhoTakesItFromTheBoardGetsItWhateverHeDoesMeanwhile(Deed deed)
    {
        // One of them takes it from his own line, which is repeated below a long list.
        if (deed == Deed.Waits) rivals = 9;
        DataUtils.SetString("HaveScoreEvent61", "ok");
        Tell(61, from: -100, to: 0.1);
        isThere = true;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Tournament.Open();
        Step(1);
        isThere = false;
        // It ends, and then the judges have counted.
        for (var i = 0; i < 2; i++)
        {
            Time.Advance(TimeSpan.FromMinutes(6));
            Step(2);
            Assert.Equal(i == 0, App.Stage.Root.FindFirst<PopupWaitUpgradeLeaderBoard>() is not null);
            CloseAll();
        }
        (isThere, losesAnswers) = (true, true);
        Tournament.Open();
        Step(1);
        Tap(EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>().First(static row => row is { IsOwn: true, IsAwake: true }).FindAll<Button>()[^1], 1);
        (isThere, losesAnswers) = (false, false);
        if (deed == Deed.ClosesAll) CloseAll();
        if (deed == Deed.Leaves) Scenes.Open(3);
        Step(15);
        isThere = true;
        if (deed == Deed.TriesAgain)
        {
            UINoInternetHandle.Instance!.Node.FindFirst<TextButton>()!.Tap();
            // The game notices in the same moment that the server is back, and asks, too.
            SaveSync.CatchUp();
        }
        Step(60);
        LookForIt();
    }

    /// <summary>It was left over from the tournament before. The server comes after the player, who has a window open, and goes again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasLeftOverComesWithTheServer(bool isAnswerLost)
    {
        Tell(62, from: -24, to: 53);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitSetting();
        Step(5);
        (isThere, losesAnswers) = (true, isAnswerLost);
        Step(12);
        (isThere, losesAnswers) = (false, false);
        Step(30);
        isThere = true;
        Step(60);
        Assert.Equal((gems + 20, 0), (GameConstan.GetGem(), shown.Count));
        LookForIt();
    }

    protected override void Stepped() => shown.UnionWith(App.Stage.Root.FindAll<FoodTournamentReward>());

    private static string Data(string data) => $$"""{"status":"0","data":{{data}},"msg":"","msg_params":""}""";

    private string Reply(string data) => isThere ? Data(data) : "";

    // A question that comes again gets the same answer, a new one finds that the prize was taken.
    private string Pay(IReadOnlyDictionary<string, string> form)
    {
        if (!isThere) return "";
        var isDue = form["event_id"] == "61" && !replies.Values.Any(static reply => reply.Contains("reward_gift", StringComparison.Ordinal));
        replies.TryAdd(form["once_id"], Data(isDue ? """{"reward_gift":"[{\"type\":15,\"quantity\":20}]"}""" : "{}"));
        return losesAnswers ? "" : replies[form["once_id"]];
    }

    private void Tell(int id, double from, double to) => FakeServer.Answer("event_ft_get_current", _ => Reply(
        $$"""[{"id":{{id}},"status":1,"max_user":19,"time_from":"{{In(from)}}","time_to":"{{In(to)}}","time_show_to":"{{In(to + 48)}}"}]"""));

    private static string In(double hours) => GameSetting.ConvertTimeToString(new DateTime(2026, 5, 20, 12, 0, 0).AddHours(hours));

    private void CloseAll()
    {
        for (var i = 0; i < 9; i++)
        {
            App.Stage.Input.Press(Key.Escape);
            Step(1);
        }
    }

    /// <summary>Closes all there is, and comes to the map once more.</summary>
    private void LookForIt()
    {
        CloseAll();
        Scenes.Open(GameConstan.id_map1);
        Step(15);
        CloseAll();
        Assert.Equal((gems + 20, 1), (GameConstan.GetGem(), shown.Count));
    }
}
