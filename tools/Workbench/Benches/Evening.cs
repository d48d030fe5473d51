using System.Diagnostics;
using System.Text.Json;
using SkiaSharp;
using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Benches;

/// <summary>
/// A long evening in a few minutes, drawn as a window does it: a whole shift is cooked in each of the eight kitchens, all popups are opened,
/// and the window is dragged larger while a shift runs. A part of <c>bench idle</c>, and a bench by itself.
/// </summary>
internal static class Evening
{
    private const double Frame = 1 / 60.0;

    public static void Run()
    {
        var found = new Dictionary<string, double>();
        Device.ReturnMemory();
        Play(found);
        Console.WriteLine(JsonSerializer.Serialize(found));
    }

    public static void Play(Dictionary<string, double> found)
    {
        Easel.Start();
        WorldMapScene.PlayedUpTo(95);
        Array.ForEach(Enum.GetValues<TypeMoreTutorial>(), MoreTutorialBase.Skip);
        MapOffers.AreOff = true;
        var evening = new Onlooker();
        App.Stage.Root.AddChild(new Node("Evening") { IsPersistent = true, Components = { evening } });
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            Go(restaurant <= 4 ? GameConstan.id_map1 : GameConstan.id_map2);
            Easel.Step(3);
            ShiftRun.Load(restaurant, GameSetting.LevelsOf(restaurant).Last, 3);
            Go(GameConstan.id_MainScene);
            LevelPlayer.Join(new Hands(restaurant));
        }
        found["shifts_most_mb"] = evening.Most();

        Go(GameConstan.id_map1);
        foreach (var path in Templates.Paths.Where(static path => path.StartsWith("Prefabs/", StringComparison.Ordinal)))
        {
            if (Templates.Create(path, UIController.Instance.Node) is not { } popup) continue;
            Easel.Step(0.7f);
            popup.Destroy();
        }
        found["popups_most_mb"] = evening.Most();

        ShiftRun.Load(1, GameSetting.LevelsOf(1).Last, 3);
        Go(GameConstan.id_MainScene);
        ShiftRun.Join();
        Easel.Step(5);
        for (var width = 1280; width <= 1920; width += 10)
        {
            evening.View = new View(width, width * 9 / 16);
            Easel.Step(0.05f);
        }
        Easel.Step(5);
        found["larger_most_mb"] = evening.Most();
        found["slow_frames_percent"] = Math.Round(100.0 * evening.Slow / evening.Frames, 2);
        found["slow_frames"] = evening.Slow;
    }

    // As the loading screen does it.
    private static void Go(int scene)
    {
        GC.Collect();
        var load = Scenes.Load(scene, ScenePictures.Of(scene), ScenePictures.ZoomOf(scene));
        SpinWait.SpinUntil(() => load.IsOver);
    }

    /// <summary>Draws every frame, and notes what it took.</summary>
    private sealed class Onlooker : Component, ILateUpdate
    {
        private SKSurface? surface;
        private Renderer renderer = new();
        private long begun, most;

        public View View { get; set; } = new(1280, 720);

        public int Frames { get; private set; }

        /// <summary>Frames of more than 16 ms.</summary>
        public int Slow { get; private set; }

        public void LateUpdate(float seconds)
        {
            if (surface is null || View != App.Stage.View)
            {
                App.Stage.View = View;
                surface?.Dispose();
                surface = SKSurface.Create(new SKImageInfo(View.PixelWidth, View.PixelHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
                renderer = new Renderer();
            }
            renderer.Draw(surface.Canvas, App.Stage.Root, View, keeps: true);
            if (begun > 0 && Stopwatch.GetElapsedTime(begun).TotalMilliseconds > 16) Slow++;
            if (Frames++ % 30 == 0) most = Math.Max(most, Idle.Memory);
            // Other threads make what comes next, as fast as when somebody plays.
            SpinWait.SpinUntil(() => Stopwatch.GetElapsedTime(begun).TotalSeconds > Frame);
            begun = Stopwatch.GetTimestamp();
        }

        /// <summary>The most memory since the last time.</summary>
        public long Most()
        {
            var found = most;
            most = 0;
            return found;
        }
    }
}
