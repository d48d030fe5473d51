using System.Text.Json;

namespace Zestova.Game.Decoration;

/// <summary>Where everything stands in a decoration area, counted from its middle, y up. Read from the layouts beside the pictures.</summary>
public sealed class AreaPlan
{
    private readonly string names;

    /// <param name="names">What the texts call its things, up to their numbers.</param>
    private AreaPlan(string folder, string names) => (Folder, this.names) = (folder, names);

    /// <summary>The first area: one ground, whose places already count from its middle.</summary>
    public static AreaPlan Garden => new AreaPlan("garden", "Decorate/MissionContent") { Meadow = "garden/meadow" }.Read("layout", "back", Vector2.Zero, 1);

    /// <summary>The second one: two halves side by side, whose places count from their upper left corners, y down.</summary>
    public static AreaPlan Harbour => new AreaPlan("harbour", "Decorate2/")
        .Read("layout-west", "back-west", new Vector2(-1744, 516), -1)
        .Read("layout-east", "back-east", new Vector2(0, 516), -1);

    /// <summary>"garden" or "harbour".</summary>
    public string Folder { get; }

    public Vector2 Size { get; private set; }

    /// <summary>The ground, from left to right: a picture and its middle.</summary>
    public List<(string Picture, Vector2 At)> Grounds { get; } = [];

    /// <summary>The land below its edge. Where there is none, the sea goes on like its own reflection.</summary>
    public string? Meadow { get; private init; }

    /// <summary>All that can be built, thing 1 first.</summary>
    public List<Thing> Things { get; } = [];

    /// <summary>In the order in which things are drawn: what lies on the ground, then what stands, the farthest first.</summary>
    public IEnumerable<Thing> BackToFront => Things.OrderBy(static thing => !thing.IsFlat).ThenByDescending(static thing => thing.IsFlat ? 0 : thing.At.Y);

    /// <param name="Picture">Without the number of its look: "garden/gate".</param>
    /// <param name="Term">Its name in the texts.</param>
    /// <param name="At">The middle of its lower edge.</param>
    /// <param name="IsFlat">Lies on the ground, under everything that stands.</param>
    public sealed record Thing(int Id, string Picture, string Term, Vector2 At, bool IsFlat)
    {
        public string Title => Texts.Of(Term);

        public string Look(int option) => $"{Picture}-{option}";
    }

    public static AreaPlan Of(int area) => area == 2 ? Harbour : Garden;

    /// <summary>All that is seen of an area with so much built.</summary>
    public IEnumerable<string> Pictures(AreaState state) =>
        Grounds.Select(static ground => ground.Picture)
            .Concat(Meadow is null ? [] : [Meadow])
            .Concat(Things.Where(thing => state.IsBuilt(thing.Id)).Select(thing => thing.Look(state.Look(thing.Id))));

    /// <param name="origin">Where the layout counts from.</param>
    /// <param name="up">Which way its y points.</param>
    private AreaPlan Read(string layout, string ground, Vector2 origin, int up)
    {
        var (width, height, things) = Resources.Make($"art/{Folder}/{layout}.json", json =>
            (json.GetProperty("size")[0].GetSingle(), json.GetProperty("size")[1].GetSingle(),
                json.GetProperty("items").EnumerateArray().Select(MakeThing).ToArray()));
        Grounds.Add(($"{Folder}/{ground}", up > 0 ? origin : origin + new Vector2(width / 2, -height / 2)));
        Size = new Vector2(Size.X + width, height);
        Things.AddRange(things);
        return this;

        Thing MakeThing(JsonElement item)
        {
            var at = new Vector2(item.GetProperty("x").GetSingle(), item.GetProperty("y").GetSingle() * up);
            var id = item.GetProperty("id").GetInt32();
            return new Thing(id, $"{Folder}/{item.GetProperty("name").GetString()}", $"{names}{id}", origin + at, item.TryGetProperty("flat", out _));
        }
    }
}
