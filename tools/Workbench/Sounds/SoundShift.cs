using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

/// <summary>Half a minute of a busy shift through the game's own mixer: music, stations at work, taps and rewards over each other.</summary>
internal static class SoundShift
{
    private const int Seconds = 30, Steps = 60, Frames = Mixer.Rate / Steps;

    private static readonly (float First, float Every, string Clip)[] plan =
    [
        (0.5f, 5, "snd_OrderShow"), (1, 1.3f, "snd_kitchen_FoodClick"), (2, 3.1f, "snd_kitchen_GetPlate"), (3, 4.3f, "snd_kitchen_OvenEnd"),
        (4, 6, "snd_OrderFinish"), (4.1f, 6, "Combo3"), (4.2f, 6, "snd_CoinClick"), (4.25f, 6, "snd_get_like"), (6, 11, "snd_kitchen_OvenBurnt"),
        (12, 99, "Combo8"), (12, 99, "POP_Win_congratulations"), (12, 99, "FireworksSound"), (12, 99, "Win-Game"), (20, 99, "snd_TimeClock"),
    ];

    public static Recording Play()
    {
        App.Start();
        Audio.Mixer = new Mixer();
        var oven = new SoundSource { Clip = "snd_kitchen_OvenWorking", IsLooping = true };
        var effects = new SoundSource();
        App.Stage.Root.AddChild(new Node("Shift") { Components = { oven, effects } });
        App.Step(0);
        // Half a minute passes in a moment: nothing would be ready in time.
        var music = SoundLibrary.Find("ZV_Res1_50Volume")!;
        music.Load();
        foreach (var clip in plan.Select(static p => p.Clip).Append(oven.Clip)) SoundLibrary.Find(clip)!.Load();

        Audio.Mixer.Play(music, new Channel(Audio.Group(Audio.Music)) { IsLooping = true }, isOnce: false);
        var heard = new float[Seconds * Steps * Frames * 2];
        for (var step = 0; step < Seconds * Steps; step++)
        {
            foreach (var (first, every, clip) in plan)
            {
                if (step >= first * Steps && (int)(step - (first * Steps)) % (int)(every * Steps) == 0) effects.PlayOnce(clip);
            }
            if (step == 3 * Steps) oven.Play(0.2f);
            if (step == 18 * Steps) oven.Stop(0.1f);
            App.Step(1f / Steps);
            Audio.Mixer.Mix(heard.AsSpan(step * Frames * 2, Frames * 2));
        }
        var recording = new Recording(heard.Length / 2, loops: false);
        for (var i = 0; i < recording.Length; i++) (recording.Left[i], recording.Right[i]) = (heard[i * 2], heard[(i * 2) + 1]);
        return recording.Resampled(Seconds * Blocks.Rate);
    }
}
