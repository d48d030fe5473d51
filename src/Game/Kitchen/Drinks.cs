namespace Zestova.Game.Kitchen;

/// <summary>A machine that fills its cups by itself. A tap hands the first full one to a customer who wants it.</summary>
/// <param name="Cup">The figure of a cup that fills.</param>
public sealed record Drinks(TypeMovePos Pos, string Place, string Cup, Noise Noise) : Station(Pos, Place)
{
    /// <summary>An empty cup, where the figure shows only the drink.</summary>
    public string? Glass { get; init; }

    /// <summary>The drink is the first dish of every menu, and its machine the first kitchen item.</summary>
    internal const int Dish = 1;

    private const int Machine = 1;

    public override void Tap(ItemClickBase station)
    {
        if (station.Lstclock.Find(static cup => cup.isComplete) is not { } full) return;
        station.Kitchen.Serve(Dish, full.Node.StagePosition, () =>
        {
            AudioManage.instance.PlayGetDrink();
            full.isComplete = false;
            full.IsOn = true;
        });
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        var cups = kitchen.Level(Machine);
        Show(station, Machine);
        for (var i = 0; i < cups; i++)
        {
            var cup = station.Node.AddChild(new Node("Cup") { Position = kitchen.Layout.OneOf("cup", i + 1, cups) - station.Node.Position, Zoom = kitchen.Layout.Scale("cup") });
            if (Glass is not null) cup.Children.Add(new Picture(KitchenArt.Path(kitchen.Restaurant, Glass)));
            var full = ConfigFoodBase.Ordered(kitchen.Restaurant, Dish);
            full.IsActive = false;
            station.Lstclock.Add(cup.Add(new ClockJuice
            {
                Kitchen = kitchen,
                Item = Machine,
                _typeClock = TypeClock.NUOC1 + i,
                Sound = kitchen.SoundOf(Noise),
                Machine = station,
                ObjProduct = cup.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, Cup), "empty")),
                ImgProduct = cup.AddChild(full),
            }));
        }
    }
}

/// <summary>The clock of a cup. A full one waits for ever.</summary>
public sealed class ClockJuice : ClockBase
{
    public required ItemClickBase Machine { get; init; }

    /// <summary>The full cup.</summary>
    public required Node ImgProduct { get; init; }

    protected override void SetData()
    {
        Sound?.CheckPlaySound();
        ImgProduct.IsActive = false;
        ObjProduct!.IsActive = true;
        ObjProduct.Play("fill", isCut: true, seconds: TimeCook);
        Machine.Figure?.Play("active");
    }

    protected override void Cooking()
    {
        isComplete = true;
        IsOn = false;
        ImgProduct.IsActive = true;
        ObjProduct!.IsActive = false;
        GameSetting.AnimFood(ImgProduct);
        Sound?.CheckStopSound();
        if (!Machine.Lstclock.Exists(static cup => cup.IsOn)) Machine.Figure?.Play("idle");
    }
}
