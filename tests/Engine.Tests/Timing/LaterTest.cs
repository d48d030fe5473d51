using System.Collections;

namespace Zestova.Engine.Tests.Timing;

/// <summary>Timers, routines and motions differ in what hiding and destroying their node does to them.</summary>
public sealed class LaterTest : EngineTest
{
    private readonly Node node;
    private int timer;
    private int routine;
    private int motion;

    public LaterTest() => node = Root.AddChild(new Node("node"));

    [Theory]
    [InlineData("shown", 1, 1, 1)]
    [InlineData("hidden", 1, 0, 1)]
    [InlineData("destroyed", 0, 0, 0)]
    public void WhatHappensToTheNodeEndsSomeOfThem(string what, int timers, int routines, int motions)
    {
        node.After(1, () => timer++);
        node.Run(Wait(1));
        node.MoveTo(100, 0, 1).Then(() => motion++);
        if (what == "hidden") node.IsActive = false;
        if (what == "destroyed") node.DestroyNow();
        Step(1.1f);
        Assert.Equal((timers, routines, motions), (timer, routine, motion));
        Assert.Equal(0, App.Stage.Pending);
    }

    [Fact]
    public void AValueIsShownWheneverItHasChangedAndCanBeSeen()
    {
        var value = 1;
        var shown = new List<int>();
        node.Follow(() => value, shown.Add);
        Set(1);
        App.Clock.Scale = 0;
        Set(2);
        node.IsActive = false;
        Set(3);
        value = 4;
        node.IsActive = true;
        Assert.Equal([1, 2, 4], shown);
        node.Dismiss();
        Set(5);
        Assert.Equal([1, 2, 4], shown);

        void Set(int now)
        {
            value = now;
            App.Step(0.1f);
        }
    }

    [Fact]
    public void TenTicksOfATenthAreOneSecond()
    {
        node.Every(0.1f, Tick);
        Step(1);
        Assert.Equal(10, timer);
        Step(59);
        Assert.Equal(600, timer);
        Assert.True(node.IsWaiting(Tick));
        node.Cancel(Tick);
        Step(1);
        Assert.Equal(600, timer);
    }

    [Fact]
    public void GameTimeStandsStillAndRealTimeGoesOn()
    {
        App.Clock.Scale = 0;
        node.After(0.5f, Tick);
        node.MoveTo(100, 0, 0.5f);
        node.FadeTo(0.5f, 0.5f).RealTime();
        node.Run(RealWait());
        Step(1);
        Assert.Equal((0, 1, 0f, 0.5f), (timer, routine, node.X, node.Opacity));
    }

    [Fact]
    public void ARoutineWaitsForAnotherOneAndForConditions()
    {
        var open = false;
        var said = new List<string>();
        node.Run(Outer());
        App.Step(0.1f);
        Assert.Equal(["begun"], said);
        open = true;
        App.Step(0.1f);
        App.Step(0.1f);
        Assert.Equal(["begun", "opened", "inner", "over"], said);

        IEnumerator Outer()
        {
            said.Add("begun");
            yield return Engine.Timing.Wait.Until(() => open);
            said.Add("opened");
            yield return Inner();
            said.Add("over");
        }

        IEnumerator Inner()
        {
            yield return null;
            said.Add("inner");
        }
    }

    private void Tick() => timer++;

    private IEnumerator Wait(float seconds)
    {
        yield return seconds;
        routine++;
    }

    private IEnumerator RealWait()
    {
        yield return Engine.Timing.Wait.Real(0.5f);
        routine++;
    }
}
