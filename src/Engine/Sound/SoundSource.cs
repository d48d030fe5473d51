namespace Zestova.Engine.Sound;

/// <summary>
/// Something that makes sounds: it has one clip of its own (the hum of an oven, the music) and plays others once over it.
/// It falls silent when its node is hidden or destroyed.
/// </summary>
public sealed class SoundSource : Component
{
    private Channel channel = new(Audio.Group(Audio.Sounds));
    private string group = Audio.Sounds, clip = "";
    private float length;

    // While it is paused they count from the pause on.
    private double began, ends, oneShotsEnd;

    /// <summary><see cref="Audio.Sounds"/> or <see cref="Audio.Music"/>.</summary>
    public string Group
    {
        get => group;
        init => channel = new Channel(Audio.Group(group = value));
    }

    /// <summary>Name of its own clip, "" for none. Another clip ends the one that plays.</summary>
    public string Clip
    {
        get => clip;
        set
        {
            var name = Path.GetFileName(value);
            if (name == clip) return;
            if (ends > ClipTime) EndClip();
            clip = name;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get => channel.Volume; set => channel.Volume = value; }

    /// <summary>Whether its own clip starts over and over. Switched off while it plays, the clip ends after this round.</summary>
    public bool IsLooping
    {
        get => channel.IsLooping;
        set
        {
            if (channel.IsLooping == value) return;
            channel.IsLooping = value;
            if (ends > ClipTime) ends = value ? double.PositiveInfinity : began + (Math.Ceiling((ClipTime - began) / length) * length);
        }
    }

    /// <summary>Whether anything of it sounds: its own clip or one that it plays once.</summary>
    public bool IsPlaying => !IsPaused && (ends > ClipTime + 1e-4 || oneShotsEnd > Audio.Time + 1e-4);

    private bool IsPaused => channel.IsPaused;

    private double ClipTime => IsPaused ? 0 : Audio.TimeUnpaused;

    /// <summary>Plays its own clip from the start.</summary>
    /// <param name="fade">Seconds until it has its full strength.</param>
    public void Play(float fade = 0)
    {
        if (!Node.IsAwake) return;
        Resume();
        EndClip();
        if (SoundLibrary.Find(clip) is not { } found) return;
        length = found.Seconds;
        began = ClipTime;
        ends = IsLooping ? double.PositiveInfinity : began + length;
        Audio.Mixer?.Play(found, channel, isOnce: false, fade);
    }

    /// <summary>Plays a clip once, over whatever this source plays already.</summary>
    public void PlayOnce(string name)
    {
        if (Node.IsAwake) oneShotsEnd = Math.Max(oneShotsEnd, (IsPaused ? 0 : Audio.Time) + Audio.Play(name, channel));
    }

    /// <summary>Ends all that it plays.</summary>
    /// <param name="fade">Seconds until nothing is heard any more. It counts as silent at once.</param>
    public void Stop(float fade = 0)
    {
        channel.StopAll(fade);
        channel.IsPaused = false;
        ends = oneShotsEnd = 0;
    }

    public void Pause()
    {
        if (IsPaused) return;
        (began, ends, oneShotsEnd) = (began - Audio.TimeUnpaused, ends - Audio.TimeUnpaused, oneShotsEnd - Audio.Time);
        channel.IsPaused = true;
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Resume()
    {
        if (!IsPaused) return;
        (began, ends, oneShotsEnd) = (began + Audio.TimeUnpaused, ends + Audio.TimeUnpaused, oneShotsEnd + Audio.Time);
        channel.IsPaused = false;
    }

    protected override void Disabled() => Stop();

    private void EndClip()
    {
        channel.NextTurn(0);
        ends = 0;
    }
}
