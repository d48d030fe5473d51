namespace Zestova.Game.WorldMap;

/// <summary>Which of the map's tutorials belongs to the level that the player has reached.</summary>
public static class MapTutorials
{
    private const int Never = int.MaxValue;

    /// <summary>The one that is due, or none.</summary>
    public static TypeMoreTutorial Due()
    {
        var level = GameData.OnGetLevel();
        return Array.Find(Of(GameSetting.IDWorldMap), tutorial => tutorial.Level == level && !GameSetting.HasTutorial(tutorial.Mark)).Type;
    }

    /// <summary>Notes all as seen that belong to levels before this one.</summary>
    public static void Skip(int world, int level)
    {
        foreach (var tutorial in Of(world).Where(tutorial => tutorial.Level < level)) DataManager.SetTutorial(tutorial.Mark, 1);
    }

    /// <summary>Whoever was faster than the chef gets his gifts all the same. False when he has them.</summary>
    public static bool GiveMissed()
    {
        var level = GameData.OnGetLevel();
        var gifts = Of(GameSetting.IDWorldMap)
            .Where(tutorial => tutorial.Level < level)
            .SelectMany(static tutorial => MoreTutorialBase.GiveWithoutWords(tutorial.Type)).ToArray();
        if (gifts.Length > 0) BoxReward2020.Show(gifts);
        return gifts.Length > 0;
    }

    /// <summary>Those of a world; where two belong to one level, the first one comes first.</summary>
    private static (int Level, string Mark, TypeMoreTutorial Type)[] Of(int world)
    {
        var boosters = BoosterLesson.All.Where(lesson => lesson.World == world).Select(static lesson => (lesson.Level, lesson.Mark, lesson.Type));
        return world == 2
            ? [.. boosters, (Gates.IsOpen(5) ? 1 : Never, PlayerPrefKey.TUTORIAL_NEW_COIN, TypeMoreTutorial.TutorialNewCoin)]
            :
            [
                (13, PlayerPrefKey.FREEBOOST_X2_COINS, TypeMoreTutorial.TutorialShop),
                (2, PlayerPrefKey.TUTORIAL_NEXT_LEVEL, TypeMoreTutorial.TutorialLevel2),
                (4, PlayerPrefKey.TUTORIAL_HEART, TypeMoreTutorial.TutorialInfinityHeart),
                .. boosters,
                (GameSetting.LEVEL_UNLOCK_SOCIAL, PlayerPrefKey.TUTORIAL_SOCIAL, TypeMoreTutorial.TutorialSocial),
                (GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) ? Never : GameSetting.LEVEL_UNLOCK_DECORATE,
                    PlayerPrefKey.TUTORIAL_DECORATE_MAP, TypeMoreTutorial.TutorialDecorate),
            ];
    }
}
