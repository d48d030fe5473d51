namespace Zestova.Game.Tests.Shift;

public sealed class GoalTest : GameTest
{
    [Theory]
    [InlineData(5, 3)]
    // It isn't there yet.
    [InlineData(0.3f, 3)]
    [InlineData(0.8f, 1.8f)]
    public void ATapOnTheGoalOpensTheKitchen(float tap, float opens)
    {
        ShiftRun.Load(1, 7, 1);
        GameSetting.Condition_Level = Goals.NoBin;
        Scenes.Open(GameConstan.id_MainScene);
        var time = 0f;
        for (; GameManage.Phase == ShiftPhase.Closed && time < 5; time += 0.1f)
        {
            if (MathF.Abs(time - tap) < 0.01f) App.Stage.Input.Tap(default);
            Step(0.1f);
        }
        Assert.Equal(opens, time, 0.15f);
        Step(0.1f);
        Assert.NotEqual(0, GameManage.Instance!.timeLevel);
        var bar = TopBar.instance!;
        Assert.Equal((1, 1, 1), (bar.iconCoins.Opacity, bar.IconTypeLevel.Opacity, bar.iconFinish.Opacity));
    }

    [Fact]
    public void TheGoalCanBeRead()
    {
        ShiftRun.Load(1, 7, 1);
        Scenes.Open(GameConstan.id_MainScene);
        Step(1);
        var goal = GoalController.Instance!.Node.FindAll<Label>().First();
        Assert.Contains($"{GameSetting.GOAL}", goal.Text, StringComparison.Ordinal);
        Assert.Equal(1, goal.Parent!.Opacity);
    }
}
