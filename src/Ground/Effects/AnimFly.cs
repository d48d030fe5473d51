namespace Zestova.Game.Effects;

/// <summary>Lets a bubble drift slowly about the place where it was put.</summary>
public sealed class AnimFly : Component
{
    private const float timeFly = 15;

    private static readonly Vector2[] offsets =
        [new(100, 50), new(150, 100), new(-50, 75), new(-150, 50), new(-100, 50), new(0, 50), new(-150, 100), new(-100, 150)];

    // The corners of all that it may reach, home included.
    private static readonly Vector2 lowest = offsets.Aggregate(default(Vector2), Vector2.Min), highest = offsets.Aggregate(default(Vector2), Vector2.Max);

    private Vector2? home;
    private Tween leg;

    /// <summary>How far it drifts; 1 is up to 150 units on each axis.</summary>
    public float Reach { get; init; } = 1;

    /// <summary>Of the area where it drifts about its home, the place nearest to another thing.</summary>
    public static Vector2 Nearest(Vector2 thing, Vector2 home, float reach) =>
        Vector2.Clamp(thing, home + (lowest * reach), home + (highest * reach));

    /// <summary>From now on it drifts about here. Told so again it goes on from where it is, about the same place.</summary>
    public void SetPosRanDom()
    {
        home ??= Node.Position;
        Anim();
    }

    private void Anim()
    {
        leg.Cancel();
        leg = Node.MoveTo(home!.Value + (offsets[App.Random.Next(offsets.Length)] * Reach), timeFly).Ease(Ease.Linear).Then(Anim);
    }
}
