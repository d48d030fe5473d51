namespace Zestova.Game.Tests.Tutorials;

/// <summary>The first levels' tutorials in the real scene, played by taps alone.</summary>
public sealed class LevelTutorialTest : TutorialTest
{
    private static readonly Vector2 bin = new(-557, -296), pause = new(592, 314);

    // Level, and dishes that were served when it has been explained.
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(7, 0)]
    [InlineData(8, 1)]
    [InlineData(9, 0)]
    [InlineData(16, 1)]
    [InlineData(17, 1)]
    public void WhoTapsWhatIsAskedForLearnsTheLevelOnce(int level, int dishes)
    {
        Open(level, isKnown: false);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Assert.Equal((true, dishes), (GameSetting.HasTutorial($"Tutorial1{level}"), GameSetting.Current_Dishes));

        Open(level, isKnown: false);
        Assert.False(Tutorial.isTutorial);
    }

    [Fact]
    public void NothingElseCanBeTappedMeanwhile()
    {
        Open(1, isKnown: false);
        while (Tutorial.isTutorial)
        {
            foreach (var place in (Vector2[])[bin, pause, new(-252, -186), new(-104, -296)])
            {
                App.Stage.Input.Down(place);
                App.Stage.Input.Up(place);
            }
            App.Stage.Input.Press(Key.Escape);
            Step(0.1f);
            Assert.Equal((false, false), (GameSetting.isPauseGame, ManageRestarant.Instance!.LstItemClick[2]._clock!.isNull));
            TapWhatIsAsked();
            Step(0.4f);
        }
        Assert.Equal(1, GameSetting.Current_Dishes);
    }

    [Fact]
    public void WhoLeavesInTheMiddleBeginsAnew()
    {
        Open(1, isKnown: false);
        for (var i = 0; i < 3; i++)
        {
            TapWhatIsAsked();
            Step(0.5f);
        }
        Open(1, isKnown: false);
        Assert.Equal((true, false), (Tutorial.isTutorial, GameSetting.HasTutorial("Tutorial11")));
        Follow();
        Assert.Equal(1, GameSetting.Current_Dishes);
    }

    [Fact]
    public void AStepThatPointsAtNothingEndsByItself()
    {
        var lines = new List<string>();
        var output = Log.Output;
        Log.Output = lines.Add;
        ShiftRun.Load(1, 3, 1);
        GameSetting.Tutorial = [new() { Level = 3, StepTutorialLevel = [new() { EnumTarget = 1, PosTarget1 = (int)PosTarget.POINT15, idClick = 1, ScaleTarget = [1, 1], ScaleTarget2 = [1, 1] }] }];
        ShiftRun.Start(hasTutorials: true);
        Step(1);
        Log.Output = output;
        Assert.False(Tutorial.isTutorial);
        Assert.Contains(lines, line => line.Contains("POINT15", StringComparison.Ordinal));

        App.Stage.Input.Tap(pause);
        Step();
        Assert.True(GameSetting.isPauseGame);
    }
}
