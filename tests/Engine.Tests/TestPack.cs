namespace Zestova.Engine.Tests;

/// <summary>Content that a test brings along.</summary>
internal static class TestPack
{
    public static void Write(string file, params (string Name, byte[] Bytes)[] entries)
    {
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("ZPK1"u8);
        writer.Write(entries.Length);
        var place = 0L;
        foreach (var (name, bytes) in entries)
        {
            writer.Write(name);
            writer.Write(place);
            writer.Write(bytes.Length);
            place += bytes.Length;
        }
        foreach (var (_, bytes) in entries) writer.Write(bytes);
    }
}
