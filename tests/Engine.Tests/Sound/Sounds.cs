using System.Text;
using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Tests.Sound;

/// <summary>Sounds to test with: steady ones that need no rendering, and a pack with written ones.</summary>
internal static class Sounds
{
    public const string Beep = """{ "about": "", "seconds": 0.5, "layers": [ { "tone": "sine", "pitch": "A4", "fade": 0.2 } ] }""";

    /// <summary>A sound whose every sample has this value, so that a mix can be read off.</summary>
    public static SoundClip Steady(float value, int frames) => Of("steady", [.. Enumerable.Repeat((short)(value * short.MaxValue), frames * 2)]);

    public static SoundClip Of(string name, short[] samples) => new(name, Encoding.UTF8.GetBytes(Beep), Written.Parse(Encoding.UTF8.GetBytes(Beep))) { Samples = samples };

    /// <summary>A pack with one file: its name, place and length, then its bytes.</summary>
    public static void OpenPack(string file, string path, string text)
    {
        using (var writer = new BinaryWriter(File.Create(file)))
        {
            writer.Write("ZPK1"u8);
            writer.Write(1);
            writer.Write(path);
            writer.Write(0L);
            writer.Write(text.Length);
            writer.Write(Encoding.ASCII.GetBytes(text));
        }
        Resources.Open("sound tests", file);
    }
}
