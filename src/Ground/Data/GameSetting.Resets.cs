namespace Zestova.Game.Data;

/// <summary>What begins anew with a shift and with a day.</summary>
public static partial class GameSetting
{
    /// <summary>A shift begins: nothing is earned, used or broken yet. One that was left or begun again brings nothing to the next.</summary>
    public static void ResetDataGameplay() => Until.NextShift.Comes();

    public static void ResetAddScoreBoost() => used.Now = new();

    public static void ResetCountUsingBoost() => offered.Now = new();

    /// <summary>A new day: free spins, videos and offers are there again.</summary>
    public static void ResetVariableNewDay()
    {
        foreach (var key in App.Preferences.Keys.Where(static key => PlayerPrefKey.OwnerOf(key) == Owner.Day).ToArray()) DataUtils.DeleteKey(key);
        DataManager.m_DataDecorate.NumAdsDecoMissionWatched = 0;
    }
}
