using System.Text.Json;
using Zestova.Game.Kitchen.Restaurants;
using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Benches;

/// <summary>
/// A long evening in a few minutes, drawn as a window does it: a whole shift is cooked in each kitchen, all popups are opened,
/// and the window is dragged larger while a shift runs. A part of <c>bench idle</c>, and a bench by itself.
/// </summary>
internal static class Evening
{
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
        MoreTutorialBase.SkipAll();
        MapOffers.AreOff = true;
        var evening = Spectator.Join();
        foreach (var at in Restaurant.All)
        {
            Go(GameWorld.Of(at.World)!.Map);
            Easel.Step(3);
            ShiftRun.Load(at.Number, at.Last, 3);
            Go(GameConstan.id_MainScene);
            LevelPlayer.Join(new Hands(at.Number));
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
        var slow = evening.Frames.Count(static frame => frame > Spectator.Frame);
        found["slow_frames_percent"] = Math.Round(100.0 * slow / evening.Frames.Count, 2);
        found["slow_frames"] = slow;
    }

    // As the loading screen does it.
    private static void Go(int scene)
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        var load = Scenes.Load(scene, ScenePictures.Of(scene), ScenePictures.ZoomOf(scene));
        SpinWait.SpinUntil(() => load.IsOver);
    }
}
