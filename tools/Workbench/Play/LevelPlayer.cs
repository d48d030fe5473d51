using Zestova.Game.Data;
using Zestova.Game.Kitchen;
using Zestova.Game.Shift;
using Zestova.Game.Startup.Tables;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Play;

/// <summary>How a shift ended.</summary>
/// <param name="Goal">How much of it was reached; 1 is all.</param>
/// <param name="Hungry">Customers who left without their dishes.</param>
/// <param name="Left">When the goal was reached: seconds on the clock, or customers still to come.</param>
internal readonly record struct Attempt(bool IsWon, float Goal, int Hungry, int Left);

/// <summary>
/// Plays a shift as a decent human would: one tap at a time, whoever is in the greatest hurry first, a slip now and then, and no
/// knowledge of who comes next. It taps the real stations and goes by what a player sees of them.
/// A kind of station that a new kitchen brings gets its line in <see cref="Serve"/>, <see cref="Finish"/> or <see cref="Tend"/>.
/// </summary>
internal sealed class LevelPlayer
{
    private const float Frame = 0.05f;

    private readonly ShiftRun shift;
    private readonly Hands hands;
    private Action? secondTap;

    private LevelPlayer(ShiftRun shift, int player) => (this.shift, hands) = (shift, new Hands(player));

    private IEnumerable<ItemClickBase> Stations => shift.Stations.Where(static station => station.Node.IsAwake);

    private List<StorageBase> Plates => [.. shift.Plates.Where(static plate => plate.Node.IsAwake)];

    private IEnumerable<(ItemClickBase Station, Topping Topping)> Toppings => Stations.Where(static s => s.Station is Topping).Select(static s => (s, (Topping)s.Station));

    /// <summary>Plays one level in a new game, with the upgrades that it asks for and nothing left to learn.</summary>
    public static Attempt Try(int restaurant, TableGameplay level, int tier, int player)
    {
        Easel.Start();
        var at = Kitchens.Of(restaurant);
        // Whoever comes for another star has seen all levels.
        GameData.OnSetLevelUnlock(at.World, tier == 1 ? level.Level : at.Last);
        for (var known = 1; known <= at.Last; known++) GameSetting.SetTutorial($"Tutorial{at.World}{known}", 1);
        var kitchen = UpgradeTable.Kitchen(at, level.NeedToUpgrade);
        for (var item = 1; item < kitchen.Length; item++) DataManager.GetDataRes(at.Id).dataUpgrade.SetData(new ModelUpgradeData { id = item, lvl = kitchen[item] });

        var shift = ShiftRun.Start(at.Id, level.Level, tier);
        if (shift.Stations.Count == 0) throw new NotSupportedException($"restaurant {at.Id} has no kitchen yet");
        return new LevelPlayer(shift, player).Play();
    }

    /// <summary>Plays until the shift is won, or would need help.</summary>
    private Attempt Play()
    {
        var hungry = new HashSet<int>();
        int? left = null;
        for (var rest = hands.Pause(); shift.State == ShiftState.Running; rest -= Frame)
        {
            if (rest <= 0 && Tap()) rest = secondTap is null ? hands.Pause() : Hands.LeastPause;
            shift.Step(Frame);
            foreach (var guest in shift.Customers.Where(static guest => guest.StatusObj.TimeLest.timeTemp <= 0)) hungry.Add(guest.IndexCustomer);
            if (shift.Reached >= shift.Goal) left ??= GameManage.Instance?.CheckTypeLevel();
        }
        return new Attempt(shift.State == ShiftState.Won, shift.Reached / (float)shift.Goal, hungry.Count, Math.Max(0, left ?? 0));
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
        var wanted = shift.Customers.Where(static guest => guest.isOrder).OrderBy(static guest => guest.StatusObj.TimeLest.timeTemp).SelectMany(static guest => guest.ProductID).ToList();
        return wanted.Exists(dish => Serve(dish) || Finish(dish)) || Stations.Any(station => Tend(station, wanted)) || Clear(wanted);
    }

    private bool Serve(int dish)
    {
        if (Plates.Find(plate => plate.IDFood == dish) is { } ready)
        {
            ready.OnClickServe();
            return true;
        }
        return dish == Drinks.Dish && Tap(Stations.FirstOrDefault(static station => station.Station is Drinks && station.Lstclock.Exists(static cup => cup.isComplete)));
    }

    /// <summary>Puts the next thing on top of what is to become this dish.</summary>
    private bool Finish(int dish) => Tap(Toppings.FirstOrDefault(t => Change(t.Topping) is { From: > 0 } step && IsOnTheWay(step.To, dish) && IsOnTheWay(step.From, dish)).Station);

    /// <summary>What a tap on a topping would do now: it takes the first plate that it fits.</summary>
    private (int From, int To) Change(Topping topping) =>
        Plates.Where(static plate => plate.isFull).Select(plate => Array.Find(topping.Steps, step => step.From == plate.IDFood)).FirstOrDefault(static step => step.From > 0);

    private bool IsOnTheWay(int from, int dish) => from == dish || Toppings.Any(t => Array.Exists(t.Topping.Steps, step => step.From == from && IsOnTheWay(step.To, dish)));

    /// <summary>Takes what is done, throws away what burnt, and cooks what will be asked for.</summary>
    private bool Tend(ItemClickBase station, List<int> wanted)
    {
        var kitchen = station.Kitchen;
        switch (station.Station)
        {
            case Pan when station._clock!.Burn:
                secondTap = station.RestaurantAction;
                return Tap(station);
            case Pan pan when station._clock!.isComplete:
                return Array.Exists(kitchen.Plates(pan.Plates).ToArray(), static plate => !plate.isFull) && Tap(station);
            case Ingredient food:
                var pans = kitchen.Stations(food.Pans).ToArray();
                var into = (Pan)pans[0].Station;
                var plates = kitchen.Plates(into.Plates).ToArray();
                var stock = pans.Count(static p => p._clock!.isNull) + plates.Count(static plate => plate.isFull);
                var isNeeded = stock < plates.Length || stock < wanted.Count(dish => IsOnTheWay(into.Dish, dish));
                return isNeeded && Array.Exists(pans, static p => !p._clock!.isNull) && Tap(station);
            default:
                return false;
        }
    }

    /// <summary>When every plate holds something that nobody wants, one has to go.</summary>
    private bool Clear(List<int> wanted)
    {
        var plates = Plates;
        if (wanted.TrueForAll(static dish => dish == Drinks.Dish) || plates.Exists(plate => !plate.isFull || wanted.Exists(dish => IsOnTheWay(plate.IDFood, dish)))) return false;
        var last = plates[^1];
        last.OnClickServe();
        secondTap = last.OnClickServe;
        return true;
    }

    private static bool Tap(ItemClickBase? station)
    {
        station?.RestaurantAction();
        return station is not null;
    }
}
