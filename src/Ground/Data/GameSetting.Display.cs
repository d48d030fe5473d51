namespace Zestova.Game.Data;

/// <summary>Sound, layout and languages.</summary>
public static partial class GameSetting
{
    /// <summary>How loud the map, the upgrade screen and each restaurant are.</summary>
    public static float VolumeMap, VolumeUpgrade, VolumeRes1, VolumeRes2, VolumeRes3, VolumeRes4, VolumeRes5, VolumeRes6, VolumeRes7, VolumeRes8;

    /// <summary>The window was wider than 2:1, or narrower than about 3:2, when the game started. Nothing in the game asks.</summary>
    public static bool isIphoneX, isSceneIPAD;

    public static int MaxSizeCamera = 100, MinSizeCamera = 5;

    /// <summary>The view has its usual size, the smallest one. Nothing in the game asks.</summary>
    public static bool isMinSizeCamera = true;

    /// <summary>The languages that the settings have listed. Nothing in the game asks.</summary>
    public static List<string> lstLanguage = [];

    /// <summary>1 for each language that is offered.</summary>
    public static Dictionary<string, int> Languages = [];

    /// <summary>Names and links of the screen with more games.</summary>
    public static List<string> LstAppName = [], LstLinkGoodglePlay = [];
}
