namespace Zestova.Game.Results;

/// <summary>What a won shift has brought. All of it is paid and saved in one step, before the first star is shown.</summary>
/// <param name="Stage">The stars that the level has now.</param>
/// <param name="Food">Coins for dishes alone; <see cref="Coins"/> holds tips and combos, too.</param>
/// <param name="HasStar">The level has won a star that it didn't have.</param>
public sealed record WinResult(int Stage, int Coins, int Food, int Combo, int Tips, int Gems, bool HasKey, bool HasCard, bool HasStar)
{
    private const string Level = "Win level";

    /// <summary>What features add to a win: a picture and how much. They listen to <see cref="EventName.WinLevel"/>, pay, and say so here.</summary>
    public List<(string Icon, int Amount)> More { get; } = [];

    /// <summary>Settles the shift that has just been won. Call it once for each.</summary>
    public static WinResult Pay()
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        var before = DataManager.GetLevelStage(world, level);
        var stage = Math.Min(3, before + 1);
        GameSetting.CountWin++;
        GameSetting.ShowAdsLose = 0;
        GameSetting.Num_LevelsTmp = level;
        GameSetting._showRate++;
        GameSetting._showSP++;
        DataUtils.SetInt(PlayerPrefKey.NUMBER_WIN_ADS, DataUtils.GetInt(PlayerPrefKey.NUMBER_WIN_ADS) + 1);

        var (hasKey, hasCard) = SetKeyPrefsGameWin.SetKeyPrefs(stage);
        CountWin(stage);
        var result = new WinResult(
            stage, GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Coins_Combo, GameSetting.Coins_Tip,
            GameSetting.Bonus3Star + GameSetting.RewardHardLevel, hasKey, hasCard, stage > before);
        // Whoever plays a bonus level plays for the event's points.
        if (GameSetting.IsBonusLevel) result = result with { Coins = 0, Food = 0, Combo = 0, Tips = 0 };
        else GameConstan.AddCoin("RewardWin", Level, "win level", result.Coins);
        if (result.Gems > 0) GameConstan.AddGem("GameWin", "Bonus_Level", "Bonus_Level", result.Gems);
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, result);
        // After the season, which notes this win.
        if (GameSetting.isPlayLevelExtra) ForgetExtraLevel();

        GameSetting.SetlevelKey();
        LevelRecord.Write("GWin", stage, LevelStatus.Pass);
        LevelRecord.CountForAds();
        MyFirebaseTracking.TrackLevelGamewin(result.Coins - result.Combo - result.Tips, result.Combo, result.Tips);
        return result;
    }

    private static void CountWin(int stage)
    {
        if (stage == 3)
        {
            Deeds.Count(Deed.WinThirdStar);
            // An extra shift brings no star: the map has none to show.
            GameSetting.isEffect3star = !GameSetting.isPlayLevelExtra;
        }
        if (!GameSetting.BurnDaily) Deeds.Count(Deed.WinWithoutBurning);
        Deeds.Count(Deed.WinLevel);
        Achievements.CountWin();
    }

    /// <summary>The restaurant draws another extra level, which can bring season points again.</summary>
    private static void ForgetExtraLevel()
    {
        ManageLevelExtras._idlevelExtraRes.Remove(GameSetting.IDRestaurant);
        SeasonStar.Chosen.Forget();
    }
}
