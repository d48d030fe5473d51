namespace Zestova.Game.Data;

/// <summary>The season pass: points, and marks for what was bought, taken and played. <c>Season</c> names a step's, <c>SeasonStar</c> a level's.</summary>
public sealed class DataSeasonPass() : DataManagerBase("season_pass_1")
{
    public int SSP_POINT { get => GetInt("SSP_POINT", 0); set => SetInt("SSP_POINT", value); }

    /// <summary>"OK" once the paid row is bought.</summary>
    public string SSP_PURCHASE { get => GetString("SSP_PURCHASE", ""); set => SetString("SSP_PURCHASE", value); }

    /// <summary>When the season began (UTC).</summary>
    public string SSP_TIME_START { get => GetString("SSP_TIME_START", ""); set => SetString("SSP_TIME_START", value); }

    /// <summary>"OK" once what was left of an ended season is paid.</summary>
    public string SSP_CLAIMED_OUTTIME { get => GetString("SSP_CLAIMED_OUTTIME", ""); set => SetString("SSP_CLAIMED_OUTTIME", value); }
}
