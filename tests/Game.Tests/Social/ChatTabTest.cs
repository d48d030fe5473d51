namespace Zestova.Game.Tests.Social;

public sealed class ChatTabTest : GameTest
{
    /// <summary>The booster's button is small: its picture makes way for the time, and comes back.</summary>
    [Fact]
    public void WhoeverHasAskedForABoosterReadsWhenHeMayAgain()
    {
        var input = App.Stage.Root.AddChild(new ChatInput());
        var now = TimeUtils.GetStableServerTime();
        input.OnGetRequestTimeEvent(boost: now.AddSeconds(150), heart: now, server: now);
        var button = input.FindAll<Button>().Single(static button => button.FindAll<Picture>().Any(static part => part.Source == "ui/icons/boost_8"));
        foreach (var isWaiting in (bool[])[true, false])
        {
            Step();
            Assert.Equal(
                (isWaiting ? "2:30" : "", !isWaiting, isWaiting ? "ui/button-grey" : "ui/button-blue"),
                (button.FindFirst<Label>()!.Text, button.FindAll<Picture>().Last().IsActive, button.Face!.Source));
            Tap(button, 0.5f);
            Assert.Equal(!isWaiting, App.Stage.Root.FindFirst<AskBoostController>() is not null);
            Time.Advance(TimeSpan.FromSeconds(150));
        }
    }

    /// <summary>The server's clock is an hour ahead of this computer's.</summary>
    [Fact]
    public void NobodyWaitsForAnotherClock()
    {
        var input = App.Stage.Root.AddChild(new ChatInput());
        var now = TimeUtils.GetStableServerTime().AddHours(1);
        input.OnGetRequestTimeEvent(boost: now, heart: now, server: now);
        Step();
        Assert.DoesNotContain(input.FindAll<Button>(), static button => button.Face!.Source == "ui/button-grey");
    }

    [Fact]
    public void OneBoosterIsTicked()
    {
        AskBoostController.Open();
        Step(1);
        var popup = App.Stage.Root.FindFirst<AskBoostController>()!.Node;
        foreach (var booster in (int[])[1, 4]) Tap(popup.FindFirst<Choice>()!.Children[booster], 0.5f);
        var tick = Assert.Single(popup.FindAll<Picture>(), static picture => picture.Source == "ui/check" && picture.IsAwake);
        Assert.Contains(tick.Parent!.FindAll<Label>(), static label => label.Text == Texts.Of($"Boost_{(int)REWARD_TYPE.NMC}"));
    }

    [Fact]
    public void WhatTheServerTakesOutIsGoneAtOnce()
    {
        Templates.Prepare("Prefabs/UISocial", "chat");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        EventManager.RaiseTeamHasRemoveEvent([2]);
        Step();
        Assert.DoesNotContain(App.Stage.Root.FindAll<MessageItemBase>(), static row => row.data.request_id == 2);
    }

    /// <summary>Three letters of team mates wait, and he has two lives of five.</summary>
    [Fact]
    public void EachLifeIsTakenOnceAndItsLetterGoes()
    {
        Templates.Prepare("Prefabs/UISocial", "letters");
        FakeServer.Answer("email_user_claim_gift");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var mail = App.Stage.Root.FindFirst<SocialMail>()!;
        var badge = App.Stage.Root.FindAll<Picture>().Single(static picture => picture.Name == "Waiting");
        for (var left = 3; left > 0; left--)
        {
            Assert.Equal((left, $"{left}", 5 - left), (mail.FindAll<TextButton>().Count(), badge.FindFirst<Label>()!.Text, GameConstan.GetHeart()));
            Tap(ButtonOf("Clam", mail), 1);
        }
        Assert.Equal((5, false), (GameConstan.GetHeart(), badge.IsActive));
        Assert.Contains(mail.FindAll<Label>(), static label => label.IsAwake && label.Text == Texts.Of("Friends/NothingSent"));
    }
}
