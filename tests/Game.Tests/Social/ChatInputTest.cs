namespace Zestova.Game.Tests.Social;

public sealed class ChatInputTest : GameTest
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
}
