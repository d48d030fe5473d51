using System.Text.Json;

namespace Zestova.Game.Statistics;

/// <summary>Appends lines to a file behind the game's back. A file that has grown large makes room for a new one.</summary>
internal sealed class TraceFile(string path)
{
    private const long Largest = 2_000_000;

    private readonly Lock gate = new();
    private List<TraceLine> waiting = [];
    private Task writing = Task.CompletedTask;
    private bool isWriting;

    /// <summary>Ends when everything added so far is in the file.</summary>
    public Task Written
    {
        get
        {
            lock (gate) return writing;
        }
    }

    public void Add(TraceLine line)
    {
        lock (gate)
        {
            waiting.Add(line);
            if (isWriting) return;
            isWriting = true;
            writing = Task.Run(WriteAll);
        }
    }

    private void WriteAll()
    {
        while (Take() is { } lines)
        {
            try
            {
                Write(lines);
            }
            catch (Exception error) when (SafeFile.IsRefusal(error))
            {
                Log.Once($"{path} can't be written: {error.Message}");
            }
        }
    }

    private List<TraceLine>? Take()
    {
        lock (gate)
        {
            isWriting = waiting.Count > 0;
            if (!isWriting) return null;
            var lines = waiting;
            waiting = [];
            return lines;
        }
    }

    private void Write(List<TraceLine> lines)
    {
        if (File.Exists(path) && new FileInfo(path).Length > Largest) File.Move(path, path + ".old", overwrite: true);
        using var stream = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read);
        using var json = new Utf8JsonWriter(stream);
        foreach (var line in lines)
        {
            line.WriteTo(json);
            json.Flush();
            json.Reset();
            stream.WriteByte((byte)'\n');
        }
    }
}
