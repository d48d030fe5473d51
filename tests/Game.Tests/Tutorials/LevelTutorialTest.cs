using System.Text.Json;

namespace Zestova.Game.Tests.Tutorials;

/// <summary>The levels' tutorials in the real scene, played by taps alone.</summary>
public sealed class LevelTutorialTest : TutorialTest
{
    private static readonly Vector2 bin = new(-557, -296), pause = new(592, 314);

    /// <summary>World and level of every script that there is.</summary>
    public static TheoryData<int, int> Scripts
    {
        get
        {
            const int FirstOfWorld2 = 91;
            // Read without the game, which must not have run before the first test.
            using var table = JsonDocument.Parse(Resources.Read("tables/Tutorials.json")!);
            return new(table.RootElement.EnumerateArray().Select(static script => script.GetProperty("Level").GetInt32())
                .Select(static level => level < FirstOfWorld2 ? (1, level) : (2, level - FirstOfWorld2 + 1)).ToArray());
        }
    }

    [Theory]
    [MemberData(nameof(Scripts))]
    public void WhoTapsWhatIsAskedForLearnsTheLevelOnce(int world, int level)
    {
        Open(level, isKnown: false, world: world);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Assert.Equal((true, ""), (GameSetting.HasTutorial($"Tutorial{world}{level}"), string.Join('\n', Complaints)));
        if (level switch { 7 => Booster.Cupcake, 9 => Booster.DeepBreath, 12 => Booster.QuickService, _ => (int?)null } is { } booster)
        {
            // It is new there. Nobody whom the lesson has made angry leaves because of it.
            Assert.Equal(2, BoosterRow.Owned(booster));
            Step(2);
            Assert.DoesNotContain(GameSetting.LstCustomerCreate, static guest => guest is { Phase: CustomerPhase.Waiting, isAngry: true });
        }
        else
        {
            Assert.Equal(1, GameSetting.Current_Dishes);
        }

        Open(level, isKnown: false, world: world);
        Assert.False(Tutorial.isTutorial);
    }

    [Fact]
    public void ALearnerDoesNotWaitForDrinks()
    {
        Open(9, isKnown: false);
        Assert.Equal(ClockPhase.Done, ManageRestarant.Instance!.Station("machine-juice").Lstclock[0].Phase);
    }

    /// <summary>In the table, number 91 is the first level of the second world.</summary>
    [Fact]
    public void TheLastLevelsOfAWorldDoNotExplainTheNextOne()
    {
        Open(91, isKnown: false);
        Assert.False(Tutorial.isTutorial);
    }

    [Fact]
    public void NothingElseCanBeTappedMeanwhile()
    {
        Open(1, isKnown: false);
        while (Tutorial.isTutorial)
        {
            foreach (var place in (Vector2[])[bin, pause, new(-557, -184), new(-104, -296)])
            {
                App.Stage.Input.Down(place);
                App.Stage.Input.Up(place);
            }
            App.Stage.Input.Press(Key.Escape);
            Step(0.1f);
            Assert.Equal((false, ClockPhase.Empty), (GameSetting.isPauseGame, ManageRestarant.Instance!.LstItemClick[2]._clock!.Phase));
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

    /// <summary>A donut is in the pan, and the chef waits for it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ATesterCanEndTheShiftInTheMiddleOfALesson(int button)
    {
        Open(1, isKnown: false);
        for (var i = 0; i < 20 && Tutorial.AskedFor is not null; i++)
        {
            TapWhatIsAsked();
            Step(0.2f);
        }
        Assert.Equal((true, null), (Tutorial.isTutorial, Tutorial.AskedFor));
        GameManage.Instance!.TestButton(button);
        Step(6);
        Assert.False(Tutorial.isTutorial);

        // The way on is a button that can be tapped.
        var next = App.Stage.Root.FindAll<TextButton>().First(static button => button.IsAwake && button.Face!.Source == "ui/button-green");
        Tap(next, 6);
        Assert.True(Scenes.CurrentIndex == GameConstan.id_map1 || App.Stage.Root.FindFirst<GameLost>() is not null);
    }

    [Fact]
    public void AStepThatPointsAtNothingEndsByItself()
    {
        ShiftRun.Load(1, 3, 1);
        GameSetting.Tutorial =
        [
            new()
            {
                Level = 3,
                StepTutorialLevel =
                [
                    new() { EnumTarget = 1, PosTarget1 = (int)PosTarget.POINT15, idClick = 1, ScaleTarget = [1, 1], ScaleTarget2 = [1, 1] },
                ],
            },
        ];
        ShiftRun.Start(hasTutorials: true);
        Step(2);
        Assert.False(Tutorial.isTutorial);
        Assert.Contains(Complaints, line => line.Contains("POINT15", StringComparison.Ordinal));

        App.Stage.Input.Tap(pause);
        Step();
        Assert.True(GameSetting.isPauseGame);
    }
}
