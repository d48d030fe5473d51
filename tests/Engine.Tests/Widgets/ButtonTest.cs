namespace Zestova.Engine.Tests.Widgets;

public sealed class ButtonTest : EngineTest
{
    [Fact]
    public void AButtonPressedWhileItGrowsStillReachesItsSize()
    {
        var taps = 0;
        var button = App.Stage.Root.AddChild(new Button(() => taps++) { Size = new Vector2(200, 100), Zoom = 0.2f });
        button.ScaleTo(1, 0.3f);
        Step(0.1f);
        App.Stage.Input.Down(default);
        Step(0.1f);
        button.StopMotion();
        button.ScaleTo(1, 0.1f);
        App.Stage.Input.Up(default);
        Step(0.5f);
        Assert.Equal((1, 200), (taps, MathF.Round(button.ToStage(new Vector2(100, 0)).X - button.ToStage(new Vector2(-100, 0)).X)));
    }
}
