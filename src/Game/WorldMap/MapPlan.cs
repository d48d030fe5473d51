using System.Text.Json;

namespace Zestova.Game.WorldMap;

/// <summary>Where everything stands on a world's map: its panels from left to right, the levels' places, the buildings. Read from path.json beside the pictures.</summary>
public sealed class MapPlan
{
    /// <summary>From one panel to the next. They overlap by a unit, so that no seam shows.</summary>
    public const float Step = 1279;

    private static MapPlan? plan;

    private MapPlan(JsonElement root)
    {
        Street = root.GetProperty("street").GetSingle();
        var panel = 0;
        foreach (var item in root.GetProperty("panels").EnumerateArray())
        {
            var middle = new Vector2(640 + (Step * panel++), 0);
            Panels.Add(Picture(item));
            foreach (var level in item.GetProperty("levels").EnumerateArray()) Levels.Add(middle + new Vector2(level[0].GetSingle(), level[1].GetSingle()));
            foreach (var place in item.GetProperty("places").EnumerateArray())
            {
                var at = new Vector2(place.GetProperty("x").GetSingle(), place.GetProperty("y").GetSingle());
                Places.Add(new Place(Picture(place), middle + at, place.TryGetProperty("level", out var gate) ? gate.GetInt32() : 0));
            }
        }
    }

    /// <summary>The first world.</summary>
    public static MapPlan World1 => plan ??= Read("map");

    /// <summary>Pictures of the ground, each 1280 x 720.</summary>
    public List<string> Panels { get; } = [];

    /// <summary>The middle of each level's button, from level 1 on, counted from the left middle of the map.</summary>
    public List<Vector2> Levels { get; } = [];

    /// <summary>Buildings, landmarks and signs.</summary>
    public List<Place> Places { get; } = [];

    /// <summary>How high the street lies.</summary>
    public float Street { get; }

    public float Width => (Step * (Panels.Count - 1)) + 1280;

    /// <param name="Picture">"map/restaurant-2".</param>
    /// <param name="Level">Where a landmark's gate stands; 0 for all others.</param>
    public sealed record Place(string Picture, Vector2 At, int Level);

    private static string Picture(JsonElement item) => "map/" + Path.GetFileNameWithoutExtension(item.GetProperty("picture").GetString());

    private static MapPlan Read(string folder)
    {
        using var json = JsonDocument.Parse(Resources.Read($"art/{folder}/path.json")!);
        return new MapPlan(json.RootElement);
    }
}
