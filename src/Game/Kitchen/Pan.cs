namespace Zestova.Game.Kitchen;

/// <summary>
/// A pan cooks what an <see cref="Ingredient"/> puts into it. A tap takes the food when it is done; when there is no room
/// for it, it stays and burns on. What is burnt goes into the bin with two quick taps.
/// </summary>
/// <param name="Plates">Where the food goes.</param>
/// <param name="Dish">What it is then.</param>
/// <param name="Cooking">What is seen cooking in it.</param>
public record Pan(TypeMovePos Pos, KitchenRow Pans, KitchenRow Plates, int Dish, string Cooking, Noise Noise) : Station(Pos, $"pan{(int)Pos + 1}")
{
    /// <summary>It stands on a stove, whose fire is seen.</summary>
    public bool HasFire { get; init; }

    /// <summary>The whole row of such pans.</summary>
    public IEnumerable<Station> Row => Enumerable.Range(0, Pans.Counts[^1]).Select(i => this with { Pos = Pos + i, Place = $"pan{(int)Pos + i + 1}" });

    public override int FoodIn(int restaurant) => Pans.Food;

    public override void Tap(ItemClickBase station)
    {
        if (station._clock is not { } clock) return;
        if (clock.Burn) station.CheckRemoveFood(() => Throw(station.Kitchen, clock));
        else if (clock.isComplete) Take(station.Kitchen, clock);
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        var fire = HasFire ? station.Look.AddChild(new Picture("kitchen1/burner") { Position = kitchen.Layout["fire-over-pan"], Zoom = kitchen.Layout.Scale("fire"), IsActive = false }) : null;
        Show(station, Pans.Item);
        station._clock = station.Node.Add(new PanClock
        {
            Kitchen = kitchen,
            Item = Pans.Item,
            _typeClock = TypeClock.PAN1 + (int)Pos,
            Sound = kitchen.SoundOf(Noise),
            Fire = fire,
            ObjProduct = station.Look.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, Cooking), "empty")),
            _clockEffect = kitchen.AddDial(station, "dial-over-pan"),
        });
    }

    /// <summary>Puts the done food where it belongs, if there is room.</summary>
    protected virtual void Take(ManageRestarant kitchen, ClockBase clock)
    {
        foreach (var plate in kitchen.Plates(Plates))
        {
            if (plate.isFull) continue;
            clock.GetFood();
            plate.Put(Dish);
            return;
        }
    }

    private static void Throw(ManageRestarant kitchen, ClockBase clock)
    {
        AudioManage.instance.PlaySoundTrash();
        kitchen.ClickRecycle();
        clock.GetFood();
        clock.Burn = false;
    }
}

/// <summary>The clock of a pan: shows its food raw, done and burnt.</summary>
public sealed class PanClock : ClockBase
{
    private const float Lid = 0.4f;

    private string next = "";

    /// <summary>Seen while there is something in the pan.</summary>
    public Node? Fire { get; init; }

    public override void GetFood()
    {
        base.GetFood();
        Play("empty");
        if (Fire is not null) Fire.IsActive = false;
    }

    protected override void SetData()
    {
        TimeBurnt = Common.Burn(Kitchen.Restaurant, Item);
        Sound?.CheckPlaySound();
        _clockEffect?.OnPlayEffect1();
        Play("close", "cook");
        if (Fire is not null) Fire.IsActive = true;
    }

    protected override void Cooking()
    {
        isComplete = true;
        _clockEffect?.OnPlayEffect2();
        Play("open", "done");
        Sound?.CheckStopSound();
    }

    protected override void CookingBurn()
    {
        base.CookingBurn();
        Sound?.PlayBurnedSound();
        Play("burnt");
    }

    private void Play(string clip)
    {
        Cancel(PlayNext);
        ObjProduct?.Play(clip, seconds: clip == "cook" ? TimeCook - time : 0);
    }

    // Pans with a lid close before they cook and open when they are done.
    private void Play(string before, string clip)
    {
        next = clip;
        if (ObjProduct?.Has(before) != true)
        {
            Play(clip);
            return;
        }
        ObjProduct.Play(before, seconds: Lid);
        After(Lid, PlayNext);
    }

    private void PlayNext() => Play(next);
}
