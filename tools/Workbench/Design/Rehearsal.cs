using Zestova.Game.Kitchen;
using Zestova.Game.Startup.Tables;

namespace Zestova.Workbench.Design;

/// <summary>What a shift came to.</summary>
internal readonly record struct Outcome(int Coins, int Dishes, int Likes, int Hungry, int Burnt, bool KeptCondition)
{
    public int Of(int goal) => goal switch { Goals.Coins => Coins, Goals.Dishes => Dishes, _ => Likes };
}

/// <summary>
/// A level played on paper by a decent player: four seats, the pans and plates of the kitchen as it is upgraded, a tap
/// every half second, a slip now and then, and no knowledge of who comes next. It is quick and needs no kitchen to be built,
/// so that goals can be set by what players reach.
/// </summary>
internal sealed class Rehearsal(Restaurant at, int[] upgrades, TableGameplay level, IReadOnlyList<TableCusOrder> orders, bool hasTips)
{
    private const float Tick = 0.1f, WalkIn = 2, PayAndLeave = 1.7f, FirstGuest = 1.5f;

    private sealed class Guest(int[] dishes, float sits, float patience)
    {
        public readonly List<int> Due = [.. dishes];
        public readonly float Sits = sits;
        public float Patience = patience, Leaves = float.MaxValue;
        public int Tip;
    }

    /// <summary>The pans, cups or batch of a line, and what lies ready on its plates as sets of kitchen items.</summary>
    private sealed class Stove
    {
        public required Line Line;
        public required float[] Done;
        public required int Room;
        public required float Cook, Burn;
        public readonly List<int> Plates = [];
    }

    private readonly int[][] wanted = [.. orders.Select(Dishes)];
    private readonly List<Guest> guests = [];
    private Stove[] stoves = [];
    private Hands hands = new(0);
    private float now, lastServed;
    private int coins, dishes, likes, hungry, burnt, combo;
    private bool isBinUsed;

    public Outcome Play(int seed)
    {
        hands = new Hands(seed);
        stoves = [.. at.Lines.Where(IsAsked).Select(Open)];
        guests.Clear();
        (now, lastServed, coins, dishes, likes, hungry, burnt, combo, isBinUsed) = (0, -99, 0, 0, 0, 0, 0, 0, false);

        var free = hands.Pause();
        var waited = (float)level.TimeInit;
        var came = 0;
        for (; level.Mode == 1 ? now < level.CusNum : came < level.CusNum || guests.Count > 0; now += Tick)
        {
            if (now >= FirstGuest) waited += Tick;
            if (now >= FirstGuest && guests.Count < 4 && waited >= level.TimeInit && (level.Mode == 1 ? level.CusNum - now > 5 : came < level.CusNum))
            {
                guests.Add(new Guest(wanted[came < wanted.Length ? came : 1 + (came - 1) % (wanted.Length - 1)], now + WalkIn, level.TimeWait));
                waited -= level.TimeInit;
                came++;
            }
            Wait();
            if (now < free || !Act()) continue;
            free = now + hands.Pause();
        }
        var kept = level.Codition switch { Goals.NoBin => !isBinUsed, Goals.NoBurning => burnt == 0, Goals.NobodyLeaves => hungry == 0, _ => true };
        return new Outcome(coins, dishes, likes, hungry, burnt, kept);
    }

    private static int[] Dishes(TableCusOrder order) => [.. new[] { order.IdFood1, order.IdFood2, order.IdFood3 }.Where(dish => dish > 0)];

    private Stove Open(Line line)
    {
        var places = at.Places(line.Cooker, upgrades[line.Cooker]);
        return new Stove
        {
            Line = line,
            // 0 stands for a free pan; cups are full when the first guest sits.
            Done = new float[line.Way == Way.Batch ? 1 : places],
            Room = line.Holder == 0 ? places : at.Places(line.Holder, upgrades[line.Holder]),
            Cook = UpgradeTable.Cook(at, line.Cooker, upgrades[line.Cooker]),
            Burn = UpgradeTable.Burn(upgrades[line.Cooker]),
        };
    }

    private void Wait()
    {
        for (var i = guests.Count - 1; i >= 0; i--)
        {
            var guest = guests[i];
            if (guest.Due.Count > 0 && now >= guest.Sits && (guest.Patience -= Tick) <= 0) hungry++;
            if (guest.Patience <= 0 || now >= guest.Leaves) guests.RemoveAt(i);
        }
    }

    /// <summary>One tap, for whoever is in the greatest hurry. False when there is nothing to do.</summary>
    private bool Act()
    {
        guests.Sort((a, b) => a.Patience.CompareTo(b.Patience));
        foreach (var guest in guests)
        {
            if (now < guest.Sits) continue;
            foreach (var dish in guest.Due)
            {
                if (!Serve(guest, dish) && !Finish(dish)) continue;
                return true;
            }
        }
        return stoves.Any(Tend);
    }

    private bool Serve(Guest guest, int dish)
    {
        var stove = StoveOf(dish);
        if (stove.Line.Way == Way.Drink)
        {
            var cup = Array.FindIndex(stove.Done, done => done <= now);
            if (cup < 0) return false;
            stove.Done[cup] = now + stove.Cook;
        }
        else if (stove.Line.Way == Way.Oven)
        {
            // A pizza waits in its oven, and its plate is kept for it.
            var oven = Array.FindIndex(stove.Done, done => done > 0 && done <= now);
            var baked = oven < 0 ? -1 : stove.Plates.IndexOf(-Set(dish));
            if (baked < 0) return false;
            stove.Done[oven] = 0;
            stove.Plates.RemoveAt(baked);
        }
        else if (!stove.Plates.Remove(Set(dish)))
        {
            return false;
        }
        Pay(guest, dish);
        return true;
    }

    private void Pay(Guest guest, int dish)
    {
        guest.Due.Remove(dish);
        guest.Tip += Menu.Tip(at.Id, dish);
        combo = now - lastServed <= level.TimeCombo && combo < 8 ? combo + 1 : 1;
        lastServed = now;
        dishes++;
        coins += Price(dish) + (combo > 2 ? Curve.ComboCoins[combo - 3] : 0);
        if (guest.Due.Count > 0)
        {
            guest.Patience = MathF.Min(guest.Patience + level.ExtraTime, level.TimeWait);
            return;
        }
        likes += guest.Patience >= level.TimeWait / 2f ? 2 : 1;
        if (hasTips && guest.Patience >= level.TimeWait / 4f) coins += guest.Tip;
        guest.Leaves = now + PayAndLeave;
    }

    /// <summary>The next thing that belongs on a dish: a topping on a plate, or the pizza into the oven.</summary>
    private bool Finish(int dish)
    {
        var stove = StoveOf(dish);
        var wanted = Set(dish);
        var begun = stove.Plates.FindIndex(plate => plate > 0 && (plate & ~wanted) == 0);
        if (begun < 0) return false;
        if (stove.Plates[begun] == wanted)
        {
            var oven = stove.Line.Way == Way.Oven ? Array.IndexOf(stove.Done, 0) : -1;
            if (oven < 0) return false;
            stove.Done[oven] = now + stove.Cook;
            stove.Plates[begun] = -wanted;
            return true;
        }
        foreach (var item in Menu.Items(at.Id, dish))
        {
            if ((stove.Plates[begun] & 1 << item) != 0) continue;
            // Some toppings are cooked themselves.
            if (Array.Find(stoves, other => other.Line.Food == item) is { } other && !other.Plates.Remove(1 << item)) continue;
            stove.Plates[begun] |= 1 << item;
            return true;
        }
        return false;
    }

    /// <summary>Keeps a line going: takes what is done, throws away what burnt, starts what will be asked for.</summary>
    private bool Tend(Stove stove)
    {
        if (stove.Line.Way == Way.Drink) return false;
        var (done, first) = (stove.Done, First(stove));
        if (stove.Line.Way == Way.Oven)
        {
            if (stove.Plates.Count >= stove.Room || stove.Plates.Exists(plate => plate == first)) return false;
            stove.Plates.Add(first);
            return true;
        }
        for (var i = 0; i < done.Length; i++)
        {
            if (stove.Line.Way == Way.Pan && done[i] > 0 && now > done[i] + stove.Burn)
            {
                burnt++;
                isBinUsed = true;
                done[i] = 0;
                return true;
            }
            if (done[i] > 0 && done[i] <= now && stove.Plates.Count < stove.Room)
            {
                if (stove.Line.Way == Way.Batch) stove.Plates.AddRange(Enumerable.Repeat(first, stove.Room - stove.Plates.Count));
                else stove.Plates.Add(first);
                done[i] = 0;
                return true;
            }
        }
        var free = Array.IndexOf(done, 0);
        var busy = done.Count(time => time > 0);
        var stock = stove.Plates.Count + busy;
        var room = stove.Line.Way == Way.Batch ? stove.Plates.Count == 0 : stock < stove.Room || stock < guests.Sum(guest => guest.Due.Count(dish => Menu.Items(at.Id, dish).Contains(stove.Line.Food)));
        if (free < 0 || !room) return false;
        done[free] = now + stove.Cook;
        return true;
    }

    private bool IsAsked(Line line) => Array.Exists(wanted, order => Array.Exists(order, dish => Menu.Items(at.Id, dish).Contains(line.Food)));

    private Stove StoveOf(int dish)
    {
        var food = Menu.Items(at.Id, dish)[0];
        return Array.Find(stoves, stove => stove.Line.Food == food)!;
    }

    /// <summary>What comes out of a line before anything is put on top.</summary>
    private int First(Stove stove)
    {
        for (var dish = 1; ; dish++)
        {
            if (Menu.Items(at.Id, dish)[0] == stove.Line.Food) return Set(dish);
            if (dish == Menu.Count(at.Id)) return 1 << stove.Line.Food;
        }
    }

    private int Set(int dish)
    {
        var set = 0;
        foreach (var item in Menu.Items(at.Id, dish)) set |= 1 << item;
        return set;
    }

    private int Price(int dish)
    {
        var price = 0;
        foreach (var item in Menu.Items(at.Id, dish)) price += UpgradeTable.Price(at, item, upgrades[item]);
        return price;
    }
}
