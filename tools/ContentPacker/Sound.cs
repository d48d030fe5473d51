using Concentus;
using Concentus.Enums;
using Zestova.ContentPacker.Synthesis;

namespace Zestova.ContentPacker;

/// <summary>
/// Sounds as the game reads them: by how many semitones they vary, then packets of Opus, each with its length before it.
/// A packet lasts a fiftieth of a second. The first one only prepares the decoder; a loop goes on from the last with the second.
/// </summary>
internal static class Sound
{
    private const int Rate = 48000, Packet = Rate / 50;

    public static byte[] Pack(IWritten written)
    {
        if (written.Seconds <= 0) throw new FormatException("it doesn't say how many seconds it lasts");
        var sound = written.Render();
        // A loop becomes longer or shorter by a hair, to fill its last packet.
        var length = sound.Loops ? Math.Round(sound.Seconds * 50) * Packet : sound.Seconds * Rate;
        return Pack(sound.Resampled((int)Math.Round(length)).Samples(), sound.Loops, (float)written.Vary);
    }

    /// <param name="samples">Left, right, left, right …</param>
    public static byte[] Pack(short[] samples, bool loops, float vary)
    {
        // The same on every computer, whatever its system has of its own.
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        // Packets that can be read without those before them: only so a loop joins without a click.
        var encoder = OpusCodecFactory.CreateEncoder(Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.Bitrate, encoder.UseVBR, encoder.Complexity, encoder.SignalType) = (160_000, true, 10, OpusSignal.OPUS_SIGNAL_MUSIC);
        (encoder.ForceMode, encoder.PredictionDisabled) = (OpusMode.MODE_CELT_ONLY, true);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(vary);
        var part = new short[2 * Packet];
        var bytes = new byte[1275];
        // The encoder first hears the end of a loop, to know what the beginning follows.
        for (var from = (loops ? -50 : -1) * Packet; from < samples.Length / 2; from += Packet)
        {
            for (var i = 0; i < part.Length; i++)
            {
                var at = (2 * (from + encoder.Lookahead)) + i;
                part[i] = loops ? samples[((at % samples.Length) + samples.Length) % samples.Length] : at >= 0 && at < samples.Length ? samples[at] : (short)0;
            }
            var length = encoder.Encode(part, Packet, bytes, bytes.Length);
            if (from < -Packet) continue;
            writer.Write((ushort)length);
            writer.Write(bytes, 0, length);
        }
        return file.ToArray();
    }
}
