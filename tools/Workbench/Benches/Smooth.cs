using System.Text.Json;
using Zestova.Workbench.Design;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Benches;

/// <summary>
/// Names the frames that hold up the game: a whole shift is cooked, its win is celebrated, and a box with rewards opened.
/// All that happens again, with all pictures to be made anew: what the compiler and a busy machine do besides
/// falls on other frames each time, so the least that a frame took counts.
/// </summary>
internal static class Smooth
{
    private const int Rounds = 3, Named = 8;

    public static void Run()
    {
        // A window that nobody sees: only for one are pictures made behind the loading screen.
        if (Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") != "dummy")
        {
            Console.Write(Idle.Begin(Environment.GetCommandLineArgs()[0], "smooth").StandardOutput.ReadToEnd());
            return;
        }
        using var window = new Window("Zestova", "memory");
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => Play()).ToArray();
        foreach (var part in rounds[0].Keys)
        {
            var frames = Enumerable.Range(0, rounds.Min(round => round[part].Length)).Select(i => rounds.Min(round => round[part][i])).ToArray();
            Console.WriteLine(JsonSerializer.Serialize(new
            {
                bench = $"smooth {part}",
                frames = frames.Length,
                slow_frames = frames.Count(static frame => frame > Spectator.Frame),
                longest_ms = frames.Index().OrderByDescending(static frame => frame.Item).Take(Named)
                    .ToDictionary(static frame => $"{frame.Index}", static frame => Math.Round(frame.Item, 1)),
            }));
        }
    }

    /// <summary>What each frame took, by part.</summary>
    private static Dictionary<string, double[]> Play()
    {
        var found = new Dictionary<string, double[]>();
        Easel.Start();
        Pictures.Forget();
        var spectator = Spectator.Join();
        WorldMapScene.PlayedUpTo(14);
        RoadPlayer.KnowEverything();
        MapOffers.AreOff = true;
        ShiftRun.Load(1, 13, 1);
        Go(GameConstan.id_MainScene);
        Watch("shift", static () => LevelPlayer.Join(new Hands(1)));
        Watch("win", static () => Easel.Step(10));
        GameWin.Instance!.Close();
        Go(GameConstan.id_map1);
        Easel.Step(3);
        Watch("reward box", static () =>
        {
            BoxReward2020.Show(Rewards.Grant(
                [(REWARD_TYPE.Coins, 500), (REWARD_TYPE.Gems, 5), (REWARD_TYPE.HeartIntiny, 60), (REWARD_TYPE.Cupcake, 3)], "Reward"));
            Easel.Step(4);
            BoxReward2020.Instance!.Close();
            Easel.Step(3);
        });
        return found;

        void Watch(string part, Action play)
        {
            // The same guests and the same confetti each time.
            App.Random = new Random(1);
            spectator.Frames.Clear();
            play();
            found[part] = [.. spectator.Frames];
        }
    }

    private static void Go(int scene)
    {
        App.Step(0);
        LoadingNew.Instance.LoadingData(scene);
        while (Scenes.CurrentIndex != scene || LoadingNew.IsHiding) App.Step(1 / 60f);
    }
}
