using System.Text.RegularExpressions;
using Zestova.Game.Kitchen.Restaurants;

namespace Zestova.Workbench.Check;

/// <summary>Pictures and sounds that the game asks for by a name that nothing has.</summary>
internal sealed partial class Assets : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        string[] known =
        [
            .. KitchenItems.All.SelectMany(static item => Enumerable.Range(1, 3).Select(item.PictureAt)), .. Dishes(),
            .. MapButtons.All.Select(static button => $"map/button-{button.Name}"), .. Booster.Numbers.Select(static number => $"ui/icons/boost_{number}"),
        ];
        foreach (var name in known.Where(name => !IsPicture(name))) yield return $"art/{name}: is missing";
        // Names in the code; those put together from parts can't be looked up.
        var folders = Directory.EnumerateDirectories(content.File("art")).Select(Path.GetFileName).ToHashSet();
        foreach (var (file, picture) in content.InCode(Picture().Matches).Where(picture => folders.Contains(picture.Found.Groups[1].Value)))
        {
            if (picture.Value.Trim('"') is var name && !IsPicture(name)) yield return $"art/{name}: is missing, but {file} shows it";
        }
        foreach (var (file, sound) in content.InCode(Sound().Matches))
        {
            if (sound.Groups[1].Value is var name && !IsSound(name)) yield return $"sounds/{name}: is missing, but {file} plays it";
        }

        bool IsPicture(string name) => content.Has($"art/{name}.svg");

        bool IsSound(string name) => content.Has($"sounds/effects/{name}.json") || content.Has($"sounds/music/{name}.json");
    }

    private static IEnumerable<string> Dishes() =>
        from restaurant in Restaurant.All
        from dish in restaurant.Dishes
        from name in dish.Look.Split(' ', '|')
        from path in KitchenArt.Paths(restaurant.Number, name)
        select path;

    [GeneratedRegex("""(?<!//.*)"(\w+)/[^"{}]*[^"{}/-]"(?! \+)""")]
    private static partial Regex Picture();

    [GeneratedRegex("""(?:instance\.Play\(|public void \w+\(\) => Play\(|PlayOnce\(|\b(?:Sound|Clip) = |\n +Music = )"([^"{]+)""")]
    private static partial Regex Sound();
}
