using System.Text;
using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Tests.Sound;

/// <summary>Sounds to test with: a written one, and steady ones that need no rendering.</summary>
internal static class Sounds
{
    public const string Beep = """{ "about": "", "seconds": 0.5, "layers": [ { "tone": "sine", "pitch": "A4", "fade": 0.2 } ] }""";

    /// <summary>A sound whose every sample has this value, so that a mix can be read off.</summary>
    public static SoundClip Steady(float value, int frames) => Of("steady", [.. Enumerable.Repeat((short)(value * short.MaxValue), frames * 2)]);

    public static SoundClip Of(string name, short[] samples) => new(name, Encoding.UTF8.GetBytes(Beep), Written.Parse(Encoding.UTF8.GetBytes(Beep))) { Samples = samples };
}
