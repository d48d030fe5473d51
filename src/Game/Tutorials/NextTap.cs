namespace Zestova.Game.Tutorials;

/// <summary>What to tap next for a dish: itself, else what turns another into it, else a pan, else what goes into one, else burnt food in the way.</summary>
public static class NextTap
{
    /// <summary>
    /// The thing to tap, or null; then also whether there is nothing to say until the player taps, or to look again in a moment.
    /// Nobody looks again for a glass that still fills.
    /// </summary>
    public static (Node? Target, bool IsLast) Find(ManageRestarant kitchen, int dish)
    {
        if (dish < 1 || dish > Menu.Count(kitchen.Restaurant)) return (null, true);
        if (dish == Drinks.Dish)
        {
            return (kitchen.LstItemClick.SelectMany(static station => station.Lstclock)
                .FirstOrDefault(static cup => cup.Phase == ClockPhase.Done)?.Node, true);
        }

        var ways = WaysTo(kitchen, dish);
        foreach (var (want, topping) in ways)
        {
            if (kitchen.lstStorage.Find(plate => plate.isFull && plate.IDFood == want) is { } plate) return (topping ?? plate.Node, true);
        }
        var found = ways.Select(want => Cook(kitchen, want.Dish)).FirstOrDefault(static target => target is not null);
        return (found, found is not null);
    }

    /// <summary>A dish to throw away, because all plates for a wanted one hold what nobody waits for; else null.</summary>
    public static Node? InTheWay(ManageRestarant kitchen, IEnumerable<int> orders)
    {
        if (GameSetting.Condition_Level == Goals.NoBin) return null;
        var useful = orders.SelectMany(dish => WaysTo(kitchen, dish)).Select(static want => want.Dish).ToHashSet();
        foreach (var station in kitchen.LstItemClick)
        {
            if (station.Station is not Pan pan || !useful.Contains(pan.Dish)) continue;
            var plates = kitchen.Plates(pan.Plates).ToArray();
            if (plates.Length > 0 && plates.All(plate => plate.isFull && !useful.Contains(plate.IDFood))) return plates[0].Node;
        }
        return null;
    }

    // From the dish back to what it is made of, each with the topping that makes the next step; the last step first.
    private static List<(int Dish, Node? Topping)> WaysTo(ManageRestarant kitchen, int dish)
    {
        var wanted = new List<(int Dish, Node? Topping)> { (dish, null) };
        for (var i = 0; i < wanted.Count; i++)
        {
            foreach (var station in kitchen.LstItemClick.AsEnumerable().Reverse())
            {
                if (station is not { Station: Topping top, Node.IsAwake: true }) continue;
                foreach (var (from, to) in top.Steps)
                {
                    if (to == wanted[i].Dish) wanted.Add((from, station.Node));
                }
            }
        }
        return wanted;
    }

    private static Node? Cook(ManageRestarant kitchen, int dish)
    {
        foreach (var station in kitchen.LstItemClick)
        {
            if (station.Station is Pan pan && pan.Dish == dish) return Fry(kitchen, pan);
            if (station.Station is Pieces pieces && pieces.Dish == dish) return Take(kitchen.Station(pieces.Machine.Place));
        }
        return null;
    }

    private static Node? Fry(ManageRestarant kitchen, Pan pan)
    {
        var pans = kitchen.Stations(pan.Pans);
        if (First(pans, ClockPhase.Done) is { } done) return done;
        if (kitchen.FreePlate(pan.Plates) is null) return null;
        if (First(pans, ClockPhase.Empty) is not null)
            return kitchen.LstItemClick.Find(station => station.Station is Ingredient raw && raw.Pans == pan.Pans)?.Node;
        // Where nothing may be thrown away a hint would cost the level.
        return GameSetting.Condition_Level == Goals.NoBin ? null : First(pans, ClockPhase.Burnt);
    }

    private static Node? First(ReadOnlySpan<ItemClickBase> pans, ClockPhase phase)
    {
        foreach (var pan in pans)
        {
            if (pan._clock?.Phase == phase) return pan.Node;
        }
        return null;
    }

    // A piece that is ready, or the machine if it stands idle.
    private static Node? Take(ItemClickBase machine) => machine._clock!.Ready ?? (machine._clock.Phase == ClockPhase.Empty ? machine.Node : null);
}
