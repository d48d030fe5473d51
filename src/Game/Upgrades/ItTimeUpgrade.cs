namespace Zestova.Game.Upgrades;

/// <summary>It is time to upgrade: a mark on an upgrade button that hops from time to time.</summary>
public sealed class ItTimeUpgrade : Component
{
    protected override void Created() => Node.Children.Add(new Picture("map/badge") { Children = { new Label("!", Looks.Badge) } });

    protected override void Enabled()
    {
        Node.Zoom = 0;
        Node.ScaleTo(1, 0.4f).Delay(0.4f).Ease(Ease.OutBack);
        Every(3.3f, () => Node.PunchScale(new Vector2(1.3f), 0.7f), first: 4);
    }
}
