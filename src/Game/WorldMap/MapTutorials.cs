namespace Zestova.Game.WorldMap;

/// <summary>Which of the map's tutorials belongs to the level that the player has reached.</summary>
public static class MapTutorials
{
    /// <summary>Starts at most one. False when none is due.</summary>
    public static bool Start() => MoreTutorialBase.Begin(Due());

    /// <summary>The one that is due, or none.</summary>
    public static TypeMoreTutorial Due()
    {
        var level = GameData.OnGetLevel(0);
        (bool IsHere, string Mark, TypeMoreTutorial Type)[] all = GameSetting.IDWorldMap == 2
            ?
            [
                (level == GameSetting.lvUnlockBoost_11 - GameData.TOTAL_LEVEL_WORLD1, PlayerPrefKey.TUTORIAL_BOOST_11, TypeMoreTutorial.TutorialBoot11),
                (level == 1 && Gates.IsOpen(5), PlayerPrefKey.TUTORIAL_NEW_COIN, TypeMoreTutorial.TutorialNewCoin),
            ]
            :
            [
                (level == 13, PlayerPrefKey.FREEBOOST_X2_COINS, TypeMoreTutorial.TutorialShop),
                (level == 7, PlayerPrefKey.TUTORIAL_BOOST_10, TypeMoreTutorial.TutorialCupcake),
                (level == 2, PlayerPrefKey.TUTORIAL_NEXT_LEVEL, TypeMoreTutorial.TutorialLevel2),
                (level == 4, PlayerPrefKey.TUTORIAL_HEART, TypeMoreTutorial.TutorialInfinityHeart),
                (level == GameSetting.lvUnlockBoost_5, PlayerPrefKey.TUTORIAL_BOOST_5, TypeMoreTutorial.TutorialBootPatience),
                (level == GameSetting.lvUnlockBoost_3, PlayerPrefKey.TUTORIAL_BOOST_3, TypeMoreTutorial.TutorialBoot3),
                (level == GameSetting.lvUnlockBoost_1, PlayerPrefKey.TUTORIAL_BOOST_1, TypeMoreTutorial.TutorialBoot1),
                (level == GameSetting.lvUnlockBoost_6, PlayerPrefKey.TUTORIAL_BOOST_6, TypeMoreTutorial.TutorialFastCooking),
                (level == GameSetting.lvUnlockBoost_26, PlayerPrefKey.TUTORIAL_BOOST_26, TypeMoreTutorial.TutorialBoot26),
                (level == GameSetting.LEVEL_UNLOCK_SOCIAL, PlayerPrefKey.TUTORIAL_SOCIAL, TypeMoreTutorial.TutorialSocial),
                (level == GameSetting.LEVEL_UNLOCK_DECORATE && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE), PlayerPrefKey.TUTORIAL_DECORATE_MAP, TypeMoreTutorial.TutorialDecorate),
            ];
        return Array.Find(all, static t => t.IsHere && !GameSetting.HasTutorial(t.Mark)).Type;
    }
}
