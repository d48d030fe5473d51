using System.Collections;

namespace Zestova.Engine.Tests.Nodes;

public sealed class LifeTest : EngineTest
{
    private static readonly List<string> said = [];

    public LifeTest() => said.Clear();

    private sealed class Faulty(Func<bool> fails) : Node, IUpdate
    {
        public void Update(float seconds)
        {
            if (fails()) throw new InvalidDataException("update");
        }
    }

    private sealed class Teller(string name) : Component, IUpdate
    {
        protected override void Created() => said.Add($"{name} created");

        protected override void Enabled() => said.Add($"{name} enabled");

        protected override void Started() => said.Add($"{name} started");

        public void Update(float seconds) => said.Add($"{name} updated");

        protected override void Disabled() => said.Add($"{name} disabled");

        protected override void Destroyed() => said.Add($"{name} destroyed");
    }

    /// <summary>It would slow every frame down.</summary>
    [Fact]
    public void WhatFailsAgainAndAgainIsLeftAlone()
    {
        var (always, sometimes) = (0, 0);
        Safely.Strict = false;
        Root.AddChild(new Faulty(() => ++always > 0));
        var other = Root.AddChild(new Faulty(() => ++sometimes % 2 == 0));
        for (var frame = 0; frame < 200; frame++) App.Step(0.01f);
        Assert.Equal((60, 200), (always, sometimes));
        other.IsActive = false;
        App.Step(0.01f);
        Assert.Equal(200, sometimes);
    }

    [Fact]
    public void EverythingIsCreatedAndEnabledBeforeAnythingStarts()
    {
        var parent = Root.AddChild(new Node { Components = { new Teller("a") }, Children = { new Node { Components = { new Teller("b") } } } });
        App.Step(0.1f);
        Assert.Equal(["a created", "a enabled", "b created", "b enabled", "a started", "b started", "a updated", "b updated"], said);
        said.Clear();
        parent.IsActive = false;
        App.Step(0.1f);
        parent.DestroyNow();
        Assert.Equal(["b disabled", "a disabled", "a destroyed", "b destroyed"], said);
    }

    [Fact]
    public void HiddenNodesAreCreatedOnlyWhenShown()
    {
        var node = new Node("node") { IsActive = false, Components = { new Teller("a") } };
        Root.Children.Add(node);
        App.Step(0.1f);
        Assert.Empty(said);
        node.IsActive = true;
        App.Step(0.1f);
        node.IsActive = false;
        node.IsActive = true;
        Assert.Equal(["a created", "a enabled", "a started", "a updated", "a disabled", "a enabled"], said);
    }

    [Fact]
    public void WhatIsShownInAHiddenWindowWakesWithIt()
    {
        var window = Root.AddChild(new Node { IsActive = false });
        var shown = window.AddChild(new Node { IsActive = false });
        shown.IsActive = true;
        var moved = Root.AddChild(new Node());
        window.Children.Add(moved);
        Assert.False(shown.IsAwake || moved.IsAwake);
        window.IsActive = true;
        Assert.True(shown.IsAwake && moved.IsAwake);
    }

    [Fact]
    public void DestructionComesAtTheEndOfTheFrameAndOnce()
    {
        var teller = new Teller("a");
        var node = new Node("node") { Components = { teller } };
        Root.Children.Add(node);
        App.Step(0.1f);
        said.Clear();
        node.Destroy();
        node.Destroy();
        // What it takes along goes in the same frame.
        teller.Afterwards(Root.AddChild(new Node("other")).Destroy);
        Assert.NotNull(teller.Alive());
        App.Step(0.1f);
        Assert.Equal(["a updated", "a disabled", "a destroyed"], said);
        Assert.Null(teller.Alive());
        Assert.Empty(Root.Children);
    }

    [Fact]
    public void WhatBeginsWithAComponentEndsWithIt()
    {
        var node = Root.AddChild(new Node("node") { Components = { new Beginner() } });
        node.IsActive = false;
        node.IsActive = true;
        Assert.Equal(["enabled is over"], said);
        node.Destroy();
        App.Step(0.1f);
        Assert.Equal(["enabled is over", "enabled is over", "created is over"], said);
    }

    private sealed class Beginner : Component
    {
        protected override void Created() => Afterwards(static () => said.Add("created is over"));

        protected override void Enabled() => Afterwards(static () => said.Add("enabled is over"));
    }

    [Fact]
    public void AComponentThatIsSwitchedOffRests()
    {
        var teller = new Teller("a") { IsOn = false };
        Root.Children.Add(new Node { Components = { teller, new SwitchedOffAtOnce() } });
        Assert.Equal(["a created"], said);
        teller.IsOn = true;
        teller.IsOn = false;
        App.Step(0.1f);
        Assert.Equal(["a created", "a enabled", "a disabled"], said);
        said.Clear();
        teller.IsOn = true;
        App.Step(0.1f);
        teller.Run(SayAfter(null, "its routine"));
        teller.Node.Run(SayAfter(null, "the node's routine"));
        teller.IsOn = false;
        App.Step(0.1f);
        Assert.Equal(["a enabled", "a started", "a updated", "a disabled", "the node's routine"], said);
    }

    private sealed class SwitchedOffAtOnce : Component, IUpdate
    {
        protected override void Enabled() => IsOn = false;

        public void Update(float seconds) => said.Add("updated, though it is off");
    }

    private static IEnumerator SayAfter(Wait? wait, string word)
    {
        yield return wait;
        said.Add(word);
    }

    /// <summary>A tap, timers, routines and motions come in a fixed order, and what they change is drawn in the same frame.</summary>
    [Fact]
    public void InAFrameOneThingFollowsFromTheOther()
    {
        var row = Root.AddChild(new Row { Children = { new Button(static () => said.Add("tap")) { Size = new Vector2(20) } } });
        App.Step(0.1f);
        row.After(0, static () => said.Add("timer"));
        row.Run(SayAfter(null, "routine"));
        row.Run(SayAfter(Wait.EndOfFrame, "end"));
        row.FadeTo(0.5f, 0).Then(static () => said.Add("motion"));
        row.Add(new Late());
        row.Follow(static () => said.Contains("end"), isOver =>
        {
            if (!isOver) return;
            said.Add("shown");
            row.Children.Add(new Node { Width = 30, Components = { new Teller("b") } });
            row.Children[0].Destroy();
        });
        App.Stage.Input.Tap(default);
        App.Step(0.1f);
        Assert.Equal(
            ["tap", "a created", "a enabled", "a started", "timer", "a updated", "routine", "motion", "late", "end", "shown", "b created", "b enabled"], said);
        Assert.Equal(30, row.Width);
        // Hidden, all of it rests.
        row.IsActive = false;
        said.Clear();
        App.Step(0.1f);
        Assert.Empty(said);
    }

    private sealed class Late : Component, ILateUpdate
    {
        protected override void Started() => Node.Add(new Teller("a"));

        public void LateUpdate(float seconds) => said.Add("late");
    }

    [Fact]
    public void WhatMovesForwardsAmongItsSiblingsStopsBeforeTheOneInItsPlace()
    {
        Node[] nodes = [new("a"), new("b"), new("c")];
        Root.Children.Add(nodes);
        Root.Children.Insert(2, nodes[0]);
        Assert.Equal(["b", "a", "c"], Root.Children.Select(static node => node.Name));
    }

    /// <summary>A screen may still pay something while the end of the old game closes it.</summary>
    [Fact]
    public void WhatIsSetUntilTheEndIsThereWhenTheGameBeginsAnew()
    {
        var parent = Directory.CreateTempSubdirectory("zestova").FullName;
        var folder = Path.Combine(parent, "of a new player");
        App.Start(folder);
        App.Preferences.SetInt("coins", 5);
        App.Step(0);
        // It doesn't wait for the end: the program may be killed.
        Assert.True(SpinWait.SpinUntil(static () => App.Preferences.IsSaved, TimeSpan.FromSeconds(20)));
        Root.AddChild(new Node()).Add(new Teller("a")).Afterwards(static () => App.Preferences.SetInt("coins", 7));
        App.Start(folder);
        Assert.Equal(7, App.Preferences.GetInt("coins"));
        Assert.Empty(Root.Children);
        App.Start();
        Assert.False(App.Preferences.Has("coins"));
        Directory.Delete(parent, recursive: true);
    }

    [Fact]
    public void AnErrorInOneCallbackDoesNotStopTheFrame()
    {
        Safely.Strict = false;
        var lines = new List<string>();
        var output = Log.Output;
        Log.Output = lines.Add;
        Root.Children.Add(new Node("bad") { Components = { new Thrower() } });
        var good = Root.AddChild(new Node("good") { Components = { new Teller("a") } });
        good.Run(Fail(isLate: false));
        good.Run(Fail(isLate: true));
        good.Animate(1, static _ => throw new InvalidOperationException("oops")).Then(static () => said.Add("what waits for a motion"));
        App.Step(0.1f);
        App.Step(0.1f);
        Log.Output = output;
        Assert.Equal(["a created", "a enabled", "a started", "a updated", "what waits for a motion", "a updated"], said);
        // Each of the four errors is told once, and neither a routine nor the motion goes on.
        Assert.Equal((4, 0), (lines.Count, App.Stage.Pending));

        static IEnumerator Fail(bool isLate)
        {
            if (isLate) yield return null;
            throw new InvalidOperationException("oops");
        }
    }

    private sealed class Thrower : Component, IUpdate
    {
        public void Update(float seconds) => throw new InvalidOperationException("oops");
    }
}
