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

/// <summary>A dish that stands ready wobbles now and then. One that lacks something stands still.</summary>
public sealed class DiskFoodAnim : Beat
{
    private const int Complete = 3;

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return 1 + (App.Random.NextSingle() * 1.8f);
            if (Node.Children.Count(static layer => layer.IsActive) != Complete) continue;
            yield return Keep(Node.ScaleThrough((1.06f, 0.09f), (0.99f, 0.09f), (1.025f, 0.09f), (1, 0.09f)));
        }
    }
}

/// <summary>Springs in, a little smaller than it was drawn.</summary>
public sealed class AnimFoodBarWait : Beat
{
    protected override IEnumerator Steps()
    {
        Node.Zoom = 0;
        Keep(Node.ScaleThrough((0, 0.1f), (0.15f, 0.075f), (0.3f, 0.075f), (0.45f, 0.075f), (0.6f, 0.075f), (0.45f, 0.075f), (0.5f, 0.075f), (0.6f, 0.075f)));
        yield break;
    }
}

/// <summary>Pops up, dips, pops again and is gone.</summary>
public sealed class AnimFoodBarWait1 : Beat
{
    protected override IEnumerator Steps()
    {
        yield return Keep(Node.ScaleThrough((0.6f, 0.1f), (0.4f, 0.2f), (0.6f, 0.1f)));
        Node.Zoom = 0;
    }
}

/// <summary>Pops again and again, with a rest between.</summary>
public sealed class PlayPoin : Beat
{
    /// <summary>Seconds until it begins, and between two pops.</summary>
    public float timeDelay { get; init; }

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
