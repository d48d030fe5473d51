using System.Runtime.InteropServices;
using SDL;

namespace Zestova.Engine.Tests.Sound;

/// <summary>From the game to a device that writes down what it hears.</summary>
public sealed class AudioTest : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    [Fact]
    public void WhatTheGamePlaysIsHeard()
    {
        var (pack, heard) = (Path.Combine(folder, "sounds.pack"), Path.Combine(folder, "heard"));
        TestPack.Write(pack, ("sounds/effects/tone.sound", Sounds.Tone(0.5f, loops: false, out _).File));
        Resources.Open("", pack);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
        Audio.Open();
        Assert.True(Becomes(static () => Audio.Speaker!.IsOpen && SoundLibrary.Find("tone")!.Samples is not null));
        var source = Root.AddChild(new Node()).Add(new SoundSource { Clip = "tone" });
        source.Play();
        var end = new FileInfo(heard).Length + (Mixer.Rate * 2 * sizeof(float));
        Assert.True(Becomes(() => new FileInfo(heard).Length >= end));
        // On Windows nobody reads the file before the device is let go.
        LetGo();
        var left = Heard(heard, side: 0);
        // It lasts half a second and has 440 waves in a whole one.
        Assert.InRange(left.Zip(left.Skip(1)).Count(static pair => pair.First < 0.1f && pair.Second >= 0.1f), 219, 221);
        // The tone is half as loud on the right.
        Assert.InRange(Heard(heard, side: 1).Max(), 0.05f, 0.15f);
        Audio.IsPaused = true;
        Assert.True(Audio.Mixer!.IsPaused);
    }

    public override void Dispose()
    {
        LetGo();
        (Audio.Speaker, Audio.Mixer) = (null, null);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Resources.Close("");
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    private static void LetGo()
    {
        Audio.IsAway = true;
        Assert.True(Becomes(static () => !Audio.Speaker!.IsOpen));
    }

    private static float[] Heard(string file, int side) =>
        [.. MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray().Where((_, i) => i % 2 == side)];

    private static bool Becomes(Func<bool> isSo) => SpinWait.SpinUntil(
        () =>
        {
            App.Step(0.1f);
            return isSo();
        },
        TimeSpan.FromSeconds(20));
}
