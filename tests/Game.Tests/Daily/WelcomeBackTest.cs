namespace Zestova.Game.Tests.Daily;

/// <summary>The present after a long absence.</summary>
public sealed class WelcomeBackTest : GameTest
{
    /// <summary>
    /// Nobody looked at the computer for five days, or somebody did each day.
    /// The present for a long absence comes when it ends, not after the next shift.
    /// </summary>
    [Theory]
    [InlineData(5, 1, true)]
    [InlineData(1, 5, false)]
    public void AMapThatStaysOpenKnowsHowLongThePlayerWasAway(int days, int times, bool wasAway)
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        for (var time = 0; time < times; time++)
        {
            Time.Advance(TimeSpan.FromDays(days));
            Step(3);
        }
        Assert.Equal(wasAway, BoxReward2020.Instance is WelcomeBack);
        BoxReward2020.Instance?.Hide();
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Null(BoxReward2020.Instance);
    }

    /// <summary>The computer slept over a lesson: its taps aren't for the suitcase.</summary>
    [Fact]
    public void TheWelcomeAfterALongAbsenceWaitsForTheEndOfTheLesson()
    {
        WorldMapScene.PlayedUpTo(13);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Time.Advance(TimeSpan.FromDays(5));
        Step(3);
        Assert.Equal((true, null), (TutorialManage.IsRunning, UIController.Instance.Newest));
    }
}
