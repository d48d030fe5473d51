using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Sound;

/// <summary>
/// Rendered sounds, kept between runs: the key of their text, a check sum, the samples. A file that is damaged
/// or belongs to another text counts as none.
/// </summary>
internal static class SoundCache
{
    private const int Size = SHA256.HashSizeInBytes;

    /// <summary>Whether there is no file for this text yet, but room for it.</summary>
    public static bool Lacks(SoundClip clip)
    {
        using var file = Open(clip);
        return file is null && App.DataFolder is { } folder && SafeFile.HasRoom(folder);
    }

    /// <summary>How many samples a whole and undamaged file holds; 0 where there is none.</summary>
    public static int Check(SoundClip clip)
    {
        using var file = Open(clip);
        if (file is null) return 0;
        try
        {
            Span<byte> sum = stackalloc byte[Size];
            file.ReadExactly(sum);
            var length = (int)(file.Length - file.Position) / sizeof(short);
            return SHA256.HashData(file).AsSpan().SequenceEqual(sum) ? length : 0;
        }
        catch (IOException)
        {
            return 0;
        }
    }

    /// <summary>Reads a part of a file that was checked. Gives back how many samples there were; none where another sound has taken its place.</summary>
    public static int Read(SoundClip clip, int from, short[] samples)
    {
        using var file = Open(clip);
        try
        {
            if (file is not null) return RandomAccess.Read(file.SafeFileHandle, MemoryMarshal.AsBytes(samples.AsSpan()), (2 * Size) + ((long)from * sizeof(short))) / sizeof(short);
            Log.Once($"the sound {clip.Name} has left the cache");
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Once($"the sound {clip.Name} has left the cache: {error.Message}");
        }
        clip.Length = 0;
        return 0;
    }

    /// <summary>All samples; null where there is no whole and undamaged file.</summary>
    public static short[]? Read(SoundClip clip)
    {
        var samples = new short[Check(clip)];
        return samples.Length > 0 && Read(clip, 0, samples) == samples.Length ? samples : null;
    }

    /// <returns>Whether it is there now.</returns>
    public static bool Write(SoundClip clip, ReadOnlySpan<short> samples)
    {
        if (Place(clip) is not { } place) return false;
        try
        {
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(place)!).FullName;
            SafeFile.NeedRoom(folder);
            var bytes = MemoryMarshal.AsBytes(samples);
            using var file = File.Create(place);
            file.Write(Key(clip));
            file.Write(SHA256.HashData(bytes));
            file.Write(bytes);
            return true;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Once($"rendered sounds can't be kept: {error.Message}");
            return false;
        }
    }

    // The game's own and a newer one take turns as packs open and close: each has its place.
    private static string? Place(SoundClip clip) => App.DataFolder is { } folder ? Path.Combine(folder, "sounds", clip.IsNewer ? "newer" : "", clip.Name + ".pcm") : null;

    private static byte[] Key(SoundClip clip) => SHA256.HashData([Written.Version, .. clip.Text]);

    private static FileStream? Open(SoundClip clip)
    {
        if (Place(clip) is not { } place || !File.Exists(place)) return null;
        FileStream? file = null;
        try
        {
            file = File.OpenRead(place);
            Span<byte> key = stackalloc byte[Size];
            if (file.ReadAtLeast(key, Size, throwOnEndOfStream: false) == Size && key.SequenceEqual(Key(clip))) return file;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Once($"rendered sounds can't be read: {error.Message}");
        }
        file?.Dispose();
        return null;
    }
}
