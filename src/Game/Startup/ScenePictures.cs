namespace Zestova.Game.Startup;

/// <summary>The pictures that a scene shows at once: they are made before it opens.</summary>
internal static class ScenePictures
{
    public static IEnumerable<string> Of(int scene) => In(Folders(scene));

    /// <summary>Those of the popups, which a new player's first shift opens without: they are made while the shift begins.</summary>
    public static void PrepareSoon(int scene)
    {
        if (scene == 6) _ = Pictures.Prepare(In(["ui/"]), App.Stage.View.Scale);
    }

    // Without a window nobody waits for them.
    private static IEnumerable<string> In(string[] folders) => Window.Current is null ? [] : folders.SelectMany(Resources.List)
        .Where(static name => name.EndsWith(".picture", StringComparison.Ordinal) && !name.Contains('#', StringComparison.Ordinal)).Select(static name => name[..^".picture".Length]);

    private static string[] Folders(int scene) => scene switch
    {
        1 => ["map/", "ui/"],
        2 => ["map/", "ui/"],
        6 => [$"kitchen{Math.Max(1, GameSetting.IDRestaurant)}/", "people/"],
        _ => [],
    };
}
