namespace Zestova.Game.Data;

/// <summary>What a reward is; a <see cref="Booster"/> has its own number. Tables, saves and the server know each by its number: a new one comes last.</summary>
public enum REWARD_TYPE
{
    /// <summary>Minutes of infinite lives.</summary>
    HeartIntiny,
    SupperCook, CookDouble, DoubleCoins, FastServe, Patiance, FastCooking, NMC, NMT, ndChance, Cupcake, EasyCombo, MusicPlayer,

    /// <summary>Lives.</summary>
    Heart,
    Coins, Gems, keys, Card, Medal,
    Frame_puppy, Avar_puppy_1, Avar_puppy_2, Avar_puppy_3, Emoji_puppy_1, Emoji_puppy_2, Emoji_puppy_3,
    HelpingHand,
    NoAds,
}

/// <summary>A booster's place among the player's own: boosters 1 to 12, then 26.</summary>
public enum BOOST_TYPE
{
    BOOST1, BOOST2, BOOST3, BOOST4, BOOST5, BOOST6, BOOST7, BOOST8, BOOST9, BOOST10, BOOST11, BOOST12, BOOST26,
}

/// <summary>What the remote configuration takes the player for.</summary>
public enum PredictionRemote
{
    DEFAULT, MORE_ADS, MORE_IAP,
}

/// <summary>The kind of scene that is open.</summary>
public enum STATUSGAME
{
    SceneDownload, SceneMap, SceneGamePlay, SceneDecorate,
}

/// <summary>How customers come in: straight along the bar, or over the walking grid.</summary>
public enum ModeMove
{
    MOVE_HORIZONTAL, MOVE_OUTDOOR,
}

/// <summary>
/// What a level's goal counts: <see cref="GameSetting.GoalType"/>. The level's table has other numbers for it.
/// Its rule has a name here, too, but the game asks <see cref="LevelRule"/>.
/// </summary>
public enum LEVEL_TYPE
{
    NONE, COIN, LIKE, DISH, NO_BURN, NO_RECYLE, NO_CUSTOMER_LEAVE, COMBO,
}
