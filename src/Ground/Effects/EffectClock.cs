using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>Asks to be looked at, again and again: grows, wiggles, rests. Switch it on and off with <see cref="Component.IsOn"/>.</summary>
public abstract class Pulse(float size, float grow, float wiggle, float pause, float last, float rest) : Beat
{
    protected override void Disabled()
    {
        base.Disabled();
        Node.StopMotion();
        Node.Zoom = 1;
        Node.Rotation = 0;
    }

    protected override IEnumerator Steps()
    {
        while (true)
        {
            yield return pause;
            Node.ScaleTo(size, grow);
            yield return wiggle;
            yield return Node.RotateTo(10, 0.15f);
            yield return Node.RotateTo(-10, 0.15f);
            yield return Node.RotateTo(10, last);
            Node.RotateTo(0, rest);
            yield return Node.ScaleTo(1, rest);
        }
    }
}

/// <summary>The pulse of a clock that runs out.</summary>
public sealed class EffectClock() : Pulse(size: 1.15f, grow: 0.7f, wiggle: 0.3f, pause: 0, last: 0.1f, rest: 0.3f);

/// <summary>The pulse of a gift that waits to be opened.</summary>
public sealed class EffectGift() : Pulse(size: 1.3f, grow: 0.5f, wiggle: 0.5f, pause: 0.5f, last: 0.15f, rest: 0.5f);
