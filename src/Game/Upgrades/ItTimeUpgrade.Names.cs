namespace Zestova.Game.Upgrades;

/// <summary>It is time to upgrade: a mark on an upgrade button that hops now and then, until the player has done so.</summary>
public sealed class ItTimeUpgrade(Func<bool> isDue) : Component
{
    protected override void Created()
    {
        Node.Children.Add(new Picture("map/badge") { Children = { new Label("!", Looks.Badge) } });
        this.Listen(EventName.TriggerUpgrade, Refresh);
    }

    protected override void Enabled()
    {
        Node.Zoom = 0;
        Node.ScaleTo(1, 0.4f).Delay(0.4f).Ease(Ease.OutBack);
        Every(3.3f, Hop, first: 4);
    }

    protected override void Disabled() => Cancel(Hop);

    private void Hop() => Node.PunchScale(new Vector2(1.3f), 0.7f);

    private void Refresh() => Node.IsActive = isDue();
}
