namespace Zestova.Game.WorldMap;

/// <summary>The first world: the pier, the harbour and the boardwalk.</summary>
[Scene(GameConstan.id_map1, "Map1")]
public sealed class Map1() : WorldMapScene(1)
{
    [State("new")]
    private static void New() => PlayedUpTo(1);

    [State("level 14")]
    private static void Level14() => PlayedUpTo(14);

    [State("restaurant due")]
    private static void Due() => PlayedUpTo(16);

    [State("lives lost")]
    private static void LivesLost()
    {
        PlayedUpTo(14);
        GameConstan.AddHeart(-3, "");
    }

    [State("endless lives")]
    private static void EndlessLives()
    {
        PlayedUpTo(14);
        GameConstan.AddInfinityHeart(180);
    }

    [State("after a win")]
    private static void AfterWin()
    {
        PlayedUpTo(13);
        ComeFrom(12);
        GameSetting.isShowKey = GameSetting.isShowCard = GameSetting.isEffect3star = true;
        DataManager.SetLevelStage(1, 12, 3);
    }

    [State("restaurant opens")]
    private static void Opens()
    {
        PlayedUpTo(16);
        ComeFrom(15);
    }

    [State("sight wakes up")]
    private static void SightWakesUp()
    {
        PlayedUpTo(26);
        ComeFrom(25);
    }

    [State("level 5")]
    private static void Level5() => LivelyDay(5);

    [State("level 15")]
    private static void Level15() => LivelyDay(15);

    [State("level 25")]
    private static void Level25() => LivelyDay(25);

    [State("level 50")]
    private static void Level50() => PlayedUpTo(50);

    [State("level 60")]
    private static void Level60() => LivelyDay(60);

    [State("friends")]
    private static void Friends()
    {
        LivelyDay(25);
        GameSetting.lstInfoFriends = new[] { ("Olivia", 21, 2), ("Leo", 23, 1), ("Mia", 25, 2), ("Noah", 24, 1) }
            .ToDictionary(
                static friend => friend.Item1,
                static friend => new InfoFriends(friend.Item2, friend.Item1, 40, $"{friend.Item2}", avatar_id: friend.Item3));
    }

    [State("videos rest")]
    private static void VideosRest()
    {
        LivelyDay(60);
        while (VideoLadder.IsOpen) VideoLadder.PayNext();
        while (FreeVideos.GiftsLeft > 0) FreeVideos.CountGift();
        DataUtils.SetInt(PlayerPrefKey.ADS_FREECOINS, 99);
    }

    [State("christmas")]
    private static void Christmas()
    {
        PlayedUpTo(50);
        GameSetting.OpenNoel = 1;
    }

    [State("end")]
    private static void End() => LivelyDay(GameData.TotalLevels(1));
}
