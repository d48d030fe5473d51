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
    [InlineData(nameof(Shown.Text), "x5")]
    [InlineData("text", "x5")]
    [InlineData(nameof(Shown.Fixed), "")]
    [InlineData("Missing", "")]
    public void WhatComesWithAnEventIsWrittenIntoAFieldOrProperty(string field, string text)
    {
        var shown = new Shown();
        App.Stage.Root.AddChild(new Node
        {
            Components =
            {
                shown,
                new EventDataBinder { eventName = "PlusCoin", component = shown, field = field, format = true, formatter = new() { format = "x{0}" } },
            },
        });
        Step();
        EventDispatcher.Instance.Dispatch(EventName.PlusCoin, 5);
        Assert.Equal(text, shown.Text);
    }

    [Fact]
    public void AComponentIsToldByItsMethodOfThatName()
    {
        var said = new List<string>();
        Log.Output = said.Add;
        var center = NotificationCenter.Instance;
        var shown = new Shown();
        var node = App.Stage.Root.AddChild(new Node { Components = { shown } });
        center.AddObserver(shown, nameof(Shown.Loaded));
        center.AddObserver(shown, nameof(Shown.Loaded));
        center.AddObserver(shown, "Unheard");
        center.PostNotification(null, nameof(Shown.Loaded));
        center.PostNotification(null, "Unheard");
        Assert.Equal("Loaded", shown.Text);
        Assert.Empty(said);

        center.RemoveObserver(shown, nameof(Shown.Loaded));
        center.PostNotification(null, nameof(Shown.Loaded));
        node.Destroy();
        center.PostNotification(null, "Unheard");
        Assert.Contains("Notify list not found in PostNotification: Loaded", Assert.Single(said));
    }

    private sealed class Shown : Component
    {
        private string text = "";

        public string Text { get => text; set => text = value; }

        public string Fixed => "";

        public void Loaded(NotificationCenter.Notification notification) => text += notification.name;
    }
}
