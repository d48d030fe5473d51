namespace Zestova.Game.Kitchen;

/// <summary>A machine that fills its cups by itself. A tap hands the first full one to a customer who wants it.</summary>
/// <param name="Cup">The figure of a cup that fills.</param>
public sealed record Drinks(TypeMovePos Pos, string Place, string Cup, Noise Noise) : Station(Pos, Place)
{
    /// <summary>The drink is the first dish of every menu, and its machine the first kitchen item.</summary>
    public const int Dish = 1, Machine = 1;

    /// <summary>An empty cup, where the figure shows only the drink.</summary>
    public string? Glass { get; init; }

    public override void Open(ItemClickBase station)
    {
        // Its glasses stay empty until drinks are on the menu: a full one would ask to be tapped, and nobody could be served.
        var kitchen = station.Kitchen.Restaurant;
        if (GameSetting.Num_Levels < GameSetting.UnlockFood[Menu.Food(kitchen, Menu.Items(kitchen, Dish)[0])]) return;
        foreach (var cup in station.Lstclock) cup.IsOn = true;
    }

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        station.ServerFood();
    }

    public override ReadyDish? Ready(ItemClickBase station)
    {
        if (station.Lstclock.Find(static cup => cup.Phase == ClockPhase.Done) is not { } full) return null;
        return new(Dish, full.Node.StagePosition, "cup", () =>
        {
            AudioManage.instance.PlayGetDrink();
            full.IsOn = true;
        });
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        var count = kitchen.Level(Machine);
        Show(station, Machine);
        for (var i = 0; i < count; i++)
        {
            var cup = station.Node.AddChild(new Cup(kitchen, Cup, Glass) { Position = kitchen.Layout.OneOf("cup", i + 1, count) - station.Node.Position });
            station.Lstclock.Add(cup.Add(new ClockJuice(station, cup, TypeClock.NUOC1 + i, Noise)));
        }
    }
}

/// <summary>The clock of a cup. A full one waits for ever.</summary>
public sealed class ClockJuice : ClockBase
{
    private readonly Cup cup;

    public ClockJuice(ItemClickBase machine, Cup cup, TypeClock type, Noise noise) : base(machine, Drinks.Machine, type, noise)
    {
        this.cup = cup;
        ObjProduct = cup.Figure;
    }

    protected override void SetData()
    {
        Sound.CheckPlaySound();
        cup.Fill(this);
        Station.Figure?.Play("active");
    }

    protected override void Cooking()
    {
        IsOn = false;
        cup.Full();
        Sound.CheckStopSound();
        if (!Station.Lstclock.Exists(static cup => cup.Phase == ClockPhase.Cooking)) Station.Figure?.Play("idle");
    }
}
