namespace Zestova.Workbench.Check;

/// <summary>Walks both worlds from a new save to the last level: can every gate be opened, and every decoration be built?</summary>
internal sealed class Gates : IRule
{
    private const int FirstCards = 6;

    public IEnumerable<string> Find(ContentFolder content)
    {
        var cards = FirstCards;
        for (var world = 1; world <= 2; world++)
        {
            var rows = content.Read(world == 1 ? Table.ControlKey_1 : Table.ControlKey_2);
            var keys = 0;
            var last = GameData.TotalLevels(world);
            for (var level = 1; level <= last; level++)
            {
                // A key may take up to three stars.
                if (Game.Progression.Gates.At(world, level) is { } gate && keys < gate.Keys)
                    yield return $"tables/ControlKey_{world}.json: the gate at level {level} finds {keys} keys and stays closed";
                if (rows[level].Key is >= 1 and <= 3) keys++;
                if (rows[level].Card is >= 1 and <= 3) cards++;
            }
            if (keys < last) yield return $"tables/ControlKey_{world}.json: the end of the world asks for {last} keys, but there are {keys}";
            var table = world == 1 ? Table.Mission : Table.Mission2;
            var missions = content.Read(table);
            var cost = missions.Values.Sum(mission => mission.Card);
            if (cost > cards)
                yield return $"tables/{table.Name}.json: all decorations take {cost} cards, but the world brings {cards}";
            if (world == 1 && missions[1].Card > FirstCards)
                yield return $"tables/{table.Name}.json: the first decoration takes more cards than a new player has";
            cards -= cost;
        }
        if (cards > 3) yield return $"tables/{nameof(Table.Mission2)}.json: when all is built, {cards} cards are left; make decorations dearer";
    }
}
