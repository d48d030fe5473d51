namespace Zestova.Game.Data;

/// <summary>The player as others see them. It stays on this device.</summary>
public sealed class DataSocial() : DataManagerBase("social")
{
    /// <summary>The player's account at the social network; empty for none.</summary>
    public string fbId
    {
        get => GetString("fbId", "");
        set
        {
            SetString("fbId", value);
            // A version of the game that doesn't know this note betrays itself by it: see SaveRepairs.
            DataUtils.SetString(PlayerPrefKey.SaveSeenBy, value);
        }
    }

    public string fbName { get => GetString("fbName", ""); set => SetString("fbName", value); }

    public string avatarUrl { get => GetString("avatarUrl", ""); set => SetString("avatarUrl", value); }

    public string fbAvatarUrl { get => avatarUrl; set => avatarUrl = value; }

    /// <summary>The key to the player's account at the social network.</summary>
    public string fbToken { get => Secrets.Open(GetString("fbToken", "")); set => SetString("fbToken", Secrets.Close(value)); }

    public int avatarId { get => GetInt("avatarId", 0); set => SetInt("avatarId", value); }

    /// <summary>The badge of the player's team.</summary>
    public int avatarTeamId { get => GetInt("avatarTeamId", 0); set => SetInt("avatarTeamId", value); }

    /// <summary>Not 0 once the player has edited the profile. Nothing in the game asks.</summary>
    public int changeProfile { get => GetInt("changeProfile", 0); set => SetInt("changeProfile", value); }

    /// <summary>
    /// What the player has chosen to show, and when, in seconds since 1970; 0 for never.
    /// The newest choice counts, on whatever computer and server he has made it. Everybody who plays here has his own.
    /// </summary>
    public (ChangeProfileParam Profile, long At) Chosen
    {
        get
        {
            var who = DataLoginUtils.Guest;
            _ = long.TryParse(GetString("chosenAt" + who), out var at);
            var name = GetString("chosenName" + who) is { Length: > 0 } known ? known : DataLoginUtils.UsualName;
            return (new(GetInt("chosenAvatar" + who), GetString("chosenUrl" + who), name, GetInt("chosenFrame" + who)), at);
        }
        set
        {
            var who = DataLoginUtils.Guest;
            SetInt("chosenAvatar" + who, value.Profile.avatar_id);
            SetString("chosenUrl" + who, value.Profile.avatar_url);
            SetString("chosenName" + who, value.Profile.fullname == DataLoginUtils.UsualName ? "" : value.Profile.fullname);
            SetInt("chosenFrame" + who, value.Profile.avatar_frame);
            SetString("chosenAt" + who, $"{value.At}");
            ChosenKnownBy = "";
        }
    }

    /// <summary>The addresses of the servers that have confirmed it.</summary>
    public string ChosenKnownBy { get => GetString("chosenKnownBy" + DataLoginUtils.Guest); set => SetString("chosenKnownBy" + DataLoginUtils.Guest, value); }

    public string teamName { get => GetString("teamName", ""); set => SetString("teamName", value); }

    /// <summary>The key with which this computer makes accounts, on whatever server, also after signing out; never stored in the clear.</summary>
    public string ownToken { get => Secrets.Open(GetString("ownToken", "")); set => SetString("ownToken", Secrets.Close(value)); }

    /// <summary>
    /// The key of whoever has just signed out, never stored in the clear, and which player of which server he was.
    /// Both are empty once it is known whether he is this computer's own player.
    /// </summary>
    internal (string Token, string Account) Left
    {
        get => (Secrets.Open(GetString("leftToken")), GetString("leftAccount"));
        set
        {
            SetString("leftToken", Secrets.Close(value.Token));
            SetString("leftAccount", value.Account);
        }
    }
}
