namespace Zestova.Game.Startup;

/// <summary>The pictures that a scene shows at once: they are made before it opens.</summary>
internal static class ScenePictures
{
    private const string End = ".picture";

    public static IEnumerable<string> Of(int scene) => AreaDoor.AreaOf(scene) is > 0 and var area && Window.Current is not null
        ? AreaPlan.Of(area).Pictures(new AreaState(area))
        : In(Folders(scene));

    /// <summary>How large it shows them: one looks at a decoration area from a little farther away.</summary>
    public static float ZoomOf(int scene) => AreaDoor.AreaOf(scene) > 0 ? Camera2D.FirstZoom : 1;

    /// <summary>Those of the popups, which a new player's first shift opens without: they are made while the shift begins.</summary>
    public static void PrepareSoon(int scene)
    {
        if (scene == GameConstan.id_MainScene) _ = Pictures.Prepare(In(["ui/"]), App.Stage.View.Scale);
        if (AreaDoor.AreaOf(scene) > 0) _ = Pictures.Prepare(In(["ui/", "areas/"]), App.Stage.View.Scale);
    }

    // Without a window nobody waits for them. A map makes its ground itself, the nearest part first: it is large.
    private static IEnumerable<string> In(string[] folders) => Window.Current is null ? [] : folders.SelectMany(Resources.List).Distinct()
        .Where(static name => name.EndsWith(End, StringComparison.Ordinal) && !name.Contains('#', StringComparison.Ordinal) && !IsMapGround(name))
        .Select(static name => name[..^End.Length]);

    private static bool IsMapGround(string name) => name.StartsWith("map", StringComparison.Ordinal) && name.Contains("/panel-", StringComparison.Ordinal);

    private static string[] Folders(int scene) => scene switch
    {
        GameConstan.id_map1 => ["map/", "ui/"],
        GameConstan.id_map2 => ["map/", "map2/", "ui/"],
        // All kitchens have the first one's orders, dials and counters.
        GameConstan.id_MainScene => [$"kitchen{Math.Max(1, GameSetting.IDRestaurant)}/", "kitchen1/hud/", "people/"],
        _ => [],
    };
}
