using System.Text.Json;

namespace Zestova.Game.WorldMap;

/// <summary>Where everything stands on a world's map: panels from left to right, levels, buildings. Read from path.json beside the pictures.</summary>
public sealed class MapPlan
{
    /// <summary>From one panel to the next.</summary>
    public const float Step = 1280;

    private readonly string folder;

    internal MapPlan(int world, JsonElement root)
    {
        World = world;
        folder = Folder(world);
        Street = root.GetProperty("street").GetSingle();
        var panel = 0;
        foreach (var item in root.GetProperty("panels").EnumerateArray())
        {
            var middle = new Vector2((panel++ + 0.5f) * Step, 0);
            Panels.Add(Picture(item));
            foreach (var level in item.GetProperty("levels").EnumerateArray()) Levels.Add(middle + new Vector2(level[0].GetSingle(), level[1].GetSingle()));
            foreach (var place in item.GetProperty("places").EnumerateArray())
            {
                var at = new Vector2(place.GetProperty("x").GetSingle(), place.GetProperty("y").GetSingle());
                Places.Add(new Place(Picture(place), middle + at, place.TryGetProperty("level", out var gate) ? gate.GetInt32() : 0));
            }
        }
    }

    public int World { get; }

    /// <summary>Pictures of the ground, each 1280 x 720.</summary>
    public List<string> Panels { get; } = [];

    /// <summary>The middle of each level's button, from level 1 on, counted from the left middle of the map.</summary>
    public List<Vector2> Levels { get; } = [];

    /// <summary>Buildings, landmarks and signs.</summary>
    public List<Place> Places { get; } = [];

    /// <summary>How high the street lies.</summary>
    public float Street { get; }

    public float Width => Step * Panels.Count;

    /// <param name="Picture">"map/restaurant-2".</param>
    /// <param name="Level">Where a landmark's gate stands; 0 for all others.</param>
    public sealed record Place(string Picture, Vector2 At, int Level);

    /// <summary>The plan of a world, as the content says that is here now: a newer map may move its levels.</summary>
    public static MapPlan Of(int world) => Resources.Make($"art/{Folder(world)}/path.json", path => new MapPlan(world, path));

    /// <summary>The house of a restaurant, as it stands on its world's map.</summary>
    public static string House(int restaurant) => $"{Folder(GameSetting.CheckWoldMap(restaurant))}/restaurant-{restaurant}";

    internal static string Folder(int world) => world == 1 ? "map" : $"map{world}";

    // What stands in another folder is named with it.
    private string Picture(JsonElement item)
    {
        var name = Path.ChangeExtension(item.GetProperty("picture").GetString()!, null);
        return name.Contains('/', StringComparison.Ordinal) ? name : $"{folder}/{name}";
    }
}
