using System.Text;
using Microsoft.AspNetCore.Http;
using Zestova.Tests;

namespace Zestova.Game.Tests.Server;

public sealed class SendPostAPITest : GameTest
{
    private const string Gift = """{"status":"0","data":{},"msg":"","msg_params":""}""";

    // Nothing runs before the first frame.
    public SendPostAPITest() => Step();

    private static readonly GameRewardItem tenGems = new((int)REWARD_TYPE.Gems, 10);

    [Theory]
    [InlineData("""{"status":"0","data":[{"id":"41","name":"Soup Stars","new":1}]}""", "0 Soup Stars")]
    [InlineData("""{"status":0,"data":"[{\"ID\":41,\"name\":\"Soup Stars\"}]"}""", "0 Soup Stars")]
    [InlineData("""{"status":"1","data":{},"msg":"no team"}""", "1 ")]
    [InlineData("""{"status":"0","data":null}""", "0 ")]
    [InlineData("""{"status":"0","data":{"id":41}}""", "none")]
    [InlineData("""{"status":"0","data":[{"id":41,"name":null}]}""", "none")]
    [InlineData("""{"data":[]}""", "none")]
    [InlineData("<html>Sign in to the hotel's network</html>", "none")]
    [InlineData("[1,2]", "none")]
    [InlineData("", "none")]
    public void AnAnswerIsReadOrCountsAsNone(string answer, string heard)
    {
        FakeServer.Answer("test_search", _ => answer);
        var found = "";
        APIServerManager.SendPostAPI(
            new Search("soup"),
            reply => found = $"{reply.status} {string.Join(',', reply.Teams.Select(static team => team.name))}",
            () => found = "none");
        Step(0.1f);
        Assert.Equal(heard, found);
    }

    [Theory]
    [InlineData("""{"12":"{\"id\":12,\"name\":\"Ann\"}","x":"{\"id\":13}","14":"{\"id\":14}"}""")]
    [InlineData("""{"12":"{\"id\":12,\"name\":\"Ann\"}","99999999999":"{\"id\":13}","14":"{\"id\":14}"}""")]
    [InlineData("""{"12":"{\"id\":12,\"name\":\"Ann\"}","13":"{\"id\":","14":"{\"id\":14}"}""")]
    [InlineData("""{"12":"{\"id\":12,\"name\":\"Ann\"}","13":{"id":13}}""")]
    public void WhatStandsBeforeABrokenRecordIsKept(string players)
    {
        FakeServer.Answer("user_info_get_list", players);
        Dictionary<int, MemberData> found = [];
        APIServerManager.SendPostAPI(new APIUserInfoGetList([12, 13]), reply => found = reply.memberData);
        Step(0.1f);
        Assert.Equal("Ann", Assert.Single(found).Value.name);
    }

    [Fact]
    public void WithoutAnAnswerThePlayerMayTryAgain()
    {
        Services.Add(new SkeletonIRVExample());
        FakeServer.Forget("test_search");
        var heard = new List<string>();
        for (var i = 0; i < 2; i++)
        {
            APIServerManager.SendPostAPI(new Search("soup"), _ => heard.Add("answer"), () => heard.Add("none"), waiting: true, retry: true);
        }
        Assert.NotNull(LoadAds.Open);
        Step(1);
        Assert.Null(LoadAds.Open);
        Assert.Equal(["none", "none"], heard);
        // There may well be internet.
        Assert.DoesNotContain(App.Stage.Root.FindAll<Label>(), static label => label.Text == Texts.Of("NoInternet/Title"));

        // The next failure comes while that window still closes.
        TryAgain();
        // Meanwhile the player has logged in: the question says who he is now.
        DataLoginUtils.SyncUserId = 1001;
        FakeServer.Answer("test_search", "[]");
        TryAgain();
        Assert.Equal("1001", FakeServer.Asked.Last(static asked => asked.Operation == "test_search").Form["user_id"]);
        Assert.Equal(["none", "none", "none", "none", "answer", "answer"], heard);
        Assert.Null(UINoInternetHandle.Instance);

        void TryAgain()
        {
            Tap(Assert.Single(App.Stage.Root.FindAll<UINoInternetHandle>()).Node.FindAll<TextButton>().Single(), 1);
        }
    }

    [Fact]
    public void NobodyIsCalledForAScreenThatIsGone()
    {
        FakeServer.Answer("test_search", "[]");
        var screen = App.Stage.Root.AddChild(new Node());
        APIServerManager.SendPostAPI(new Search("soup"), static _ => Assert.Fail("the screen is gone"), owner: screen);
        screen.Destroy();
        Step(0.1f);
        Assert.Single(FakeServer.Asked);
    }

    /// <summary>Somebody else has signed in while it was on its way.</summary>
    [Fact]
    public void NobodyHearsTheAnswerToAnother()
    {
        FakeServer.Answer("test_search", "[]");
        var heard = "";
        APIServerManager.SendPostAPI(new Search("soup"), _ => heard += "answer", () => heard += "none", retry: true);
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-2");
        Step(0.1f);
        Assert.Equal(("none", null), (heard, UINoInternetHandle.Instance));
    }

    /// <summary>Over a real connection: the form as the server wants it, and an answer that never comes.</summary>
    [Fact]
    public async Task TheFormBeginsWithWhoAsks()
    {
        var asked = ("", "");
        using var server = new WebServer(async context =>
        {
            asked = (context.Request.Path, await new StreamReader(context.Request.Body).ReadToEndAsync());
            await context.Response.WriteAsync(Gift);
        });
        DataLoginUtils.SyncDeviceId = "Linux1";
        Services.Add(new LocalServer());
        var answer = "";
        APIServerManager.SendPostAPI(new Search("söup & co"), reply => answer = reply.status);
        Step(1);
        GameSetting.SERVER_API_BASE_URL = server.Address + "/apix/";
        await WaitUntil(() => answer == "0");
        Assert.Equal(("/apix/test_search", "device_id=Linux1&user_id=0&username=&login_type=-1&name=s%C3%B6up+%26+co"), asked);

        using var silent = new WebServer(WebServer.Hang);
        GameSetting.SERVER_API_BASE_URL = silent.Address + "/apix/";
        APIServerManager.TimeOut = 0.2f;
        APIServerManager.SendPostAPI(new Search("soup"), onFailed: () => answer = "none");
        await WaitUntil(() => answer == "none");
    }

    [Theory]
    [InlineData("0", 10)]
    [InlineData("1", 0)]
    public void AGiftIsPaidOnceAlsoWhenItsAnswerWasLostAndTheGameEnded(string status, int paid)
    {
        Fresh.Start(Folder, Time);
        Step();
        var gems = GameConstan.GetGem();
        FakeServer.Forget("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [tenGems]), static _ => Assert.Fail("no answer came"));
        WaitForSave();
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [tenGems]));
        WaitForSave();
        var ids = FakeServer.Asked.Select(static asked => asked.Form["once_id"]).ToArray();
        Assert.Equal(ids[0], ids[1]);
        Assert.Equal(gems, GameConstan.GetGem());

        Fresh.Start(Folder, Time);
        Step();
        FakeServer.Answer("email_user_claim_gift", status: status);
        for (var login = 0; login < 2; login++)
        {
            Unanswered.AskAgain();
            Unanswered.AskAgain();
            WaitForSave();
        }
        Assert.All(FakeServer.Asked, asked => Assert.Equal((ids[0], "311"), (asked.Form["once_id"], asked.Form["email_id"])));
        Assert.Equal(gems + paid, GameConstan.GetGem());
    }

    /// <summary>
    /// Another save takes the place of this one.
    /// It knows its newest hundred answers, so one that it doesn't know may have been paid into it long ago.
    /// </summary>
    [Theory]
    [InlineData(false, 99, 20)]
    [InlineData(true, 99, 10)]
    [InlineData(false, 100, 0)]
    public void WhatWasPaidHereIsPaidIntoASaveThatHasNeverHeardOfIt(bool knowsFirst, int others, int paid)
    {
        Fresh.Start(Folder, Time);
        Step();
        FakeServer.Answer("email_user_claim_gift");
        foreach (var letter in new[] { 311, 312 })
        {
            APIServerManager.SendPostAPI(new APIUserClaimGift(letter, [tenGems]));
            WaitForSave();
        }
        // Each shift and each start bring answers that pay nothing.
        FakeServer.Answer("event_ft_add_multi");
        FakeServer.Answer("event_ft_claiming_reward");
        for (var shift = 0; shift < 10; shift++)
        {
            APIServerManager.SendPostAPI(new APISendScoreEvent(60, 5));
            APIServerManager.SendPostAPI(new APISetUserClaimEvent(56));
            WaitForSave();
        }
        Unanswered.Confirm();
        var (gems, first) = (GameConstan.GetGem(), FakeServer.Asked[0].Form["once_id"]);
        Assert.True(Unanswered.KeepWhile(() =>
        {
            DataUtils.SetString("AnsweredOnce", string.Join(' ', Enumerable.Range(0, others)
                .Select(static other => $"{other}")
                .Prepend(knowsFirst ? first : "")));
            return true;
        }));
        Unanswered.AskAgain();
        WaitForSave();
        Assert.Equal(gems + paid, GameConstan.GetGem());
    }

    /// <summary>The save on a friend's server may lack them.</summary>
    [Fact]
    public void TheNewestPaymentsCanBeMadeAgain()
    {
        Fresh.Start(Folder, Time);
        Step();
        FakeServer.Answer("email_user_claim_gift");
        for (var letter = 1; letter <= 25; letter++)
        {
            APIServerManager.SendPostAPI(new APIUserClaimGift(letter, [tenGems]));
            WaitForSave();
        }
        Unanswered.Confirm();
        FakeServer.Asked.Clear();
        Unanswered.KeepWhile(static () =>
        {
            DataUtils.SetString("AnsweredOnce", "");
            return true;
        });
        Unanswered.AskAgain();
        WaitForSave();
        Assert.Equal(Enumerable.Range(6, 20), FakeServer.Asked.Select(static asked => int.Parse(asked.Form["email_id"])).Order());
    }

    /// <summary>Each server numbers its letters anew: at another one he would be given what lies in another letter.</summary>
    [Fact]
    public void AGiftIsOnlyAskedForAtItsServer()
    {
        FakeServer.Forget("email_user_claim_gift");
        DataLoginUtils.SyncLastTime = "2026/05/20 12:00:00 home-1001";
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [tenGems]));
        WaitForSave();
        foreach (var (server, asked) in ((string, int)[])[("away-1001", 1), ("home-1001", 2)])
        {
            DataLoginUtils.SyncLastTime = $"2026/05/20 12:00:00 {server}";
            Unanswered.AskAgain();
            WaitForSave();
            Assert.Equal(asked, FakeServer.Asked.Count);
        }
    }

    /// <summary>The connection is there again, and with it the gift, before the player taps "Try again".</summary>
    [Fact]
    public void WhatHasArrivedMeanwhileCountsAsAnswered()
    {
        Services.Add(new SkeletonIRVExample());
        FakeServer.Forget("email_user_claim_gift");
        var answers = 0;
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [tenGems]), _ => answers++, waiting: true, retry: true);
        Step(1);
        FakeServer.Answer("email_user_claim_gift");
        Unanswered.AskAgain();
        Step(1);
        Tap(UINoInternetHandle.Instance!.Node.FindAll<TextButton>().Single(), 1);
        Assert.Equal((10, 1, null), (GameConstan.GetGem(), answers, UINoInternetHandle.Instance));
    }

    /// <summary>Whenever the game ends, its file holds either the open question or what was paid for it; never both, never neither.</summary>
    [Fact]
    public async Task TheGameMayEndAtAnyMomentOfAClaim()
    {
        Fresh.Start(Folder, Time);
        Step();
        AddGems(1);
        await WaitUntil(static () => App.Preferences.IsSaved);
        var file = Path.Combine(Folder, "preferences.json");
        var states = new List<string>();
        FakeServer.Answer("email_user_claim_gift", _ =>
        {
            states.Add(Kept());
            return Gift;
        });
        APIServerManager.SendPostAPI(new APIUserClaimGift(311, [tenGems]));
        await WaitUntil(() =>
        {
            if (states.Count > 0) states.Add(Kept());
            return states.Count > 1 && App.Preferences.IsSaved && GameConstan.GetGem() == 11;
        }, 1 / 60f);
        states.Add(Kept());

        foreach (var state in states.Distinct())
        {
            Fresh.Start();
            File.WriteAllText(file, state);
            Fresh.Start(Folder, Time);
            Step();
            FakeServer.Answer("email_user_claim_gift");
            Unanswered.AskAgain();
            await WaitUntil(static () => GameConstan.GetGem() == 11);
            Step(0.2f);
            Assert.Equal(11, GameConstan.GetGem());
        }

        // What the next start would find: while a new state takes its place, Windows has only the former one for a moment.
        string Kept() => SafeFile.Read(file, Encoding.UTF8.GetString)!;
    }

    private sealed record Team(int id, string name = "");

    private sealed class Found : APIResultBase
    {
        public List<Team> Teams { get; private set; } = [];

        protected override void Read() => Teams = Get<List<Team>>() ?? [];
    }

    private sealed class Search : APIBase<Found>
    {
        public Search(string name) : base("test_search") => AddField("name", name);
    }
}
