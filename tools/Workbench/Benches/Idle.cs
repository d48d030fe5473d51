using System.Collections;
using System.Diagnostics;
using System.Text.Json;

namespace Zestova.Workbench.Benches;

/// <summary>
/// What the game costs while a player only looks at it, in real time and in a window that nobody sees: the title on the very first start,
/// the map, a shift, and its pause. Then an evening (<see cref="Evening"/>): its memory, and its slow frames.
/// <c>bench idle OTHER/Workbench.dll</c> measures another build at the same time, so that a busy machine slows both alike.
/// One that doesn't have this bench yet needs its files first.
/// </summary>
internal static class Idle
{
    private const float Looked = 10;
    private static readonly Dictionary<string, double> found = [];

    public static void Run()
    {
        if (Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") == "dummy")
        {
            Play();
            return;
        }
        var builds = Environment.GetCommandLineArgs()
            .Where(static arg => arg.EndsWith(".dll", StringComparison.Ordinal))
            .Select(static build => Begin(build, "idle")).ToArray();
        var lines = Array.ConvertAll(builds, static build => build.StandardOutput.ReadToEnd().Trim());
        Array.ForEach(lines, Console.WriteLine);
        if (lines.Length < 2) return;
        var (now, other) = (
            JsonSerializer.Deserialize<Dictionary<string, double>>(lines[0])!,
            JsonSerializer.Deserialize<Dictionary<string, double>>(lines[1])!);
        Console.WriteLine(JsonSerializer.Serialize(now.ToDictionary(static line => $"{line.Key}_ratio", line => Math.Round(line.Value / other[line.Key], 2))));
    }

    /// <summary>Runs a bench of a build in a window that nobody sees.</summary>
    internal static Process Begin(string build, string bench) => Process.Start(new ProcessStartInfo("dotnet", [build, "bench", bench])
    {
        RedirectStandardOutput = true,
        Environment = { ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" },
    })!;

    private static void Play()
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        Fresh.Start(folder);
        using (var window = new Window("Zestova", "memory"))
        {
            Scenes.Open(GameConstan.id_StartScene);
            var onlooker = App.Stage.Root.AddChild(new Node("Onlooker") { IsPersistent = true });
            onlooker.After(0, () => onlooker.Run(Looks(window)));
            window.Run();
        }
        Evening.Play(found);
        Directory.Delete(folder, recursive: true);
        Console.WriteLine(JsonSerializer.Serialize(found));
    }

    private static IEnumerator Looks(Window window)
    {
        yield return Wait.Real(8);
        found["title_mb"] = Memory;
        found["title_most_mb"] = Process.GetCurrentProcess().PeakWorkingSet64 >> 20;
        yield return Look("title");

        WorldMapScene.PlayedUpTo(95);
        MoreTutorialBase.SkipAll();
        yield return Go(GameConstan.id_map1);
        // What opens by itself is no map at rest.
        for (var i = 0; i < 6; i++)
        {
            App.Stage.Input.Press(Key.Escape);
            yield return Wait.Real(1);
        }
        yield return Look("map");

        ShiftRun.Load(1, GameSetting.LevelsOf(1).Last, 3);
        yield return Go(GameConstan.id_MainScene);
        TutorialManage.Instance?.Node.Destroy();
        yield return Wait.Real(10);
        yield return Look("shift");
        UIGameplayManager.Instance!.onShowGamePause();
        yield return Wait.Real(1);
        yield return Look("pause");
        window.IsClosing = true;
    }

    internal static long Memory => Process.GetCurrentProcess().WorkingSet64 >> 20;

    private static IEnumerator Go(int scene)
    {
        LoadingNew.Instance.LoadingData(scene);
        while (Scenes.CurrentIndex != scene || LoadingNew.Instance.isStartLoading) yield return null;
        yield return Wait.Real(3);
    }

    // Processor time, in hundredths of one core.
    private static IEnumerator Look(string at)
    {
        var (before, start) = (Process.GetCurrentProcess().TotalProcessorTime, Stopwatch.GetTimestamp());
        yield return Wait.Real(Looked);
        found[$"{at}_cpu"] = Math.Round(100 * (Process.GetCurrentProcess().TotalProcessorTime - before) / Stopwatch.GetElapsedTime(start), 2);
    }
}
