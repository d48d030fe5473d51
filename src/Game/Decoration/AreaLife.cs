namespace Zestova.Game.Decoration;

/// <summary>Small animals and boats that go about their business in a decoration area. None of them can be tapped.</summary>
public sealed class AreaLife : Node
{
    private static readonly Resident[] garden =
    [
        new("cat", "sleep", 1, [new(-800, 6)]),
        new("snail", "crawl", 0.8f, [new(396, -340), new(456, -340)], 60),
        new("duck-family", "swim", 0.72f, [new(430, -200), new(540, -214)], 22) { Needs = 11 },
        new("butterfly", "fly", 1, [new(140, -268), new(260, -190), new(150, -80), new(-150, -160), new(-300, -380), new(-60, -420)], 34) { IsHigh = true },
        new("butterfly", "fly", 0.85f, [new(760, -372), new(640, -300), new(760, -120), new(880, -210)], 27) { IsHigh = true },
        new("bee", "fly", 1, [new(-520, 40), new(-420, 0), new(-300, -250), new(-470, -330), new(-600, -120)], 24) { IsHigh = true },
        new("bee", "fly", 0.85f, [new(364, 54), new(240, 60), new(180, 10), new(320, -10)], 15) { IsHigh = true },
    ];

    private static readonly Resident[] harbour =
    [
        new("swan", "swim", 0.8f, [new(70, -330), new(290, -350)], 32),
        new("leaping-fish", "leap", 0.8f, [new(180, -440)]),
        new("boat", "rock", 0.8f, [new(640, -290), new(830, -300)], 40),
        new("leaping-fish", "leap", 0.7f, [new(-656, -470)]),
        new("balloon", "drift", 0.5f, [new(-1500, 440), new(-300, 452), new(1500, 436)], 300) { IsHigh = true },
        new("butterfly", "fly", 0.8f, [new(1330, 40), new(1500, 90), new(1620, 30), new(1420, -10)], 26) { IsHigh = true },
    ];

    private static readonly Vector2 quay = new(560, -214), bow = new(-34, -26);

    /// <param name="isHigh">Those in the air, in front of all things; the others stay on the ground behind them.</param>
    public AreaLife(int area, AreaState state, bool isHigh) : base("Life")
    {
        foreach (var being in area == 2 ? harbour : garden)
        {
            if (being.IsHigh != isHigh || (being.Needs > 0 && !state.IsBuilt(being.Needs))) continue;
            being.Live(this);
        }
        // The boat lies at a long rope.
        if (FindAll<Figure>().FirstOrDefault(static figure => figure.Name == "boat") is { } boat)
        {
            Children.Insert(0, new Block(0xFF9A6A3A, 100, 3) { Pivot = Spot.Left, Position = quay, Components = { new RotateToTarget(boat, bow) } });
        }
    }

    private sealed record Resident(string Name, string Clip, float Size, Vector2[] Way, float Seconds = 0) : Being(Name, Clip, Size, Way, Seconds)
    {
        public bool IsHigh { get; init; }

        /// <summary>The thing that it lives on.</summary>
        public int Needs { get; init; }
    }
}
