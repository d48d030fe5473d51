namespace Zestova.Game.Data;

/// <summary>What only others know by these names: the game itself uses none of them.</summary>
public static partial class GameData
{
    public const int TOTAL_LEVEL_RES_1 = 40, TOTAL_LEVEL_RES_2 = 40;

    /// <summary>Upgrade steps of all kitchen items of a restaurant.</summary>
    public const int MAX_UPGRADE_RES1 = 16, MAX_UPGRADE_RES2 = 28, MAX_UPGRADE_RES3 = 32, MAX_UPGRADE_RES4 = 32,
        MAX_UPGRADE_RES5 = 28, MAX_UPGRADE_RES6 = 34, MAX_UPGRADE_RES7 = 32, MAX_UPGRADE_RES8 = 34, MAX_UPGRADE_RES9 = 0;

    public const float TIME_HOLD_DELAY = 0.5f;

    // Pages on the web: see Links.
    public const string URL_MORE_GAME_1 = "", URL_SUBCRIBE = "";

    public static readonly int TOTAL_LEVEL_WORLD1 = TotalLevels(1), TOTAL_LEVEL_WORLD2 = TotalLevels(2), TOTAL_LEVEL_WORLD3 = TotalLevels(3);

    public static string userFacebookEmail => DataUtils.GetString(PlayerPrefKey.USER_FACEBOOK_EMAIL);
}
