namespace Zestova.Game.Kitchen;

/// <summary>What a clock belongs to: a drink, or one of the pans and machines.</summary>
public enum TypeClock { NUOC1, NUOC2, NUOC3, PAN1, PAN2, PAN3, PAN4, PAN5, PAN6, PAN7, PAN8, PAN9, PAN10 }

/// <summary>How far the food in a pan, a machine or a cup has come.</summary>
public enum ClockPhase
{
    /// <summary>There is nothing in it. The pieces that a machine has made lie on it (<see cref="ClockBase.Ready"/>), and it can work again.</summary>
    Empty,

    Cooking,

    /// <summary>Done, and not yet taken. In a pan it burns after a while.</summary>
    Done,

    /// <summary>Burnt. Stays until it is thrown away.</summary>
    Burnt,
}

/// <summary>
/// The clock of a pan, a machine or a cup. Switching it on (<see cref="Component.IsOn"/>) starts the cooking, and leads the food from one
/// <see cref="ClockPhase"/> to the next. It counts by itself: dial, figure and sounds only follow.
/// </summary>
public abstract class ClockBase : Component, IUpdate
{
    /// <param name="item">The kitchen item whose times hold.</param>
    protected ClockBase(ItemClickBase station, int item, TypeClock type, Noise noise)
    {
        IsOn = false;
        Station = station;
        Item = item;
        _typeClock = type;
        Sound = Kitchen.SoundOf(noise);
        Sound.lstClockPan.Add(this);
    }

    public ItemClickBase Station { get; }

    public ManageRestarant Kitchen => Station.Kitchen;

    /// <summary>The kitchen item whose times hold.</summary>
    public int Item { get; }

    public TypeClock _typeClock { get; }

    public StationSound Sound { get; }

    /// <summary>Seconds until it is done, and from then until it burns.</summary>
    public float TimeCook = 10, TimeBurnt = 8;

    /// <summary>Seconds since it was switched on.</summary>
    public float time;

    public ClockPhase Phase { get; protected set; }

    /// <summary>The player was warned that it burns soon; once is enough for a shift.</summary>
    public bool OpenEffectBurn;

    /// <summary>Which of a machine's pieces are ready: 1, or 0.</summary>
    public int[] LstCoffee = [];

    /// <summary>The pieces themselves.</summary>
    public List<Node> FriedFood { get; } = [];

    /// <summary>The first piece that is ready, or null.</summary>
    public Node? Ready => Array.IndexOf(LstCoffee, 1) is >= 0 and var first ? FriedFood[first] : null;

    /// <summary>A pan or a machine, not a drink.</summary>
    public bool IsPan => _typeClock >= TypeClock.PAN1;

    /// <summary>What cooks in it, for all to see.</summary>
    public Figure? ObjProduct { get; init; }

    public ClockEffect? _clockEffect { get; init; }

    /// <summary>How far it has come, 0 to 1: in cooking, then in burning.</summary>
    public float Progress => time < TimeCook ? time / TimeCook : TimeBurnt > 0 ? (time - TimeCook) / TimeBurnt : 1;

    public void Update(float seconds)
    {
        if (!GameManage.IsCooking) return;
        if (time < TimeCook)
        {
            time += seconds;
            return;
        }
        if (time >= TimeCook + TimeBurnt)
        {
            CookingBurn();
            OnCooked();
            return;
        }
        if (Phase == ClockPhase.Cooking)
        {
            Phase = ClockPhase.Done;
            Cooking();
            if (GameSetting.HasBoost(Booster.CoolPans)) IsOn = false;
        }
        if (IsOn) SetComplete(seconds);
    }

    /// <summary>Empties the station: its food was taken or thrown away.</summary>
    public virtual void GetFood()
    {
        AudioManage.instance.PlayGetPlate();
        Phase = ClockPhase.Empty;
        IsOn = false;
    }

    /// <summary>One of the pieces was taken.</summary>
    public void Take(Node piece) => LstCoffee[FriedFood.IndexOf(piece)] = 0;

    /// <summary>What is seen flying into the bin.</summary>
    public virtual Node MakeWaste() => new Picture("kitchen1/burnt");

    /// <summary>The fast-cooking booster begins while this cooks.</summary>
    public void OnUsingBoostCookfast()
    {
        if (Phase != ClockPhase.Cooking) return;
        TimeCook = GameSetting.valueBoost_6;
        time = Math.Min(time, TimeCook);
    }

    /// <summary>A pan has all its time until burning again; one that still cooks is done, and so is a machine.</summary>
    public void ResetUsingBoost()
    {
        if (!IsPan) return;
        time = TimeCook;
        _clockEffect?.StopEffect();
    }

    protected override void Created()
    {
        if (_clockEffect is not null) _clockEffect.Clock = this;
    }

    protected override void Enabled()
    {
        Phase = ClockPhase.Cooking;
        time = 0;
        TimeCook = Kitchen.CookSeconds(Item);
        SetData();
    }

    /// <summary>It begins: shows the raw food, and sets its burning time if it can burn.</summary>
    protected abstract void SetData();

    /// <summary>It is done.</summary>
    protected abstract void Cooking();

    protected virtual void CookingBurn()
    {
        Phase = ClockPhase.Burnt;
        GameSetting.BurnDaily = true;
        // Not where it would cost the player the level.
        if (GameSetting.Condition_Level != Goals.NoBin) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBurn);
    }

    /// <summary>Done food comes nearer to burning.</summary>
    private void SetComplete(float seconds)
    {
        // Nothing burns while somebody is still learning.
        if (TutorialManage.IsRunning) return;
        time += seconds;
        if (OpenEffectBurn || time - TimeCook < TimeBurnt * 0.75f) return;
        OpenEffectBurn = true;
        _clockEffect?.OnPlayEffect3();
    }

    /// <summary>It has burnt: the level's rule hears of it.</summary>
    private void OnCooked()
    {
        GameSetting.BrokenRules[Goals.NoBurning] = true;
        IsOn = false;
    }
}
