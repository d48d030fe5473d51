namespace Zestova.GameServer.Records;

/// <summary>Where the server of a folder can be reached, and whether the network may come in: a second game with the same folder uses it.</summary>
internal static class AddressFile
{
    // The first one holds nothing but the address, because games from before 31 December 2026 read it, too.
    // The second one is there while the network may come in.
    private const string Name = "address.txt", Open = "open.txt";

    public static void Write(string? folder, Uri address, bool isOpen)
    {
        if (folder is null) return;
        if (isOpen) File.WriteAllText(Path.Combine(folder, Open), "");
        File.WriteAllText(Path.Combine(folder, Name), address.AbsoluteUri);
    }

    /// <summary>When a server ends, and before it begins, because a killed one has left its address. A game beside it has to try again meanwhile.</summary>
    public static void Clear(string? folder)
    {
        if (folder is null) return;
        File.Delete(Path.Combine(folder, Name));
        File.Delete(Path.Combine(folder, Open));
    }

    public static Uri? Read(string? folder)
    {
        var file = Path.Combine(folder ?? "", Name);
        return folder is not null && File.Exists(file) && Uri.TryCreate(File.ReadAllText(file).Trim(), UriKind.Absolute, out var address) ? address : null;
    }

    public static bool IsOpen(string? folder) => folder is not null && File.Exists(Path.Combine(folder, Open));
}
