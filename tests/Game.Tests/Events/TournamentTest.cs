namespace Zestova.Game.Tests.Events;

/// <summary>The tournament's button, and the points that are sent from the map.</summary>
public sealed class TournamentTest : GameTest
{
    private const string Bank = "Score_Event61";

    public TournamentTest()
    {
        Services.Add(new SkeletonIRVExample());
        GameSetting.EventInfo = new EventTournamentInfo { id = 61, status = 1, time_from = In(-24), time_to = In(53), time_show_to = In(100) };
    }

    [Fact]
    public void BankedPointsArriveOnceWhateverHappensOnTheWay()
    {
        DataUtils.SetInt(Bank, 34);
        FakeServer.Forget("event_ft_add_multi");
        Wait(3);
        DataUtils.SetInt(Bank, DataUtils.GetInt(Bank) + 10);
        Assert.Single(Sent());
        FakeServer.Answer("event_ft_get_leaderboard", """[{"user_id":5,"score":20},{"user_id":7,"score":310}]""");
        FakeServer.Answer("event_ft_add_multi");
        Unanswered.AskAgain();
        Wait(2);
        // The lost one comes again as itself, then what was won meanwhile.
        Assert.Equal(
            ["""{"event_id":61,"score":34}""", """{"event_id":61,"score":34}""", """{"event_id":61,"score":10}"""],
            Sent().Select(static form => form["list_score"]));
        Assert.Equal(Sent()[0]["once_id"], Sent()[1]["once_id"]);
        Assert.Equal((0, true, 310), (DataUtils.GetInt(Bank), DataUtils.HasKey("HaveScoreEvent61"), GameSetting.ItemsLeaderB[0].score));
        // However many come at once, the board is asked for once.
        Assert.Single(FakeServer.Asked, static asked => asked.Operation == "event_ft_get_leaderboard");
    }

    /// <summary>Those of the last tournament belong to another board.</summary>
    [Fact]
    public void PointsBringTheBoardThoughFormerOnesAreStillOnTheirWay()
    {
        Step();
        FakeServer.Forget("event_ft_add_multi");
        APIServerManager.SendPostAPI(new APISendScoreEvent(60, 5));
        Step(0.1f);
        FakeServer.Answer("event_ft_get_leaderboard", """[{"user_id":7,"score":34}]""");
        FakeServer.Answer("event_ft_add_multi");
        DataUtils.SetInt(Bank, 34);
        Wait(3);
        Assert.Single(GameSetting.ItemsLeaderB);
    }

    [Fact]
    public void AsManyPointsFromTheNextShiftAreOthers()
    {
        Step();
        FakeServer.Forget("event_ft_add_multi");
        for (var shift = 0; shift < 2; shift++)
        {
            DataUtils.SetInt(Bank, 34);
            // The answer is still missing.
            APIServerManager.SendPostAPI(new APISendScoreEvent(61, 34));
            Step(0.1f);
        }
        Assert.Equal(2, Sent().Select(static form => form["once_id"]).Distinct().Count());
    }

    /// <summary>For one start the date was weeks ahead, and the game asked for the prizes of tournaments that were still to come.</summary>
    [Fact]
    public void WhoTakesPartIsPaidThoughNothingWasDueWhenTheDateWasWrong()
    {
        Step();
        FakeServer.Answer("event_ft_claiming_reward");
        APIServerManager.SendPostAPI(new APISetUserClaimEvent(61));
        Step(0.1f);
        Assert.True(Tournament.IsSettled(61));
        FakeServer.Answer("event_ft_add_multi");
        DataUtils.SetInt(Bank, 34);
        Wait(1);
        Time.Advance(TimeSpan.FromHours(54));
        Assert.True(Tournament.HasPrize);
    }

    /// <summary>Points that come after the end aren't taken. The board says so at once, also while nobody knows the names on it.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(34, true)]
    public void OnlyWhoHasPointsOnTheBoardIsPromisedAPrize(int score, bool hasPrize)
    {
        Step();
        DataUtils.SetString("HaveScoreEvent61", "ok");
        Time.Advance(TimeSpan.FromHours(54));
        FakeServer.Answer("event_ft_get_leaderboard_final", $$"""[{"user_id":{{DataLoginUtils.SyncUserId}},"score":{{score}}}]""");
        GameSetting.EventInfo.max_user = 19;
        UIController.Instance.InitPopupLeaderBroad();
        Step(1);
        var own = EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>().Single(static row => row is { IsOwn: true, IsAwake: true });
        Assert.Equal((hasPrize, hasPrize, hasPrize), (Tournament.HasPrize, own.FindFirst<EffectGift>()!.IsOn, Tournament.IsJoined));
        FakeServer.Answer("event_ft_claiming_reward", """{"reward_gift":"[{\"type\":15,\"quantity\":20}]"}""");
        APIServerManager.SendPostAPI(new APISetUserClaimEvent(61));
        Step(0.1f);
        Assert.False(own.FindFirst<EffectGift>()!.IsOn);
    }

    /// <summary>He has played at two servers, and the answer of one was lost.</summary>
    [Theory]
    [InlineData(60, 0)]
    [InlineData(59, 20)]
    public void ATournamentHasOnePrize(int paidElsewhere, int gems)
    {
        Step();
        FakeServer.Forget("event_ft_claiming_reward");
        APIServerManager.SendPostAPI(new APISetUserClaimEvent(60));
        Step(0.1f);
        DataUtils.SetString(PlayerPrefKey.CLAIM_REWARD_FT + paidElsewhere, "ok");
        FakeServer.Answer("event_ft_claiming_reward", """{"reward_gift":"[{\"type\":15,\"quantity\":20}]"}""");
        Unanswered.AskAgain();
        Step(0.1f);
        Assert.Equal((gems, false), (GameConstan.GetGem(), Unanswered.Own().Any()));
    }

    /// <summary>The save has two years of tournaments, and perhaps twenty from a server whose date was years ahead. This one's may be behind.</summary>
    [Theory]
    [InlineData(104, true, 94, 103, 311, 320)]
    [InlineData(40, false, 34, 46, 97, 103)]
    public void OnlyTheNearestAndTheNewestTournamentsKeepTheirMarks(int now, bool wasAhead, params int[] ends)
    {
        Step();
        DataUtils.SetString(PlayerPrefKey.SyncLastTime, "2026/05/20 12:00:00 server-1001");
        var others = App.Preferences.Keys.Count();
        int[] all = [.. Enumerable.Range(1, 103), .. Enumerable.Range(301, wasAhead ? 20 : 0)];
        foreach (var id in all)
        {
            foreach (var mark in (string[])["ShowEvent", "Score_Event", "HaveScoreEvent", "CLAIM_REWARD_FT"]) DataUtils.SetString(mark + id, "ok");
            DataUtils.SetString(Tournament.NothingDue($"{id}"), "ok");
        }
        FakeServer.Answer("event_ft_get_current", $$"""[{"id":{{now}},"status":1,"time_to":"{{In(53)}}","time_show_to":"{{In(100)}}"}]""");
        Tournament.Load(hasCome: false);
        Step(0.1f);
        var kept = all.Where(Tournament.IsSettled).ToArray();
        Assert.Equal(all.Where(id => (id >= ends[0] && id <= ends[1]) || (id >= ends[2] && id <= ends[3])), kept);
        Assert.Equal(others + (20 * 5), App.Preferences.Keys.Count());
    }

    /// <summary>The publisher's records tell a prize that the player took from one that was left over.</summary>
    [Theory]
    [InlineData(61, "Reward_missionBig")]
    [InlineData(60, "Reward_event")]
    public void APrizeIsNotedByWhoTookIt(int id, string name)
    {
        Step();
        FakeServer.Answer("event_ft_claiming_reward", """{"reward_gift":"[{\"type\":15,\"quantity\":20}]"}""");
        APIServerManager.SendPostAPI(new APISetUserClaimEvent(id));
        Step(0.1f);
        Assert.Equal(name, Assert.Single(LocalTrace.Recent, static line => line.Name == "resource")["itemType"]);
    }

    [Theory]
    [InlineData(0, false, true, "SSP/main_days")]
    [InlineData(47.875, false, true, "05:07:30")]
    [InlineData(54, false, false, "")]
    [InlineData(54, true, true, "FoodTournament/Results")]
    [InlineData(101, true, false, "")]
    public void IsThereWhileThereIsSomethingToSee(double hoursLater, bool hasScore, bool isShown, string time)
    {
        if (hasScore) DataUtils.SetString("HaveScoreEvent61", "ok");
        Time.Advance(TimeSpan.FromHours(hoursLater));
        Assert.Equal(isShown, Tournament.IsShown);
        if (isShown) Assert.Equal(Texts.Of(time, 2), Tournament.Time);
    }

    /// <summary>Also before the places have come.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(53.04, true)]
    public void OnlyAfterTheEndTheJudgesAreSaidToCount(double hoursLater, bool isSaid)
    {
        DataUtils.SetString("HaveScoreEvent61", "ok");
        FakeServer.Forget("event_ft_get_leaderboard");
        Step(1);
        Time.Advance(TimeSpan.FromHours(hoursLater));
        Tournament.Open();
        Step(1);
        Assert.Equal((!isSaid, isSaid), (EventLeaderboard.Instance is not null, App.Stage.Root.FindFirst<PopupWaitUpgradeLeaderBoard>() is not null));
    }

    [Fact]
    public void WhoIsOfflineReadsSoInPlaceOfOldPlaces()
    {
        DataUtils.SetString("HaveScoreEvent61", "ok");
        Step(1);
        SkeletonIRVExample.Instance!.Node.DestroyNow();
        Tournament.Open();
        Step(1);
        Assert.IsType<UINoInternetHandle>(App.Stage.Root.FindAll<UIPopup>().Single());
    }

    /// <summary>
    /// The next tournament begins on a map that stays open, or its server comes hours after him:
    /// two hours of endless lives would have passed without him.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APrizeThatWasLeftOverWaitsForThePlayer(bool isServed)
    {
        GameSetting.OpenFoodTournament = 1;
        DataUtils.SetString(PlayerPrefKey.SyncLastTime, "2026/05/20 12:00:00 server-1001");
        FakeServer.Answer("event_ft_get_current", $$"""[{"id":61,"status":1,"time_from":"{{In(-24)}}","time_to":"{{In(53)}}","time_show_to":"{{In(100)}}"}]""");
        FakeServer.Answer("event_ft_claiming_reward");
        if (!isServed) FakeServer.Forget("event_ft_get_current");
        MapEvents.Arrive(UIController.Instance);
        Step(60);
        FakeServer.Answer(
            "event_ft_get_current",
            $$"""[{"id":62,"status":1,"time_from":"{{In(100)}}","time_to":"{{In(220)}}","time_show_to":"{{In(268)}}"}]""");
        Time.Advance(TimeSpan.FromHours(101));
        Step(12);
        Assert.Equal((62, 0), (GameSetting.EventInfo.id, Claims()));
        MapEvents.Arrive(UIController.Instance);
        Step(2);
        Assert.Equal(1, Claims());

        static int Claims() => FakeServer.Asked.Count(static asked => asked.Operation == "event_ft_claiming_reward" && asked.Form["event_id"] == "61");
    }

    /// <summary>A friend starts the server while the player is on the map. Neither event waits for the other's answer, nor do points that he has won.</summary>
    [Fact]
    public void AServerThatComesLaterStillTellsOfItsEvents()
    {
        GameSetting.OpenFoodTournament = 1;
        DataUtils.SetInt("Score_Event62", 34);
        FakeServer.Forget("event_ft_get_current");
        MapEvents.Arrive(UIController.Instance);
        Step(5);
        FakeServer.Answer("event_ft_get_current", $$"""[{"id":62,"status":1,"time_from":"{{In(-1)}}","time_to":"{{In(80)}}","time_show_to":"{{In(120)}}"}]""");
        Step(10);
        Assert.Equal((62, 0), (GameSetting.EventInfo.id, GameSetting.OpenFoodFest));
        Assert.Single(Sent());
        FakeServer.Answer("event_fsc_get_event_info_this_week", $$"""{"id":7,"status":1,"time_to":"{{In(80)}}"}""");
        Step(10);
        Assert.Equal(7, GameSetting.OpenFoodFest);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void WhereTournamentsAreSwitchedOffNoneIsAskedFor(int isOpen, int asked)
    {
        GameSetting.OpenFoodTournament = isOpen;
        FakeServer.Answer("event_ft_get_current", "[]");
        Step();
        Tournament.Load();
        Step(0.1f);
        Assert.Equal(asked, FakeServer.Asked.Count(static question => question.Operation == "event_ft_get_current"));
    }

    /// <summary>The leaderboard would show a turning wheel, and the invitation empty boxes.</summary>
    [Fact]
    public void AServerThatGoesHalfwayIsAskedForTheRestWhenItIsBack()
    {
        GameSetting.OpenFoodTournament = 1;
        FakeServer.Answer(
            "event_ft_get_current",
            $$"""[{"id":62,"status":1,"max_user":19,"time_from":"{{In(-1)}}","time_to":"{{In(80)}}","time_show_to":"{{In(120)}}"}]""");
        MapEvents.Arrive(UIController.Instance);
        Step(5);
        FakeServer.Answer("event_ft_get_reward", """{"id":62}""");
        Step(10);
        Assert.Equal((62, 0), (GameSetting.rewardInfos.id, GameSetting.ItemsLeaderB.Count));
        FakeServer.Answer("event_ft_get_leaderboard", """[{"user_id":7,"score":34}]""");
        Step(10);
        Assert.Single(GameSetting.ItemsLeaderB);
    }

    [Fact]
    public void ANewTournamentEmptiesAnOpenLeaderboard()
    {
        GameSetting.OpenFoodTournament = 1;
        GameSetting.EventInfo.max_user = 19;
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, 20).Select(static place => new DataItemLeaderBoard(place, 100 - place, place))];
        FakeServer.Forget("event_ft_get_leaderboard");
        UIController.Instance.InitPopupLeaderBroad();
        Step(1);
        Assert.NotEmpty(Rows());
        FakeServer.Answer(
            "event_ft_get_current",
            $$"""[{"id":62,"status":1,"max_user":19,"time_from":"{{In(-1)}}","time_to":"{{In(80)}}","time_show_to":"{{In(120)}}"}]""");
        Tournament.Load();
        Step(0.1f);
        App.Stage.Input.Wheel(new Vector2(160, 0), -5);
        Step(1);
        Assert.Empty(Rows());

        static IEnumerable<ItemLeaderboard> Rows() => EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>().Where(static row => row.IsAwake);
    }

    /// <summary>Below the winners, several places share a prize. What a winner's box holds is told by a tap. Whoever has seen it takes part.</summary>
    [Fact]
    public void TheInvitationPromisesEachPlaceItsOwnPrize()
    {
        GameSetting.rewardInfos = new EventRewardInfo { rank3 = Gems(15), rank_to7 = Gems(8), rank_to20 = Gems(5) };
        Assert.False(Tournament.IsJoined);
        UIController.Instance.InitPopupTournament();
        Step(1);
        Assert.True(Tournament.IsJoined);
        Assert.Equal(["8", "5"], FoodTournament.Instance!.Node.FindAll<Row>().Take(2).Select(static row => row.FindFirst<Label>()!.Text));
        Tap(FoodTournament.Instance.Node.FindAll<Node>().Single(static node => node.Name == "Rank3").FindFirst<Button>(), 1);
        Assert.Contains("15", ReviewRewardMSB.Instance!.Node.FindAll<Label>().Select(static label => label.Text));
    }

    /// <summary>Places 7 and 20 are the last of theirs.</summary>
    [Theory]
    [InlineData(1, "30")]
    [InlineData(7, "8")]
    [InlineData(20, "5")]
    public void TheLeaderboardTellsWhatEachPlaceBrings(int place, string gems)
    {
        GameSetting.EventInfo.max_user = 19;
        GameSetting.rewardInfos = new EventRewardInfo { rank1 = Gems(30), rank_to7 = Gems(8), rank_to20 = Gems(5) };
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, 20).Select(static place => new DataItemLeaderBoard(place, 100 - place, place))];
        UIController.Instance.InitPopupLeaderBroad();
        Step(1);
        var view = EventLeaderboard.Instance!.Node.FindFirst<LongList>()!.View;
        view.Offset = view.Range * (place - 1) / 19;
        Step(1);
        var row = EventLeaderboard.Instance.Node.FindAll<ItemLeaderboard>().Single(row => row.IsAwake && row.FindFirst<Label>()!.Text == $"{place}");
        Tap(row.FindAll<Button>()[^1], 1);
        Assert.Contains(gems, ReviewRewardMSB.Instance!.Node.FindAll<Label>().Select(static label => label.Text));
        // It lay over another place then.
        view.Offset = place < 10 ? view.Range : 0;
        Step(0.3f);
        Assert.Null(ReviewRewardMSB.Instance);
    }

    [Theory]
    [InlineData("Prefab/FoodTournament")]
    [InlineData("Prefab/EventLeaderBoard")]
    [InlineData("Prefabs/FoodFest")]
    public void WhoWantsToPlayForAnEventComesToHisNextLevel(string path)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(40);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Templates.Create(path, UIController.Instance.Node);
        Step(1);
        Tap(ButtonOf("FoodFest/E_btn_Play"), 3);
        Assert.IsType<LevelScreen>(App.Stage.Root.FindAll<UIPopup>().Single());
        Assert.Equal(NextJob.Find(), GameSetting.Num_Levels);
    }

    /// <summary>What lies on the leaderboard is the box that opens when the player takes it.</summary>
    [Fact]
    public void EachPlacesPrizeLiesInABoxThatOpens() =>
        Assert.All(Enumerable.Range(1, 20), static place => Assert.True(new Figure(new EventRewardInfo().Of(place)!.Value.Picture).Has("open")));

    /// <summary>It may be anybody's.</summary>
    [Fact]
    public void AServerGivesOnlyWhatTournamentsPay() =>
        Assert.Equal([(REWARD_TYPE.Gems, 20)], EventRewardInfo.PrizesOf(
            $$"""[{"type":{{(int)REWARD_TYPE.Avar_puppy_1}},"quantity":1},{"type":15,"quantity":2000000000},{"type":15,"quantity":20}]"""));

    [Fact]
    public void APrizeThatCannotBeReadIsNone() => Assert.Empty(EventRewardInfo.PrizesOf("a cup"));

    /// <summary>The same players may stand on it all week.</summary>
    [Fact]
    public void WhoHasANewNameIsFoundByItOnTheLeaderboard()
    {
        FakeServer.Answer("event_ft_get_leaderboard", """[{"user_id":5,"score":20}]""");
        foreach (var name in (string[])["Mila", "Nova"])
        {
            FakeServer.Answer("user_info_get_list", $$"""{"5":"{\"name\":\"{{name}}\"}"}""");
            UIController.Instance.InitPopupLeaderBroad();
            Step(1);
            Assert.Contains(name, EventLeaderboard.Instance!.Node.FindAll<Label>().Select(static label => label.Text));
            EventLeaderboard.Instance.Close();
            Step(1);
        }
    }

    /// <summary>His own line is repeated below the list only while it can't be seen there.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-30)]
    public void WhoeverIsLastSeesHimselfOnce(float wheel)
    {
        GameSetting.EventInfo.max_user = 19;
        DataLoginUtils.SyncUserId = 20;
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, 20).Select(static place => new DataItemLeaderBoard(place, 100 - place, place))];
        UIController.Instance.InitPopupLeaderBroad();
        Step(1);
        App.Stage.Input.Wheel(new Vector2(160, 0), wheel);
        Step(2);
        Assert.Single(EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>(), static row => row is { IsOwn: true, IsAwake: true });
    }

    /// <summary>On the leaderboard there is nothing left to do after an event's reward; from the event's page the way leads there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAnEventsRewardTheLeaderboardClosesOrOpens(bool isOnBoard)
    {
        WorldMapScene.PlayedUpTo(30);
        DataUtils.SetString("HaveScoreEvent61", "ok");
        GameSetting.ItemsLeaderB = [new DataItemLeaderBoard(5, 20, 1)];
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        if (isOnBoard) UIController.Instance.InitPopupLeaderBroad();
        else UIController.Instance.InitPopupTournament();
        Step(1);
        Templates.Create<EventRewardPopup>(EventRewardPopup.Path, UIController.Instance.Node)!.HidePopup();
        Step(3);
        Assert.Equal(!isOnBoard, EventLeaderboard.Instance is not null);
        Assert.Null(FoodTournament.Instance);
    }

    /// <summary>After a start, after each shift that was won, but not from the garden. At the end a prize waits, also when the player cooks past it.</summary>
    [Fact]
    public void TheTournamentsBoardOpensWhenItHasNews()
    {
        MapOffers.AreOff = false;
        // It says that there is a connection.
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(40);
        DataManager.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(App.Clock.Now);
        GameSetting.FeaturePack = 1;
        DataLoginUtils.SyncUserId = 7;
        var now = App.Clock.UtcNow;
        GameSetting.EventInfo = new EventTournamentInfo
        {
            id = 61,
            status = 1,
            time_from = GameSetting.ConvertTimeToString(now.AddDays(-1)),
            time_to = GameSetting.ConvertTimeToString(now.AddDays(1)),
            time_show_to = GameSetting.ConvertTimeToString(now.AddDays(2)),
        };
        DataUtils.SetString(PlayerPrefKey.HaveScoreEvent + 61, "ok");
        GameSetting.isShowEvent = true;
        GameSetting.ItemsLeaderB = [new DataItemLeaderBoard(7, 10, 1)];
        foreach (var (isWon, opens) in new[] { (false, true), (false, false), (true, true) })
        {
            if (isWon) Tournament.WinShift();
            Scenes.Open(GameConstan.id_map1);
            Step(6);
            Assert.Equal(opens, UIController.Instance.Newest is EventLeaderboard);
        }
        GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(now.AddHours(-1));
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.IsType<EventLeaderboard>(UIController.Instance.Newest);
    }

    private static string Gems(int number) => $$"""[{"type":15,"quantity":{{number}}}]""";

    private string In(double hours) => GameSetting.ConvertTimeToString(Time.GetUtcNow().UtcDateTime.AddHours(hours));

    private static IReadOnlyDictionary<string, string>[] Sent() =>
    [
        .. FakeServer.Asked.Where(static asked => asked.Operation == "event_ft_add_multi").Select(static asked => asked.Form),
    ];

    private void Wait(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            PushScoreEvent.PushScore();
            Step(1);
        }
    }
}
