namespace Zestova.Game.Tests.Shell;

public sealed class EventDispatcherTest : GameTest
{
    private static EventDispatcher bus => EventDispatcher.Instance;
    private readonly List<string> heard = [];

    [Theory]
    [InlineData("0 0 0", "C B A")]
    [InlineData("0 5 5", "A B C")]
    [InlineData("0 5 10 5", "A D B C")]
    [InlineData("0 0 -1", "C B A")]
    [InlineData("0 0 7", "B A C")]
    public void TheLowestPriorityHearsFirstAndAtTheFrontTheNewest(string priorities, string order)
    {
        foreach (var (i, priority) in priorities.Split(' ').Index())
        {
            var name = ((char)('A' + i)).ToString();
            bus.AddListener(EventName.UpdateUI, (_, _) => heard.Add(name), int.Parse(priority));
        }
        bus.Dispatch(EventName.UpdateUI);
        Assert.Equal(order, string.Join(' ', heard));
    }

    [Fact]
    public void ADispatchGoesOnWithTheListenersItBeganWith()
    {
        bus.AddListener(EventName.PlusCoin, Second);
        bus.AddListener(EventName.PlusCoin, RemoveAll);
        bus.Dispatch(EventName.PlusCoin, 5);
        bus.Dispatch(EventName.PlusCoin, 6);
        Assert.Equal(["second 5"], heard);

        void RemoveAll(EventName key, object? data)
        {
            bus.RemoveListener(key, RemoveAll);
            bus.RemoveListener(key, Second);
        }
    }

    [Fact]
    public void TheSameListenerIsTakenOnce()
    {
        bus.AddListener(EventName.PlusGem, Second);
        bus.AddListener(EventName.PlusGem, Second, -1);
        bus.Dispatch(EventName.PlusGem, 1);
        Assert.Equal(["second 1"], heard);
    }

    /// <summary>What is hidden hears only what it has listened to since it was created.</summary>
    [Fact]
    public void AComponentListensUntilItIsHiddenOrGone()
    {
        var thing = App.Stage.Root.AddChild(new Node { Components = { new Ear(heard) } });
        Assert.Equal(["shown", "created"], Hear());
        thing.IsActive = false;
        Assert.Equal(["created"], Hear());
        thing.IsActive = true;
        Assert.Equal(["shown", "created"], Hear());
        thing.DestroyNow();
        Assert.Empty(Hear());

        List<string> Hear()
        {
            heard.Clear();
            Step();
            bus.Dispatch(EventName.PlusGem);
            return heard;
        }
    }

    [Fact]
    public void AnObserverMayLeaveWhileItIsTold()
    {
        var center = NotificationCenter2.DefaultInstance;
        center.AddObserver(this, "loaded", () =>
        {
            heard.Add("first");
            center.RemoveObserver(this, "loaded");
        });
        center.AddObserver(center, "loaded", args => heard.Add($"second {args[0]}"));
        center.AddObserver(center, "loaded", () => heard.Add("never"));
        center.PostNotification("loaded", 10);
        center.PostNotification("loaded", 10);
        center.PostNotification("nobody listens");
        Assert.Equal(["first", "second 10", "second 10"], heard);
    }

    private void Second(EventName key, object? data) => heard.Add($"second {data}");

    private sealed class Ear(List<string> heard) : Component
    {
        protected override void Created() => this.Listen(EventName.PlusGem, () => heard.Add("created"));

        protected override void Enabled() => this.Listen(EventName.PlusGem, () => heard.Add("shown"));
    }
}
