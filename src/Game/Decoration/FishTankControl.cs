namespace Zestova.Game.Decoration;

/// <summary>Five fish that swim to and fro on paths of their own, and five bubbles that rise among them, for as long as they are seen.</summary>
/// <param name="fishes">Only the first few, for a small tank.</param>
public class FishTankControl(int fishes = 5, int rising = 5) : Component
{
    private static readonly Swim[][] fish =
    [
        [
            new(10, new(-341.3f, 36), [new(-255, 13.7f), new(-160, -21), new(-17, -7), new(103, 16), new(330, 36)]),
            new(10, new(338, 36), [new(180, 2.6f), new(-40, -23), new(-340, 54)]),
        ],
        [
            new(6, new(-320, -84), [new(-320, -84), new(-110, -47), new(320, 100)]) { IsEased = true },
            new(6, new(327, -85), [new(327, -85), new(105, -38), new(-205, 66), new(-322, 60)]) { IsEased = true },
        ],
        [
            new(6, new(-330, -18), [new(-330, 18), new(-28, 50), new(320, 0)]) { Delay = 1 },
            new(6, new(320, 0), [new(320, 0), new(-8, 46), new(-325, 34)]),
        ],
        [
            new(8, new(-330, -18), [new(-360, -40), new(81, 10), new(365, 42)]) { Delay = 2 },
            new(10, new(366, -42), [new(366, -42), new(70, 71), new(-108, -37), new(-362, 87)]),
        ],
        [
            new(10, new(-330, -18), [new(-320, -54), new(-110, -7), new(320, -50)]) { Delay = 2 },
            new(12, new(366, -42), [new(327, -35), new(105, 28), new(-205, 26), new(-322, 10)]),
        ],
    ];

    private static readonly Vector2[][] bubbles =
    [
        [
            new(-291, -77), new(-270, -60), new(-285.7f, -40), new(-254.3f, -11.8f),
            new(-275.8f, 16.3f), new(-253.7f, 50), new(-285.3f, 78.4f), new(-250, 119),
        ],
        [
            new(-283.6f, -57.8f), new(-251.9f, -30.4f), new(-284.2f, 2.5f), new(-242.1f, 36.7f),
            new(-261, 59.3f), new(-237.2f, 83.1f), new(-278.1f, 116),
        ],
        [
            new(224.3f, -119.6f), new(197.9f, -80.3f), new(211.4f, -46), new(199.2f, -5),
            new(236.4f, 38.6f), new(219.6f, 59.1f), new(202, 85.4f), new(219.6f, 122),
        ],
        [
            new(207.1f, -132.9f), new(254.5f, -71.7f), new(222.4f, -36.5f), new(247.6f, -2.1f),
            new(232.3f, 19.3f), new(259.1f, 48.4f), new(248.4f, 79), new(269.3f, 113),
        ],
        [
            new(220.8f, -132.2f), new(226, -92.9f), new(206.8f, -60.7f), new(237.3f, -30.2f),
            new(219.8f, -6.6f), new(232.9f, 20.5f), new(213.7f, 51.9f), new(246.9f, 113.8f),
        ],
    ];

    /// <summary>One way through the tank.</summary>
    private sealed record Swim(float Seconds, Vector2 Start, Vector2[] Way)
    {
        public float Delay { get; init; }

        /// <summary>Slows down towards its end.</summary>
        public bool IsEased { get; init; }
    }

    protected override void Created()
    {
        Node.Children.Add(Enumerable.Range(1, fishes).Select(static number => new Figure($"life/fish-{number}", "swim")));
        Node.Children.Add(Enumerable.Range(1, rising).Select(static number => new Picture($"life/bubble-{number}")));
    }

    protected override void Enabled()
    {
        for (var i = 0; i < fishes; i++) MoveFish(i, isBack: false);
        for (var i = 0; i < rising; i++) MoveBubble(i);
    }

    protected override void Disabled()
    {
        foreach (var one in Node.Children) one.StopMotion();
    }

    /// <summary>Where a fish swims along, counted from the middle of the tank.</summary>
    protected virtual Vector2[] WayOf(int number, bool isBack) => fish[number][isBack ? 1 : 0].Way;

    private void MoveFish(int number, bool isBack)
    {
        var one = Node.Children[number];
        var swim = fish[number][isBack ? 1 : 0];
        one.Scale = new Vector2(isBack ? -1 : 1, 1);
        one.Position = swim.Start;
        one.FollowTo(WayOf(number, isBack), swim.Seconds)
            .Delay(swim.Delay)
            .Ease(swim.IsEased ? Ease.OutQuad : Ease.Linear)
            .Then(() => MoveFish(number, !isBack));
    }

    private void MoveBubble(int number)
    {
        var one = Node.Children[fishes + number];
        (one.Position, one.Opacity) = (bubbles[number][0], 0);
        one.FadeTo(1, 6).Ease(Ease.Linear);
        one.FollowTo(bubbles[number], 6).Delay(1).Then(() => MoveBubble(number));
    }
}

/// <summary>A smaller tank: three of the fish, on other paths, and no bubbles.</summary>
public sealed class FishControler() : FishTankControl(fishes: 3, rising: 0)
{
    private static readonly Vector2[][] ways =
    [
        [new(-255, 13.7f), new(-160, -15), new(-17, -7), new(103, 16), new(330, 36)],
        [new(180, 2.6f), new(-40, -23), new(-340, 100)],
        [new(-320, 135), new(-110, -15), new(320, 100)],
        [new(327, -85), new(105, -38), new(-205, 66), new(-322, 112)],
        [new(-910, 50), new(-940, 200), new(-380, 165)],
        [new(-380, 50), new(-930, 125), new(-932, 210)],
    ];

    protected override Vector2[] WayOf(int number, bool isBack) => ways[(2 * number) + (isBack ? 1 : 0)];
}
