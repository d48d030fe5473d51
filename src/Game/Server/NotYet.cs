namespace Zestova.Game.Server;

/// <summary>Calls to screens and services that are still to be built. Each is one line, found by this name, and says so in the log.</summary>
internal static class NotYet
{
    public static void Call(string what) => Log.Once($"Not built yet: {what}");
}
