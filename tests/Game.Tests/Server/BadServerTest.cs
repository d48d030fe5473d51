using Microsoft.AspNetCore.Http;
using Zestova.Game.Tests.Startup;
using Zestova.Tests;

namespace Zestova.Game.Tests.Server;

/// <summary>Servers that do everything but answer. The game hears once that there is no answer, and stays as it is.</summary>
public sealed class BadServerTest : GameTest
{
    private int asked, unanswered;

    public enum Fault { Away, Slow, Garbage, WrongAnswer, DiskFull, EndsMidway, Endless }

    [Theory]
    [InlineData(Fault.Away)]
    [InlineData(Fault.Slow)]
    [InlineData(Fault.Garbage)]
    [InlineData(Fault.WrongAnswer)]
    [InlineData(Fault.DiskFull)]
    [InlineData(Fault.EndsMidway)]
    [InlineData(Fault.Endless)]
    public async Task TheGameGoesOnWithoutAnAnswer(Fault fault)
    {
        using var server = new WebServer(context => Serve(context, fault));
        Step();
        // What would fill the memory is given up before its time is over.
        APIServerManager.TimeOut = fault == Fault.Endless ? 30 : 1;
        GameSetting.SERVER_API_BASE_URL = (fault == Fault.Away ? ContentServer.FreeAddress() : server.Address) + "/apix/";
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId) = (1001, 5);
        // A store that is read for the first time writes its beginning.
        _ = (new APILoginByDevice().GetPostData(), new APIUserDataPush());
        var before = DataSyncUtils.ToJson();

        AskEverything();
        await WaitUntil(() => unanswered == asked, 1 / 60f);
        Step(1);
        Assert.Equal((asked, before), (unanswered, DataSyncUtils.ToJson()));
    }

    /// <summary>They take up to 2,000 entries and 1 MB. With more in it, nobody could keep his progress, sign in or sign out any longer.</summary>
    [Fact]
    public void NoAnswerMakesASaveThatAllServersRefuse()
    {
        Step();
        DataLoginUtils.SyncUserId = 1001;
        FakeServer.Answer("social_request_send", $$"""{"to":"{{string.Join(',', Enumerable.Range(1, 3000))}},{{new string('x', 1_000_000)}}"}""");
        GameSetting.lstInfoFriends = new() { ["1"] = new InfoFriends(username: "1") };
        var ask = App.Stage.Root.AddChild(new AskHeartController());
        ask.FindFirst<FriendRow>()!.Tap();
        ButtonOf("Friends/Ask", ask)!.Tap();
        Step(1);

        FakeServer.Answer("email_user_claim_gift");
        APIServerManager.SendPostAPI(new APIUserClaimGift(1, Enumerable.Repeat(new GameRewardItem((int)REWARD_TYPE.Gems, 1), 40_000)));
        for (var letter = 0; letter < 20; letter++)
        {
            var worlds = Enumerable.Range((letter * 100) + 1, 100);
            APIServerManager.SendPostAPI(new APIUserClaimGift(letter + 2, worlds.Select(static world => new GameRewardItem((int)REWARD_TYPE.Coins, 1, world))));
        }

        FakeServer.Answer("event_fsc_get_event_info_this_week", $$"""{"id":61,"status":1,"time_to":"{{new string('x', 1_000_000)}}"}""");
        Festival.Ask();
        Step(1);
        Assert.InRange(App.Preferences.Keys.Count(DataSyncUtils.IsSaved), 20, 200);
        Assert.InRange(DataSyncUtils.ToJson().Length, 1, 500_000);
        // Friends whom he has asked on former days take no room.
        Time.Advance(TimeSpan.FromDays(1));
        _ = new AskHeartController();
        Assert.DoesNotContain(App.Preferences.Keys, static key => key.StartsWith("timeask_", StringComparison.Ordinal));
    }

    /// <summary>The rest counts. A prize that isn't understood would be asked for again for ever, and a chat would stay closed for one author.</summary>
    [Fact]
    public void AnEmptyPlaceInAListIsLeftOut()
    {
        Step();
        DataLoginUtils.SyncUserId = 1001;
        FakeServer.Answer("event_ft_claiming_reward", """{"reward_gift":"[null,{\"type\":15,\"quantity\":20}]"}""");
        FakeServer.Answer("email_user_get_list", """[null,{"id":1,"gift":"[{\"type\":15,\"quantity\":5},null]"}]""");
        FakeServer.Answer("user_data_get_list_id", """{"7":null,"8":{"avatar_id":1,"avatar_url":"","fullname":"Ann","avatar_frame":1}}""");
        var (gems, letters, authors) = (GameConstan.GetGem(), new List<EmailData>(), new Dictionary<int, ChangeProfileParam>());
        APIServerManager.SendPostAPI(new APISetUserClaimEvent(61));
        APIServerManager.SendPostAPI(new APIEmailGetList(), reply => letters = reply.datas);
        APIServerManager.SendPostAPI(new APIGetDataUser([7, 8]), reply => authors = reply.Profiles);
        Step(1);
        Assert.Empty(Unanswered.Own());
        Assert.Equal(gems + 20, GameConstan.GetGem());
        Assert.Single(Assert.Single(letters).ParseRewards()!);
        Assert.Equal([8], authors.Keys);
    }

    private static async Task Serve(HttpContext context, Fault fault)
    {
        var response = context.Response;
        switch (fault)
        {
            case Fault.Slow:
                await WebServer.Hang(context);
                break;
            case Fault.DiskFull:
                response.StatusCode = 500;
                break;
            case Fault.EndsMidway:
                response.ContentLength = 500;
                await response.WriteAsync("{\"status\":\"0\",");
                context.Abort();
                break;
            case Fault.Endless:
                // More than the game takes, and no end.
                await response.Body.WriteAsync(new byte[9 << 20]);
                await WebServer.Hang(context);
                break;
            case Fault.Garbage:
                await response.Body.WriteAsync(new byte[] { 0xFF, 0, 0x7B, 0x22, 0xC3 });
                break;
            default:
                await response.WriteAsync("""{"status":"0","data":["no","such","thing"]}""");
                break;
        }
    }

    private void AskEverything()
    {
        Ask(new APILoginByDevice());
        Ask(new APILoginByFacebook());
        Ask(new APIUserDataPush());
        Ask(new APIGetDataUser([12]));
        Ask(new APIUserInfoGetList([12]));
        Ask(new APIUserInfoGetListFB("[]"));
        Ask(new APIUserGetTimeServer());
        Ask(new APIUserGetUpdateAvailable());
        Ask(new APIEmailGetList());
        Ask(new APITeamMe());
        Ask(new APITeamGetInfo(5));
        Ask(new APITeamSearch("soup"));
        Ask(new APITeamOfferJoin());
        Ask(new APITeamTopGlobal());
        Ask(new APITeamTopCountry());
        Ask(new APITeamInfoGetList([5]));
    }

    private void Ask<T>(APIBase<T> request) where T : APIResultBase, new()
    {
        asked++;
        APIServerManager.SendPostAPI(request, _ => Assert.Fail($"{request.protocol} took that for an answer"), () => unanswered++);
    }
}
