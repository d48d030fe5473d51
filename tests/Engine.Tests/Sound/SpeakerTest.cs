using SDL;

namespace Zestova.Engine.Tests.Sound;

public sealed class SpeakerTest : IDisposable
{
    private readonly Mixer mixer = new();
    private readonly Speaker speaker;

    public SpeakerTest() => speaker = new Speaker(mixer);

    [Fact]
    public void ADevicePlaysOnlyWhileSomebodyMayListen()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Assert.True(Becomes(isOpen: true));
        speaker.IsAway = true;
        speaker.Step(1);
        Assert.True(speaker.IsOpen); // perhaps only for a moment
        Assert.True(Becomes(isOpen: false));
        speaker.Step(10);
        // Opening one would take a moment.
        Assert.False(SpinWait.SpinUntil(() => speaker.IsOpen, 100));
        speaker.IsAway = false;
        Assert.True(Becomes(isOpen: true));
    }

    /// <summary>What has played meanwhile isn't heard then.</summary>
    [Fact]
    public void WhoeverPlugsInADeviceLaterHearsWhatPlaysThen()
    {
        var heard = new float[2000];
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "none"u8);
        mixer.Play(Sounds.Steady(0.2f, Mixer.Rate), new Channel(new SoundGroup("SoundVol")), isOnce: true);
        speaker.Step(0.5f);
        mixer.Mix(heard);
        Assert.Equal(0.2f, heard[^1], 0.001f);
        speaker.Step(0.5f);
        mixer.Mix(heard);
        Assert.Equal((0, false), (heard[^1], speaker.IsOpen));
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Assert.True(Becomes(isOpen: true));
    }

    public void Dispose() => SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    private bool Becomes(bool isOpen) => SpinWait.SpinUntil(
        () =>
        {
            speaker.Step(0.1f);
            return speaker.IsOpen == isOpen;
        },
        TimeSpan.FromSeconds(20));
}
