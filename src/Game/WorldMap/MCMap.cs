using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>The chef, waiting beside the next level.</summary>
public sealed class MCMap : Node
{
    private readonly Figure Anim = new("people/host") { Pivot = Spot.Bottom, Zoom = 0.34f };

    public MCMap() : base("MCMap")
    {
        Anchor = Spot.Left;
        Children.Add(Anim);
    }

    protected override void OnShown() => Run(Steps());

    private IEnumerator Steps()
    {
        while (true)
        {
            Anim.Play("wave");
            yield return 2.5f;
            Anim.Play("idle");
            yield return 2f;
        }
    }
}
