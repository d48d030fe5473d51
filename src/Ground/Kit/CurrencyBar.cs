namespace Zestova.Game.Kit;

/// <summary>
/// A counter like those above the map: "coin", "gem", "heart", "key" or "card". The first three have a plus: they can be tapped for more.
/// Coins, gems and cards say by themselves what the player has, without what is still <see cref="OnItsWay"/>.
/// </summary>
public sealed class CurrencyBar : Button
{
    // Without a plus the number has more room.
    private const float BesidePlus = 6, Alone = 22;

    private static readonly Vector2 iconPlace = new(-67, 0);

    private readonly Func<int>? balance;
    private int? shown;

    public CurrencyBar(string kind, Action? more = null) : base(kind is "key" or "card" ? "map/bar" : "map/bar-plus", more)
    {
        Sound = AudioManage.Opening;
        Number = new Label("", Looks.Counter, 92, 34) { X = kind is "key" or "card" ? Alone : BesidePlus };
        Icon = new Picture(kind == "coin" ? CoinPicture.Counter : $"map/counter-{kind}") { Position = iconPlace };
        Children.Add([Number, Icon]);
        balance = kind switch
        {
            "coin" => static () => Math.Max(0, GameConstan.GetCoin() - OnItsWay.Of(REWARD_TYPE.Coins)),
            "gem" => static () => Math.Max(0, GameConstan.GetGem() - OnItsWay.Of(REWARD_TYPE.Gems)),
            "card" => static () => Math.Max(0, DataManager.m_DataCurrency.TotalCard - OnItsWay.Of(REWARD_TYPE.Card)),
            _ => null,
        };
        if (balance is not null) Follow(balance, kind == "card" ? Show : Count);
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

    /// <summary>Shows at once what it would count to.</summary>
    public void Refresh() => Show(balance!());

    /// <summary>Counts from what it shows to another number. The first one stands there at once.</summary>
    public void Count(int now)
    {
        var from = shown ?? now;
        Show(from);
        Number.Animate(0.5f, part => Write(from + (int)MathF.Round((now - from) * part))).RealTime();
    }

    /// <summary>Its icon hops: something has landed.</summary>
    public void Bounce()
    {
        Icon.StopMotion();
        Icon.Hop(iconPlace);
    }

    private void Show(int now)
    {
        Number.StopMotion();
        Write(now);
    }

    private void Write(int number)
    {
        Text = NumberText.Of(number);
        shown = number;
    }
}
