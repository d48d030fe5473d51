using Zestova.ContentPacker.Synthesis;

namespace Zestova.Workbench.Sounds;

internal static class WavFile
{
    /// <summary>Plain samples, stereo, 16 bits.</summary>
    public static void Save(Recording sound, string file)
    {
        using var wav = new BinaryWriter(File.Create(file));
        wav.Write([.. "RIFF"u8, .. BitConverter.GetBytes(36 + (sound.Length * 4)), .. "WAVEfmt "u8]);
        foreach (var number in (int[])[16, 0x20001, Blocks.Rate, Blocks.Rate * 4, 0x100004]) wav.Write(number);
        wav.Write([.. "data"u8, .. BitConverter.GetBytes(sound.Length * 4)]);
        foreach (var sample in sound.Samples()) wav.Write(sample);
    }
}
