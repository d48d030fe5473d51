namespace Zestova.Engine;

/// <summary>Lines for whoever looks into a problem. Nothing a player must read, and never a secret.</summary>
public static class Log
{
    private static readonly HashSet<string> said = [];

    /// <summary>Where lines go; tests listen here.</summary>
    public static Action<string> Output { get; set; } = Console.Error.WriteLine;

    public static void Write(string line)
    {
        lock (said) Output(line);
    }

    /// <summary>What failed, with its whole trace: once for each place, since much of it would come back on every frame.</summary>
    public static void Error(string what, Exception error)
    {
        lock (said)
        {
            if (said.Add(what + error.StackTrace)) Output($"{what}: {error}");
        }
    }

    /// <summary>For what would repeat on every frame: a missing picture, a missing sound.</summary>
    public static void Once(string line)
    {
        lock (said)
        {
            if (said.Add(line)) Output(line);
        }
    }

    /// <summary>What was said once may be said again.</summary>
    public static void Forget()
    {
        lock (said) said.Clear();
    }
}
