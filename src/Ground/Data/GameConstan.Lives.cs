namespace Zestova.Game.Data;

/// <summary>Lives. They grow back one by one, also while the game is closed: whoever asks gets what has grown since.</summary>
public static partial class GameConstan
{
    /// <summary>Seconds until a life has grown back. "Tips/Tip15" and "Help/Page5_2" tell players. Tests set it: they count in half hours.</summary>
    public static int timeCoutHeart = 1800;

    /// <summary>The lives that a new player has and can hold. Tests set it: they count in five.</summary>
    internal static int FirstLives = 5;

    /// <summary>The lives that the player can hold.</summary>
    public static int maxHeart => DataManager.m_DataCurrency.PlayerMaxHeart;

    /// <summary>The lives now, 0 to the maximum.</summary>
    public static int GetHeart()
    {
        var lives = StoredLives();
        // While lives are infinite the clock runs on; what has grown counts afterwards.
        if (GameSetting.CheckImmortalHeart()) return lives;

        var currency = DataManager.m_DataCurrency;
        if (lives >= maxHeart)
        {
            if (currency.TimeHeart.Length > 0) currency.TimeHeart = "";
            return lives;
        }
        if (currency.TimeHeart.Length == 0)
        {
            currency.TimeHeart = GameSetting.ConvertTimeToString(App.Clock.UtcNow);
            return lives;
        }

        // A clock that was set back, or a text that can't be read, must not cost the player anything.
        var isKnown = GameSetting.TryParseExactFormat(currency.TimeHeart, out var since) && since <= App.Clock.UtcNow;
        var wait = (App.Clock.UtcNow - since).TotalSeconds;
        var grown = isKnown ? (int)Math.Min(maxHeart, wait / timeCoutHeart) : maxHeart;
        if (grown == 0) return lives;
        grown = Math.Min(grown, maxHeart - lives);
        lives += grown;
        currency.TimeHeart = lives == maxHeart ? "" : GameSetting.ConvertTimeToString(since.AddSeconds(grown * timeCoutHeart));
        // The log tells apart what the player saw growing and what grew meanwhile.
        Store(lives, grown, wait < (grown * timeCoutHeart) + 5 ? "countTimeHeart" : "TopbarHeart");
        return lives;
    }

    /// <summary>Sets the lives, 0 to those of a new player.</summary>
    public static void SetHeart(int heart)
    {
        DataUtils.SetInt(PlayerPrefKey.PlayerHeart, Math.Clamp(heart, 0, FirstLives));
        MyFirebaseTracking.SetUserProperties("PlayerHeart", GetHeart().ToString());
    }

    /// <summary>Gives lives, or takes them. The first one taken starts the clock by which they grow back.</summary>
    /// <param name="type">Where they came from or went to, for the log.</param>
    public static void AddHeart(int number, string type)
    {
        var lives = GetHeart();
        if (number < 0)
        {
            Deeds.Count(Deed.LoseLife, -number);
            if (DataManager.m_DataCurrency.TimeHeart.Length == 0) DataManager.m_DataCurrency.TimeHeart = GameSetting.ConvertTimeToString(App.Clock.UtcNow);
        }
        Store(Math.Clamp(lives + number, 0, maxHeart), number, type);
    }

    /// <summary>Sets how many lives the player can hold; those that are new have to grow first.</summary>
    public static void SetMaxHeart(int max)
    {
        DataUtils.SetInt(PlayerPrefKey.PlayerHeart, GetHeart());
        DataManager.m_DataCurrency.PlayerMaxHeart = max;
    }

    /// <summary>Makes lives infinite for so many minutes, or for so many more. Set <see cref="GameSetting.TypeItemOrvane"/> first.</summary>
    public static void AddInfinityHeart(int minutes)
    {
        // A period that is over must not swallow the new minutes.
        if (!GameSetting.CheckImmortalHeart()) GameSetting.InfiniteLives.Start();
        DataUtils.SetInt(PlayerPrefKey.TIME_INFINITY_HEART, DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART) + minutes);
        LogResource(GameSetting.TypeItemOrvane, GameSetting.ItemIdOrvaneSDK() + GameSetting.TypeItemOrvane, "InityHeart", minutes);
        EventDispatcher.Instance.Dispatch(EventName.UpdateUI, true);
    }

    private static int StoredLives()
    {
        var lives = DataUtils.GetInt(PlayerPrefKey.PlayerHeart, maxHeart);
        if (lives < 0) DataUtils.SetInt(PlayerPrefKey.PlayerHeart, lives = 0);
        return Math.Min(lives, maxHeart);
    }

    private static void Store(int lives, int change, string type)
    {
        DataUtils.SetInt(PlayerPrefKey.PlayerHeart, lives);
        MyFirebaseTracking.SetUserProperties("PlayerHeart", lives.ToString());
        LogResource(type, type, "Heart", change);
        EventDispatcher.Instance.Dispatch(EventName.UpdateUI, true);
    }
}
