using SkiaSharp;

namespace Zestova.Game.Tests.Decoration;

public sealed class PichZoomTest : GameTest
{
    private static readonly Vector2 mouse = new(300, 120);

    private static Camera2D Camera => PichZoom.instance!.Camera;

    [Theory]
    [InlineData(3, 1280)]
    [InlineData(3, 1560)]
    [InlineData(5, 1280)]
    public void HoweverItIsDraggedAndZoomedItsEdgesStayOutOfView(int scene, int width)
    {
        Open(scene, width);
        var size = AreaPlan.Of(scene == 5 ? 2 : 1).Size / 2;
        foreach (var way in (Vector2[])[new(900, 900), new(-900, -900), new(-900, 900), new(900, -900)])
        {
            for (var times = 0; times < 4; times++) Drag(Vector2.Zero, way / 3);
            App.Stage.Input.Wheel(mouse, way.X);
            Step(1);
            Assert.InRange(Camera.View, 13, 16);
            foreach (var corner in (Vector2[])[new(-width / 2f, -360), new(width / 2f, 360)])
            {
                var seen = Vector2.Abs(Camera.At(corner));
                Assert.True(seen.X < size.X + 1 && seen.Y < size.Y + 1);
            }
        }
    }

    [Fact]
    public void TheWheelBringsNearerWhatTheMouseIsOnUnlessAPopupCoversIt()
    {
        Open(3);
        var (before, under) = (Camera.View, Camera.At(mouse));
        App.Stage.Input.Wheel(mouse, 2);
        Step(1);
        Assert.True(Camera.View < before);
        Assert.True(Vector2.Distance(under, Camera.At(mouse)) < 1);
        before = Camera.View;
        UIController.Instance.InitMissionNew();
        Step(1);
        App.Stage.Input.Wheel(mouse, -2);
        Step(1);
        Assert.Equal(before, Camera.View);
    }

    [Fact]
    public void TwoFingersZoomAndOneGoesOnDragging()
    {
        Open(5);
        // Once there are fingers, the wheel's zoom doesn't come back.
        App.Stage.Input.Wheel(mouse, 1);
        Step(1);
        App.Stage.Input.Down(new Vector2(-100, 200), 1);
        App.Stage.Input.Down(new Vector2(100, 200), 2);
        for (var way = 0; way <= 60; way += 20)
        {
            App.Stage.Input.Move(new Vector2(-100 - way, 200), 1);
            App.Stage.Input.Move(new Vector2(100 + way, 200), 2);
            Step();
        }
        var view = Camera.View;
        Assert.True(view < 14);
        App.Stage.Input.Up(new Vector2(-160, 200), 1);
        Step(0.5f);
        Assert.Equal(view, Camera.View);
        var before = Camera.Place;
        App.Stage.Input.Move(new Vector2(60, 200), 2);
        Step();
        Assert.Equal(100, (Camera.Place.X - before.X) * Camera.Zoom, 5f);
    }

    [Fact]
    public void AFingerStopsTheRideToAThing()
    {
        Open(3);
        PichZoom.instance!.MoveCamera(new Vector2(400, 0));
        Step(0.2f);
        App.Stage.Input.Down(mouse);
        var place = Camera.Place;
        Assert.True(place.X > 0);
        Step(0.5f);
        Assert.Equal(place, Camera.Place);
    }

    /// <summary>Where much is built, every finger comes down on something. One that trembles was a tap, one that stays was none.</summary>
    [Theory]
    [InlineData(4, 0.1f, true)]
    [InlineData(60, 0.1f, false)]
    [InlineData(0, 0.6f, false)]
    public void OnlyATapOnAThingChangesItsLook(int way, float seconds, bool isTap)
    {
        Open(3);
        DataManager.m_DataCurrency.TotalCard = 9;
        DecorateController.Instance!.Choose(1, 1, isPaid: false);
        Step(3);
        var gate = DecorateController.Instance.lstClone[0];
        Camera.Look(gate.Middle, 13);
        var (before, at) = (Camera.Place, gate.ToStage(new Vector2(0, 100)));
        App.Stage.Input.Down(at);
        Step(seconds);
        App.Stage.Input.Move(at + new Vector2(way));
        Step();
        App.Stage.Input.Move(at + new Vector2(2 * way));
        Step();
        Assert.Equal(way > 12, before != Camera.Place);
        App.Stage.Input.Up(at + new Vector2(2 * way));
        Step(0.3f);
        Assert.Equal(isTap, SelectOptionController.Instance is not null);
    }

    /// <summary>The recipe book covers the lower part of the window.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    public void WhatALookIsChosenForIsSeenAboveTheBook(int scene)
    {
        Open(scene);
        Pace = 10;
        foreach (var thing in DecorateController.Instance!.lstClone)
        {
            DecorateController.Instance.Pick(thing.ID);
            Step(1);
            var place = Camera.ToStage(thing.Middle);
            Assert.InRange(place.Y, SelectOptionController.Height - 360, 360);
            Assert.InRange(place.X, -640, 640);
            // The book of the thing before has closed.
            Assert.Equal(3, App.Stage.Root.FindAll<LookPage>().Count);
        }
    }

    /// <summary>The system has taken it for a gesture of its own.</summary>
    [Fact]
    public void AFingerThatWasTakenAwayCountsNoMore()
    {
        Open(5);
        App.Stage.Input.Down(new Vector2(-100, 200), 1);
        App.Stage.Input.Cancel(1);
        var (view, before) = (Camera.View, Camera.Place);
        Drag(default, new Vector2(-60, 0));
        Assert.Equal((view, true), (Camera.View, before.X < Camera.Place.X));
    }

    /// <summary>
    /// Behind the recipe book it is pulled up, and below its edge lies a meadow, or the sea.
    /// Few windows have a size at which both end on whole pixels.
    /// </summary>
    [Theory]
    [InlineData(3, 1278, 718)]
    [InlineData(3, 1600, 900)]
    [InlineData(5, 1920, 1080)]
    public void TheGroundGoesOnWithoutAGapBehindTheBook(int scene, int width, int height)
    {
        Open(scene);
        using var paper = new Paper(new View(width, height));
        var things = DecorateController.Instance!.lstClone;
        DecorateController.Instance.Pick(things.MinBy(static thing => thing.Middle.Y)!.ID);
        Step(2);
        for (var frame = 0; frame < 3; frame++)
        {
            Step();
            paper.Draw(waits: true);
        }
        Assert.All(Enumerable.Range(height / 2, height / 4), y => Assert.InRange(paper.Pixels.GetPixel(4, y).Green, 120, 255));
    }

    /// <summary>The harbour's has two halves, and the garden is seen up to its corner. Many windows have their middle between two pixels.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(3, 9000)]
    public void NoLineStaysOpenInTheGround(int scene, float place)
    {
        Open(scene);
        for (var height = 500; height < 510; height++)
        {
            var width = height * 16 / 9;
            using var paper = new Paper(new View(width, height, HasCard: true));
            Step();
            Camera.Look(new Vector2(place), Camera.View);
            for (var frame = 0; frame < 3; frame++) paper.Draw(Camera, waits: true);
            // Something may fly across it.
            Assert.DoesNotContain(Enumerable.Range(0, width), x => Enumerable.Range(0, height).Count(y => IsOpen(x, y)) > height / 2);
            Assert.DoesNotContain(Enumerable.Range(0, height), y => Enumerable.Range(0, width).Count(x => IsOpen(x, y)) > width / 2);

            bool IsOpen(int x, int y) => paper.Pixels.GetPixel(x, y) == new SKColor(0x2B, 0x17, 0x0C);
        }
    }

    /// <summary>The pixel that stays out of view there is larger then.</summary>
    [Fact]
    public void InItsCornerTheAreaFollowsAWindowThatBecomesSmaller()
    {
        Open(3);
        App.Stage.View = new View(3840, 2160);
        Step();
        Camera.Look(new Vector2(9000), Camera.View);
        App.Stage.View = new View(640, 360);
        Step(0.1f);
        var place = Camera.Place;
        Camera.Look(new Vector2(9000), Camera.View);
        Assert.Equal(Camera.Place, place);
    }

    private void Open(int scene, int width = 1280)
    {
        ConnectDB.LoadDataGame();
        App.Stage.View = new View(width, 720);
        Scenes.Open(scene);
        Step(0.5f);
    }

    private void Drag(Vector2 from, Vector2 way)
    {
        App.Stage.Input.Down(from);
        for (var part = 1; part <= 5; part++)
        {
            App.Stage.Input.Move(from + (way * part / 5));
            Step();
        }
        App.Stage.Input.Up(from + way);
        Step(0.3f);
    }
}
