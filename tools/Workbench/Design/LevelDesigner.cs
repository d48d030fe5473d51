namespace Zestova.Workbench.Design;

/// <summary>A finished level, and what players take home from it on average.</summary>
internal sealed record Plan(TableGameplay Row, List<TableCusOrder> Orders, float Income);

/// <summary>Makes the levels of one restaurant by the rules in <see cref="Curve"/>.</summary>
internal sealed class LevelDesigner(Restaurant at)
{
    private const int Players = 100;
    private readonly Course course = new(at);

    // Later restaurants begin with what is left from the one before, and the second world with an empty purse.
    private int FirstCoins => at.Id == 1 ? Curve.FirstCoins : 0;

    public Restaurant Restaurant => at;

    public Course Course => course;

    public UpgradeTable Upgrades { get; } = new(at, new Course(at));

    /// <summary>All levels of the four tiers, by tier and level.</summary>
    public Dictionary<(int Tier, int Level), Plan> Design()
    {
        var plans = new Dictionary<(int, int), Plan>();
        for (var tier = 1; tier <= 4; tier++)
        {
            for (var level = at.First; level <= at.Last; level++)
            {
                plans[(tier, level)] = Make(level, tier, tier == 1 ? OnTheRoad() : Later(tier, level));
            }
        }
        return plans;

        int[] OnTheRoad() => Upgrades.Arrived(FirstCoins, plans.Values.Select(static plan => plan.Income * Curve.Invested));

        // For another star players come back when everything has arrived.
        int[] Later(int tier, int level) => Upgrades.Bought(
            FirstCoins + (Curve.Invested * plans.Where(plan => IsPlayedBefore(plan.Key, tier, level)).Sum(static plan => plan.Value.Income)),
            tier == 2 ? course.GroupEnd(level) : at.Last);
    }

    // First stars in order; a second star once the level's group is done, for the key that is missing there; third stars at the end.
    private bool IsPlayedBefore((int Tier, int Level) other, int tier, int level) => tier switch
    {
        2 => other.Tier == 1 && other.Level <= course.GroupEnd(level),
        _ => other.Tier < tier || other.Level < level,
    };

    private Plan Make(int level, int tier, int[] bought)
    {
        var luck = new Random((((Curve.Seed * 1000) + (at.World * 200) + level) * 5) + tier);
        var beat = course.Beat(level);
        // What was new on the first star no longer is.
        if (beat == Beat.New && tier > 1) beat = Beat.Usual;
        var kitchen = Needed(bought, level, tier);
        var orders = new Customers(at, course, level, tier, beat, luck).Orders(40);
        return Fit(Row(level, tier, beat), orders, kitchen, tier, beat);
    }

    /// <summary>The level's rules, without how busy it gets.</summary>
    private TableGameplay Row(int level, int tier, Beat beat)
    {
        var row = new TableGameplay
        {
            Level = level,
            Mode = beat == Beat.New || Overall(level) < Curve.FirstClock ? 0 : Turn(Curve.ModeTurns, level + tier),
            Type = Overall(level) < Curve.FirstOtherGoal || (beat == Beat.New && Overall(level) < Curve.FirstCondition) ? Goals.Coins : Turn(beat == Beat.New ? Curve.NewGoalTurns : Curve.GoalTurns, level + tier),
            Codition = beat is Beat.New or Beat.Breather || (beat == Beat.Finale && tier == 3) || Overall(level) < Curve.FirstCondition ? 0 : Turn(Curve.ConditionTurns, level + (3 * tier)),
            TimeWait = Curve.Patience(beat, tier, course.Way(level)),
            TimeCombo = Curve.Combo(tier),
            ExtraTime = Curve.PatienceBack(tier),
            RewardGem = Curve.Gems(tier),
            FlagHard = beat is Beat.Hard or Beat.Finale ? 1 : 0,
            GemRewardHard = beat switch { Beat.Hard => 1, Beat.Finale => 2, _ => 0 },
        };
        row.Boost = row.FlagHard == 0 ? -1 : row.Codition == Goals.NoBurning ? 1 : row.Type == Goals.Coins ? 3 : 6;
        return row;
    }

    /// <summary>Makes a level as hard as it should be: where everybody serves everybody guests get less patient, where too few keep up more so.</summary>
    private Plan Fit(TableGameplay row, List<TableCusOrder> orders, int[] kitchen, int tier, Beat beat)
    {
        var (overall, way, work) = (Overall(row.Level), course.Way(row.Level), Work(orders, kitchen));
        var seconds = Curve.Length(beat, overall, way);
        var isCalm = beat == Beat.New || (tier == 1 && overall < Curve.FirstClock);
        var (rush, isEased) = (Curve.Rush(beat, tier, overall, way), false);
        while (true)
        {
            row.TimeInit = Math.Max(2, (int)MathF.Round(work / rush));
            row.CusNum = row.Mode == 1 ? Math.Max(40, (int)MathF.Round(seconds / 5) * 5) : Math.Clamp((int)MathF.Round(seconds / row.TimeInit), 4, 29);
            row.TimeInit = Math.Min(row.TimeInit, Curve.LongestPause(overall));
            var guests = orders[..Math.Min(orders.Count, row.Mode == 1 ? (row.CusNum / row.TimeInit) + 3 : row.CusNum)];
            var (income, reached, most) = Rehearse(row, guests, kitchen, (int)(Players * Curve.Winners(beat, tier)), Curve.HasTips(at.World, row.Level, tier));
            var slowest = Slowest(row, guests, tier, beat);
            if (reached is null || slowest is null)
            {
                isEased = true;
                rush *= 0.93f;
                row.TimeWait++;
                // A rule that hardly anybody can keep, however calm it is, is none.
                if (rush < Curve.LeastRush) row.Codition = 0;
            }
            else if (!isCalm && !isEased && reached > most * Curve.MostOfAll(tier, isCalm) && row.TimeWait > Curve.LeastPatience(tier, overall))
            {
                rush = MathF.Min(rush * 1.05f, Curve.MostRush);
                row.TimeWait -= 2;
            }
            else
            {
                row.Goal = Round(MathF.Min(MathF.Min(reached.Value, slowest.Value), most * Curve.MostOfAll(tier, isCalm)) * Curve.Real(at.Id, way), row.Type == Goals.Coins);
                row.NeedToUpgrade = Names(kitchen, row.Type, guests);
                return new Plan(row, guests, income);
            }
        }
    }

    /// <summary>A level's number when both worlds are counted through.</summary>
    private int Overall(int level) => at.World == 1 ? level : GameData.TOTAL_LEVEL_WORLD1 + level;

    /// <summary>What so many of all players reach without breaking the level's rule, if so many can, and the most that there is to reach.</summary>
    private (float Income, int? Reached, float Most) Rehearse(TableGameplay row, List<TableCusOrder> guests, int[] kitchen, int winners, bool hasTips)
    {
        var rehearsal = new Rehearsal(at, kitchen, row, guests, hasTips);
        var outcomes = Enumerable.Range(0, Players).Select(rehearsal.Play).ToList();
        var kept = outcomes.Where(o => o.KeptCondition).Select(o => o.Of(row.Type)).OrderDescending().ToList();
        var most = outcomes.Max(o => o.Of(row.Type));
        return ((float)outcomes.Average(o => o.Coins), kept.Count < winners ? null : kept[winners - 1], most);
    }

    /// <summary>What the slowest player who is to win this star reaches in every other try with all that this kitchen can have by now; null when the level's rule breaks in more than one of four.</summary>
    private int? Slowest(TableGameplay row, List<TableCusOrder> guests, int tier, Beat beat)
    {
        var isRoad = course.KeyTier(row.Level) == tier;
        // Hard levels may ask for the best pans, others of the road don't.
        var best = (tier == 1 && beat is not (Beat.Hard or Beat.Finale)) || (tier > 1 && isRoad) ? 2 : 3;
        var kitchen = Enumerable.Range(0, at.ItemCount + 1).Select(item => item == 0 ? 1 : Math.Min(at.Top(item), best)).ToArray();
        var rehearsal = new Rehearsal(at, kitchen, row, guests, Curve.HasTips(at.World, row.Level, tier));
        var slowness = Curve.Slowest(beat, tier, isRoad);
        var kept = Enumerable.Range(0, Players / 5).Select(luck => rehearsal.Play(new Hands(luck, slowness))).Where(o => o.KeptCondition).Select(o => o.Of(row.Type)).OrderDescending().ToList();
        return kept.Count > Players / 7 ? kept[Players / 10] : null;
    }

    private static int Turn(int[] turns, int number) => turns[number % turns.Length];

    private static int Round(float goal, bool isCoins) => !isCoins || goal < 30 ? (int)goal : (int)goal / 5 * 5;

    /// <summary>Of what players own by now, the upgrades that matter most for what is ordered here.</summary>
    private int[] Needed(int[] bought, int level, int tier)
    {
        var served = Enumerable.Range(1, at.ItemCount).Where(item => course.Debut(item) <= level && bought[item] > 1);
        var kitchen = Enumerable.Repeat(1, bought.Length).ToArray();
        foreach (var item in served.OrderBy(at.IsFood).ThenByDescending(at.Value).Take(Curve.Upgrades(tier))) kitchen[item] = bought[item];
        return kitchen;
    }

    /// <summary>The upgrades that bring a level's goal nearer: for coins the better prices, best first; then pans, machines and plates that are needed there.</summary>
    private string Names(int[] kitchen, int goal, List<TableCusOrder> orders)
    {
        var dishes = orders.SelectMany(order => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }).Where(dish => dish > 0).ToList();
        var items = Enumerable.Range(1, kitchen.Length - 1).Where(item => kitchen[item] > 1).ToList();
        var foods = items.Where(item => at.IsFood(item) && goal == Goals.Coins && Ordered(item) > 0)
            .OrderByDescending(item => Ordered(item) * (UpgradeTable.Price(at, item, kitchen[item]) - at.Value(item)));
        var gear = items.Where(item => Array.Exists(at.Lines, line => (line.Cooker == item || line.Holder == item) && Ordered(line.Food) > 0));
        var names = foods.Concat(gear).Select(item => $"{item}_{kitchen[item]}").ToList();
        return names.Count > 0 ? string.Join(",", names) : "0";

        int Ordered(int food) => dishes.Count(dish => Menu.Items(at.Id, dish).Contains(food));
    }

    /// <summary>Seconds that a customer keeps the busiest part of the kitchen at work, the cook's hands included.</summary>
    private float Work(List<TableCusOrder> orders, int[] kitchen)
    {
        const float tap = 0.5f;
        var hands = 0f;
        var stoves = new float[at.Lines.Length];
        foreach (var dish in orders.SelectMany(order => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }).Where(dish => dish > 0))
        {
            var items = Menu.Items(at.Id, dish);
            for (var i = 0; i < stoves.Length; i++)
            {
                var line = at.Lines[i];
                if (!items.Contains(line.Food)) continue;
                stoves[i] += (UpgradeTable.Cook(at, line.Cooker, kitchen[line.Cooker]) + (2 * tap)) / (line.Way == Way.Arm ? 1 : at.Places(line.Cooker, kitchen[line.Cooker]));
                hands += line.Way is Way.Drink or Way.Arm ? tap : 2 * tap;
            }
            hands += items.Length * tap;
        }
        return Math.Max(hands, stoves.Max()) / orders.Count;
    }
}
