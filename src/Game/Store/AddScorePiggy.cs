namespace Zestova.Game.Store;

/// <summary>
/// Won levels fill the piggy bank while its round runs. A round ends when it is bought or its time is over; a new one
/// begins with the next chapter of levels. (The map starts its time: <see cref="OfferTimes"/>.)
/// </summary>
public sealed class AddScorePiggy : SingletonPersistent<AddScorePiggy>
{
    protected override void Created()
    {
        base.Created();
        if (Instance == this) this.Listen(EventName.WinLevel, static (_, result) => AddPiggyBankPoint(((WinResult)result!).Stage));
    }

    private static void AddPiggyBankPoint(int stage)
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_PIGGY_BANK) return;
        if (stage == 1 && IsNewChapter && (DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY) || OfferTimes.Piggy.IsOver)) ResetKeyPiggy();
        var isKnown = GameData.OnGetLevel() >= GameSetting.LEVEL_UNLOCK_PIGGY_BANK || DataManager.GetLevelStage(1, GameSetting.LEVEL_UNLOCK_PIGGY_BANK) > 1;
        if (isKnown) DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "oK");
        if (!DataUtils.HasKey(PlayerPrefKey.UNLOCK_PIGGY) || DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY) || !OfferTimes.Piggy.IsAhead) return;

        var gems = DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT);
        var rules = Table.PiggyData.Value;
        var more = Math.Min(gems < rules.GemPiggyMin ? rules.GemColPiggy1 : rules.GemColPiggy2, rules.GemPiggyMax - gems);
        if (more <= 0) return;
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, gems + more);
        // The map lets them fly into its button.
        (GameSetting.GemCollectPiggy, GameSetting.CollectPiggy) = (more, true);
    }

    private static bool IsNewChapter => GameSetting.IDWorldMap == 1 ? GameSetting.Num_Levels is 11 or 31 or 61 : GameSetting.Num_Levels is 1 or 31 or 61 or 91;

    private static void ResetKeyPiggy()
    {
        foreach (var key in (ReadOnlySpan<string>)
        [
            PlayerPrefKey.BUY_PIGGY, PlayerPrefKey.GEMPIGGYBANK_COLLECT, PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK,
            PlayerPrefKey.OPEN_PIGGY_MIN, PlayerPrefKey.OPEN_PIGGY_MAX,
        ])
        {
            DataUtils.DeleteKey(key);
        }
    }
}
