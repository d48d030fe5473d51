namespace Zestova.Workbench.Check;

/// <summary>Boosters that would be introduced on a level where something else is: only one of the two would be seen.</summary>
internal sealed class BoosterLevels : IRule
{
    // Other lessons on the first world's map, and its end.
    private static readonly int[] taken = [2, 4, 5, 13, 22, GameWorld.All[0].Levels];
    private static readonly int[] introduced = [Booster.DoubleCoins, Booster.TurboStove, Booster.CoolPans, Booster.HelpingHand, Booster.EasyCombo];

    public IEnumerable<string> Find(ContentFolder content)
    {
        var rows = content.Read(Table.BoostShop);
        const string file = "tables/BoostShop.json";
        if (rows[Booster.Cupcake].LevelUnlock != 7) yield return $"{file}: the cupcake is introduced at level 7";
        int[] scripted = [.. BoosterLesson.All.Select(static lesson => lesson.Number), Booster.QuickService];
        foreach (var booster in scripted)
        {
            var level = rows[booster].LevelUnlock;
            var (world, number) = GameWorld.At(level);
            if (taken.Contains(level) || Game.Progression.Gates.At(world, number) is not null
                || scripted.Any(other => other != booster && rows[other].LevelUnlock == level))
            {
                yield return $"{file}: booster {booster} shares level {level} with something else";
            }
        }
        foreach (var booster in Booster.Numbers.Except(scripted).Where(number => rows[number].LevelUnlock > 1))
        {
            yield return $"{file}: booster {booster} comes with level {rows[booster].LevelUnlock}, but BoosterLesson has no lesson for it";
        }
        for (var i = 1; i < introduced.Length; i++)
        {
            if (rows[introduced[i - 1]].LevelUnlock > rows[introduced[i]].LevelUnlock)
                yield return $"{file}: booster {introduced[i - 1]} has to come before booster {introduced[i]}";
        }
        if (GameWorld.At(rows[Booster.EasyCombo].LevelUnlock).World == 1) yield return $"{file}: booster 11 belongs to the second world";
        foreach (var (id, row) in rows)
        {
            if (!row.IsOfUse) yield return $"{file}: booster {id} costs nothing";
        }
        var scripts = content.Read(Table.Tutorials).ConvertAll(script => script.Level);
        foreach (var booster in new[] { Booster.DeepBreath, Booster.QuickService })
        {
            var (world, level) = GameWorld.At(rows[booster].LevelUnlock);
            var script = TutorialsOfLevels.ScriptOf(world, level);
            if (!scripts.Contains(script)) yield return $"tables/Tutorials.json: no script at level {script} shows booster {booster}";
        }
    }
}
