using System.Security.Cryptography;
using System.Text;

namespace Zestova.Game.Data;

/// <summary>
/// Texts that must not lie in the clear among the preferences. They are locked with a random key in a file of its own,
/// which only the player may read and which is never sent anywhere.
/// </summary>
internal static class Secrets
{
    private const string Mark = "locked:";
    private const int NonceSize = 12, TagSize = 16;

    private static byte[]? key;

    // Whether the disk has taken a new key.
    private static Task<bool>? writing;

    /// <summary>Reads the key from its file, if there is one.</summary>
    public static void FindKey() => key ??= PrivateFile.Read("key") is { Length: 32 } kept ? kept : null;

    public static string Close(string text)
    {
        if (text.Length == 0) return "";
        var plain = Encoding.UTF8.GetBytes(text);
        var locked = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(locked.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(locked.AsSpan(0, NonceSize), plain, locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize));
        return Mark + Convert.ToBase64String(locked);
    }

    /// <summary>The plain text; empty when the key is not the one it was locked with.</summary>
    public static string Open(string text)
    {
        if (!text.StartsWith(Mark, StringComparison.Ordinal)) return text;
        try
        {
            var locked = Convert.FromBase64String(text[Mark.Length..]);
            var plain = new byte[locked.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(locked.AsSpan(0, NonceSize), locked.AsSpan(NonceSize + TagSize), locked.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is CryptographicException or FormatException or OverflowException or ArgumentException)
        {
            Log.Write("A locked text can't be opened and counts as missing.");
            return "";
        }
    }

    private static byte[] Key()
    {
        FindKey();
        if (key is null || (writing is { IsCompleted: true } && !writing.GetAwaiter().GetResult()))
            writing = PrivateFile.Write("key", key ??= RandomNumberGenerator.GetBytes(32));
        return key;
    }
}
