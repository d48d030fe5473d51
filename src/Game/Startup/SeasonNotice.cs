namespace Zestova.Game.Startup;

/// <summary>Looks on the way to the next scene whether the season pass has something to take.</summary>
public static class SeasonNotice
{
    /// <summary>There is a reward to take; the season pass's screen takes the notice back.</summary>
    public static bool isShownotice { get; set; }

    internal static void Check()
    {
        var season = DataManager.GetDataModel().dataSeasonPass;
        if (Has("SSP_CLAIM_FREE_") || (season.SSP_PURCHASE == "OK" && Has("SSP_CLAIM_BUY_"))) isShownotice = true;

        bool Has(string mark) => Enumerable.Range(0, PointSeasonPass.GetCurrentLevel() + 1).Any(level => season.GetString(mark + level).Length == 0);
    }
}
