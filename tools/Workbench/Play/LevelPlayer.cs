using Zestova.Workbench.Design;

namespace Zestova.Workbench.Play;

/// <summary>How a shift ended.</summary>
/// <param name="Goal">How much of it was reached; 1 is all.</param>
/// <param name="Hungry">Customers who left without their dishes.</param>
/// <param name="Left">When the goal was reached: seconds on the clock, or customers still to come.</param>
/// <param name="Idle">The share of time in which no tap was of any use.</param>
/// <param name="Empty">The share of time in which nobody was at the bar.</param>
/// <param name="Gap">The longest time, in seconds, from one guest at the bar to the next.</param>
internal readonly record struct Attempt(bool IsWon, float Goal, int Hungry, int Left, float Idle, float Empty, float Gap);

/// <summary>What a level needs beside its row, while no table has it.</summary>
internal sealed record Draft(List<TableCusOrder> Orders, Dictionary<int, List<TableUpgrade>> Upgrades);

/// <summary>
/// Plays a shift as a decent human would: one tap at a time, whoever is in the greatest hurry first, a slip now and then, and no
/// knowledge of who comes next. It taps the real stations and goes by what a player sees of them.
/// A new kind of station gets its line in <see cref="IsReady"/>, <see cref="Take"/> or <see cref="Start"/>.
/// </summary>
internal sealed class LevelPlayer
{
    /// <summary>Seconds that no shift takes.</summary>
    private const float Longest = 1200;
    private const float Frame = 0.05f;

    private readonly ShiftRun shift;
    private readonly Hands hands;
    private readonly Restaurant place = Restaurant.Of(GameSetting.IDRestaurant)!;
    private Action? secondTap;
    private float listened;

    private LevelPlayer(ShiftRun shift, Hands hands) => (this.shift, this.hands) = (shift, hands);

    private IEnumerable<ItemClickBase> Stations => shift.Stations.Where(static station => station.Node.IsAwake);

    private IEnumerable<OvenClock> Ovens => Stations.Select(static station => station._clock).OfType<OvenClock>();

    private List<StorageBase> Plates => [.. shift.Plates.Where(static plate => plate.Node.IsAwake)];

    /// <summary>Plays one level in a new game, with nothing left to learn.</summary>
    /// <param name="kitchen">Upgrade levels by item; without them those that the level asks for.</param>
    public static Attempt Try(int restaurant, TableGameplay level, int tier, Hands player, int[]? kitchen = null, Draft? draft = null)
    {
        Easel.Start();
        var at = Kitchens.Of(restaurant);
        // Whoever comes for another star has seen all levels, and whoever comes to the second world all of the first.
        GameData.OnSetLevelUnlock(1, GameData.TotalLevels(1));
        GameData.OnSetLevelUnlock(at.World, tier == 1 ? level.Level : at.Last);
        for (var known = 1; known <= at.Last; known++) GameSetting.SetTutorial($"Tutorial{at.World}{known}", 1);
        kitchen ??= UpgradeTable.Kitchen(at, level.NeedToUpgrade);
        for (var item = 1; item < kitchen.Length; item++)
            DataManager.GetDataRes(at.Id).dataUpgrade.SetData(new ModelUpgradeData { id = item, lvl = kitchen[item] });

        if (draft is not null)
        {
            Table.Upgrade(at.Id).Value = draft.Upgrades;
            Table.GamePlay(at.Id, tier).Value = new() { [level.Level] = level };
            Table.CusOrder(at.Id, tier).Value = new() { [level.Level] = draft.Orders };
        }
        if (!ShiftRun.Choose(at.Id, level.Level, tier)) throw new ArgumentException($"there is no level {level.Level} of tier {tier} in restaurant {at.Id}");
        var shift = ShiftRun.Start();
        if (shift.Stations.Count == 0) throw new NotSupportedException($"restaurant {at.Id} has no kitchen yet");
        return new LevelPlayer(shift, player).Play();
    }

    /// <summary>Plays the shift that the level screen has begun.</summary>
    /// <param name="learns">The chef explains what is new: then the player does what he asks for.</param>
    public static Attempt Join(Hands player, bool learns = false)
    {
        var attempt = new LevelPlayer(ShiftRun.Join(learns), player).Play();
        // The chef shows once that a shift that is lost can go on.
        return !attempt.IsWon && learns && IsHelped() ? Join(player, learns) : attempt;
    }

    private static bool IsHelped()
    {
        // A broken rule is shown for a while before the second chance is offered.
        Step(5);
        return Pupil.Follow(Step) && !GameManage.HasStopped;
    }

    private static void Step(float seconds)
    {
        for (; seconds > 0; seconds -= Frame) App.Step(Frame);
    }

    /// <summary>Plays until the shift is won, or would need help.</summary>
    private Attempt Play()
    {
        var hungry = new HashSet<int>();
        int? left = null;
        var (frames, idle, empty, alone, gap) = (0, 0, 0, 0, 0);
        for (var rest = hands.Pause(); !GameManage.HasStopped; rest -= Frame)
        {
            if (++frames * Frame > Longest)
            {
                var popups = string.Join(", ", App.Stage.Root.FindAll<PopupBase>());
                throw new InvalidOperationException(
                    $"level {GameSetting.Num_Levels} never ends: {popups}, {GameManage.Phase}, "
                    + $"paused {GameSetting.isOnPause} {GameSetting.isPauseGame}, guests {shift.Customers.Count}");
            }
            if (TutorialManage.IsRunning) Listen();
            else if (rest <= 0 && Tap()) rest = secondTap is null ? hands.Pause() : Hands.LeastPause;
            else if (rest <= 0) idle++;
            if (shift.Customers.Any(static guest => guest.IsSeated))
            {
                // Before the first guest the kitchen opens.
                if (alone < empty) gap = Math.Max(gap, alone);
                alone = 0;
            }
            else
            {
                alone++;
                empty++;
            }
            shift.Step(Frame);
            foreach (var guest in shift.Customers
                .Where(static guest => guest.Phase == CustomerPhase.Leaving && guest.StatusObj.TimeLest.timeTemp <= 0))
            {
                hungry.Add(guest.IndexCustomer);
            }
            if (shift.Reached >= shift.Goal) left ??= GameManage.Instance?.CheckTypeLevel();
        }
        return new Attempt(
            GameManage.Phase == ShiftPhase.Won, shift.Reached / (float)shift.Goal, hungry.Count, Math.Max(0, left ?? 0),
            idle / (float)frames, empty / (float)frames, gap * Frame);
    }

    /// <summary>Taps what the chef asks for, as quickly as a burnt dish needs it.</summary>
    private void Listen()
    {
        listened += Frame;
        if (listened > Pupil.LongestTalk) Pupil.Complain();
        if (listened % 0.2f < Frame) Pupil.Obey();
    }

    /// <summary>One tap. False when there is nothing to do.</summary>
    private bool Tap()
    {
        if (secondTap is { } again)
        {
            secondTap = null;
            again();
            return true;
        }
        var hungry = shift.Customers.Where(static guest => guest.Phase == CustomerPhase.Waiting).OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp);
        var wanted = hungry.SelectMany(static guest => guest.ProductID).ToList();
        var baking = Ovens.Where(static oven => oven.Phase is ClockPhase.Cooking or ClockPhase.Done).Select(static oven => oven.Dish).ToList();
        return wanted.Exists(dish => Serve(dish) || (!baking.Remove(dish) && (Bake(dish) || Finish(dish))))
            || Stations.Any(Take)
            || Stations.Any(PutBun)
            // What somebody waits for cooks first; what may be asked for later has time.
            || Stations.Any(station => Start(station, wanted, isAhead: false))
            || Stations.Any(station => Start(station, wanted, isAhead: true))
            || Clear(wanted);
    }

    private bool Serve(int dish) =>
        Tap(Plates.Find(plate => Holds(plate, dish) && plate is not StorageRes8))
        || Tap(Stations.FirstOrDefault(station => station.Station.Ready(station)?.Dish == dish));

    /// <summary>Puts a raw pizza into a free oven.</summary>
    private bool Bake(int dish) =>
        Ovens.Any(static oven => oven.Phase == ClockPhase.Empty)
        && Tap(Plates.Find(plate => Holds(plate, dish) && plate is StorageRes8));

    private static bool Holds(StorageBase plate, int dish) => plate.isFull && plate.IDFood == dish;

    /// <summary>Puts the next thing on top of what is to become this dish.</summary>
    private bool Finish(int dish) => Tap(Stations.FirstOrDefault(station => IsReady(station) && Change(station) is { } step && place.LeadsTo(step.To, dish)));

    private static bool IsReady(ItemClickBase station) => station.Station switch
    {
        Pan => station._clock is { Phase: ClockPhase.Done },
        Slices slices => station.Kitchen.Station(slices.Machine.Place)._clock!.Ready is not null,
        _ => true,
    };

    /// <summary>What a tap on a topping would do now: it takes the first plate that it fits.</summary>
    private (int From, int To)? Change(ItemClickBase station)
    {
        var steps = station.Station.Steps;
        if (steps.Length == 0) return null;
        foreach (var plate in Plates)
        {
            var step = Array.FindIndex(steps, step => plate.isFull && step.From == plate.IDFood);
            if (step >= 0) return steps[step];
        }
        return null;
    }

    /// <summary>What nothing can happen to lies on every plate in advance.</summary>
    private static bool PutBun(ItemClickBase station) => station.Station is Bun bun && station.Kitchen.FreePlate(bun.Plates) is not null && Tap(station);

    /// <summary>Takes what is done, and throws away what burnt.</summary>
    private bool Take(ItemClickBase station)
    {
        if (station.Station is not Pan pan) return false;
        if (station._clock!.Phase == ClockPhase.Burnt)
        {
            secondTap = station.RestaurantAction;
            return Tap(station);
        }
        // What needs a guest waits for one.
        if (pan is Oven or ToppingPan || station._clock.Phase != ClockPhase.Done) return false;
        return (pan is BunPan ? Change(station) is not null : station.Kitchen.FreePlate(pan.Plates) is not null) && Tap(station);
    }

    /// <summary>Sets to work what will be asked for.</summary>
    private bool Start(ItemClickBase station, List<int> wanted, bool isAhead) => station.Station switch
    {
        Machine machine => station._clock!.Phase == ClockPhase.Empty
            && (machine.Plates is { } row ? station.Kitchen.FreePlate(row) is not null : station._clock.LstCoffee.Contains(0))
            && Tap(station),
        Ingredient food => IsNeeded(station.Kitchen, food, wanted, isAhead) && Tap(station),
        _ => false,
    };

    /// <summary>Whether more should cook: what somebody waits for, or ahead of time, never more than there are plates for. Toppings wait for guests.</summary>
    private bool IsNeeded(ManageRestarant kitchen, Ingredient food, List<int> wanted, bool isAhead)
    {
        var pans = kitchen.Stations(food.Pans).ToArray();
        var busy = pans.Count(static pan => pan._clock!.Phase != ClockPhase.Empty);
        if (busy == pans.Length) return false;
        var into = (Pan)pans[0].Station;
        if (into is ToppingPan topping) return busy < wanted.Count(dish => place.Dish(dish)!.Of.Contains(topping.Makes));
        var plates = kitchen.Plates(into.Plates).ToArray();
        var stock = busy + plates.Count(plate => plate.isFull && place.LeadsTo(into.Dish, plate.IDFood));
        return stock < plates.Length && (isAhead || stock < wanted.Count(dish => place.LeadsTo(into.Dish, dish)));
    }

    /// <summary>When all plates for a dish hold something that nobody wants, one has to go.</summary>
    private bool Clear(List<int> wanted)
    {
        foreach (var plates in Plates.GroupBy(static plate => plate.Item).Select(Enumerable.ToArray))
        {
            if (Array.Exists(plates, plate => !plate.isFull || wanted.Exists(dish => place.LeadsTo(plate.IDFood, dish)))) continue;
            // What has nothing in common with what stands there is made elsewhere.
            if (!wanted.Exists(dish => place.Dish(dish)!.Of.Intersect(place.Dish(plates[0].IDFood)!.Of).Any())) continue;
            plates[^1].OnClickServe();
            secondTap = plates[^1].OnClickServe;
            return true;
        }
        return false;
    }

    private static bool Tap(StorageBase? plate)
    {
        plate?.OnClickServe();
        return plate is not null;
    }

    private static bool Tap(ItemClickBase? station)
    {
        station?.RestaurantAction();
        return station is not null;
    }
}
