namespace Zestova.Game.Kitchen;

/// <summary>
/// Where everything stands in a kitchen, as its layout.json says: places on the canvas. Names with "over" or "under" are distances from another thing,
/// those that begin with "scale" or "size" are sizes.
/// </summary>
public sealed class KitchenLayout
{
    private readonly Dictionary<string, Vector2> places;
    private readonly string folder;

    public KitchenLayout(int restaurant)
    {
        folder = $"kitchen{restaurant}";
        places = Resources.Make($"art/{folder}/layout.json", static json =>
            json.EnumerateObject().ToDictionary(
                static place => place.Name,
                static place => new Vector2(place.Value[0].GetSingle(), place.Value[1].GetSingle())));
    }

    public Vector2 this[string place]
    {
        get
        {
            if (places.TryGetValue(place, out var found)) return found;
            Log.Once($"{folder} has no place {place}");
            return Vector2.Zero;
        }
    }

    public bool Has(string place) => places.ContainsKey(place);

    /// <summary>How far one thing lies from the middle of another; nothing where the layout doesn't say.</summary>
    public Vector2 Offset(string place) => places.GetValueOrDefault(place);

    /// <summary>The place of one of several: where there are other places for a smaller number ("cup1-of-2"), those.</summary>
    public Vector2 OneOf(string place, int number, int count) =>
        places.TryGetValue($"{place}{number}-of-{count}", out var own) ? own : this[$"{place}{number}"];

    /// <summary>How large a thing is drawn: "scale-pan" holds for "pan2" too, "scale" for the whole kitchen.</summary>
    public float Scale(string place)
    {
        for (var kind = place.TrimEnd('1', '2', '3', '4', '5', '6', '7', '8', '9'); ; kind = kind[..kind.LastIndexOf('-')])
        {
            if (places.TryGetValue($"scale-{kind}", out var own)) return own.X;
            if (!kind.Contains('-', StringComparison.Ordinal)) break;
        }
        return places.TryGetValue("scale", out var all) ? all.X : 1;
    }
}
