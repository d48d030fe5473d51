namespace Zestova.Game.WorldMap;

/// <summary>Which of the map's tutorials belongs to the level that the player has reached.</summary>
public static class MapTutorials
{
    /// <summary>Starts at most one. False when none is due.</summary>
    public static bool Start() => Due() is { } name && Begin is { } begin && begin(name);

    /// <summary>Plays a tutorial by name, and says whether it could. The tutorials set this once they are there.</summary>
    public static Func<string, bool>? Begin { get; set; }

    /// <summary>The name of the one that is due, or null.</summary>
    public static string? Due()
    {
        var level = GameData.OnGetLevel(0);
        (bool IsHere, string Mark, string Name)[] all = GameSetting.IDWorldMap == 2
            ?
            [
                (level == GameSetting.lvUnlockBoost_11 - GameData.TOTAL_LEVEL_WORLD1, PlayerPrefKey.TUTORIAL_BOOST_11, "TutorialBoot11"),
                (level == 1 && Gates.IsOpen(5), PlayerPrefKey.TUTORIAL_NEW_COIN, "TutorialNewCoin"),
            ]
            :
            [
                (level == 13, PlayerPrefKey.FREEBOOST_X2_COINS, "TutorialShop"),
                (level == 7, PlayerPrefKey.TUTORIAL_BOOST_10, "TutorialCupcake"),
                (level == 2, PlayerPrefKey.TUTORIAL_NEXT_LEVEL, "TutorialLevel2"),
                (level == 4, PlayerPrefKey.TUTORIAL_HEART, "TutorialInfinityHeart"),
                (level == GameSetting.lvUnlockBoost_3, PlayerPrefKey.TUTORIAL_BOOST_3, "TutorialBoot3"),
                (level == GameSetting.lvUnlockBoost_1, PlayerPrefKey.TUTORIAL_BOOST_1, "TutorialBoot1"),
                (level == GameSetting.lvUnlockBoost_6, PlayerPrefKey.TUTORIAL_BOOST_6, "TutorialFastCooking"),
                (level == GameSetting.lvUnlockBoost_26, PlayerPrefKey.TUTORIAL_BOOST_26, "TutorialBoot26"),
                (level == GameSetting.LEVEL_UNLOCK_SOCIAL, PlayerPrefKey.TUTORIAL_SOCIAL, "TutorialSocial"),
                (level == GameSetting.LEVEL_UNLOCK_DECORATE && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE), PlayerPrefKey.TUTORIAL_DECORATE_MAP, "TutorialDecorate"),
            ];
        return Array.Find(all, static t => t.IsHere && !GameSetting.HasTutorial(t.Mark)).Name;
    }
}
