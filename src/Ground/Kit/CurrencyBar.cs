namespace Zestova.Game.Kit;

/// <summary>A counter like those above the map: "coin", "gem", "heart", "key" or "card". The first three have a plus: they can be tapped for more.</summary>
public sealed class CurrencyBar : Button
{
    // Without a plus the number has more room.
    private const float BesidePlus = 6, Alone = 22;

    private static readonly Vector2 iconPlace = new(-67, 0);

    private int shown;

    public CurrencyBar(string kind, Action? more = null) : base(kind is "key" or "card" ? "map/bar" : "map/bar-plus", more)
    {
        Sound = AudioManage.Opening;
        Number = new Label("", Looks.Counter, 92, 34) { X = kind is "key" or "card" ? Alone : BesidePlus };
        Icon = new Picture(kind == "coin" ? CoinPicture.Counter : $"map/counter-{kind}") { Position = iconPlace };
        Children.Add([Number, Icon]);
    }

    /// <summary>Where rewards land.</summary>
    public Node Icon { get; }

    /// <summary>What is added to it moves with it.</summary>
    public Label Number { get; }

    public string Text
    {
        get => Number.Text;
        set => Number.Text = value;
    }

    /// <summary>Of lives: a tap brings one.</summary>
    public bool HasPlus
    {
        set => (Face!.Source, Number.X) = value ? ("map/bar-plus", BesidePlus) : ("map/bar", Alone);
    }

    /// <summary>A bar that leads nowhere lets taps through.</summary>
    public override bool Accepts(Vector2 point) => Tapped is not null && base.Accepts(point);

    /// <summary>Shows a balance at once.</summary>
    public void Show(int balance)
    {
        Number.StopMotion();
        shown = Math.Max(0, balance);
        Text = NumberText.Of(shown);
    }

    /// <summary>Counts from what it shows to the balance.</summary>
    public void Count(int balance)
    {
        if (shown == balance) return;
        Number.StopMotion();
        GameSupportUI.OnPlayCountEffect(shown, Math.Max(0, balance), 0.5f, Number);
        shown = Math.Max(0, balance);
    }

    /// <summary>Its icon hops: something has landed.</summary>
    public void Bounce()
    {
        Icon.StopMotion();
        Icon.Hop(iconPlace);
    }
}
