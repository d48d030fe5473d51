namespace Zestova.Game.Data;

/// <summary>Daily features, events and rewards, as the content tables and the server tell them.</summary>
public static partial class GameSetting
{
    /// <summary>All tasks by group.</summary>
    public static Dictionary<int, List<TableDailyTask>> lstTaskAllGroup = [];

    /// <summary>There is news of the tournament: its screen may open by itself.</summary>
    public static bool isShowEvent;

    /// <summary>A mystery gift is being unpacked.</summary>
    public static bool checkClaimMysteryGift;

    /// <summary>Season points that a win of this shift brings.</summary>
    public static int PointPlusTag;

    /// <summary>Gems that an update brings for each open level of the current world.</summary>
    public static int ratioGemUpdate;

    /// <summary>Gems that a win of the chosen level pays for the star it is played for. A hard level pays more on top.</summary>
    public static int Bonus3Star;

    public static bool ShowHandButton = true;
}
