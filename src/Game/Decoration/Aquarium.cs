namespace Zestova.Game.Decoration;

/// <summary>The water behind the windows of the harbour's aquarium, and its fish: they swim past all windows, and behind the walls between them.</summary>
public sealed class Aquarium : Node
{
    // By look: the middle of the tank, its size, and the windows onto it, counted from the middle of the picture.
    private static readonly (Vector2 Middle, float Zoom, Window[] Windows)[] looks =
    [
        (new(0, -42), 0.55f, [new(new(-88, -42), new(65, 65), 32.5f), new(new(88, -42), new(65, 65), 32.5f)]),
        (new(0, 4), 0.4f, [new(new(0, 8), new(246, 126), 60)]),
        (new(5, -17), 0.55f, [new(new(-80, -22), new(49, 49), 24.5f), new(new(90, -12), new(71, 71), 35.5f)]),
    ];

    /// <param name="picture">One of the aquarium's looks.</param>
    public Aquarium(string picture) : base("Aquarium")
    {
        var (middle, zoom, windows) = looks[picture[^1] - '1'];
        Children.Add(new Picture($"{picture}-water"));
        foreach (var window in windows)
        {
            FishTankControl fish = windows.Length > 1 ? new FishControler() : new FishTankControl();
            Children.Add(new Node("Window")
            {
                Position = window.Place,
                Size = window.Size,
                CornerRadius = window.Radius,
                IsClipped = true,
                Children = { new Node("Tank") { Position = middle - window.Place, Zoom = zoom, Components = { fish } } },
            });
        }
    }

    private readonly record struct Window(Vector2 Place, Vector2 Size, float Radius);

    public static bool Has(string picture) => Pictures.Exists(picture) && Resources.Has($"{picture}-water.picture");
}
