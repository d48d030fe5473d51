namespace Zestova.Game.Data;

/// <summary>
/// Coins, gems and lives (see GameConstan.Lives.cs). Every change comes through here: it is stored, told to statistics and to the log, and raised on
/// the bus as <see cref="EventName.UpdateUI"/>. The game's own counters need none of that: they follow the balance.
/// </summary>
public static partial class GameConstan
{
    /// <summary>Coins of the current world, or of another one.</summary>
    public static int GetCoin(int? world = null) => DataManager.GetWorldmapCoins(world ?? GameSetting.IDWorldMap);

    /// <summary>Gives coins, or takes them: ask <see cref="GetCoin"/> first, a balance can go below 0.</summary>
    /// <param name="refresh">What the event says to others. The game leaves it out.</param>
    /// <param name="world">Another world than the current one.</param>
    public static void AddCoin(string changeType, string desc, string detail, int number, bool refresh = true, int? world = null)
    {
        // The publisher's log always names the world that the player is in.
        LogResource(changeType, desc, $"Coin_map{GameSetting.IDWorldMap}", number);
        DataManager.GetDataWorld(world ?? GameSetting.IDWorldMap).Coins += number;
        MyFirebaseTracking.SetUserProperties("PlayerCoins", GetCoin().ToString());
        MyFirebaseTracking.TrackCoinChange(changeType, desc, detail, number);
        EventDispatcher.Instance.Dispatch(EventName.UpdateUI, refresh);
    }

    public static int GetGem() => DataManager.m_DataCurrency.Gems;

    /// <summary>Gives gems, or takes them.</summary>
    /// <param name="refresh">What the event says to others. The game leaves it out.</param>
    public static void AddGem(string changeType, string desc, string detail, int number, bool refresh = true)
    {
        LogResource(changeType, desc, "Gem", number);
        if (number < 0) DataManager.m_DataCurrency.CostGem(-number);
        else DataManager.m_DataCurrency.AddGem(number);
        MyFirebaseTracking.SetUserProperties("PlayerGems1", GetGem().ToString());
        MyFirebaseTracking.TrackGemChange(changeType, desc, detail, number);
        EventDispatcher.Instance.Dispatch(EventName.UpdateUI, refresh);
    }

    /// <summary>Notes for the publisher what came to the player or was spent, and why.</summary>
    internal static void LogResource(string itemType, string itemId, string currency, int number)
    {
        if (number == 0) return;
        var level = GameData.OnGetLevel(GameSetting.IDWorldMap) + GameWorld.Now.LevelsBefore;
        DWHLog.Log.ResourceLog(level, number > 0 ? FlowType.Source : FlowType.Sink, itemType, itemId, currency, Math.Abs(number));
    }
}
