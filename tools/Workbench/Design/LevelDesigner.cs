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
                var kitchens = Curve.Invested.Select(part => tier == 1 ? OnTheRoad(part) : Later(tier, level, part));
                plans[(tier, level)] = Make(level, tier, [.. kitchens]);
            }
        }
        return plans;

        int[] OnTheRoad(float part) => Upgrades.Arrived(FirstCoins, plans.Values.Select(plan => plan.Income * part));

        // For another star players come back when everything has arrived.
        int[] Later(int tier, int level, float part) => Upgrades.Bought(
            FirstCoins + (part * plans.Where(plan => IsPlayedBefore(plan.Key, tier, level)).Sum(static plan => plan.Value.Income)),
            tier == 2 ? course.GroupEnd(level) : at.Last);
    }

    // First stars in order; a second star once the level's group is done, for the key that is missing there; third stars at the end.
    private bool IsPlayedBefore((int Tier, int Level) other, int tier, int level) => tier switch
    {
        2 => other.Tier == 1 && other.Level <= course.GroupEnd(level),
        _ => other.Tier < tier || other.Level < level,
    };

    private Plan Make(int level, int tier, int[][] kitchens)
    {
        var luck = new Random((((Curve.Seed * 1000) + (at.World * 200) + level) * 5) + tier);
        var beat = course.Beat(level);
        // What was new on the first star no longer is.
        if (beat == Beat.New && tier > 1) beat = Beat.Usual;
        return Fit(Row(level, tier, beat), kitchens, tier, beat, luck);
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
        // Where the road is hard already, one guest lost may not lose the shift: for slow hands that is a wall.
        if (row.Codition == Goals.NobodyLeaves && row.FlagHard == 1 && IsRoad(level, tier)) row.Codition = 0;
        // What waits in its pan for a plate burns by bad luck.
        if (row.Codition == Goals.NoBurning && Array.Exists(at.Lines, line => line is { Way: Way.Pan, Holder: 0 } && course.Debut(line.Food) <= level)) row.Codition = 0;
        row.Boost = row.FlagHard == 0 ? -1 : row.Codition == Goals.NoBurning ? 1 : row.Type == Goals.Coins ? 3 : 6;
        return row;
    }

    /// <summary>Invites the guests: of several lists the one that leaves quick hands the least time to rest, and as seldom as they may come without ever leaving the bar empty.</summary>
    private List<TableCusOrder> Invite(TableGameplay row, int[] kitchen, int tier, Beat beat, Random luck)
    {
        var seconds = (int)MathF.Round(Curve.Length(beat, Overall(row.Level), course.Way(row.Level)) / 5) * 5;
        var trial = new TableGameplay { Mode = 1, CusNum = seconds, TimeInit = Curve.LongestPause, TimeWait = 60 };
        var orders = Enumerable.Range(0, Curve.GuestLists).Select(_ => new Customers(at, course, row.Level, tier, beat, luck).Orders(40)).MinBy(list => Try(list, 0).Average(static outcome => outcome.Idle))!;
        while (trial.TimeInit > 2 && Try(orders, 0).Average(static outcome => outcome.Empty) > Curve.MostEmpty) trial.TimeInit--;
        row.TimeInit = trial.TimeInit;
        var dishes = orders.Average(static order => (order.IdFood2 > 0 ? 1 : 0) + (order.IdFood3 > 0 ? 1 : 0) + 1);
        row.CusNum = row.Mode == 1 ? Math.Max(40, seconds) : Math.Clamp((int)(Try(orders, 0.5f).Average(static outcome => outcome.Dishes) / dishes), 4, 29);
        return orders[..Math.Min(orders.Count, row.Mode == 1 ? (row.CusNum / row.TimeInit) + 3 : row.CusNum)];

        List<Outcome> Try(List<TableCusOrder> list, float slowness) => Outcomes(new Rehearsal(at, kitchen, trial, list, hasTips: false), slowness);
    }

    /// <summary>Makes a level as hard as it should be: where everybody serves everybody guests get less patient, where too few keep the rule more so.</summary>
    private Plan Fit(TableGameplay row, int[][] kitchens, int tier, Beat beat, Random luck)
    {
        var overall = Overall(row.Level);
        // The road is for all. Only for other stars guests lose their patience.
        var isRoad = IsRoad(row.Level, tier);
        var guests = Invite(row, kitchens[^1], tier, beat, luck);
        for (var isEased = false; ;)
        {
            var rehearsals = kitchens.Select(kitchen => new Rehearsal(at, kitchen, row, guests, Curve.HasTips(at.World, row.Level, tier))).ToList();
            var outcomes = Enumerable.Range(0, Players).Select(player => rehearsals[player % rehearsals.Count].Play(player)).ToList();
            var most = outcomes.Max(outcome => outcome.Of(row.Type)) * Curve.MostOfAll(tier, beat == Beat.New);
            var reached = Reached(outcomes, row.Type, Curve.Winners(beat, tier));
            var slow = Reached([.. rehearsals.SelectMany(rehearsal => Outcomes(rehearsal, isRoad ? 1 : Curve.Middle))], row.Type, isRoad ? Curve.SlowWinners(beat) : Curve.MiddleWinners);
            if (reached is null || slow is null)
            {
                isEased = true;
                row.TimeWait += 2;
                // A rule that hardly anybody can keep, however patient the guests are, is none.
                if (row.TimeWait > Curve.MostPatience) row.Codition = 0;
            }
            else if (!isRoad && !isEased && reached > most && row.TimeWait > Curve.LeastPatience(tier, overall))
            {
                row.TimeWait -= 2;
            }
            else
            {
                // More than what just suffices: one guest lost is the shift lost.
                if (row.Codition == Goals.NobodyLeaves) row.TimeWait += Curve.Grace;
                row.Goal = Round(MathF.Min(MathF.Min(reached.Value, slow.Value), most) * Curve.Real(at.Id, course.Way(row.Level)), row.Type == Goals.Coins);
                row.NeedToUpgrade = Names(kitchens[0], row.Type, guests);
                return new Plan(row, guests, (float)outcomes.Average(static outcome => outcome.Coins));
            }
        }
    }

    /// <summary>The first stars lead on, and the second ones that bring a key.</summary>
    private bool IsRoad(int level, int tier) => tier == 1 || course.KeyTier(level) == tier;

    /// <summary>A level's number when both worlds are counted through.</summary>
    private int Overall(int level) => at.World == 1 ? level : GameData.TOTAL_LEVEL_WORLD1 + level;

    private static List<Outcome> Outcomes(Rehearsal rehearsal, float slowness) => [.. Enumerable.Range(0, Players / 4).Select(luck => rehearsal.Play(new Hands(luck, slowness)))];

    /// <summary>What such a share of players reaches without breaking the level's rule, if so many keep it.</summary>
    private static int? Reached(List<Outcome> outcomes, int goal, float share)
    {
        var kept = outcomes.Where(static outcome => outcome.KeptCondition).Select(outcome => outcome.Of(goal)).OrderDescending().ToList();
        var last = (int)(outcomes.Count * share);
        return kept.Count > last ? kept[last] : null;
    }

    private static int Turn(int[] turns, int number) => turns[number % turns.Length];

    private static int Round(float goal, bool isCoins) => !isCoins || goal < 30 ? (int)goal : (int)goal / 5 * 5;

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
}
