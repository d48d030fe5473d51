using System.Collections.Concurrent;
using System.Text.Json;
using Zestova.Engine.Sound.Synthesis;

namespace Zestova.Engine.Sound;

/// <summary>
/// The sounds of the content. Threads of their own render them or fetch them from the cache, what is wanted now before all else.
/// Effects stay in memory. Music stays in the cache and is read while it plays; where there is no cache, the last few pieces stay in memory.
/// </summary>
internal static class SoundLibrary
{
    private const int MostMusic = 3;

    // The last one of each name. Other packs mostly say the same, and its samples are there.
    private static readonly ConcurrentDictionary<string, SoundClip> made = new(StringComparer.OrdinalIgnoreCase);
    private static readonly LinkedList<SoundClip> waiting = [];
    private static readonly int mostWorkers = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);
    private static readonly List<SoundClip> music = [];

    // The pieces of music that are being made now.
    private static readonly List<SoundClip> writing = [];

    // What the open packs say.
    private static volatile ConcurrentDictionary<string, SoundClip> clips = new(StringComparer.OrdinalIgnoreCase);
    private static volatile int workers;
    private static volatile bool hasRendered;

    /// <summary>Whether nothing is being rendered or fetched.</summary>
    public static bool IsIdle => workers == 0;

    /// <summary>A sound by its name or by a path that ends with it; null, with one line in the log, when there is none. "" is none on purpose.</summary>
    public static SoundClip? Find(string path)
    {
        if (path.Length == 0) return null;
        var now = clips;
        if (now.TryGetValue(path, out var known)) return known;
        var name = Path.GetFileName(path);
        if (name != path) return Find(name) is { } clip ? now[path] = clip : null;
        if (Written.Read(name) is not { } text)
        {
            Log.Once($"no sound {name}");
            return null;
        }
        return Make(name, text) is { } found ? made[name] = now.GetOrAdd(name, found) : null;
    }

    /// <summary>Gets the samples of a sound that is about to play.</summary>
    public static void Load(SoundClip clip)
    {
        Want(clip);
        if (clip.Length == 0) Enqueue(clip, isFirst: true);
    }

    /// <summary>Gets everything ready behind the game's back: what a player hears first, all effects, then the music for the cache.</summary>
    public static void LoadAll() => Task.Run(() =>
    {
        var first = JsonSerializer.Deserialize<string[]>(Resources.Read("sounds/first.json") ?? "[]"u8) ?? [];
        foreach (var clip in first.Select(Find).OfType<SoundClip>())
        {
            Want(clip);
            Enqueue(clip, isFirst: false);
        }
        LoadMissing();
    });

    /// <summary>Other packs are open. What plays goes on, and what they say anew is got ready. What a thread is still reading from the former ones stays with those.</summary>
    public static void Forget()
    {
        clips = new(StringComparer.OrdinalIgnoreCase);
        if (Audio.Mixer is not null) Task.Run(LoadMissing);
    }

    // Where a newer pack's text can't be read, the game's own holds.
    private static SoundClip? Make(string name, byte[] text)
    {
        if (made.TryGetValue(name, out var last) && text.AsSpan().SequenceEqual(last.Text)) return last;
        var own = Written.Read(name, isOwn: true);
        var isNewer = !text.AsSpan().SequenceEqual(own);
        try
        {
            return new SoundClip(name, text, Written.Parse(text)) { IsNewer = isNewer };
        }
        catch (Exception error)
        {
            Log.Once($"the sound {name} can't be read: {error.Message}");
            return isNewer && own is not null ? Make(name, own) : null;
        }
    }

    private static void LoadMissing()
    {
        foreach (var name in Written.Names(isMusic: false).Concat(Written.Names(isMusic: true)))
        {
            if (Find(name) is not { Length: 0 } clip) continue;
            if (!clip.IsMusic) clip.IsWanted = true;
            Enqueue(clip, isFirst: false);
        }
    }

    private static void Want(SoundClip clip)
    {
        clip.IsWanted = true;
        if (!clip.IsMusic) return;
        lock (music)
        {
            music.Remove(clip);
            music.Add(clip);
            if (music.Count <= MostMusic) return;
            music[0].IsWanted = false;
            // What lies in the cache stays ready.
            if (music[0].Samples is not null) music[0].Samples = null;
            music.RemoveAt(0);
        }
    }

    private static void Enqueue(SoundClip clip, bool isFirst)
    {
        lock (waiting)
        {
            if (isFirst) waiting.AddFirst(clip);
            else waiting.AddLast(clip);
            if (workers == mostWorkers) return;
            workers++;
        }
        new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Sounds" }.Start();
    }

    private static void Work()
    {
        while (Next() is { } clip)
        {
            try
            {
                lock (clip) Fetch(clip);
            }
            catch (Exception error)
            {
                Log.Error($"the sound {clip.Name} can't be rendered", error);
            }
            if (!clip.IsMusic) continue;
            lock (waiting) writing.Remove(clip);
            // The next piece needs as much memory again; frames don't wait for this.
            if (hasRendered) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }

    private static SoundClip? Next()
    {
        lock (waiting)
        {
            var next = waiting.First;
            while (next is not null && !MayBegin(next.Value)) next = next.Next;
            if (next is null)
            {
                workers--;
                // Rendering leaves hundreds of megabytes behind, and a quiet game would never clear them away.
                if (workers > 0 || !hasRendered) return null;
                Recording.Forget();
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
                hasRendered = false;
                return null;
            }
            waiting.Remove(next);
            if (next.Value.IsMusic) writing.Add(next.Value);
            return next.Value;
        }
    }

    // Music takes much memory: one piece after the other, unless somebody waits for this one and for none of the others.
    private static bool MayBegin(SoundClip clip) => !clip.IsMusic || writing.Count == 0 || (clip.IsWanted && !writing.Exists(static other => other.IsWanted));

    private static void Fetch(SoundClip clip)
    {
        if (clip.Length > 0 || (!clip.IsWanted && !SoundCache.Lacks(clip))) return;
        if (clip.IsWanted && clip.IsMusic) clip.Length = SoundCache.Check(clip);
        else if (clip.IsWanted) clip.Samples = SoundCache.Read(clip);
        if (clip.Length > 0) return;
        var recording = clip.Render();
        var samples = recording.Samples();
        hasRendered = true;
        if (SoundCache.Write(clip, samples) && clip.IsMusic) clip.Length = samples.Length;
        else if (clip.IsWanted) clip.Samples = samples.ToArray();
        recording.GiveBack();
    }
}
