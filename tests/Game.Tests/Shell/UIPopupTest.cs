namespace Zestova.Game.Tests.Shell;

public sealed class UIPopupTest : GameTest
{
    [Fact]
    public void TenAtOnceCloseOneByOneAndEachTellsItOnce()
    {
        Templates.Register(typeof(PopupBase).Assembly);
        var gone = 0;
        EventDispatcher.Instance.AddListener(EventName.DestroyPopup, (_, _) => gone++);
        App.Clock.Scale = 0;
        var canvas = UIController.Instance.Node;
        for (var i = 0; i < 10; i++) UIController.Instance.InitPopupError();
        Step(1);
        Assert.Equal(10, canvas.Children.Count);

        for (var left = 9; left >= 0; left--)
        {
            // Twice in a hurry closes one, not two.
            var close = canvas.Children[^1].FindFirst<Panel>()!.Close!;
            close.Tap();
            close.Tap();
            App.Stage.Input.Press(Key.Escape);
            Step(0.3f);
            Assert.Equal((left, 10 - left), (canvas.Children.Count, gone));
        }
    }
}
