namespace Zestova.Engine.Storage;

/// <summary>The log as a file, for players without a console. One that has grown large becomes the former one, and a new one begins.</summary>
public static class LogFile
{
    private const long Largest = 500_000;

    private static readonly Lock gate = new();

    /// <summary>Null as long as none is kept.</summary>
    public static string? Place { get; private set; }

    /// <summary>From now on each line of the log is also written there.</summary>
    public static void Begin(string folder)
    {
        Place = Path.Combine(folder, "log.txt");
        var others = Log.Output;
        Log.Output = line =>
        {
            others(line);
            Write(line);
        };
    }

    /// <summary>For what the console needn't show.</summary>
    public static void Write(string line)
    {
        if (Place is null) return;
        try
        {
            lock (gate)
            {
                if (File.Exists(Place) && new FileInfo(Place).Length > Largest) File.Move(Place, Place + ".old", overwrite: true);
                File.AppendAllText(Place, $"{App.Clock.UtcNow:yyyy-MM-dd HH:mm:ss} {line}{Environment.NewLine}");
            }
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            // There is nowhere left to say so.
        }
    }
}
