using Zestova.Game.Kitchen.Restaurants;
using Zestova.Workbench.Design;

namespace Zestova.Workbench.Check;

/// <summary>
/// Numbers of a restaurant that are left out or given twice: tables, texts and saves would mean something else by them.
/// And trays without a place, or that never come.
/// </summary>
internal sealed class RestaurantNumbers : IRule
{
    public IEnumerable<string> Find(ContentFolder content) => Restaurant.All.SelectMany(restaurant => Find(content, restaurant));

    internal static IEnumerable<string> Find(ContentFolder content, Restaurant restaurant)
    {
        var file = $"{restaurant.GetType().Name}.cs";
        if (!Array.Exists(Kitchens.All, at => at.Id == restaurant.Number))
            yield return $"{file}: Kitchens.cs lacks restaurant {restaurant.Number}, so nobody designs or checks its levels";
        if (!restaurant.Items.Select(static item => item.Id).SequenceEqual(Enumerable.Range(1, restaurant.Items.Count)))
        {
            yield return $"{file}: what can be upgraded has to be numbered from 1 to {restaurant.Items.Count}";
        }
        if (!restaurant.Dishes.Take(restaurant.Count).Select(static dish => dish.Number).SequenceEqual(Enumerable.Range(1, restaurant.Count)))
        {
            yield return $"{file}: what is sold has to be numbered from 1 to {restaurant.Count}";
        }
        foreach (var dish in restaurant.Dishes.CountBy(static dish => dish.Number).Where(static dish => dish.Value > 1))
            yield return $"{file}: dish {dish.Key} is there twice";
        foreach (var point in restaurant.Stations.CountBy(static station => station.Pos).Where(static point => point.Value > 1))
        {
            yield return $"{file}: two stations are called {point.Key}";
        }
        foreach (var food in restaurant.Stations.Select(static station => station.Opens)
            .Concat(restaurant.Plates.Select(static row => row.Food))
            .Distinct().Except([0, .. restaurant.Foods]))
        {
            yield return $"{file}: Foods lacks {food}, so what comes with it is never shown";
        }
        var layout = $"art/kitchen{restaurant.Number}/layout.json";
        foreach (var station in restaurant.Stations.Where(station => !content.Text(layout).Contains($"\"{station.Place}\"", StringComparison.Ordinal)))
        {
            yield return $"{layout}: has no place for \"{station.Place}\"";
        }
        foreach (var kind in restaurant.Items.Select(static item => item.Served).Append(restaurant.WinAchievement)
            .Where(kind => kind > 0 && !content.Read(Table.Achievement).ContainsKey(kind)))
        {
            yield return $"tables/Achievement.json: has no row {kind}, which {file} counts towards";
        }
    }
}
