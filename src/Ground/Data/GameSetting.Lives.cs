namespace Zestova.Game.Data;

public static partial class GameSetting
{
    /// <summary>Whether a shift can begin.</summary>
    public static bool HasLife => CheckImmortalHeart() || GameConstan.GetHeart() > 0;

    /// <summary>Why the next booster, life or coin is given or taken, for the log; set before each.</summary>
    public static string TypeItemOrvane = "";

    /// <summary>Whether lives are infinite now. A period that is over is cleared away.</summary>
    public static bool CheckImmortalHeart()
    {
        var currency = DataManager.m_DataCurrency;
        if (TryParseExactFormat(currency.TimeHeartInfinity, out var start))
        {
            var now = App.Clock.UtcNow;
            // The clock was set back: what the player was given or has bought begins anew.
            if (start > now) currency.TimeHeartInfinity = ConvertTimeToString(start = now);
            if (now - start < TimeSpan.FromMinutes(DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART))) return true;
        }
        if (currency.TimeHeartInfinity.Length > 0) currency.TimeHeartInfinity = "";
        DataUtils.DeleteKey(PlayerPrefKey.TIME_INFINITY_HEART);
        return false;
    }

    /// <summary>Levels of the worlds before the current one.</summary>
    public static int MaxlevelPass() => IDWorldMap switch
    {
        2 => GameData.TOTAL_LEVEL_WORLD1,
        3 => GameData.TOTAL_LEVEL_WORLD1 + GameData.TOTAL_LEVEL_WORLD2,
        _ => 0,
    };

    /// <summary>Where the player is, for the log.</summary>
    public static string ItemIdOrvaneSDK() => STATUSGAME switch
    {
        STATUSGAME.SceneDecorate => "Decorate_",
        STATUSGAME.SceneGamePlay => "GamePlay_",
        _ => "Map_",
    };
}
