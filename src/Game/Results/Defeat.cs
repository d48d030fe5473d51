namespace Zestova.Game.Results;

/// <summary>What a lost shift costs, and the ways out of it. A won one is settled by <see cref="WinResult"/>.</summary>
internal static class Defeat
{
    private static readonly Known<bool> hasTakenLife = new(Until.NextShift);

    /// <summary>Takes all that the shift costs, the first time that it is asked, and tells whether a life was among it.</summary>
    /// <param name="isLeft">The player has left for the map.</param>
    public static bool Charge(bool isLeft = false)
    {
        if (GameManage.Phase == ShiftPhase.Lost) return hasTakenLife.Now;
        GameManage.Phase = ShiftPhase.Lost;
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        EventPoints.Lose(isLeft);
        hasTakenLife.Now = TakeLife(isLeft ? "PauseGame" : "LevelFailed");
        if (!isLeft)
        {
            GameSetting.CountLose++;
            GameSetting._showSP++;
            LevelRecord.CountForAds();
        }
        LevelRecord.Write(isLeft ? "GPause" : "GFail", GameSetting.StarPlayedFor, LevelStatus.Fail);
        return hasTakenLife.Now;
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

    private static bool TakeLife(string source)
    {
        if (GameSetting.CheckImmortalHeart())
        {
            // Today's task must not be impossible for hours.
            Deeds.Count(Deed.LoseLife);
            return false;
        }
        var hadOne = GameConstan.GetHeart() > 0;
        GameConstan.AddHeart(-1, source);
        return hadOne;
    }
}
