namespace Zestova.Game.Results;

/// <summary>What a lost or abandoned shift costs, and the ways out of it.</summary>
internal static class Defeat
{
    /// <summary>Takes the life that the shift costs, once, unless lives are infinite. True when one was taken.</summary>
    public static bool TakeLife(string source)
    {
        if (GameSetting.isGameLose) return false;
        GameSetting.isGameLose = true;
        if (GameSetting.CheckImmortalHeart()) return false;
        var hadOne = GameConstan.GetHeart() > 0;
        GameConstan.AddHeart(-1, source);
        return hadOne;
    }

    /// <summary>Back to the map from a level that was lost.</summary>
    public static void BackMap()
    {
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        GameSetting.ResetGP();
        GameSetting.ShowCustomer_ads++;
        FestivalFallsBack();
        IShift.Now?.Leave();
    }

    /// <summary>Starts the level from the beginning, with its tables read anew.</summary>
    public static void StartAgain()
    {
        if (LevelStart.Choose(GameSetting.Num_Levels, GameSetting.isPlayLevelExtra)) LevelStart.Play(GameSetting.isPlayLevelExtra);
        else IShift.Now?.Leave(showsOffers: false);
    }

    /// <summary>The festival's score goes back to the last gift that it had reached.</summary>
    public static void FestivalFallsBack()
    {
        if (ConnectDB.FoodFestData_ is not { } festival) return;
        var score = DataUtils.GetInt(PlayerPrefKey.SCORE_FOODFEST);
        var kept = score < festival.Point1 ? 0 : score < festival.Point2 ? festival.Point1 : score < festival.Point3 ? festival.Point2 : score;
        if (kept != score) DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, kept);
    }
}
