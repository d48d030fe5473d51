namespace Zestova.Game.Kit;

/// <summary>A counter like those above the map: "coin", "gem", "heart", "key" or "card". The first three have a plus: they can be tapped for more.</summary>
public sealed class CurrencyBar : Button
{
    // Without a plus the number has more room.
    private const float BesidePlus = 6, Alone = 22;

    private int shown;

    public CurrencyBar(string kind, Action? more = null) : base(kind == "coin" ? CoinPicture.Bar : $"map/bar-{kind}", more)
    {
        Sound = AudioManage.Opening;
        Number = new Label("", Looks.Counter, 92, 34) { X = kind is "key" or "card" ? Alone : BesidePlus };
        Children.Add([Number, Icon]);
    }

    /// <summary>Where rewards land.</summary>
    public Node Icon { get; } = new("Icon") { X = -68 };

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
        set => (Face!.Source, Number.X) = value ? ("map/bar-heart", BesidePlus) : ("map/bar-heart-plain", Alone);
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

    /// <summary>Hops: something has landed.</summary>
    public void Bounce()
    {
        Face!.StopMotion();
        Face!.Scale = Vector2.One;
        Face!.PunchScale(new Vector2(1.05f, 1.16f), 0.6f);
    }
}
