namespace Zestova.Engine.Tests.Sound;

/// <summary>Sounds to test with.</summary>
internal static class Sounds
{
    /// <summary>Silence as the packer makes it.</summary>
    public static byte[] Silence(float seconds) => ContentPacker.Sound.Pack(new short[(int)(seconds * Mixer.Rate) * 2], loops: false, vary: 0);

    /// <summary>A tone as the packer makes it, not yet decoded: louder on the left, and a whole number of waves.</summary>
    public static SoundClip Tone(float seconds, bool loops, out short[] written)
    {
        written = new short[(int)MathF.Round(seconds * Mixer.Rate) * 2];
        for (var i = 0; i < written.Length; i++) written[i] = (short)(8000 * Math.Sin(Math.Tau * (i / 2) * 440 / Mixer.Rate) * (i % 2 == 0 ? 1 : 0.5));
        return new SoundClip("tone", ContentPacker.Sound.Pack(written, loops, vary: 0));
    }

    /// <summary>A sound whose every sample has this value, so that a mix can be read off.</summary>
    public static SoundClip Steady(float value, int frames) => Of("steady", [.. Enumerable.Repeat((short)(value * short.MaxValue), frames * 2)]);

    public static SoundClip Of(string name, short[] samples) => new(name, Silence(0.02f)) { Samples = samples };
}
