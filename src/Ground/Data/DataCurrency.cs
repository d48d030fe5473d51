using System.Text.Json;

namespace Zestova.Game.Data;

/// <summary>
/// Gems, boosters, cards and one-time marks. Coins belong to each world (<see cref="DataWorldmap"/>), lives to
/// <see cref="GameConstan"/>, which is also the way to change gems.
/// </summary>
public sealed partial class DataCurrency() : DataManagerBase("cr")
{
    public const string LastPresent = "TimeLogin_1";

    internal const string InfiniteSince = "time_heart_infinity1";

    private const string Stars = "total_stars";

    public int Gems
    {
        get => GetInt("pg");
        set => SetInt("pg", Math.Max(0, value));
    }

    /// <summary>What <see cref="GameConstan.AddGem"/> does: gems got count for an achievement and a daily task, gems spent for another one.</summary>
    internal void AddGem(int gem)
    {
        Gems += gem;
        DataManager.GetDataAchievement().AddScoreAchiment(DataAchievement.Gems, gem);
        Deeds.Count(Deed.GetGems, gem);
    }

    /// <inheritdoc cref="AddGem"/>
    internal void CostGem(int gem)
    {
        Gems -= gem;
        Deeds.Count(Deed.SpendGems, gem);
    }

    /// <summary>Cards for the decoration areas.</summary>
    public int TotalCard { get => GetInt("total_card", 6); set => SetInt("total_card", value); }

    public int TotalStars { get => GetInt(Stars); set => SetInt(Stars, value); }

    /// <summary>The stars in a stored text.</summary>
    internal static int StarsOf(string text) => text.Length == 0
        ? 0
        : JsonSerializer.Deserialize(text, StoreJson.Readable.DictionaryStringInt32)?.GetValueOrDefault(Stars) ?? 0;

    /// <summary>What the player has spent on purchases so far, and on how many.</summary>
    public float TotalPurchases { get => GetFloat("total_purchase"); set => SetFloat("total_purchase", value); }

    public int CountPurchase { get => GetInt("count_purchase"); set => SetInt("count_purchase", value); }

    /// <summary>When the game was first played (<see cref="GameSetting.ConvertTimeToString"/>).</summary>
    public string TimeActiveGame { get => GetString("TimeActiveGame1", ""); set => SetString("TimeActiveGame1", value); }

    /// <summary>When the login bonus was last taken (a <see cref="Deadline"/>).</summary>
    public string TimeLoginGame { get => GetString(LastPresent, ""); set => SetString(LastPresent, value); }

    /// <summary>
    /// The login bonus that comes next, 1 to 7. The preference stays on this computer, whoever plays there:
    /// it only counts for saves that lack their own.
    /// </summary>
    public int DayLoginGame
    {
        get => GetInt("DayLogin_1", DataUtils.GetInt(PlayerPrefKey.DAILY_BONUS, 1));
        set
        {
            SetInt("DayLogin_1", value);
            DataUtils.SetInt(PlayerPrefKey.DAILY_BONUS, value);
        }
    }

    /// <summary>What kind of buyer the player is.</summary>
    public string TypeUser { get => GetString("TypeUser", "KM"); set => SetString("TypeUser", value); }

    /// <summary>"ok" once the player has bought enough to be free of ads.</summary>
    public string NoAds { get => GetString("NoAds", ""); set => SetString("NoAds", value); }

    /// <summary>No ads come between two screens.</summary>
    public bool IsFreeOfAds => NoAds.Length > 0;

    // The event of the first purchase: reward taken, letter written, and the player's code.
    public string FPE_CLAIM { get => GetString("FPE_CLAIM", ""); set => SetString("FPE_CLAIM", value); }

    public string FPE_CONFIRM { get => GetString("FPE_CONFIRM", ""); set => SetString("FPE_CONFIRM", value); }

    public string FPE_CODE { get => GetString("FPE_CODE", ""); set => SetString("FPE_CODE", value); }

    // What the player can wear and send in chats: "owned" once won.
    public string Frame_puppy { get => GetString("Frame_puppy"); set => SetString("Frame_puppy", value); }

    public string Avartar_puppy_1 { get => GetString("Avatar_puppy_1"); set => SetString("Avatar_puppy_1", value); }

    public string Avartar_puppy_2 { get => GetString("Avatar_puppy_2"); set => SetString("Avatar_puppy_2", value); }

    public string Avartar_puppy_3 { get => GetString("Avatar_puppy_3"); set => SetString("Avatar_puppy_3", value); }

    public string Emoji_puppy_1 { get => GetString("Emoji_puppy_1"); set => SetString("Emoji_puppy_1", value); }

    public string Emoji_puppy_2 { get => GetString("Emoji_puppy_2"); set => SetString("Emoji_puppy_2", value); }

    public string Emoji_puppy_3 { get => GetString("Emoji_puppy_3"); set => SetString("Emoji_puppy_3", value); }

    /// <summary>Gives the player a frame, an avatar or an emoji.</summary>
    public void Own(REWARD_TYPE kind)
    {
        switch (kind)
        {
            case REWARD_TYPE.Frame_puppy: Frame_puppy = "owned"; break;
            case REWARD_TYPE.Avar_puppy_1: Avartar_puppy_1 = "owned"; break;
            case REWARD_TYPE.Avar_puppy_2: Avartar_puppy_2 = "owned"; break;
            case REWARD_TYPE.Avar_puppy_3: Avartar_puppy_3 = "owned"; break;
            case REWARD_TYPE.Emoji_puppy_1: Emoji_puppy_1 = "owned"; break;
            case REWARD_TYPE.Emoji_puppy_2: Emoji_puppy_2 = "owned"; break;
            case REWARD_TYPE.Emoji_puppy_3: Emoji_puppy_3 = "owned"; break;
        }
    }

    /// <summary>Since when the next life grows (UTC); empty while lives are full.</summary>
    public string TimeHeart { get => GetString("time_heart1", ""); set => SetString("time_heart1", value); }

    /// <summary>Since when lives are infinite (UTC); empty while they are not.</summary>
    public string TimeHeartInfinity { get => GetString(InfiniteSince, ""); set => SetString(InfiniteSince, value); }

    public int PlayerMaxHeart { get => GetInt("PlayerMaxHeart", GameConstan.FirstLives); set => SetInt("PlayerMaxHeart", value); }

    /// <summary>The kitchen upgrades on their way, as JSON.</summary>
    public string DataTimeUpgrade { get => GetString("DataTimeUpgrade", ""); set => SetString("DataTimeUpgrade", value); }

    // "OK" once an old save was put right when the game started; a new one has nothing to put right.
    public string UpdateKeyLevel { get => GetString("UpdateKeyLevel", RightFromTheStart); set => SetString("UpdateKeyLevel", value); }

    public string ForceData { get => GetString("ForceData", RightFromTheStart); set => SetString("ForceData", value); }

    public string ForceDataFIxed { get => GetString("ForceDataFixed", RightFromTheStart); set => SetString("ForceDataFixed", value); }

    // The first world's gates once stood at 11, 21, … instead of 16, 26, …
    private static string RightFromTheStart => DataManager.GetDataWorld(1).KeyUnlock % 10 == 1 ? "" : "OK";
}
