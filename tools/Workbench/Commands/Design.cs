using System.Diagnostics;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Commands;

/// <summary>Writes the tables that follow from a few rules: levels, orders, upgrades, keys. The rules are in Design/Curve.cs.</summary>
internal sealed class Design : ICommand
{
    public string Help =>
        "[RESTAURANT]: makes all levels, orders, upgrades and keys, or those of one restaurant, by the rules in tools/Workbench/Design/Curve.cs.";

    public int Run(string[] args)
    {
        var content = ContentFolder.Find();
        if (args.Length > 0)
        {
            if (!int.TryParse(args[0], out var restaurant) || restaurant < 1 || restaurant > Kitchens.All.Length) return ICommand.Misused;
            Easel.Start();
            var at = Kitchens.Of(restaurant);
            Write(content, new Dictionary<string, string> { [$"Upgrade{at.Id}"] = Upgrades(content, at), [$"ControlKey_{at.World}"] = Keys(at.World) });
            Write(content, Levels(at));
            return 0;
        }
        // Whatever is missing is said here, before anybody begins.
        Write(content, Tables(content));
        // A program plays one kitchen at a time.
        var designers = Kitchens.All.Select(static at => Process.Start(Path.Combine(AppContext.BaseDirectory, "Workbench"), ["design", $"{at.Id}"])).ToList();
        return designers.Max(static designer =>
        {
            designer.WaitForExit();
            return designer.ExitCode;
        });
    }

    private static void Write(ContentFolder content, IDictionary<string, string> tables)
    {
        foreach (var (table, text) in tables)
        {
            var file = $"tables/{table}.json";
            // Others may be reading what is right already.
            if (!content.Has(file) || content.Text(file) != text) File.WriteAllText(content.File(file), text);
        }
    }

    /// <summary>All but the levels.</summary>
    public static Dictionary<string, string> Tables(ContentFolder content)
    {
        var tables = Kitchens.All.ToDictionary(static at => $"Upgrade{at.Id}", at => Upgrades(content, at));
        for (var world = 1; world <= 2; world++) tables[$"ControlKey_{world}"] = Keys(world);
        foreach (var (missions, start) in new[] { (Table.Mission, Table.ProcessMission), (Table.Mission2, Table.ProcessMission2) })
        {
            tables[start.Name] = TableFile.List(content.Read(missions).Values.Select(mission => new ProcessMission { ID = mission.ID, Phase = mission.Phase }));
        }
        return tables;
    }

    private static string Upgrades(ContentFolder content, KitchenPlan at)
    {
        var upgrades = new UpgradeTable(at);
        var known = content.Read(Table.Upgrade(at.Id));
        return TableFile.KeyedLists(Enumerable.Range(1, at.ItemCount)
            .Select(item => (item, upgrades.Rows(item, known.GetValueOrDefault(item) is [{ NameItem.Length: > 0 } first, ..]
                ? first.NameItem
                : NewName($"Upgrade/Res{at.Id}Item{item}")))));

        string NewName(string term) =>
            content.Texts("English").GetValueOrDefault(term) ?? throw new InvalidDataException($"texts/English.json: there is no text \"{term}\"");
    }

    /// <summary>A restaurant's levels and orders, as the texts of their tables.</summary>
    private static Dictionary<string, string> Levels(KitchenPlan at)
    {
        var tables = new Dictionary<string, string>();
        var plans = new LevelDesigner(at).Design();
        for (var tier = 1; tier <= 4; tier++)
        {
            var levels = Enumerable.Range(at.First, at.Levels).Select(level => (level, Plan: plans[(tier, level)])).ToList();
            tables[$"GamePlay{at.Id}{tier}"] = TableFile.Keyed(levels.Select(l => (l.level, l.Plan.Row)));
            tables[$"Cus_Order{at.Id}{tier}"] = TableFile.KeyedLists(levels.Select(l => (l.level, l.Plan.Orders)));
        }
        return tables;
    }

    private static string Keys(int world) => TableFile.Keyed(
        from at in Kitchens.All
        where at.World == world
        let course = new Course(at)
        from level in Enumerable.Range(at.First, at.Levels)
        select (level, new TableControlKey
        {
            Level = level,
            Key = course.KeyTier(level),
            Card = Curve.CardTier(level, level - course.GroupStart(level) + 1),
        }));
}
