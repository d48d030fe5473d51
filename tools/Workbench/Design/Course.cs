namespace Zestova.Workbench.Design;

/// <summary>The order of things in a restaurant: when each food is first served, and what part each level plays.</summary>
internal sealed class Course
{
    private readonly KitchenPlan at;
    private readonly int gate;
    private readonly int[] foodDebuts;

    public Course(KitchenPlan at)
    {
        this.at = at;
        gate = GameWorld.Of(at.World)!.Gate;
        foodDebuts = new int[at.ItemCount + 1];
        // What opens together is still served one new thing at a time. Only whoever has run a kitchen before begins with two dishes:
        // one alone leaves the hands idle. In a new world the purse is empty and the pans stay bare for a while: there it is three.
        var dishes = Enumerable.Range(1, Menu.Count(at.Id)).OrderBy(Opens).ThenBy(dish => Menu.Items(at.Id, dish).Length);
        var (last, atOnce) = (0, at.Id == 1 ? 1 : at.First == 1 ? 3 : 2);
        foreach (var dish in dishes)
        {
            var news = Menu.Items(at.Id, dish).ToArray().Where(item => foodDebuts[item] == 0).ToArray();
            if (news.Length == 0) continue;
            last = Math.Max(Opens(dish), atOnce-- > 0 ? 0 : last + 1);
            foreach (var item in news) foodDebuts[item] = last;
        }
    }

    /// <summary>The level that first serves a food, or first needs a machine, pan or plate.</summary>
    public int Debut(int item) => at.IsFood(item) ? foodDebuts[item] : foodDebuts[at.Lines.First(line => line.Cooker == item || line.Holder == item).Food];

    public int DishDebut(int dish)
    {
        var debut = 0;
        foreach (var item in Menu.Items(at.Id, dish)) debut = Math.Max(debut, foodDebuts[item]);
        return debut;
    }

    public bool IsNew(int level) => Array.IndexOf(foodDebuts, level) > 0;

    public float Way(int level) => (level - at.First) / (float)(at.Last - at.First);

    public Beat Beat(int level)
    {
        if (IsNew(level)) return Design.Beat.New;
        if (IsFinale(level)) return Design.Beat.Finale;
        if (IsHard(level)) return Design.Beat.Hard;
        return IsFinale(level - 1) || IsHard(level - 1) ? Design.Beat.Breather : Design.Beat.Usual;
    }

    /// <summary>The first level of a level's group of levels: those between two gates.</summary>
    public int GroupStart(int level) => level < gate ? 1 : level - ((level - gate) % 10);

    public int GroupEnd(int level) => level < gate ? gate - 1 : Math.Min(GroupStart(level) + 9, at.Last);

    /// <summary>The star that brings a level's key.</summary>
    public int KeyTier(int level)
    {
        var start = GroupStart(level);
        return Curve.KeyTier(start < gate ? 1 : ((start - gate) / 10) + 2, level - start + 1);
    }

    private bool IsFinale(int level) => level >= at.First && level == GroupEnd(level);

    // Half a group before the finale, or the next level that serves nothing new.
    private bool IsHard(int level)
    {
        if (level < at.First) return false;
        var hard = GroupEnd(level) - 5;
        while (IsNew(hard)) hard++;
        return level == hard;
    }

    private int Opens(int dish)
    {
        var level = 0;
        foreach (var item in Menu.Items(at.Id, dish)) level = Math.Max(level, at.OpenLevel(Menu.Food(at.Id, item)));
        return level;
    }
}
