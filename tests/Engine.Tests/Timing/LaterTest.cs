using System.Collections;

namespace Zestova.Engine.Tests.Timing;

/// <summary>Timers, routines and motions differ in what hiding their node does to them.</summary>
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
    [InlineData("hidden before", 1, 0, 1)]
    [InlineData("destroyed before", 0, 0, 0)]
    public void WhatHappensToTheNodeEndsSomeOfThem(string what, int timers, int routines, int motions)
    {
        if (what == "hidden before") node.IsActive = false;
        if (what == "destroyed before") node.DestroyNow();
        node.After(1, () => timer++);
        node.Run(Wait(1));
        node.MoveTo(100, 0, 1).Then(() => motion++);
        // This one is due already.
        if (what == "destroyed") node.After(0, () => timer++);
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
    public void ATimerIsCancelledForItsNodeAlone()
    {
        node.Every(1, Tick);
        Root.Every(1, Tick, first: 0.5f);
        node.Cancel(Tick);
        Assert.Equal((false, true), (node.IsWaiting(Tick), Root.IsWaiting(Tick)));
        Step(1.7f);
        Assert.Equal(2, timer);
        Root.CancelAll();
        Step(1);
        Assert.Equal(2, timer);
    }

    [Fact]
    public void GameTimeStandsStillAndRealTimeGoesOn()
    {
        // What was in real time is over: the next motion isn't.
        node.ScaleTo(2, 0).RealTime();
        App.Step(0);
        App.Clock.Scale = 0;
        node.After(0.5f, Tick);
        node.MoveTo(100, 0, 0.5f);
        node.FadeTo(0.5f, 0.5f).RealTime();
        node.Run(RealWait());
        Step(1);
        Assert.Equal((0, 1, 0f, 0.5f), (timer, routine, node.X, node.Opacity));
        App.Clock.Scale = 1;
        node.Run(Wait(0.5f));
        node.Run(RealWait());
        node.After(0.5f, Tick);
        Step(0.4f);
        Assert.Equal((0, 1), (timer, routine));
        Step(0.2f);
        Assert.Equal((2, 3, 100f), (timer, routine, node.X));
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

    [Fact]
    public void ARoutineGoesOnWhenWhatItWaitsForHasCome()
    {
        var (work, isOver) = (new TaskCompletionSource(), false);
        node.After(3, work.SetResult);
        node.Run(All());
        Step(4);
        Assert.True(isOver);

        IEnumerator All()
        {
            yield return 0.5f;
            IsAt(0.5);
            yield return 1;
            IsAt(1.5);
            yield return 0.3;
            IsAt(1.8);
            yield return node.MoveXTo(5, 0.2f);
            IsAt(2);
            yield return node.Run(Wait(0.5f));
            IsAt(2.5);
            yield return work.Task;
            IsAt(3);
            yield return Task.FromCanceled(new CancellationToken(canceled: true));
            yield return Engine.Timing.Wait.EndOfFrame;
            IsAt(3);
            isOver = true;
        }

        static void IsAt(double seconds) => Assert.Equal(seconds, App.Clock.Game, 0.05);
    }

    [Fact]
    public void ARoutineThatIsStoppedEndsWhatItHasBegun()
    {
        var isTidy = false;
        var routine = node.Run(Outer());
        App.Step(0.1f);
        Assert.False(isTidy);
        routine.Stop();
        Assert.True(isTidy);

        IEnumerator Outer()
        {
            yield return Inner();
        }

        IEnumerator Inner()
        {
            try
            {
                yield return 100;
            }
            finally
            {
                isTidy = true;
            }
        }
    }

    [Fact]
    public void ACallMayAskForItsNextOne()
    {
        node.After(0.5f, Again);
        Step(2);
        Assert.Equal(4, timer);

        void Again()
        {
            timer++;
            if (!node.IsWaiting(Again)) node.After(0.5f, Again);
        }
    }

    /// <summary>The program ends only when all is saved.</summary>
    [Fact]
    public void WhoHoldsUpTheProgramWaitsForTheEndUnlessToldHowLong()
    {
        Assert.True(HoldUp.Until(Task.Delay(10, TestContext.Current.CancellationToken)));
        Assert.False(HoldUp.Until(new TaskCompletionSource().Task, TimeSpan.Zero));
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
