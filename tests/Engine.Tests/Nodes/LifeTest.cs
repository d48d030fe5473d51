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

    /// <summary>Each time it would be told in the log, and slow every frame down.</summary>
    [Fact]
    public void WhatFailsAgainAndAgainIsLeftAlone()
    {
        var (always, sometimes) = (0, 0);
        Safely.Strict = false;
        Root.AddChild(new Faulty(() => ++always > 0));
        Root.AddChild(new Faulty(() => ++sometimes % 2 == 0));
        for (var frame = 0; frame < 200; frame++) App.Step(0.01f);
        Assert.Equal((60, 200), (always, sometimes));
    }

    [Fact]
    public void EverythingIsCreatedAndEnabledBeforeAnythingStarts()
    {
        Root.Children.Add(new Node("parent") { Components = { new Teller("a") }, Children = { new Node("child") { Components = { new Teller("b") } } } });
        App.Step(0.1f);
        Assert.Equal(["a created", "a enabled", "b created", "b enabled", "a started", "b started", "a updated", "b updated"], said);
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
    public void WhatMovesForwardsAmongItsSiblingsStopsBeforeTheOneInItsPlace()
    {
        Node[] nodes = [new("a"), new("b"), new("c")];
        Root.Children.Add(nodes);
        Root.Children.Insert(2, nodes[0]);
        Assert.Equal(["b", "a", "c"], Root.Children.Select(static node => node.Name));
    }

    [Fact]
    public void AnErrorInOneCallbackDoesNotStopTheFrame()
    {
        Safely.Strict = false;
        var lines = new List<string>();
        var output = Log.Output;
        Log.Output = lines.Add;
        Root.Children.Add(new Node("bad") { Components = { new Thrower() } });
        Root.Children.Add(new Node("good") { Components = { new Teller("a") } });
        App.Step(0.1f);
        Log.Output = output;
        Assert.Contains("a updated", said);
        Assert.Single(lines);
    }

    private sealed class Thrower : Component, IUpdate
    {
        public void Update(float seconds) => throw new InvalidOperationException("oops");
    }
}
