using System.Text.Json;
using Zestova.Game.Kitchen.Restaurants;
using Zestova.Game.WorldMap;
using Zestova.GameServer.Players;

namespace Zestova.Workbench.Check;

/// <summary>Levels, restaurants and gates without a place on their world's map, pictures that it lacks, and stars that the server wouldn't count.</summary>
internal sealed class MapRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var world in GameWorld.All)
        {
            var path = $"art/{MapPlan.Folder(world.Number)}/path.json";
            using var json = JsonDocument.Parse(content.Text(path));
            var plan = new MapPlan(world.Number, json.RootElement);
            if (plan.Levels.Count != world.Levels) yield return $"{path}: has places for {plan.Levels.Count} levels, but there are {world.Levels}";
            var pictures = plan.Places.ConvertAll(static place => place.Picture);
            foreach (var house in Restaurant.In(world.Number).Select(static at => MapPlan.House(at.Number)).Except(pictures))
                yield return $"{path}: has no place for {house}";
            foreach (var gate in Enumerable.Range(1, world.Levels).Select(level => Game.Progression.Gates.At(world.Number, level)).OfType<Opening>()
                .Where(static gate => gate.Restaurant == 0))
            {
                if (!plan.Places.Exists(place => place.Level == gate.Level)) yield return $"{path}: has no landmark for the gate at level {gate.Level}";
                if (!Plot.HasResidents(gate)) yield return $"Plot.cs: nobody moves in where world {world.Number}'s landmark of level {gate.Level} stood";
            }
            foreach (var picture in plan.Panels.Concat(pictures).Where(picture => !content.Has($"art/{picture}.svg")))
                yield return $"art/{picture}: is missing";
        }
        var stars = 3 * GameWorld.All.Sum(static world => world.Levels);
        if (Shown.MostStars != stars)
            yield return $"Shown.cs: a player can win {stars} stars, but the server counts up to {Shown.MostStars}";
    }
}
