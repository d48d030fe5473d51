using Concentus;

namespace Zestova.Engine.Sound;

/// <summary>Decodes a sound from its beginning, over and over.</summary>
internal sealed class SoundReader
{
    /// <summary>Where the first packet begins, and how many moments of sound each one holds.</summary>
    public const int First = sizeof(float), Frames = Mixer.Rate / 50;

    private readonly IOpusDecoder decoder = OpusCodecFactory.CreateDecoder(Mixer.Rate, 2);
    private readonly SoundClip clip;
    private readonly int second;
    private int place = First;

    // What a player's system has of its own may sound otherwise, and looking for it takes time.
    static SoundReader() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public SoundReader(SoundClip clip)
    {
        this.clip = clip;
        // The first packet only prepares the decoder: it is the end of a loop, or the silence before an effect.
        Read(new short[Frames * 2]);
        second = place;
    }

    /// <summary>The packet at a place, which moves on to the next.</summary>
    public static ReadOnlySpan<byte> Packet(byte[] file, ref int place)
    {
        var start = place + sizeof(ushort);
        if (start > file.Length) return [];
        place = start + BitConverter.ToUInt16(file, start - sizeof(ushort));
        return place > file.Length ? [] : file.AsSpan(start..place);
    }

    /// <summary>Decodes what comes next: so many whole packets.</summary>
    public void Read(Span<short> samples)
    {
        for (; samples.Length > 0; samples = samples[(Frames * 2)..])
        {
            if (place == clip.File.Length) place = second;
            try
            {
                decoder.Decode(Packet(clip.File, ref place), samples, Frames);
            }
            catch (OpusException error)
            {
                Log.Once($"the sound {clip.Name} is damaged: {error.Message}");
                samples[..(Frames * 2)].Clear();
            }
        }
    }
}
