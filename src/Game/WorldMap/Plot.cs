namespace Zestova.Game.WorldMap;

/// <summary>Where a sight has had its day somebody moves in: a stall, flowers, a boat, and people who enjoy them. None of it can be tapped.</summary>
public sealed class Plot : Node
{
    /// <summary>Those who come later are drawn in front. X and Y say where a thing or its owner stands, counted from the middle of the sight.</summary>
    private static readonly Dictionary<(int World, int Level), (string What, float X, float Y, float Size)[]> residents = new()
    {
        [(1, 26)] = [("garden/icecream-1", -44, -106, 0.66f), ("people/grandma", 70, -110, 0.3f), ("people/girl", 30, -124, 0.27f)],
        [(1, 46)] = [("harbour/fishingboat-1", -60, -70, 0.6f), ("life/duck-family", 86, -60, 0.5f)],
        [(1, 56)] =
        [
            ("garden/lemontree-1", 36, -30, 0.7f), ("people/student", -88, -70, 0.3f),
            ("garden/picnic-1", 0, -116, 0.7f), ("people/nurse", 98, -104, 0.3f),
        ],
        [(1, 76)] = [("harbour/deckchairs-1", -64, -86, 0.6f), ("people/girl", 92, -96, 0.28f), ("harbour/sandcastle-1", 40, -112, 0.6f)],
        [(1, 86)] =
        [
            ("harbour/concertshell-1", 0, -60, 0.9f), ("people/rocker", -4, -66, 0.27f),
            ("people/student", -92, -116, 0.3f), ("people/girl", 80, -120, 0.27f),
        ],
        [(2, 11)] =
        [
            ("garden/rosearch-1", -44, -40, 0.8f), ("garden/bench-1", 74, -58, 0.66f),
            ("people/businessman", -64, -74, 0.28f), ("people/nurse", -26, -78, 0.28f),
        ],
        [(2, 21)] = [("harbour/sailboat-1", -50, -40, 0.6f), ("life/duck-family", 60, -90, 0.5f)],
        [(2, 41)] = [("garden/scarecrow-1", -84, -30, 0.7f), ("garden/beehive-1", 92, -44, 0.6f), ("people/tourist", 4, -84, 0.3f)],
        [(2, 51)] =
        [
            ("harbour/piano-1", -50, -44, 0.66f), ("people/rocker", 36, -50, 0.3f),
            ("people/girl", -6, -104, 0.27f), ("people/student", 76, -94, 0.3f),
        ],
        [(2, 71)] = [("people/chefcritic", -66, -76, 0.3f), ("garden/picnic-2", 0, -110, 0.7f), ("people/grandma", 72, -96, 0.3f)],
        [(2, 81)] = [("harbour/hotairballoon-1", -20, -70, 0.8f), ("people/tourist", 66, -86, 0.3f), ("people/girl", -84, -96, 0.27f)],
        [(2, 101)] = [("harbour/flowerstall-1", -40, -70, 0.7f), ("people/grandma", 102, -84, 0.3f), ("people/businessman", 50, -100, 0.3f)],
        [(2, 111)] = [("harbour/sailboat-2", 0, -20, 0.56f), ("life/swan", 50, -80, 0.6f)],
        [(2, 121)] =
        [
            ("harbour/dancefloor-1", 0, -100, 0.8f), ("people/businessman", -48, -54, 0.3f),
            ("people/nurse", -8, -62, 0.3f), ("people/rocker", 58, -70, 0.3f),
        ],
    };

    /// <summary>What they look like, and how large they are.</summary>
    public static IEnumerable<(string Picture, float Size)> PicturesOf(int world) =>
        residents.Where(plot => plot.Key.World == world).SelectMany(static plot => plot.Value)
            .Select(static resident => (resident.What, resident.Size)).Distinct();

    public static bool HasResidents(Opening gate) => residents.ContainsKey((gate.World, gate.Level));

    private readonly Figure[] lively;
    private int turn;

    public Plot(Opening gate) : base($"Plot{gate.Level}")
    {
        Size = new Vector2(420, 320);
        Components.Add(new Background());
        foreach (var (what, x, y, size) in residents[(gate.World, gate.Level)])
        {
            var resident = Being.Look(what);
            (resident.Pivot, resident.Position, resident.Zoom) = (Spot.Bottom, new Vector2(x, y), size);
            if (what.Contains("boat", StringComparison.Ordinal) || what.Contains("balloon", StringComparison.Ordinal))
                resident.Components.Add(new CharMapAniamtion());
            (resident as Figure)?.Play(
                what.StartsWith("life/", StringComparison.Ordinal) ? "swim" : "idle",
                loop: !what.StartsWith("people/", StringComparison.Ordinal));
            Children.Add(resident);
        }
        lively = [.. Children.OfType<Figure>().Where(static figure => figure.Has("happy"))];
        if (lively.Length > 0) Every(2.4f, CheerUp);
    }

    // One after the other: a map that is calm can be looked at.
    private void CheerUp() => lively[turn++ % lively.Length].Play("happy", loop: false);
}
