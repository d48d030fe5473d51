namespace Zestova.Game.Data;

/// <summary>Sound, layout and languages.</summary>
public static partial class GameSetting
{
    public static bool isEnableMusic, isEnableSound;

    /// <summary>How loud the map, the upgrade screen and each restaurant are.</summary>
    public static float VolumeMap, VolumeUpgrade, VolumeRes1, VolumeRes2, VolumeRes3, VolumeRes4, VolumeRes5, VolumeRes6, VolumeRes7, VolumeRes8;

    public static bool isIphoneX;

    /// <summary>The window is narrow.</summary>
    public static bool isSceneIPAD;

    public static int MaxSizeCamera = 100, MinSizeCamera = 5;
    public static bool isMinSizeCamera;

    public static List<string> lstLanguage = [];

    /// <summary>1 for each language that is offered.</summary>
    public static Dictionary<string, int> Languages = [];

    /// <summary>Names and links of the screen with more games.</summary>
    public static List<string> LstAppName = [], LstLinkGoodglePlay = [];
}
