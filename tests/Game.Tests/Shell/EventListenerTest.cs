namespace Zestova.Game.Tests.Shell;

public sealed class EventListenerTest : GameTest
{
    private int calls;

    [Theory]
    [InlineData("SwitchScene", 1)]
    [InlineData("switchscene", 0)]
    [InlineData("7", 0)]
    [InlineData("NONE", 0)]
    public void ItListensToAnEventByItsExactNameWhileItIsShown(string name, int heard)
    {
        var node = App.Stage.Root.AddChild(new Node { Components = { new EventListener { eventName = name, handler = { () => calls++ } } } });
        Step();
        Raise();
        node.IsActive = false;
        Raise();
        Assert.Equal(heard, calls);

        static void Raise()
        {
            EventDispatcher.Instance.Dispatch(EventName.SwitchScene);
            EventDispatcher.Instance.Dispatch(EventName.NONE);
        }
    }

    [Theory]
    [InlineData(nameof(Shown.Text), "x{0}", "x5")]
    [InlineData(nameof(Shown.Fixed), "x{0}", "")]
    [InlineData("Missing", "x{0}", "")]
    public void WhatComesWithAnEventIsWrittenIntoAProperty(string field, string format, string text)
    {
        var shown = new Shown();
        App.Stage.Root.AddChild(new Node { Components = { shown, new EventDataBinder { eventName = "PlusCoin", component = shown, field = field, format = format } } });
        Step();
        EventDispatcher.Instance.Dispatch(EventName.PlusCoin, 5);
        Assert.Equal(text, shown.Text);
    }

    [Fact]
    public void AnObserverMayLeaveWhileItIsTold()
    {
        var center = NotificationCenter.DefaultInstance;
        center.AddObserver(this, "loaded", _ =>
        {
            calls++;
            center.RemoveObserver(this, "loaded");
        });
        center.AddObserver(center, "loaded", _ => calls += 10);
        center.PostNotification("loaded");
        center.PostNotification("loaded");
        center.PostNotification("nobody listens");
        Assert.Equal(21, calls);
    }

    private sealed class Shown : Component
    {
        public string Text { get; set; } = "";

        public string Fixed => "";
    }
}
