namespace Zestova.Engine.Sound;

/// <summary>One sound that is heard. The game starts it while it is free; from then on it belongs to the device's thread.</summary>
internal sealed class Voice
{
    // Nothing stops or goes on at full strength: that would click.
    private const float Soft = 0.005f;

    // A click that comes later than this no longer belongs to what the player did.
    private const float Latest = 0.15f;

    private volatile bool isBusy;
    private SoundClip clip = null!;
    private Channel channel = null!;
    private bool isOnce;
    private int turn, round, position, waited;
    private float fadeIn, level, gain;
    private double place, speed;
    private short[]? samples;
    private Tape? tape;

    public bool IsBusy => isBusy;

    private bool IsOver => round != channel.Round || (!isOnce && turn != channel.Turn);

    private bool IsLooping => !isOnce && channel.IsLooping;

    public void Start(SoundClip what, Channel on, bool once, float fade)
    {
        (clip, channel, isOnce, fadeIn) = (what, on, once, fade);
        (turn, round, position, waited, samples) = (on.Turn, on.Round, 0, 0, null);
        (level, gain) = (fade > 0 ? 0 : 1, -1);
        tape = what.IsMusic ? new Tape(what) : null;
        (place, speed) = (0, once && tape is null && what.Vary > 0 ? Math.Pow(2, what.Vary * ((2 * App.Random.NextDouble()) - 1) / 12) : 1);
        isBusy = true;
    }

    /// <summary>Adds what is heard of it next.</summary>
    public void Mix(Span<float> stereo, bool isPaused)
    {
        var isOver = IsOver;
        samples ??= clip.Samples;
        if (samples is null && tape is null)
        {
            waited += stereo.Length / 2;
            if (isOver || (!IsLooping && waited > Latest * Mixer.Rate)) End();
            return;
        }
        // A pause holds music and what hums; an effect is heard to its end. Music that is switched off needn't be decoded: it is held, too.
        var isOff = tape is not null && IsLooping && channel.Gain == 0;
        var isFalling = isOver || isOff || (isPaused && !isOnce) || channel.IsPaused;
        if (isFalling && level == 0)
        {
            if (isOver) End();
            return;
        }
        var slope = isFalling ? -1 / (Mixer.Rate * Math.Max(Soft, isOver ? channel.FadeOut : 0)) : 1 / (Mixer.Rate * Math.Max(Soft, fadeIn));
        var target = channel.Gain / short.MaxValue;
        if (gain < 0) gain = target;
        var change = (target - gain) * 2 / stereo.Length;
        var goesOn = speed == 1 ? Add(stereo, slope, change) : AddBent(stereo, slope, change);
        gain = target;
        if (level == 1) fadeIn = 0;
        if (!goesOn) End();
    }

    private bool Add(Span<float> stereo, float slope, float change)
    {
        while (stereo.Length > 0)
        {
            var length = samples?.Length ?? clip.Length;
            if (position == length)
            {
                if (!IsLooping) return false;
                position = 0;
            }
            var sound = samples is null ? tape!.Next() : samples.AsSpan(position);
            sound = sound[..Math.Min(sound.Length, Math.Min(stereo.Length, length - position))];
            if (sound.IsEmpty) return true;
            for (var i = 0; i < sound.Length; i += 2)
            {
                level = Math.Clamp(level + slope, 0, 1);
                if (level == 0 && slope < 0)
                {
                    Pass(i);
                    return true;
                }
                gain += change;
                stereo[i] += sound[i] * level * gain;
                stereo[i + 1] += sound[i + 1] * level * gain;
            }
            Pass(sound.Length);
            stereo = stereo[sound.Length..];
        }
        return true;
    }

    // A sound that varies: read a little faster or slower, it is a little higher or lower.
    private bool AddBent(Span<float> stereo, float slope, float change)
    {
        for (var i = 0; i < stereo.Length; i += 2, place += speed)
        {
            var at = (int)place * 2;
            if (at + 4 > samples!.Length) return false;
            level = Math.Clamp(level + slope, 0, 1);
            if (level == 0 && slope < 0) return true;
            gain += change;
            var part = (float)(place % 1);
            stereo[i] += float.Lerp(samples[at], samples[at + 2], part) * level * gain;
            stereo[i + 1] += float.Lerp(samples[at + 1], samples[at + 3], part) * level * gain;
        }
        return true;
    }

    private void Pass(int count)
    {
        position += count;
        if (samples is null) tape!.Pass(count);
    }

    // The last thing done here: the game may start the voice anew at once.
    private void End()
    {
        samples = null;
        tape = null;
        isBusy = false;
    }
}
