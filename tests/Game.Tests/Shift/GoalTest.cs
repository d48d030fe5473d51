namespace Zestova.Game.Tests.Shift;

public sealed class GoalTest : GameTest
{
    /// <summary>Whoever has read it needn't wait. Nobody has while it still comes: such a tap changes nothing.</summary>
    [Fact]
    public void ATapOnTheGoalOpensTheKitchen()
    {
        var usual = SecondsToOpen(tap: null);
        Assert.InRange(usual, 2, 4);
        Assert.Equal(usual, SecondsToOpen(tap: 0.3f), 0.15f);
        Assert.InRange(SecondsToOpen(tap: 1), 1, usual - 0.8f);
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

    private float SecondsToOpen(float? tap)
    {
        Restart();
        ShiftRun.Load(1, 7, 1);
        GameSetting.Condition_Level = Goals.NoBin;
        Scenes.Open(GameConstan.id_MainScene);
        var time = 0f;
        for (; GameManage.Phase == ShiftPhase.Closed && time < 5; time += 0.1f)
        {
            if (tap is { } now && MathF.Abs(time - now) < 0.01f) App.Stage.Input.Tap(default);
            Step(0.1f);
        }
        Step(0.1f);
        Assert.NotEqual(0, GameManage.Instance!.timeLevel);
        var bar = TopBar.instance!;
        Assert.Equal((1, 1, 1), (bar.iconCoins.Opacity, bar.IconTypeLevel.Opacity, bar.iconFinish.Opacity));
        return time;
    }
}
