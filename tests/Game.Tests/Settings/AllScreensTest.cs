namespace Zestova.Game.Tests.Settings;

/// <summary>The testers' door, walked as a tester would: one game, and one screen after the other.</summary>
public sealed class AllScreensTest : GameTest
{
    [Fact]
    public void LeadsToEveryScreenInEveryLookAndBack()
    {
        QaMode.Start();
        var canvas = UIController.Instance.Node;
        foreach (var (path, state) in Templates.Looks.ToArray())
        {
            App.Stage.Input.Press(Key.Three);
            Step(0.5f);
            var door = canvas.FindFirst<AllScreens>();
            Assert.True(door is not null, $"the door doesn't open after the screen before {path} {state}");
            door.Node.FindFirst<TextField>()!.Changed!($"{path} {state}");
            Tap(
                door.Node.FindAll<Button>().First(row =>
                    row.IsAwake && row.Children.OfType<Label>().Select(static label => label.Text).SequenceEqual([path, state])),
                1);
            Assert.True(canvas.Children.Count > 0 || path == "Prefabs/AllScreens", $"{path} {state} doesn't open");
            // Some open others as they close, and some only take a decision.
            for (var round = 0; round < 5 && canvas.Children.Count > 0; round++)
            {
                App.Stage.Input.Press(Key.Escape);
                Step(0.6f);
            }
            foreach (var rest in canvas.Children.ToArray())
            {
                Assert.True(rest.Get<PopupBase>() is not null, $"there is no way back from {path} {state}");
                rest.Destroy();
            }
            Step();
        }
    }
}
