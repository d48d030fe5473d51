namespace Zestova.Game.Tests.Server;

/// <summary>A letter's gift whose answer comes late or is lost, while the player does something else: he gets it once, and sees what has come.</summary>
public sealed class LateGiftTest : ServedTest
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
                // What new players are given on the map.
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
