namespace Zestova.Game.Startup;

/// <summary>The pictures that a scene shows at once: they are made before it opens.</summary>
internal static class ScenePictures
{
    // Without a window nobody waits for them.
    public static IEnumerable<string> Of(int scene) => Window.Current is null ? [] : Folders(scene).SelectMany(Resources.List)
        .Where(static name => name.EndsWith(".picture", StringComparison.Ordinal) && !name.Contains('#', StringComparison.Ordinal)).Select(static name => name[..^".picture".Length]);

    private static string[] Folders(int scene) => scene switch
    {
        1 => ["map/", "ui/"],
        2 => ["map/", "ui/"],
        6 => [$"kitchen{Math.Max(1, GameSetting.IDRestaurant)}/", "people/"],
        _ => [],
    };
}
