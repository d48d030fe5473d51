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

    /// <summary>Whether a file for this text is there, without reading it all.</summary>
    public static bool Has(SoundClip clip)
    {
        using var file = Open(clip);
        return file is not null;
    }

    public static short[]? Read(SoundClip clip)
    {
        using var file = Open(clip);
        if (file is null) return null;
        try
        {
            Span<byte> sum = stackalloc byte[Size];
            file.ReadExactly(sum);
            var samples = GC.AllocateUninitializedArray<short>((int)(file.Length - file.Position) / sizeof(short));
            var bytes = MemoryMarshal.AsBytes(samples.AsSpan());
            file.ReadExactly(bytes);
            return SHA256.HashData(bytes).AsSpan().SequenceEqual(sum) ? samples : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    public static void Write(SoundClip clip, short[] samples)
    {
        if (Place(clip) is not { } place) return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            var bytes = MemoryMarshal.AsBytes(samples.AsSpan());
            using var file = File.Create(place);
            file.Write(Key(clip));
            file.Write(SHA256.HashData(bytes));
            file.Write(bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Once($"rendered sounds can't be kept: {error.Message}");
        }
    }

    private static string? Place(SoundClip clip) => App.DataFolder is { } folder ? Path.Combine(folder, "sounds", clip.Name + ".pcm") : null;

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
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Once($"rendered sounds can't be read: {error.Message}");
        }
        file?.Dispose();
        return null;
    }
}
