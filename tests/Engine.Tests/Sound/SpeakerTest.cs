using SDL;

namespace Zestova.Engine.Tests.Sound;

public sealed class SpeakerTest
{
    private readonly Speaker speaker = new(new Mixer());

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
        Assert.False(speaker.IsOpen);
        speaker.IsAway = false;
        Assert.True(Becomes(isOpen: true));
    }

    private bool Becomes(bool isOpen) => SpinWait.SpinUntil(
        () =>
        {
            speaker.Step(0.1f);
            return speaker.IsOpen == isOpen;
        },
        TimeSpan.FromSeconds(20));
}
