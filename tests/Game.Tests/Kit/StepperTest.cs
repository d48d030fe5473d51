namespace Zestova.Game.Tests.Kit;

public sealed class StepperTest : GameTest
{
    /// <summary>Whoever wants many holds the button. The finger that then goes is no tap.</summary>
    [Fact]
    public void AButtonThatIsHeldStepsAgainAndAgain()
    {
        var value = 0;
        var stepper = App.Stage.Root.AddChild(new Stepper(299, "social/minus", "ui/plus", way => value += way));
        Step();
        var buttons = stepper.FindAll<Button>().ToArray();
        App.Stage.Input.Down(Middle(buttons[1]));
        Step(0.4f);
        Assert.Equal(0, value);
        Step(0.6f);
        Assert.InRange(value, 20, 40);
        var held = value;
        App.Stage.Input.Up(Middle(buttons[1]));
        Step(0.5f);
        Assert.Equal(held, value);
        Tap(buttons[0], 1);
        Assert.Equal(held - 1, value);
        // There is nothing less.
        stepper.Show($"{value}", hasLess: false);
        Tap(buttons[0], 1);
        Assert.Equal(held - 1, value);
    }
}
