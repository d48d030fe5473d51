namespace Zestova.Game.Effects;

/// <summary>A small animal or boat that goes about its business: <c>new Being("swan", "swim", 0.7f, [new(0, 0), new(-80, 0)], 6)</c>.</summary>
/// <param name="Name">A figure of content/art/life.</param>
/// <param name="Way">Round and round through these places; between two it goes to and fro.</param>
public record Being(string Name, string Clip, float Size, Vector2[] Way, float Seconds = 0)
{
    /// <summary>What has clips is a figure, everything else a picture.</summary>
    public static Node Look(string name) => Resources.Has($"{name}.figure") ? new Figure(name) : new Picture(name);

    /// <summary>Lets it loose.</summary>
    /// <param name="from">What its places are counted from.</param>
    public void Live(Node home, Vector2 from = default)
    {
        // Fish come in threes.
        if (Clip == "leap")
        {
            home.AddChild(new Node(Name) { Position = from + Way[0], Zoom = Size, Components = { new AnimFishFlyController() } });
            return;
        }
        var figure = home.AddChild(new Figure($"life/{Name}", Clip) { Position = from + Way[0], Zoom = Size });
        if (Way.Length < 2) return;
        figure.FollowTo([.. Way.Skip(1).Append(Way[0]).Select(place => from + place)], Seconds).Loop(back: false);
        // It looks where it goes.
        var last = figure.Position;
        figure.Every(0.2f, () =>
        {
            var way = figure.X - last.X;
            last = figure.Position;
            if (MathF.Abs(way) > 0.1f) figure.Scale = new Vector2(way < 0 ? -Size : Size, Size);
        });
    }
}
