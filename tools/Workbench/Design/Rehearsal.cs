namespace Zestova.Workbench.Design;

/// <summary>What a shift came to.</summary>
/// <param name="Idle">The share of time in which no tap was of any use.</param>
internal readonly record struct Outcome(int Coins, int Dishes, int Likes, int Hungry, int Burnt, float Idle, bool KeptCondition)
{
    public int Of(int goal) => goal switch { Goals.Coins => Coins, Goals.Dishes => Dishes, _ => Likes };
}

/// <summary>
/// A level played on paper by a decent player: four seats, the pans and plates of the kitchen as it is upgraded, one tap
/// at a time, a slip now and then, and no knowledge of who comes next. A hundred times quicker than the real shift, so that guests and
/// their patience can be set by what players reach; the tests see to it that both come to the same.
/// </summary>
internal sealed class Rehearsal(KitchenPlan at, int[] upgrades, TableGameplay level, IReadOnlyList<TableCusOrder> orders, bool hasTips)
{
    private const int BareBun = 0;

    /// <summary>Seconds from the door to each seat, in the order in which they are taken.</summary>
    private static readonly float[] ways = [2.1f, 3, 1.2f, 2];

    private const float Tick = 0.1f, PayAndLeave = 1.7f, FirstGuest = 1.5f;

    private sealed class Guest(int[] dishes, int seat, float sits, float patience)
    {
        public readonly int Seat = seat;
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

        /// <summary>What bakes in each oven.</summary>
        public required int[] Baking;

        /// <summary>Pans that have no plates of their own: what is done goes onto other dishes.</summary>
        public bool IsTopping => Line is { Way: Way.Pan, Holder: 0 };

        public bool IsDone(int place, float now) => Done[place] > 0 && Done[place] <= now;
    }

    private readonly int[][] wanted = [.. orders.Select(Dishes)];
    private readonly int[] comboCoins = Table.CoinCombo.Value.Coins;
    private readonly List<Guest> guests = [];
    private Stove[] stoves = [];
    private Hands hands = new(0);
    private float now, lastServed;
    private int coins, dishes, likes, hungry, burnt, combo;
    private bool isBinUsed;

    public Outcome Play(int seed) => Play(new Hands(seed));

    public Outcome Play(Hands player)
    {
        hands = player;
        stoves = [.. at.Lines.Where(IsAsked).Select(Open)];
        guests.Clear();
        (now, lastServed, coins, dishes, likes, hungry, burnt, combo, isBinUsed) = (0, -99, 0, 0, 0, 0, 0, 0, false);

        var free = hands.Pause();
        var waited = (float)level.TimeInit;
        var (came, idle) = (0, 0f);
        for (; level.Mode == 1 ? now < level.CusNum : came < level.CusNum || guests.Count > 0; now += Tick)
        {
            if (now >= FirstGuest) waited += Tick;
            // Nobody looks at an empty bar.
            if (!guests.Exists(static guest => guest.Due.Count > 0)) waited = MathF.Max(waited, level.TimeInit);
            if (now >= FirstGuest && guests.Count < 4 && waited >= level.TimeInit && (level.Mode == 1 ? level.CusNum - now > 5 : came < level.CusNum))
            {
                var seat = Array.FindIndex(ways, way => !guests.Exists(guest => ways[guest.Seat] == way));
                guests.Add(new Guest(wanted[came < wanted.Length ? came : 1 + ((came - 1) % (wanted.Length - 1))], seat, now + ways[seat], level.TimeWait));
                waited -= level.TimeInit;
                came++;
            }
            Wait();
            if (now < free) continue;
            if (Act()) free = now + hands.Pause();
            else idle += Tick;
        }
        var kept = level.Codition switch { Goals.NoBin => !isBinUsed, Goals.NoBurning => burnt == 0, Goals.NobodyLeaves => hungry == 0, _ => true };
        return new Outcome(coins, dishes, likes, hungry, burnt, idle / now, kept);
    }

    private static int[] Dishes(TableCusOrder order) => [.. new[] { order.IdFood1, order.IdFood2, order.IdFood3 }.Where(dish => dish > 0)];

    private Stove Open(Line line)
    {
        var places = at.Places(line.Cooker, upgrades[line.Cooker]);
        var cook = UpgradeTable.Cook(at, line.Cooker, upgrades[line.Cooker]);
        return new Stove
        {
            Line = line,
            // 0 stands for a free pan; cups begin to fill when the kitchen opens.
            Done = line.Way switch
            {
                Way.Batch => new float[1],
                Way.Drink => [.. Enumerable.Repeat((float)cook, places)],
                Way.Arm => [.. Enumerable.Range(1, places).Select(cup => (float)cook * cup)],
                _ => new float[places],
            },
            Baking = new int[places],
            Room = line.Holder == 0 ? places : at.Places(line.Holder, upgrades[line.Holder]),
            Cook = cook,
            Burn = UpgradeTable.Burn(upgrades[line.Cooker]),
        };
    }

    private void Wait()
    {
        foreach (var machine in stoves)
        {
            if (machine.Line.Way != Way.Batch || !machine.IsDone(0, now)) continue;
            while (machine.Plates.Count < machine.Room) machine.Plates.Add(First(machine));
            machine.Done[0] = 0;
        }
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
        var baking = stoves.Where(static stove => stove.Line.Way == Way.Oven).SelectMany(static stove => stove.Baking).ToList();
        foreach (var guest in guests)
        {
            if (now < guest.Sits) continue;
            foreach (var dish in guest.Due)
            {
                if (Serve(guest, dish)) return true;
                if (!baking.Remove(Set(dish)) && Finish(dish)) return true;
            }
        }
        return stoves.Any(Take) || stoves.Any(Prepare) || stoves.Any(stove => Start(stove, isAhead: false)) || stoves.Any(stove => Start(stove, isAhead: true));
    }

    private bool Serve(Guest guest, int dish)
    {
        var stove = StoveOf(dish);
        if (stove.Line.Way is Way.Drink or Way.Arm)
        {
            var cup = Array.FindIndex(stove.Done, done => done <= now);
            if (cup < 0) return false;
            stove.Done[cup] = (stove.Line.Way == Way.Arm ? MathF.Max(now, stove.Done.Max()) : now) + stove.Cook;
        }
        else if (stove.Line.Way == Way.Oven)
        {
            var oven = Array.IndexOf(stove.Baking, Set(dish));
            if (oven < 0 || !stove.IsDone(oven, now)) return false;
            stove.Done[oven] = stove.Baking[oven] = 0;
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
        coins += Price(dish) + (combo > 2 ? comboCoins[combo - 3] : 0);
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
            stove.Baking[oven] = wanted;
            stove.Plates.RemoveAt(begun);
            return true;
        }
        foreach (var item in Menu.Items(at.Id, dish))
        {
            if ((stove.Plates[begun] & (1 << item)) != 0) continue;
            if (Array.Find(stoves, other => other.Line.Food == item) is { } other && !TakeTopping(other, item)) continue;
            stove.Plates[begun] |= 1 << item;
            return true;
        }
        return false;
    }

    /// <summary>Some toppings are cooked, or cut, themselves.</summary>
    private bool TakeTopping(Stove stove, int item)
    {
        if (!stove.IsTopping) return stove.Plates.Remove(1 << item);
        var pan = Array.FindIndex(stove.Done, done => done > 0 && done <= now && now <= done + stove.Burn);
        if (pan >= 0) stove.Done[pan] = 0;
        return pan >= 0;
    }

    /// <summary>Lays buns or dough on every plate in advance.</summary>
    private static bool Prepare(Stove stove)
    {
        if (stove.Line.Way is not (Way.Bun or Way.Oven) || stove.Plates.Count >= stove.Room) return false;
        stove.Plates.Add(stove.Line.Way == Way.Bun ? BareBun : 1 << stove.Line.Food);
        return true;
    }

    /// <summary>Takes what is done, and throws away what burnt.</summary>
    private bool Take(Stove stove)
    {
        if (stove.Line.Way is Way.Drink or Way.Arm or Way.Batch) return false;
        for (var i = 0; i < stove.Done.Length; i++)
        {
            if (!stove.IsDone(i, now)) continue;
            if (now > stove.Done[i] + stove.Burn)
            {
                burnt++;
                isBinUsed = true;
            }
            else if (stove.IsTopping || stove.Line.Way == Way.Oven
                || (stove.Line.Way == Way.Bun ? !stove.Plates.Remove(BareBun) : stove.Plates.Count >= stove.Room))
            {
                continue;
            }
            else
            {
                stove.Plates.Add(First(stove));
            }
            stove.Done[i] = stove.Baking[i] = 0;
            return true;
        }
        return false;
    }

    /// <summary>Cooks what is asked for, or will be.</summary>
    private bool Start(Stove stove, bool isAhead)
    {
        if (stove.Line.Way is Way.Drink or Way.Arm or Way.Oven) return false;
        var free = Array.IndexOf(stove.Done, 0);
        if (free < 0 || !IsNeeded(stove, isAhead)) return false;
        stove.Done[free] = now + stove.Cook;
        return true;
    }

    private bool IsNeeded(Stove stove, bool isAhead)
    {
        if (stove.Line.Way == Way.Batch) return stove.Plates.Count < stove.Room;
        var stock = stove.Plates.Count(static plate => plate != BareBun) + stove.Done.Count(static time => time > 0);
        var isAsked = stock < guests.Sum(guest => guest.Due.Count(dish => Menu.Items(at.Id, dish).Contains(stove.Line.Food)));
        return stove.IsTopping ? isAsked : stock < stove.Room && (isAhead || isAsked);
    }

    private bool IsAsked(Line line) => Array.Exists(wanted, order => Array.Exists(order, dish => Menu.Items(at.Id, dish).Contains(line.Food)));

    private Stove StoveOf(int dish)
    {
        var food = Menu.Items(at.Id, dish)[0];
        return Array.Find(stoves, stove => stove.Line.Food == food)
            ?? throw new NotSupportedException($"LineOf in Kitchens.cs doesn't know the station that makes dish {dish} of restaurant {at.Id}");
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
