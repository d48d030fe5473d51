using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>The picture of something that works right now: it grows and shrinks, slowly.</summary>
public sealed class AnimBoostGP : Beat
{
    protected override IEnumerator Steps()
    {
        Keep(Node.ScaleTo(1.2f, 1).Ease(Ease.Linear).Loop());
        yield break;
    }

    protected override void Disabled()
    {
        base.Disabled();
        Node.Zoom = 1;
    }
}

/// <summary>A dish of three layers wobbles now and then.</summary>
public sealed class DiskFoodAnim : Beat
{
    private const int Layers = 3;

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return 1 + (App.Random.NextSingle() * 1.8f);
            if (Node.Children.Count(static layer => layer.IsActive) != Layers) continue;
            yield return Keep(Node.ScaleThrough((1.06f, 0.09f), (0.99f, 0.09f), (1.025f, 0.09f), (1, 0.09f)));
        }
    }
}

/// <summary>Springs in, a little smaller than it was drawn.</summary>
public sealed class AnimFoodBarWait : Beat
{
    /// <summary>So large it leaves its node.</summary>
    public const float Last = 0.6f;

    protected override IEnumerator Steps()
    {
        Node.Zoom = 0;
        Keep(Node.ScaleThrough((0, 0.1f), (0.15f, 0.075f), (0.3f, 0.075f), (0.45f, 0.075f), (Last, 0.075f), (0.45f, 0.075f), (0.5f, 0.075f), (Last, 0.075f)));
        yield break;
    }
}

/// <summary>Pops again and again, with a rest between.</summary>
public sealed class PlayPoin : Beat
{
    /// <summary>Seconds until it begins.</summary>
    public float timeDelay { get; init; }

    /// <summary>Seconds between two pops.</summary>
    public float timeDie { get; init; } = 1;

    protected override IEnumerator Steps()
    {
        yield return timeDelay;
        while (true)
        {
            yield return Keep(Node.ScaleThrough((1.2f, 0.2f), (1, 0.2f)));
            yield return timeDie;
        }
    }
}

/// <summary>Its children pop up one after the other, and go together: three dots that say "wait".</summary>
public sealed class PlayPoin2 : Beat
{
    protected override IEnumerator Steps()
    {
        while (true)
        {
            foreach (var dot in Node.Children) dot.Opacity = 0;
            yield return Wait.Real(0.3f);
            foreach (var dot in Node.Children)
            {
                dot.Opacity = 1;
                dot.ScaleThrough((1.2f, 0.2f), (1, 0.2f)).RealTime();
                yield return Wait.Real(0.3f);
            }
        }
    }
}

/// <summary>The boxes of an offer spring up when they are shown.</summary>
public sealed class ScaleBoxGroupIAP : Beat
{
    /// <summary>Seconds in which nothing is seen of them.</summary>
    public float Delay { get; init; }

    protected override IEnumerator Steps()
    {
        Node.Zoom = 0;
        yield return Wait.Real(Delay);
        Node.Zoom = 0.6f;
        Keep(Node.ScaleThrough((1, 0.1f), (1.03f, 0.2f), (1, 0.15f)).RealTime());
    }
}

/// <summary>What is said of a video comes out of its button, wobbles, goes back, and comes again after a rest.</summary>
public sealed class WatchVideoBubble : Beat
{
    private const float Leg = 0.5f, Rest = 3;

    private static readonly Vector2 inside = new(-35, 7), beside = new(85, 57), wide = new(1.15f, 1.08f);

    protected override IEnumerator Steps()
    {
        (Node.Position, Node.Zoom) = (inside, 0);
        while (true)
        {
            Node.MoveTo(beside, Leg).RealTime();
            yield return Keep(Node.ScaleTo(1.1f, Leg).RealTime());
            yield return Keep(Node.ScaleThrough((new Vector2(1.08f, 1.05f), Leg), (wide, Leg), (new Vector2(1.08f, 1.15f), Leg), (wide, Leg)).RealTime());
            Node.MoveTo(inside, Leg).RealTime();
            yield return Keep(Node.ScaleTo(0, Leg).RealTime());
            yield return Wait.Real(Rest);
        }
    }
}

/// <summary>A board of kits draws back a little before it vanishes.</summary>
public sealed class StarterPackControler : Component
{
    /// <param name="gone">Called when nothing is left of it.</param>
    public void closeStarterPack(Action gone) => Node.ScaleTo(0, 0.2f).Ease(Ease.InBack).RealTime().Then(() =>
    {
        Node.Destroy();
        gone();
    });
}

/// <summary>A pointer that gives way for a moment to what passes it.</summary>
public sealed class ArrowAnim : Component
{
    private const float Gives = 14, Seconds = 0.16f;

    public void PlayAim()
    {
        Node.StopMotion();
        Node.Rotation = Gives;
        Node.RotateTo(0, Seconds).RealTime();
    }
}
