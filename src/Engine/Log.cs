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

    public static void Error(string what, Exception error) => Write($"{what}: {error.GetType().Name}: {error.Message}\n{error.StackTrace}");

    /// <summary>For what would repeat on every frame: a missing picture, a missing text.</summary>
    public static void Once(string line)
    {
        lock (said)
        {
            if (said.Add(line)) Output(line);
        }
    }

    /// <summary>Says again what was said once.</summary>
    public static void Forget()
    {
        lock (said) said.Clear();
    }
}
