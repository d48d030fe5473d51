namespace Zestova.GameServer.Records;

/// <summary>Where the server of a folder can be reached: a second game with the same folder uses it.</summary>
internal static class AddressFile
{
    private const string Name = "address.txt";

    public static void Write(string? folder, Uri address)
    {
        if (folder is not null) File.WriteAllText(Path.Combine(folder, Name), address.AbsoluteUri);
    }

    public static Uri? Read(string? folder)
    {
        var file = Path.Combine(folder ?? "", Name);
        return folder is not null && File.Exists(file) && Uri.TryCreate(File.ReadAllText(file).Trim(), UriKind.Absolute, out var address) ? address : null;
    }
}
