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
    public static bool USERICHTEXT = true;

    public static List<string> lstLanguage = [];

    /// <summary>1 for each language that is offered.</summary>
    public static Dictionary<string, int> Languages = [];

    /// <summary>Names and links of the screen with more games.</summary>
    public static List<string> LstAppName = [], LstLinkGoodglePlay = [];

    // 1 where a language is offered.
    public static int Language_English => Offered("English");
    public static int Language_Vietnamese => Offered("Vietnamese");
    public static int Language_French => Offered("French");
    public static int Language_Japanese => Offered("Japanese");
    public static int Language_German => Offered("German");
    public static int Language_Spanish => Offered("Spanish");
    public static int Language_Italian => Offered("Italian");
    public static int Language_Korean => Offered("Korean");
    public static int Language_Russian => Offered("Russian");
    public static int Language_Thai => Offered("Thai");
    public static int Language_Chinese => Offered("Chinese");
    public static int Language_Indonesian => Offered("Indonesian");

    private static int Offered(string language) => Languages.GetValueOrDefault(language);
}
