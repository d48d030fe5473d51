namespace Zestova.Game.Kit;

/// <summary>Each world has coins of its own. These are the pictures of the coin that the player earns and pays with now.</summary>
public static class CoinPicture
{
    public static string Icon => In(GameSetting.IDWorldMap);

    /// <summary>A few of them: what guests leave on the bar.</summary>
    public static string Tips => GameSetting.IDWorldMap <= 1 ? "ui/icons/boost_3" : "ui/icons/coins-2";

    /// <summary>Larger, for kitchens and goals.</summary>
    public static string Goal => Of("kitchen1/hud/goal-coin");

    /// <summary>For the plate of a counter.</summary>
    public static string Counter => Of("map/counter-coin");

    /// <summary>The coin of another world.</summary>
    public static string In(int world) => world <= 1 ? "ui/icons/coin" : "ui/icons/coin-2";

    private static string Of(string first) => GameSetting.IDWorldMap <= 1 ? first : first + "-2";
}
