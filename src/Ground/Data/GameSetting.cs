namespace Zestova.Game.Data;

/// <summary>
/// The running game's shared state: where the player is, the level, the shift's counters and remote settings. Fields are not saved; some
/// properties lead to what is (<see cref="DataManager"/>).
/// Each file holds one topic; what the game itself doesn't use stands in those called Names.
/// </summary>
public static partial class GameSetting
{
    private static readonly Known<Visit> visit = new(Until.NextPlayer);

    /// <summary>The world the player is in, 1 or 2; 0 until the game has started.</summary>
    public static int IDWorldMap;

    /// <summary>The restaurant the player is in, 1 to 8.</summary>
    public static int IDRestaurant;

    /// <summary>The restaurant that owns a level, for tracking.</summary>
    public static int IDResTracking;

    public static STATUSGAME STATUSGAME;

    /// <summary>The level to play next, as <see cref="SetlevelKey"/> last found it.</summary>
    public static int LevelFindKey = 1;

    /// <summary>First level of a level's group of ten, and first level of the next group.</summary>
    public static int LevelStartGroup, LevelEndGroup;

    /// <summary>First and last level of a level's key group.</summary>
    public static int LevelStartGroupKey, LevelEndGroupKey;

    /// <summary>The world from whose map the player last went to a decoration area, for statistics.</summary>
    public static int IDMapBeforeSpinWhell;

    /// <summary>Where each world's map was scrolled to.</summary>
    public static ref Vector2 PosGripSceneMap1 => ref visit.Now.PlaceOnMap1;
    public static ref Vector2 PosGripSceneMap2 => ref visit.Now.PlaceOnMap2;

    /// <summary>A landmark is being opened: the map waits.</summary>
    public static bool isTapingLandmark;

    /// <summary>The player comes back from the next world: the former one's map opens where he left it.</summary>
    public static ref bool SeclectMap => ref visit.Now.ComesBack;

    /// <summary>The festival's screen has yet to open by itself in this run of the game.</summary>
    public static bool OpenGame;

    /// <summary>The game has begun, and no shift yet. Nothing in the game asks.</summary>
    public static bool isPlayGame;

    /// <summary>A key or card was won, and has yet to fly into the map's bar: until then the bar counts it out.</summary>
    public static ref bool isShowKey => ref visit.Now.HasNewKey;
    public static ref bool isShowCard => ref visit.Now.HasNewCard;

    /// <summary>A level's third star was won, perhaps again, and has yet to flare up on the map.</summary>
    public static ref bool isEffect3star => ref visit.Now.HasNewThirdStar;

    /// <summary>1 for each restaurant that is open. Nothing in the game asks.</summary>
    public static int[] StatusAllRes = [0, 1, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>The restaurant that the next map shows first; 0 for none.</summary>
    public static ref int ChooseRes => ref visit.Now.ChosenRestaurant;

    /// <summary>The player has just started the game: on the map he looks around first, and no level opens by itself.</summary>
    public static bool isFirstTimeLoginGame;

    /// <summary>These are the player's first three days (<see cref="CheckActive2Day"/>).</summary>
    public static bool isCheck2Day;

    private sealed class Visit
    {
        public Vector2 PlaceOnMap1, PlaceOnMap2;
        public bool HasNewKey, HasNewCard, HasNewThirdStar, HasPiggyGems, ComesBack, HadAd, IsAway;
        public int PiggyGems, ChosenRestaurant, FeaturePack, BoosterVideos;
        public int Wins, Losses, Pauses, SinceRating, SinceOffer, SinceVideoGuest, SinceNoAds = 10;
    }
}
