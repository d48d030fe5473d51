namespace Zestova.Game.Data;

/// <summary>The player as others see them. It stays on this device.</summary>
public sealed class DataSocial() : DataManagerBase("social")
{
    public string fbId { get => GetString("fbId", ""); set => SetString("fbId", value); }

    public string fbName { get => GetString("fbName", ""); set => SetString("fbName", value); }

    public string avatarUrl { get => GetString("avatarUrl", ""); set => SetString("avatarUrl", value); }

    public string fbAvatarUrl { get => avatarUrl; set => avatarUrl = value; }

    /// <summary>The key to the player's account at the social network; never stored in the clear.</summary>
    public string fbToken { get => Secrets.Open(GetString("fbToken", "")); set => SetString("fbToken", Secrets.Close(value)); }

    public int avatarId { get => GetInt("avatarId", 0); set => SetInt("avatarId", value); }

    /// <summary>The badge of the player's team.</summary>
    public int avatarTeamId { get => GetInt("avatarTeamId", 0); set => SetInt("avatarTeamId", value); }

    /// <summary>Not 0 once the player has edited the profile.</summary>
    public int changeProfile { get => GetInt("changeProfile", 0); set => SetInt("changeProfile", value); }

    /// <summary>As which player of which server the profile was edited; empty once he has taken it to another one.</summary>
    public string changedAs { get => GetString("changedAs", ""); set => SetString("changedAs", value); }

    /// <summary>What the player has chosen to show, while no server has confirmed it.</summary>
    public ChangeProfileParam Untold
    {
        get => new(GetInt("untoldAvatar"), GetString("untoldUrl"), GetString("untoldName"), GetInt("untoldFrame"));
        set
        {
            SetInt("untoldAvatar", value.avatar_id);
            SetString("untoldUrl", value.avatar_url);
            SetString("untoldName", value.fullname);
            SetInt("untoldFrame", value.avatar_frame);
        }
    }

    /// <summary>As which player of which server he has chosen it; empty once it is confirmed.</summary>
    public string untoldAs { get => GetString("untoldAs", ""); set => SetString("untoldAs", value); }

    public string teamName { get => GetString("teamName", ""); set => SetString("teamName", value); }

    /// <summary>The key with which this computer makes accounts, on whatever server, also after signing out; never stored in the clear.</summary>
    public string ownToken { get => Secrets.Open(GetString("ownToken", "")); set => SetString("ownToken", Secrets.Close(value)); }
}
