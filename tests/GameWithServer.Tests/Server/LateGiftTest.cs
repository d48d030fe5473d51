using Microsoft.Extensions.Time.Testing;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>A letter's gift whose answer comes late or is lost, while the player does something else: he gets it once, and sees what has come.</summary>
public sealed class LateGiftTest : AccountTest
{
    /// <summary>The connection breaks, no answer comes in time, or it comes when he has closed the letter. Nobody logs in again.</summary>
    [Theory]
    [InlineData(SlowNetwork.Broken)]
    [InlineData(SlowNetwork.Never)]
    [InlineData(9)]
    public async Task WhoeverDoesNotWaitGetsItOnceAndSeesIt(double back)
    {
        var mail = await Receive();
        var (gems, logins) = (GameConstan.GetGem(), 0);
        EventManager.onAfterLoginEvent += (_, _) => logins++;
        LoseFirst(back);
        UIController.Instance.InitUIMailbox();
        Step(1);
        Tap(App.Stage.Root.FindFirst<EmailItem>(), 1);
        Tap(ButtonOf("Clam"), 1);
        App.Stage.Input.Press(Key.Escape);
        Step(0.2f);
        App.Stage.Root.FindFirst<MailManage>()!.Close();
        UINoInternetHandle.Instance?.Close();
        Assert.Equal(gems, GameConstan.GetGem());
        await WaitUntil(
            static () =>
            {
                if (BoxReward2020.Instance is not { } box) return false;
                if (box.Node.FindFirst<ItemRewardPopup>() is { Type_: REWARD_TYPE.Gems, Value: 10 }) return true;
                box.Close();
                return false;
            }, 0.5f);
        Assert.Equal(gems + 10, GameConstan.GetGem());
        await Later(60);
        Assert.Equal((gems + 10, 0, true), (GameConstan.GetGem(), logins, Mails.IsClaimed(mail)));
    }

    /// <summary>
    /// He watches the video that doubles the gift instead of waiting.
    /// The answer comes during it, later, or never, and perhaps he takes the gift once more before.
    /// </summary>
    [Theory]
    [InlineData(9, 12, false)]
    [InlineData(9, 1, false)]
    [InlineData(9, 1, true)]
    [InlineData(SlowNetwork.Never, 1, false)]
    [InlineData(SlowNetwork.Never, 50, false)]
    [InlineData(SlowNetwork.Never, 1, true)]
    public async Task WhatAVideoHasDoubledIsPaidDouble(double back, float video, bool isTakenAgain)
    {
        var mail = await Receive();
        var gems = GameConstan.GetGem();
        LoseFirst(back);
        Claim();
        await Later(video);
        Mails.Double(mail);
        if (isTakenAgain) Claim();
        await Later(60);
        Assert.Equal(gems + 20, GameConstan.GetGem());

        void Claim() => Mails.Claim(mail, UIController.Instance.Node, static _ => { });
    }

    /// <summary>The game ends before the answer, and the server no longer lists the letter.</summary>
    [Fact]
    public async Task ADoubledGiftOutlastsTheGame()
    {
        var mail = await Receive();
        var gems = GameConstan.GetGem();
        LoseFirst(SlowNetwork.Never);
        Mails.Claim(mail, UIController.Instance.Node, static _ => { });
        await Later(1);
        Mails.Double(mail);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() > gems);
        Assert.Equal(gems + 20, GameConstan.GetGem());
    }

    /// <summary>Her gift was paid, but the map had no room for it before a guest began to play.</summary>
    [Fact]
    public async Task NobodyIsShownWhatAnotherPlayerHasWon()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        Mails.Arrived([(REWARD_TYPE.Gems, 10)]);
        await SignIn(code);
        Assert.False(Unseen.ShowNext());
        await SignOut();
        Assert.True(Unseen.ShowNext());
    }

    /// <summary>She looks at it, ends the game and goes over to her other computer.</summary>
    [Fact]
    public async Task AGiftThatWasSeenDoesntComeAgainOnAnotherComputer()
    {
        await Play("Ann");
        Mails.Arrived(Rewards.Grant([(REWARD_TYPE.Gems, 10)], "test"));
        await Settle();
        Assert.True(Unseen.ShowNext());
        BoxReward2020.Instance!.Hide();
        SaveSync.SendLast(TimeSpan.FromSeconds(10));
        BringOtherComputer();
        await Play("Ann", "other");
        await Settle();
        Assert.False(Unseen.ShowNext());
    }

    /// <summary>The disk doesn't let Ann's progress make room for his yet, but he has his letters already.</summary>
    [Fact]
    public async Task AGuestsGiftWaitsForHisProgress()
    {
        await Play("Ben");
        await SignIn();
        var (code, ben) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        await Settle();
        var (ann, hers) = (GameConstan.GetGem(), GameSetting.datas);
        var held = Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(() => SocialPlatformManager.IsLoggedIn && GameSetting.datas is { Count: 1 } his && his != hers);
        var (letter, isOver) = (GameSetting.datas!.Single(), false);
        Claim();
        await WaitUntil(() => isOver);
        Assert.Equal(ann, GameConstan.GetGem());
        held.Delete();
        await Settle();
        Claim();
        await WaitUntil(() => GameConstan.GetGem() == ben + 10);

        void Claim() => APIServerManager.SendPostAPI(new APIUserClaimGift(letter.id, letter.ParseRewards()!), _ => isOver = true, () => isOver = true);
    }

    /// <summary>The answer to it was lost, and it is asked for once more in the moment in which a guest is let in.</summary>
    [Fact]
    public async Task NobodyAsksForTheGiftOfAnother()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        var (letter, gems, isOver) = (GameSetting.datas![0], GameConstan.GetGem(), false);
        Slow(static operation => operation == "email_user_claim_gift" ? (0, SlowNetwork.Broken) : default);
        APIServerManager.SendPostAPI(new APIUserClaimGift(letter.id, letter.ParseRewards()!), null, () => isOver = true);
        await WaitUntil(() => isOver);
        // His progress comes after the video.
        AllAdsController.ShowRewardedVideo(static _ => { }, "test");
        EventManager.onLogoutEvent += AskAgain;
        await SignIn(code);
        await SignOut();
        await WaitUntil(() => GameConstan.GetGem() == gems + 10);

        void AskAgain()
        {
            EventManager.onLogoutEvent -= AskAgain;
            Slow(static _ => default);
            // It waits until everything is saved.
            DataUtils.SetString(PlayerPrefKey.NamePlayer, "unsaved");
            Unanswered.AskAgain();
        }
    }

    /// <summary>The server has given a letter's gift, but the game never heard so, and asks again: there, not elsewhere.</summary>
    [Fact]
    public async Task AGiftWhoseAnswerWasLostWaitsWhileThePlayerVisitsAnotherServer()
    {
        await BeginAway();
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        await Settle();
        var (gems, letter) = (GameConstan.GetGem(), GameSetting.datas!.Single());
        var claim = new APIUserClaimGift(letter.id, Mails.GiftOf(letter));
        claim.Prepare();
        using var form = new FormUrlEncodedContent(claim.GetPostData());
        using var web = new HttpClient();
        await web.PostAsync(new Uri(GameSetting.SERVER_API_BASE_URL + claim.protocol), form, TestContext.Current.CancellationToken);

        await GoTo(away);
        await GoTo(home);
        await WaitUntil(() => GameConstan.GetGem() == gems + 10);
    }

    /// <summary>The server is away for a while, and this computer's clock is a year ahead: nothing is lost, and nothing counts as expired.</summary>
    [Fact]
    public async Task WhatHappensWithoutTheServerReachesItLater()
    {
        await server.DisposeAsync();
        var options = Options with { Folder = Path.Combine(Folder, "server"), Time = new FakeTimeProvider(Time.GetUtcNow().AddYears(-1)) };
        server = await OwnServer.Start(options);
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        var gems = GameConstan.GetGem();
        var (port, letter) = (server.Address.Port, GameSetting.datas!.Single());
        Assert.False(letter.IsExpired);
        await server.DisposeAsync();

        Mails.Claim(letter, UIController.Instance.Node, static _ => Assert.Fail("there is no server"));
        AddGems(7);
        await WaitUntil(static () => UINoInternetHandle.Instance is not null && !SkeletonIRVExample.isNetVerified(), 1);
        Assert.Equal(gems + 7, GameConstan.GetGem());

        server = await OwnServer.Start(options with { Port = port });
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 17, 1);
        await WaitUntil(() => Mails.IsClaimed(letter) && DataLoginUtils.SyncAllDatas == 0, 1);
    }

    /// <summary>The welcome letter with its ten gems, on a map where nothing else opens.</summary>
    private async Task<EmailData> Receive()
    {
        await Play("Ann");
        MapOffers.AreOff = true;
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        return GameSetting.datas!.Single();
    }

    private void LoseFirst(double back)
    {
        var asked = 0;
        Slow(operation => operation == "email_user_claim_gift" && asked++ == 0 ? (0, back) : default);
    }

    private async Task Later(float seconds)
    {
        var end = App.Clock.Real + seconds;
        await WaitUntil(() => App.Clock.Real > end, 0.5f);
    }
}
