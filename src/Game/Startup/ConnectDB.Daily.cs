namespace Zestova.Game.Startup;

/// <summary>The content tables, once they are loaded.</summary>
public static partial class ConnectDB
{
    /// <summary>The three gifts for finished daily tasks, by set; each day draws one set.</summary>
    public static Dictionary<int, List<GiftBoxDaily>> tableGiftDailyTask = [];

    /// <summary>Goals and gems by kind of achievement, 1 to the number of rows.</summary>
    public static Dictionary<int, TableAchievement> tableAchievement = [];
}
