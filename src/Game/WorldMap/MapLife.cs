namespace Zestova.Game.WorldMap;

/// <summary>Who lives beside the road: in nearly every stretch of the map something moves, and never much at once.</summary>
public sealed class MapLife : Node
{
    // By panel of the map, from the left; places count from the panel's middle.
    private static readonly (int Panel, Being Being)[] pier =
    [
        (1, new("butterfly", "fly", 0.7f, [new(-70, 40), new(40, -20), new(-40, -70), new(-110, -10)], 15)),
        (2, new("bee", "fly", 0.7f, [new(-380, 60), new(-270, 30), new(-300, -30), new(-400, 10)], 15)),
        (3, new("leaping-fish", "leap", 0.6f, [new(-268, -300)])),
        (4, new("butterfly", "fly", 0.7f, [new(160, -170), new(300, -200), new(420, -150), new(280, -120)], 15)),
        (5, new("swan", "swim", 0.6f, [new(-380, -190), new(-460, -190)], 6)),
        (6, new("swan", "swim", 0.6f, [new(206, -50), new(126, -50)], 6)),
        (7, new("leaping-fish", "leap", 0.6f, [new(-400, -312)])),
        (8, new("butterfly", "fly", 0.7f, [new(-20, -100), new(-110, -40), new(-180, -120), new(-60, -180)], 15)),
        (9, new("butterfly", "fly", 0.7f, [new(-200, 20), new(-150, -30), new(-190, -90), new(-240, -20)], 15)),
        (10, new("balloon", "drift", 0.5f, [new(200, 256), new(-200, 262)], 90)),
        (11, new("leaping-fish", "leap", 0.6f, [new(180, -306)])),
    ];

    private static readonly (int Panel, Being Being)[] journey =
    [
        (1, new("butterfly", "fly", 0.7f, [new(130, 50), new(60, -20), new(110, -80), new(170, -10)], 15)),
        (2, new("duck-family", "swim", 0.34f, [new(278, -144), new(342, -144)], 14)),
        (3, new("bee", "fly", 0.7f, [new(90, -110), new(190, -150), new(130, -190), new(60, -150)], 15)),
        (4, new("bee", "fly", 0.7f, [new(500, -110), new(600, -140), new(540, -190)], 15)),
        (5, new("butterfly", "fly", 0.7f, [new(-540, -190), new(-420, -150), new(-360, -230), new(-480, -260)], 15)),
        (6, new("butterfly", "fly", 0.7f, [new(330, -60), new(420, -110), new(320, -160)], 15)),
        (7, new("swan", "swim", 0.5f, [new(-370, -116), new(-450, -116)], 6)),
        (8, new("swan", "swim", 0.5f, [new(350, -18), new(270, -18)], 6)),
        (9, new("bee", "fly", 0.7f, [new(110, -120), new(240, -150), new(170, -200)], 15)),
        (10, new("butterfly", "fly", 0.7f, [new(70, -110), new(190, -170), new(90, -210)], 15)),
        (11, new("leaping-fish", "leap", 0.6f, [new(-318, -194)])),
    ];

    public MapLife(MapPlan plan) : base("MapLife")
    {
        Size = new Vector2(plan.Width, 720);
        Corner = Spot.Left;
        foreach (var (panel, being) in plan.World == 1 ? pier : journey) being.Live(this, MiddleOf(panel));
        // Up to the village on the hill, one car after the other.
        if (plan.World == 2)
        {
            Children.Add(new Node("Lane")
            {
                Position = MiddleOf(10), Components = { new Careffect(new(-128, 174), new(-256, 198), 0.26f, 0.16f) },
            });
        }
    }

    private Vector2 MiddleOf(int panel) => new(((panel - 0.5f) * MapPlan.Step) - (Width / 2), 0);
}
