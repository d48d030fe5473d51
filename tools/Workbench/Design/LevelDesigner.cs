using Zestova.Workbench.Play;

namespace Zestova.Workbench.Design;

/// <summary>A finished level, and what players take home from it on average.</summary>
internal sealed record Plan(TableGameplay Row, List<TableCusOrder> Orders, float Income);

/// <summary>Makes the levels of one restaurant by the rules in <see cref="Curve"/>.</summary>
/// <param name="every">Goals take the longest: whoever only compares some levels sets those of every fifth, say.</param>
internal sealed class LevelDesigner(KitchenPlan at, int every = 1)
{
    private const int Players = 100;
    private readonly Course course = new(at);
    private readonly UpgradeTable upgrades = new(at);

    /// <summary>All levels of the four tiers, by tier and level.</summary>
    public Dictionary<(int Tier, int Level), Plan> Design()
    {
        var plans = new Dictionary<(int, int), Plan>();
        for (var tier = 1; tier <= 4; tier++)
        {
            for (var level = at.First; level <= at.Last; level++)
            {
                var kitchens = Curve.Purses.Select(purse => tier == 1
                    ? OnTheRoad(purse.Part, FirstCoins(purse.Savings))
                    : Later(tier, level, purse.Part, FirstCoins(purse.Savings))).ToArray();
                // On the way in nobody has to buy anything.
                if (Curve.IsWayIn(tier, Overall(level))) kitchens[0] = upgrades.Arrived(0, []);
                plans[(tier, level)] = Make(level, tier, kitchens);
            }
        }
        return plans;

        // Each world has its own coins.
        int FirstCoins(int savings) => at.Id == 1 ? Curve.FirstCoins : at.First == 1 ? 0 : savings;

        int[] OnTheRoad(float part, int coins) => upgrades.Arrived(coins, plans.Values.Select(plan => plan.Income * part));

        // For another star players come back later.
        int[] Later(int tier, int level, float part, int coins) => upgrades.Arrived(
            coins, plans.Where(plan => IsPlayedBefore(plan.Key, tier, level)).Select(plan => plan.Value.Income * part));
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
            Mode = beat == Beat.New || Overall(level) < Curve.FirstClock ? 0 : Turn(Curve.ModeTurns(tier), level + tier),
            Type = Overall(level) < Curve.FirstOtherGoal || (beat == Beat.New && Overall(level) < Curve.FirstCondition)
                ? Goals.Coins
                : Turn(beat == Beat.New ? Curve.NewGoalTurns : Curve.GoalTurns, level + tier),
            Codition = beat is Beat.New or Beat.Breather || (beat == Beat.Finale && tier == 3) || Overall(level) < Curve.FirstCondition
                ? 0
                : Turn(Curve.ConditionTurns, level + (3 * tier)),
            TimeWait = Curve.Patience(beat, tier, Overall(level), course.Way(level)),
            TimeCombo = Curve.Combo(tier),
            ExtraTime = Curve.PatienceBack(tier),
            RewardGem = Curve.Gems(tier),
            FlagHard = beat is Beat.Hard or Beat.Finale ? 1 : 0,
            GemRewardHard = beat switch { Beat.Hard => 1, Beat.Finale => 2, _ => 0 },
        };
        // Against the clock quick hands are done at half time: the road's hard shifts end with the last guest.
        // Whoever is too slow for them comes back with better prices.
        if (IsHardRoad(row, tier)) (row.Mode, row.Type) = (0, Goals.Coins);
        // Without a clock sooner or later everybody has every dish.
        if (row.Mode == 0 && row.Type == Goals.Dishes && beat != Beat.New) row.Type = Goals.Coins;
        // Where the road is hard already, one guest lost may not lose the shift: for slow hands that is a wall.
        if (row.Codition == Goals.NobodyLeaves && row.FlagHard == 1 && IsRoad(level, tier)) row.Codition = 0;
        if (tier == 1 && Array.Exists(Curve.CoinLessons, booster => Table.BoostShop[booster].LevelUnlock == Overall(level))) row.Type = Goals.Coins;
        // What waits in its pan for a plate burns by bad luck.
        if (row.Codition == Goals.NoBurning
            && Array.Exists(at.Lines, line => line is { Way: Way.Pan, Holder: 0 } && course.Debut(line.Food) <= level))
        {
            row.Codition = 0;
        }
        return row;
    }

    /// <summary>Invites the guests: as seldom as quick hands still have enough to do, and where they never have, with larger orders.</summary>
    private List<TableCusOrder> Invite(TableGameplay row, int[] kitchen, int tier, Beat beat, Random luck)
    {
        var seconds = (int)MathF.Round(Curve.Length(beat, Overall(row.Level), course.Way(row.Level)) / 5) * 5;
        var trial = new TableGameplay { Mode = 1, CusNum = seconds, TimeWait = 60 };
        var orders = new List<TableCusOrder>();
        for (var size = Curve.OrderSize(beat, tier, course.Way(row.Level)); ; size += Curve.MoreDishes)
        {
            trial.TimeInit = 1;
            orders = Enumerable.Range(0, Curve.GuestLists).Select(_ => new Customers(at, course, row.Level, size, tier, beat, luck).Orders(60)).MinBy(Idle)!;
            if (Idle(orders) <= Curve.MostIdle || size >= Curve.LargestOrders || Overall(row.Level) < Curve.FirstUpgrade) break;
        }
        do trial.TimeInit++;
        while (trial.TimeInit <= Curve.LongestPause && Idle(orders) <= Curve.MostIdle);
        row.TimeInit = --trial.TimeInit;
        var dishes = orders.Average(static order => (order.IdFood2 > 0 ? 1 : 0) + (order.IdFood3 > 0 ? 1 : 0) + 1);
        row.CusNum = row.Mode == 1 ? Math.Max(40, seconds) : Math.Clamp((int)(Try(orders, 0.5f).Average(static outcome => outcome.Dishes) / dishes), 4, 29);
        return orders[..Math.Min(orders.Count, row.Mode == 1 ? (row.CusNum / row.TimeInit) + 3 : row.CusNum)];

        float Idle(List<TableCusOrder> list) => Try(list, 0).Average(static outcome => outcome.Idle);
        List<Outcome> Try(List<TableCusOrder> list, float slowness) => Outcomes(new Rehearsal(at, kitchen, trial, list, hasTips: false), slowness);
    }

    /// <summary>Makes a level as hard as it should be: guests get less patient where everybody serves all, more patient where too few keep the rule.</summary>
    private Plan Fit(TableGameplay row, int[][] kitchens, int tier, Beat beat, Random luck)
    {
        // The road is for all. Only for other stars guests lose their patience.
        var isRoad = IsRoad(row.Level, tier);
        var (poor, usual) = (kitchens[0], kitchens[1]);
        var guests = Invite(row, usual, tier, beat, luck);
        while (row.TimeInit > 1 && QuickHands().Average(static attempt => attempt.Idle) > Curve.MostReallyIdle) row.TimeInit--;
        for (var isEased = false; ;)
        {
            var outcomes = Enumerable.Range(0, Players).Select(On(usual).Play).ToList();
            var reached = Reached(outcomes.Select(Result), Curve.Winners(beat, tier));
            var slow = isRoad ? Reached(Outcomes(On(poor), Curve.SlowestHands(tier, Overall(row.Level))).Select(Result), Curve.SlowWinners(beat)) : reached;
            if (reached == 0 || slow == 0)
            {
                isEased = true;
                row.TimeWait += 2;
                // A rule that hardly anybody can keep, however patient the guests are, is none.
                if (row.TimeWait > Curve.MostPatience) row.Codition = 0;
            }
            else if (!isRoad && !isEased && reached > outcomes.Max(Result) * Curve.MostOfAll(beat == Beat.New)
                && row.TimeWait > Curve.LeastPatience(tier, Overall(row.Level)))
            {
                row.TimeWait -= 2;
            }
            else
            {
                // More than what just suffices: one guest lost is the shift lost.
                if (row.Codition == Goals.NobodyLeaves) row.TimeWait += Curve.Grace;
                // The fewer guests slow hands lose, the nearer a goal for all comes to what quick ones reach.
                while (IsHardRoad(row, tier) && row.TimeWait < Curve.MostPatience && SlowHands().Average(static outcome => outcome.Hungry) > Curve.MostHungry)
                    row.TimeWait += 2;
                if (row.Level % every == 0) SetGoal(row, guests, kitchens, tier, beat);
                row.NeedToUpgrade = Names(kitchens[2], row, guests);
                // Only now it is known whether the level keeps its rule.
                row.Boost =
                    row.FlagHard == 0 ? -1
                    : row.Codition == Goals.NoBurning ? Booster.CoolPans
                    : row.Type == Goals.Coins ? Booster.DoubleCoins
                    : Booster.TurboStove;
                return new Plan(row, guests, (float)outcomes.Average(static outcome => outcome.Coins));
            }
        }

        IEnumerable<Attempt> QuickHands() => Enumerable.Range(0, 4)
            .Select(player => LevelPlayer.Try(at.Id, row, tier, new Hands(player, 0), usual, new Draft(guests, upgrades.Table)));
        List<Outcome> SlowHands() => Outcomes(On(usual), Curve.SlowestHands(tier, Overall(row.Level)));
        Rehearsal On(int[] kitchen) => new(at, kitchen, row, guests, Curve.HasTips(at.World, row.Level, tier));
        int Result(Outcome outcome) => outcome.KeptCondition ? outcome.Of(row.Type) : 0;
    }

    /// <summary>What can be reached is tried in the real kitchen.</summary>
    private void SetGoal(TableGameplay row, List<TableCusOrder> guests, int[][] kitchens, int tier, Beat beat)
    {
        row.Goal = 1;
        var isRoad = IsRoad(row.Level, tier);
        var results = Results(kitchens[1]);
        var goal = MathF.Min(Reached(results, Curve.Winners(beat, tier)), results.Max() * Curve.MostOfAll(beat == Beat.New));
        // More pans are more to do at once: people may reach less with them. Nobody comes poor for a third star.
        foreach (var kitchen in kitchens.Skip(tier == 3 ? 1 : 0).Reverse().DistinctBy(static kitchen => string.Concat(kitchen)))
        {
            results = Results(kitchen, isRoad ? Curve.SlowestHands(tier, Overall(row.Level)) : 0.5f);
            var share = !isRoad ? Curve.MiddleWinners(tier) : kitchen == kitchens[0] ? Curve.PoorWinners(beat, Overall(row.Level)) : Curve.SlowWinners(beat);
            goal = MathF.Min(goal, Reached(results, isRoad && results.Count(static result => result > 0) < results.Count * Curve.Careful ? 1 : share));
        }
        // With the kitchen that the level asks for. The quickest may earn a little less than others: combos break while nobody waits.
        if (tier == 3 && Results(kitchens[2], 0).FindAll(static result => result > 0) is { Count: > 0 } quickest)
            goal = MathF.Min(goal, Reached(quickest, Curve.QuickWinners));
        row.Goal = Round(goal, row.Type == Goals.Coins);
        if (row.Goal > 0) return;
        // The level's rule is too much for too many.
        row.Codition = 0;
        SetGoal(row, guests, kitchens, tier, beat);

        List<int> Results(int[] kitchen, float? slowness = null) => [.. Enumerable.Range(0, Curve.Tries(isRoad))
            .Select(player =>
                LevelPlayer.Try(at.Id, row, tier, new Hands(player, slowness), kitchen, new Draft(guests, upgrades.Table)) is { IsWon: true } attempt
                    ? (int)attempt.Goal
                    : 0)];
    }

    /// <summary>The first stars lead on, and the second ones that bring a key.</summary>
    private bool IsRoad(int level, int tier) => tier == 1 || course.KeyTier(level) == tier;

    private static bool IsHardRoad(TableGameplay row, int tier) => tier == 1 && row.FlagHard == 1;

    /// <summary>A level's number when both worlds are counted through.</summary>
    private int Overall(int level) => GameWorld.Of(at.World)!.LevelsBefore + level;

    private static List<Outcome> Outcomes(Rehearsal rehearsal, float slowness) =>
        [.. Enumerable.Range(0, Players / 4).Select(luck => rehearsal.Play(new Hands(luck, slowness)))];

    /// <summary>What such a share of players reaches; 0 when too few keep the level's rule.</summary>
    private static int Reached(IEnumerable<int> results, float share)
    {
        var all = results.OrderDescending().ToList();
        return all[Math.Min((int)(all.Count * share), all.Count - 1)];
    }

    private static int Turn(int[] turns, int number) => turns[number % turns.Length];

    private static int Round(float goal, bool isCoins) => !isCoins || goal < 30 ? (int)goal : (int)goal / 5 * 5;

    /// <summary>The upgrades that bring a level's goal nearer: for coins the better prices, best first; then the pans, machines and plates it needs.</summary>
    private string Names(int[] kitchen, TableGameplay row, List<TableCusOrder> orders)
    {
        var dishes = orders.SelectMany(order => new[] { order.IdFood1, order.IdFood2, order.IdFood3 }).Where(dish => dish > 0).ToList();
        var items = Enumerable.Range(1, kitchen.Length - 1).Where(item => kitchen[item] > 1).ToList();
        var foods = items.Where(item => at.IsFood(item) && row.Type == Goals.Coins && Ordered(item) > 0).OrderByDescending(Gain).ToList();
        var gear = items.Where(item => Array.Exists(at.Lines, line => (line.Cooker == item || line.Holder == item) && Ordered(line.Food) > 0));
        // The first lesson is about pans, and a price that brings next to nothing is advised last.
        var best = foods.Where(item => Overall(row.Level) > Curve.FirstUpgrade && Gain(item) > row.Goal * Curve.LeastHelp);
        var names = best.Concat(gear).Concat(foods).Distinct().Select(item => $"{item}_{kitchen[item]}").ToList();
        return names.Count > 0 ? string.Join(",", names) : "0";

        int Gain(int food) => Ordered(food) * (UpgradeTable.Price(at, food, kitchen[food]) - at.Value(food));
        int Ordered(int food) => dishes.Count(dish => Menu.Items(at.Id, dish).Contains(food));
    }
}
