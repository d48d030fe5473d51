namespace Zestova.Game.Kit;

/// <summary>A counter like those above the map: "coin", "gem", "heart", "key" or "card". The first three have a plus: they can be tapped for more.</summary>
public sealed class CurrencyBar : Button
{
    private readonly Label number;

    public CurrencyBar(string kind, Action? more = null) : base($"map/bar-{kind}", more)
    {
        number = new Label("", Looks.Counter, 92, 34) { X = kind is "key" or "card" ? 22 : 6 };
        Children.Add(number);
    }

    public string Text
    {
        get => number.Text;
        set => number.Text = value;
    }

    /// <summary>A bar that leads nowhere lets taps through.</summary>
    public override bool Accepts(Vector2 point) => Tapped is not null && base.Accepts(point);
}
