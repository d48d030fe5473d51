namespace Zestova.Game.Data;

/// <summary>Lives, as the start of a shift asks for them; what changes them is in <see cref="GameConstan"/>.</summary>
public static partial class GameSetting
{
    /// <summary>Whether a shift can begin.</summary>
    public static bool HasLife => CheckImmortalHeart() || GameConstan.GetHeart() > 0;

    /// <summary>Whether lives are infinite now. A period that is over is cleared away.</summary>
    public static bool CheckImmortalHeart()
    {
        var currency = DataManager.m_DataCurrency;
        var now = App.Clock.UtcNow;
        if (TryParseExactFormat(currency.TimeHeartInfinityAhead, out var ahead) && ahead <= now) (currency.TimeHeartInfinity, currency.TimeHeartInfinityAhead) = (currency.TimeHeartInfinityAhead, "");
        if (TryParseExactFormat(currency.TimeHeartInfinity, out var start))
        {
            // The clock was set back: what the player was given or has bought begins anew, and goes on as before once the clock is right again.
            if (start > now)
            {
                if (currency.TimeHeartInfinityAhead.Length == 0) currency.TimeHeartInfinityAhead = currency.TimeHeartInfinity;
                currency.TimeHeartInfinity = ConvertTimeToString(start = now);
            }
            if (now - start < TimeSpan.FromMinutes(DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART))) return true;
        }
        if (currency.TimeHeartInfinity.Length > 0) currency.TimeHeartInfinity = currency.TimeHeartInfinityAhead = "";
        DataUtils.DeleteKey(PlayerPrefKey.TIME_INFINITY_HEART);
        return false;
    }
}
