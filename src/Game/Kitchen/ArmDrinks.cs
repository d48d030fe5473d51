namespace Zestova.Game.Kitchen;

/// <summary>A drink machine with one tap on an arm, which swings from cup to cup and rests when all are full.</summary>
public sealed record ArmDrinks(TypeMovePos Pos, string Place, string Cup, Noise Noise) : Station(Pos, Place)
{
    /// <summary>The arm's picture.</summary>
    public required string Arm { get; init; }

    public override void Open(ItemClickBase station) => ((ArmClock)station._clock!).PlayAnimRot();

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        station.ServerFood();
    }

    public override ReadyDish? Ready(ItemClickBase station)
    {
        var clock = (ArmClock)station._clock!;
        if (clock.Ready is not Cup full) return null;
        return new(Drinks.Dish, full.StagePosition, "cup", () =>
        {
            AudioManage.instance.PlayGetDrink();
            clock.Take(full);
            full.Empty();
            clock.PlayAnimRot();
        });
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        var layout = kitchen.Layout;
        var count = kitchen.Level(Drinks.Machine);
        Show(station, Drinks.Machine);
        var cups = Enumerable.Range(1, count)
            .Select(i => station.Node.AddChild(new Cup(kitchen, Cup, null) { Position = layout.OneOf("cup", i, count) - station.Node.Position })).ToArray();
        var arm = station.Node.AddChild(new Picture(KitchenArt.Path(kitchen.Restaurant, Arm)) { Position = layout["arm-home"] - station.Node.Position });
        station._clock = station.Node.Add(new ArmClock(station, arm, Noise) { LstCoffee = new int[count] });
        station._clock.FriedFood.AddRange(cups);
    }
}

/// <summary>The clock of a machine that fills one cup after the other.</summary>
public sealed class ArmClock(ItemClickBase machine, Node arm, Noise noise) : ClockBase(machine, Drinks.Machine, TypeClock.NUOC1, noise)
{
    private const float Swing = 0.1f;

    private readonly Vector2 home = arm.Position;

    /// <summary>The cup that is being filled, or -1.</summary>
    public int idCup { get; private set; } = -1;

    /// <summary>Goes to the next empty cup, or home when there is none. Lets a cup get full first.</summary>
    public void PlayAnimRot()
    {
        if (idCup >= 0) return;
        idCup = Array.IndexOf(LstCoffee, 0);
        arm.MoveTo(idCup < 0 ? home : new Vector2(FriedFood[idCup].X, home.Y), Swing);
        arm.RotateTo(idCup < 0 ? 0 : 45, Swing);
        if (idCup >= 0) After(Swing, Pour);
        else Station.Figure?.Play("idle");
    }

    protected override void SetData()
    {
        Sound.CheckPlaySound();
        ((Cup)FriedFood[idCup]).Fill(this);
        Station.Figure?.Play("active");
    }

    protected override void Cooking()
    {
        Phase = ClockPhase.Empty;
        IsOn = false;
        LstCoffee[idCup] = 1;
        ((Cup)FriedFood[idCup]).Full();
        idCup = -1;
        Sound.CheckStopSound();
        PlayAnimRot();
    }

    private void Pour() => IsOn = true;
}
