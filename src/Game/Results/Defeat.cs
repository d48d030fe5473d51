namespace Zestova.Game.Results;

/// <summary>What a lost or abandoned shift costs, and the ways out of it.</summary>
internal static class Defeat
{
    /// <summary>Takes what the shift costs, once: festival points, and a life unless lives are infinite. True when one was taken.</summary>
    public static bool TakeLife(string source)
    {
        if (GameManage.Phase == ShiftPhase.Lost) return false;
        GameManage.Phase = ShiftPhase.Lost;
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        FestivalFallsBack();
        if (GameSetting.CheckImmortalHeart())
        {
            // Today's task must not be impossible for hours.
            DailyTasks.Count(Deed.LoseLife);
            return false;
        }
        var hadOne = GameConstan.GetHeart() > 0;
        GameConstan.AddHeart(-1, source);
        return hadOne;
    }

    /// <summary>Back to the map from a level that was lost.</summary>
    public static void BackMap()
    {
        GameSetting.ShowCustomer_ads++;
        IShift.Now?.Leave();
    }

    /// <summary>Starts the level from the beginning, with its tables read anew.</summary>
    public static void StartAgain()
    {
        if (LevelStart.Choose(GameSetting.Num_Levels, GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel)) LevelStart.Play();
        else IShift.Now?.Leave(showsOffers: false);
    }

    /// <summary>Festival points that a defeat costs: the score goes back to the last gift that it had reached.</summary>
    public static int FestivalLoss => Festival.Score < Festival.Most ? Festival.Score - (Festival.Boxes.LastOrDefault(static box => box.IsReached)?.Points ?? 0) : 0;

    public static void FestivalFallsBack()
    {
        if (FestivalLoss is > 0 and var loss) DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Score - loss);
    }
}
