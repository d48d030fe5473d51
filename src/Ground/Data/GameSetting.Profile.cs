namespace Zestova.Game.Data;

/// <summary>The player as others see them.</summary>
public static partial class GameSetting
{
    private static readonly Known<Dictionary<int, ChangeProfileParam>> profiles = new(Until.NextAccount);

    /// <summary>Profiles by player, as the server has told them; the player's own as he has chosen it.</summary>
    public static Dictionary<int, ChangeProfileParam> DicProfile => profiles.Now;

    /// <summary>The player's own: as he has chosen it, or as far as this computer knows it.</summary>
    public static ChangeProfileParam OwnProfile
    {
        get
        {
            if (DicProfile.GetValueOrDefault(DataLoginUtils.SyncUserId) is { } known) return known;
            var social = DataManager.m_DataSocial;
            var (chosen, at) = social.Chosen;
            // A name that no server has confirmed yet is newer than the one that the last login told.
            var name = at > 0 && social.ChosenKnownBy.Length == 0 ? chosen.fullname : DataLoginUtils.SyncFullName;
            return new(social.avatarId, social.avatarUrl, name, Math.Max(1, chosen.avatar_frame));
        }
    }

    /// <summary>Whether the player may show this picture: 4 to 6 have to be won.</summary>
    public static bool OwnsAvatar(int avatar) => avatar switch
    {
        1 or 2 or 3 => true,
        4 => DataManager.m_DataCurrency.Avartar_puppy_1 == "owned",
        5 => DataManager.m_DataCurrency.Avartar_puppy_2 == "owned",
        6 => DataManager.m_DataCurrency.Avartar_puppy_3 == "owned",
        _ => false,
    };
}

/// <summary>A profile in the form that the server keeps.</summary>
/// <param name="avatar_id">1, 2 and 4 to 6 are the game's own pictures, 3 is the one of the social network.</param>
public sealed record ChangeProfileParam(int avatar_id, string avatar_url, string fullname, int avatar_frame);
