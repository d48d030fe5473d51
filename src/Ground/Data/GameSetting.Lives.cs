namespace Zestova.Game.Data;

/// <summary>Lives, as the start of a shift asks for them; what changes them is in <see cref="GameConstan"/>.</summary>
public static partial class GameSetting
{
    /// <summary>Whether a shift can begin.</summary>
    public static bool HasLife => CheckImmortalHeart() || GameConstan.GetHeart() > 0;

    /// <summary>How long lives stay infinite.</summary>
    public static Deadline InfiniteLives =>
        new(DataCurrency.InfiniteSince, Rest: TimeSpan.FromMinutes(DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART))) { Store = DataManager.m_DataCurrency };

    /// <summary>Whether lives are infinite now. A period that is over is cleared away.</summary>
    public static bool CheckImmortalHeart()
    {
        var currency = DataManager.m_DataCurrency;
        if (currency.TimeHeartInfinity.Length > 0)
        {
            // The clock was set back: what the player was given or has bought begins anew.
            if (!InfiniteLives.IsSet) InfiniteLives.Start();
            if (InfiniteLives.IsAhead) return true;
            currency.TimeHeartInfinity = "";
        }
        DataUtils.DeleteKey(PlayerPrefKey.TIME_INFINITY_HEART);
        return false;
    }
}
