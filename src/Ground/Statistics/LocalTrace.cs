namespace Zestova.Game.Statistics;

/// <summary>
/// Reports for outside services, connected or not. They are kept on this computer, in the file "trace.jsonl"
/// of the data folder, and the newest lines in memory.
/// </summary>
public static class LocalTrace
{
    private const int Kept = 1000;

    private static Queue<TraceLine> recent = [];
    private static TraceFile? file;

    /// <summary>The newest lines, oldest first.</summary>
    public static IReadOnlyCollection<TraceLine> Recent => recent;

    /// <summary>Ends when everything so far is in the file.</summary>
    internal static Task Written => file?.Written ?? Task.CompletedTask;

    public static void Write(string kind, string name, params (string Key, object Value)[] fields)
    {
        var line = new TraceLine(App.Clock.UtcNow, kind, name, fields);
        if (recent.Count == Kept) recent.Dequeue();
        recent.Enqueue(line);
        if (App.DataFolder is not { } folder) return;
        file ??= new TraceFile(Path.Combine(folder, "trace.jsonl"));
        file.Add(line);
    }
}
