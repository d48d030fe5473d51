namespace Zestova.Game.Kitchen;

/// <summary>A machine that makes several pieces at once when it is tapped. Nothing burns in it.</summary>
/// <param name="Tool">The kitchen item whose time holds. Its level says how many pieces come out (with <see cref="Plates"/>: as many as are free).</param>
/// <param name="Makes">What comes out.</param>
/// <param name="Moving">What is seen at work in it.</param>
public sealed record Machine(TypeMovePos Pos, string Place, KitchenItem Tool, KitchenItem Makes, string Moving, Noise Noise) : Station(Pos, Place)
{
    public int Maker => Tool.Id;

    /// <summary>The dish that comes out; 0 for what only goes onto others.</summary>
    public int Dish => Restaurant.DishOf(Makes);

    public override int Opens => Food ?? Makes.Food;

    public string Sound { get; init; } = "snd_kitchen_GetPlate";

    /// <summary>The plates that it fills; null when its pieces stay on it.</summary>
    public KitchenRow? Plates { get; init; }

    /// <summary>Where its pieces lie, by the name of their places.</summary>
    public string? Pieces { get; init; }

    /// <summary>What a piece looks like, where it is no dish by itself.</summary>
    public string? Piece { get; init; }

    /// <summary>The bowl or tray below each piece.</summary>
    public string? Bowl { get; init; }

    /// <summary>What is seen there while they are made.</summary>
    public string? Filling { get; init; }

    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.Play(Sound);
        station._clock!.IsOn = true;
    }

    public override void Dress(ItemClickBase station)
    {
        var kitchen = station.Kitchen;
        var level = kitchen.Level(Maker);
        Show(station, Maker);
        var clock = station.Node.Add(new MachineClock(station, this)
        {
            _clockEffect = kitchen.AddDial(station, $"dial-over-{Place}"),
            ObjProduct = station.Look.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, Moving), "idle")),
        });
        station._clock = clock;
        if (Pieces is null) return;
        clock.LstCoffee = new int[level];
        for (var i = 0; i < level; i++)
        {
            Node piece = Piece is null ? ConfigFoodBase.Ordered(kitchen.Restaurant, Dish) : new Picture(KitchenArt.Path(kitchen.Restaurant, Piece));
            piece.IsActive = false;
            clock.FriedFood.Add(piece);
            var spot = kitchen.Layout.OneOf(Pieces, i + 1, level) - station.Node.Position;
            if (Bowl is not null)
            {
                station.Node.Children.Add(new Picture(KitchenArt.Path(kitchen.Restaurant, Bowl))
                {
                    Position = spot + kitchen.Layout.Offset("bowl-under-piece"),
                    Zoom = kitchen.Layout.Scale("bowl"),
                });
            }
            var place = station.Node.AddChild(new Node("Piece") { Position = spot, Zoom = kitchen.Layout.Scale(Pieces), Children = { piece } });
            if (Filling is not null)
            {
                clock.Fillings.Add(place.AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, Filling), "idle") { IsActive = false }));
            }
        }
    }
}

/// <summary>The clock of a machine. It goes off when the pieces are done.</summary>
public sealed class MachineClock(ItemClickBase station, Machine machine) : ClockBase(station, machine.Maker, TypeClock.PAN3, machine.Noise)
{
    public List<Figure> Fillings { get; } = [];

    protected override void SetData()
    {
        Sound.CheckPlaySound();
        _clockEffect?.OnPlayEffect1();
        ObjProduct?.Play("active", seconds: TimeCook);
        for (var i = 0; i < Fillings.Count; i++)
        {
            if (LstCoffee[i] != 0) continue;
            Fillings[i].IsActive = true;
            Fillings[i].Play("active", isCut: true, seconds: TimeCook);
        }
    }

    protected override void Cooking()
    {
        Phase = ClockPhase.Empty;
        IsOn = false;
        ObjProduct?.Play(ObjProduct.Has("done") ? "done" : "idle");
        Sound.CheckStopSound();
        if (machine.Plates is not null)
        {
            foreach (var plate in Kitchen.Plates(machine.Plates))
            {
                if (!plate.isFull) plate.Put(machine.Dish, isByItself: true);
            }
        }
        for (var i = 0; i < LstCoffee.Length; i++)
        {
            if (LstCoffee[i] != 0) continue;
            LstCoffee[i] = 1;
            if (Fillings.Count > 0) Fillings[i].IsActive = false;
            FriedFood[i].IsActive = true;
            GameSetting.AnimFood(FriedFood[i]);
        }
    }
}
