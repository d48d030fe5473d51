using System.Text.Json;

namespace Zestova.Engine.Figures;

/// <summary>One movement of a figure: a value over time for each property of each part, and events on the way.</summary>
internal sealed class Clip
{
    private static readonly string[] properties = ["x", "y", "rotation", "scaleX", "scaleY", "opacity"];
    private readonly List<Track> tracks = [];

    public Clip(string name, JsonElement json, string[] parts)
    {
        Name = name;
        Length = json.GetProperty("length").GetSingle();
        Loops = json.TryGetProperty("loop", out var loop) && loop.GetBoolean();
        if (json.TryGetProperty("events", out var events))
        {
            Events = [.. events.EnumerateArray().Select(e => (e[0].GetSingle(), e[1].GetString()!))];
        }
        if (!json.TryGetProperty("parts", out var moved)) return;
        foreach (var part in moved.EnumerateObject())
        {
            var index = Array.IndexOf(parts, part.Name);
            if (index < 0) continue;
            foreach (var property in part.Value.EnumerateObject())
            {
                var keys = property.Value.EnumerateArray().Select(k => new Vector2(k[0].GetSingle(), k[1].GetSingle())).ToArray();
                if (keys.Length > 0) tracks.Add(new Track((index * Pose.Properties) + Array.IndexOf(properties, property.Name), keys));
            }
        }
    }

    /// <summary>A movement with the face of another clip: all that stands still there, and doesn't move here.</summary>
    public Clip(Clip body, Clip face)
    {
        (Name, Length, Loops, Events) = ($"{body.Name} {face.Name}", body.Length, body.Loops, body.Events);
        // The last one counts.
        tracks.AddRange(body.tracks.Concat(face.tracks).Where(static t => t.IsStill).Concat(body.tracks.Where(static t => !t.IsStill)));
    }

    public string Name { get; }

    public float Length { get; }

    public bool Loops { get; }

    public (float Time, string Name)[] Events { get; } = [];

    /// <summary>Whether nothing moves in it.</summary>
    public bool IsStill => tracks.TrueForAll(static t => t.IsStill);

    public void Apply(Pose pose, float time)
    {
        foreach (var track in tracks) pose.Values[track.Slot] = track.At(time);
    }

    private sealed record Track(int Slot, Vector2[] Keys)
    {
        public bool IsStill => Array.TrueForAll(Keys, k => k.Y == Keys[0].Y);

        // Between two keys the value eases in and out.
        public float At(float time)
        {
            if (time <= Keys[0].X) return Keys[0].Y;
            for (var i = 1; i < Keys.Length; i++)
            {
                if (time > Keys[i].X) continue;
                var t = (time - Keys[i - 1].X) / (Keys[i].X - Keys[i - 1].X);
                return Keys[i - 1].Y + ((Keys[i].Y - Keys[i - 1].Y) * (1 - MathF.Cos(t * MathF.PI)) / 2);
            }
            return Keys[^1].Y;
        }
    }
}
