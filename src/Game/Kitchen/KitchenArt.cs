using System.Text.RegularExpressions;

namespace Zestova.Game.Kitchen;

/// <summary>Finds a kitchen's pictures. A name may ask for the level of a kitchen item: "bread_{7}" is "bread_2" while item 7 has level 2.</summary>
public static partial class KitchenArt
{
    public static string Path(int restaurant, string name) => Folder(restaurant) + AtLevel(restaurant, name);

    /// <summary>All pictures that a name can ask for.</summary>
    internal static IEnumerable<string> Paths(int restaurant, string name) => Level().Match(name) is { Success: true } item
        ? Enumerable.Range(1, GameConstan.MaxUpgrade).SelectMany(level => Paths(restaurant, name.Replace(item.Value, $"{level}", StringComparison.Ordinal)))
        : [Folder(restaurant) + name];

    public static string Folder(int restaurant) => restaurant == 1 ? "kitchen1/Donut/" : $"kitchen{restaurant}/pictures/";

    public static string Figure(int restaurant, string name) => (restaurant == 1 ? "kitchen1/" : $"kitchen{restaurant}/figures/") + AtLevel(restaurant, name);

    private static string AtLevel(int restaurant, string name) => name.Contains('{', StringComparison.Ordinal)
        ? Level().Replace(name, item => $"{DataManager.GetItemUpgradeData(restaurant, int.Parse(item.ValueSpan[1..^1]))}")
        : name;

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Level();
}
