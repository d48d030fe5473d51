using System.Collections.Concurrent;

namespace Zestova.Engine.Sound;

/// <summary>The sounds of the content, by name.</summary>
internal static class SoundLibrary
{
    // The last one of each name. Other packs mostly say the same, and its samples are there.
    private static readonly ConcurrentDictionary<string, SoundClip> made = new(StringComparer.OrdinalIgnoreCase);

    // What the open packs say.
    private static volatile ConcurrentDictionary<string, SoundClip> clips = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A sound by its name or by a path that ends with it; null, with one line in the log, when there is none. "" is none on purpose.</summary>
    public static SoundClip? Find(string path)
    {
        var name = Path.GetFileName(path);
        if (name.Length == 0) return null;
        var now = clips;
        if (now.TryGetValue(name, out var known)) return known;
        if ((Make(name, isOwn: false) ?? Make(name, isOwn: true)) is not { } found)
        {
            Log.Once($"no sound {name}");
            return null;
        }
        // Music is large and seldom begins: nobody keeps it but who plays it.
        return found.IsMusic ? found : made[name] = now.GetOrAdd(name, found);
    }

    /// <summary>Decodes all effects behind the game's back, so that each is heard at once when it plays.</summary>
    public static void LoadAll() => SoundThread.Do(static () =>
    {
        foreach (var file in Resources.List("sounds/effects/"))
        {
            if (Find(Path.GetFileNameWithoutExtension(file)) is { IsMusic: false } clip) SoundThread.Do(clip.Load);
        }
    });

    /// <summary>Other packs are open. What plays goes on, and what they say anew is got ready.</summary>
    public static void Forget()
    {
        clips = new(StringComparer.OrdinalIgnoreCase);
        if (Audio.Mixer is not null) LoadAll();
    }

    // Where a newer pack's can't be read, the game's own holds.
    private static SoundClip? Make(string name, bool isOwn)
    {
        if ((Resources.Read($"sounds/effects/{name}.sound", isOwn) ?? Resources.Read($"sounds/music/{name}.sound", isOwn)) is not { } file) return null;
        if (made.TryGetValue(name, out var last) && file.AsSpan().SequenceEqual(last.File)) return last;
        try
        {
            return new SoundClip(name, file);
        }
        catch (InvalidDataException error)
        {
            Log.Once(error.Message);
            return null;
        }
    }
}
