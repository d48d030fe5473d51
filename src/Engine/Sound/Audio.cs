namespace Zestova.Engine.Sound;

/// <summary>
/// Everything that sounds; it plays on a <see cref="SoundSource"/>. Sounds are named by their files ("snd_BtnClose"; what stands before
/// a "/" doesn't matter); one that doesn't exist is silence and one line in the log.
/// Whether there is a sound device or not, sounds last as long as they should by the steps of the program.
/// </summary>
public static class Audio
{
    /// <summary>The two groups a source can belong to.</summary>
    public const string Music = "MusicVol", Sounds = "SoundVol";

    private static readonly SoundGroup[] groups = [new(Music), new(Sounds)];

    /// <summary>Holds music and hums, and lets them go on from there. Effects end as usual.</summary>
    public static bool IsPaused
    {
        get;
        set
        {
            field = value;
            if (Mixer is not null) Mixer.IsPaused = value;
        }
    }

    /// <summary><see cref="Speaker.IsAway"/></summary>
    internal static bool IsAway { set => Speaker?.IsAway = value; }

    /// <summary>What a device hears; null while nobody listens (tests, pictures of screens).</summary>
    internal static Mixer? Mixer { get; set; }

    /// <summary>The device; null until it is opened.</summary>
    internal static Speaker? Speaker { get; set; }

    /// <summary>Seconds since the program began.</summary>
    internal static double Time { get; private set; }

    /// <summary>Those of them in which nothing was held by <see cref="IsPaused"/>: a source's own clip goes by them.</summary>
    internal static double TimeUnpaused { get; private set; }

    /// <summary>Sound comes out of the default device from now on, or as soon as there is one.</summary>
    public static void Open()
    {
        if (Speaker is not null) return;
        Mixer = new Mixer { IsPaused = IsPaused };
        Speaker = new Speaker(Mixer);
        SoundLibrary.LoadAll();
    }

    /// <summary>Seconds a sound lasts; 0 for one that doesn't exist.</summary>
    public static float Length(string clip) => SoundLibrary.Find(clip)?.Seconds ?? 0;

    /// <summary>Loudness of a group: 0 dB is on, -80 dB is off.</summary>
    public static float GetVolume(string group) => Group(group).Decibels;

    public static void SetVolume(string group, float decibels) => Group(group).Decibels = decibels;

    internal static SoundGroup Group(string name) => Array.Find(groups, g => g.Name == name) ?? throw new ArgumentException($"there is no group {name}");

    /// <summary>Plays an effect once, over everything else.</summary>
    /// <returns>Seconds it lasts.</returns>
    internal static float Play(string name, Channel channel)
    {
        if (SoundLibrary.Find(name) is not { } clip) return 0;
        // Twice at nearly the same moment isn't heard as two, only as twice as loud: a rain of coins would drown the rest.
        if (Time - clip.LastPlayed < 0.05) return clip.Seconds;
        clip.LastPlayed = Time;
        Mixer?.Play(clip, channel, isOnce: true);
        return clip.Seconds;
    }

    internal static void Start()
    {
        IsPaused = false;
        foreach (var group in groups) group.Decibels = 0;
    }

    internal static void Step(float seconds)
    {
        Time += seconds;
        if (!IsPaused) TimeUnpaused += seconds;
        Speaker?.Step(seconds);
    }
}
