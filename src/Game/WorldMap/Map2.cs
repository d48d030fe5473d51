namespace Zestova.Game.WorldMap;

/// <summary>The second world: by train through a city of boulevards, sunny fields, a valley in the Alps and the hills of the south.</summary>
[Scene(GameConstan.id_map2, "Map2")]
public sealed class Map2() : WorldMapScene(2)
{
    [State("arrival")]
    private static void Arrival() => PlayedUpTo(1, 2);

    [State("new")]
    private static void New()
    {
        PlayedUpTo(1, 2);
        Gates.Open(Gates.Of(5)!);
        Gates.GiftsWaiting = 0;
    }

    [State("level 5")]
    private static void Level5() => LivelyDay(5, 2);

    [State("sight wakes up")]
    private static void SightWakesUp()
    {
        PlayedUpTo(21, 2);
        ComeFrom(20);
    }

    [State("restaurant due")]
    private static void Due() => PlayedUpTo(61, 2);

    [State("level 60")]
    private static void Level60() => LivelyDay(60, 2);

    [State("level 75")]
    private static void Level75() => PlayedUpTo(75, 2);

    [State("end")]
    private static void End() => LivelyDay(GameData.TotalLevels(2), 2);
}
