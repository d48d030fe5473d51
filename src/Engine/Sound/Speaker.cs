using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zestova.Engine.Sound;

/// <summary>
/// The way from the mixer to the system's default sound device, which it follows when the player plugs in another one.
/// While there is none, sounds pass unheard and it tries again whenever the number of devices changes.
/// </summary>
internal sealed unsafe class Speaker(Mixer mixer)
{
    private const float Patience = 2;

    private readonly nint handle = GCHandle.ToIntPtr(GCHandle.Alloc(mixer));
    private volatile nint stream;
    private volatile bool isOpening;
    private bool isReady, isHeard;
    private int devicesTried = -1;
    private float untilNext, away;

    /// <summary>Whether nobody listens: the window is out of sight, and silent. After a moment the device is let go, for one that plays silence keeps a laptop awake.</summary>
    public bool IsAway { get; set; }

    /// <summary>Whether a device plays.</summary>
    public bool IsOpen => stream != 0;

    /// <summary>Looks for a device while there is none; called on every step.</summary>
    public void Step(float seconds)
    {
        if (isOpening) return;
        away = IsAway ? away + seconds : 0;
        if (away > Patience && IsOpen) Close();
        if (isHeard) return;
        if (stream != 0)
        {
            isHeard = true;
            SDL_ResumeAudioStreamDevice((SDL_AudioStream*)stream);
            return;
        }
        PassUnheard(seconds);
        if (away > Patience) return;
        untilNext -= seconds;
        if (untilNext > 0) return;
        untilNext = Patience;
        Look();
    }

    private void Look()
    {
        isReady = isReady || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (!isReady)
        {
            Log.Once($"no sound: {SDL_GetError()}");
            return;
        }
        using var devices = SDL_GetAudioPlaybackDevices();
        var count = devices?.Count ?? 0;
        if (count == devicesTried) return;
        devicesTried = count;
        isOpening = true;
        Task.Run(Open); // some systems take their time
    }

    private void Open()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = (nint)SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, handle);
        if (stream == 0) Log.Once($"no sound: {SDL_GetError()}");
        isOpening = false;
    }

    private void Close()
    {
        SDL_DestroyAudioStream((SDL_AudioStream*)stream);
        (stream, isHeard, devicesTried, untilNext) = (0, false, -1, 0);
    }

    private void PassUnheard(float seconds)
    {
        Span<float> nowhere = stackalloc float[Mixer.Block * 2];
        for (var frames = (int)(seconds * Mixer.Rate); frames > 0; frames -= Mixer.Block) mixer.Mix(nowhere);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint handle, SDL_AudioStream* stream, int bytes, int total)
    {
        var mixer = (Mixer)GCHandle.FromIntPtr(handle).Target!;
        var block = stackalloc float[Mixer.Block * 2];
        for (; bytes > 0; bytes -= Mixer.Block * 2 * sizeof(float))
        {
            var size = Math.Min(bytes, Mixer.Block * 2 * sizeof(float)) / (2 * sizeof(float)) * 2;
            try
            {
                mixer.Mix(new Span<float>(block, size));
            }
            catch (Exception error)
            {
                // The system calls this: nobody else would catch it.
                Log.Error("the sound", error);
                new Span<float>(block, size).Clear();
            }
            SDL_PutAudioStreamData(stream, (nint)block, size * sizeof(float));
        }
    }
}
