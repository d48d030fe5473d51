namespace Zestova.Game.Data;

/// <summary>
/// The running game's shared state: where the player is, the level, the shift's counters, remote settings and what the
/// content tables hold. Nothing here is saved; what must survive goes to the stores (<see cref="DataManager"/>).
/// Each file holds one topic.
/// </summary>
public static partial class GameSetting
{
    /// <summary>The world the player is in, 1 to 3; 0 until the game has started.</summary>
    public static int IDWorldMap;

    /// <summary>The restaurant the player is in, 1 to 8.</summary>
    public static int IDRestaurant;

    /// <summary>The level's number inside its world.</summary>
    public static int Num_Levels;

    /// <summary>The stars that the chosen level has, 0 to 3; 4 for an extra level.</summary>
    public static int Tier_Level;

    /// <summary>The restaurant that owns a level, for tracking.</summary>
    public static int IDResTracking;

    public static STATUSGAME STATUSGAME;

    /// <summary>The level that is shown for the next key.</summary>
    public static int LevelFindKey = 1;

    /// <summary>First level of a level's group of ten, and first level of the next group.</summary>
    public static int LevelStartGroup, LevelEndGroup;

    /// <summary>First and last level of a level's key group.</summary>
    public static int LevelStartGroupKey, LevelEndGroupKey;

    /// <summary>Levels of the current world.</summary>
    public static int maxLevelWorld;

    public static int NumLastLevelShow, idLevelEffectGroup;

    /// <summary>The level that was tapped when the tutorial about playing again opened.</summary>
    public static int NumLevelClick;

    /// <summary>The world that the map showed when the lucky wheel opened.</summary>
    public static int IDMapBeforeSpinWhell;

    /// <summary>How the level screen marks its tags.</summary>
    public static int ShowTagSelectLevel = 2;

    /// <summary>Where each world's map was scrolled to.</summary>
    public static Vector2 PosGripSceneMap1, PosGripSceneMap2;

    public static bool isPlayLevelExtra, IsBonusLevel;

    public static bool isTapingLandmark, SeclectMap, OpenGame;

    /// <summary>Whether a shift has been started, and whether it is running.</summary>
    public static bool isStartGame, isPlayGame;

    /// <summary>The saved level of the current world, kept by the screens that need it while it is 0.</summary>
    public static int Num_LevelsTmp;

    /// <summary>Marks of the map's effects and popups.</summary>
    public static bool isShowKey, isShowCard, isEffectKeyCard, isEffect3star;

    /// <summary>1 for each restaurant that is open.</summary>
    public static int[] StatusAllRes = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>The restaurant that the next map shows first; 0 for none.</summary>
    public static int ChooseRes;

    public static bool isFirstTimeLoginGame, isCheck2Day, isUnlockAll;
}
