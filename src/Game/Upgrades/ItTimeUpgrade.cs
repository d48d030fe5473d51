namespace Zestova.Game.Upgrades;

/// <summary>It is time to upgrade: the item that a hint is about pops up a moment after it, and hops now and then.</summary>
public sealed class ItTimeUpgrade : Component
{
    protected override void Enabled()
    {
        Node.Zoom = 0;
        Node.ScaleTo(1, 0.4f).Delay(0.4f).Ease(Ease.OutBack).RealTime();
        Every(4, Hop, first: 3.2f);
    }

    protected override void Disabled() => Cancel(Hop);

    private void Hop() => Node.PunchScale(new Vector2(1.3f), 0.7f);
}
