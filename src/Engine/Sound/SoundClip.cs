using Concentus.Structs;

namespace Zestova.Engine.Sound;

/// <summary>A sound of the content as the packer has made it, and its samples once they are there.</summary>
internal sealed class SoundClip
{
    private volatile short[]? samples;

    /// <param name="file">By how many semitones it varies, then packets of Opus, each with its length before it.</param>
    public SoundClip(string name, byte[] file)
    {
        (Name, File) = (name, file);
        if (file.Length >= SoundReader.First) Vary = BitConverter.ToSingle(file);
        var isWhole = Vary is >= 0 and <= 12;
        // The first packet isn't heard.
        var packets = -1;
        for (var at = SoundReader.First; isWhole && at < file.Length; packets++)
        {
            var packet = SoundReader.Packet(file, ref at);
            isWhole = !packet.IsEmpty && OpusPacketInfo.GetNumSamples(packet, Mixer.Rate) == SoundReader.Frames;
        }
        if (!isWhole || packets < 1) throw new InvalidDataException($"the sound {name} is damaged or made for another version");
        Length = packets * SoundReader.Frames * 2;
    }

    public string Name { get; }

    public byte[] File { get; }

    /// <summary>Semitones by which it may be higher or lower each time it is played once.</summary>
    public double Vary { get; }

    /// <summary>How many samples there are: left, right, left, right ...</summary>
    public int Length { get; }

    public float Seconds => Length / 2f / Mixer.Rate;

    /// <summary>So long that it is decoded while it plays.</summary>
    public bool IsMusic => Seconds > 30;

    /// <summary>Null until it is loaded.</summary>
    public short[]? Samples { get => samples; init => samples = value; }

    /// <summary>When it last began as a one-shot, by <see cref="Audio.Time"/>.</summary>
    public double LastPlayed { get; set; } = -1;

    /// <summary>Decodes all of it, so that it can play at once.</summary>
    public void Load()
    {
        if (samples is not null) return;
        var decoded = new short[Length];
        new SoundReader(this).Read(decoded);
        samples = decoded;
    }
}
