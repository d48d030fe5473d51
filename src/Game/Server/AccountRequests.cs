namespace Zestova.Game.Server;

/// <summary>Logs in as the player of this device; the first time the server makes one.</summary>
public sealed class APILoginByDevice() : APIBase<APILoginResult>("user_login_by_device_id")
{
    protected override IEnumerable<(string Name, string Value)> InitPostData() =>
    [
        ("device_id", DataLoginUtils.GetDeviceID()), ("username", DataLoginUtils.GetDeviceID()), ("user_id", DataLoginUtils.SyncUserId.ToString()),
        ("client_info", DataLoginUtils.ClientDataToJson()), ("basic_info", DataLoginUtils.BasicDataToJson()),
        // Without this field the answer doesn't tell it.
        ("chosen_at", ""),
    ];
}

/// <summary>Logs in with the player's account at the social network.</summary>
/// <param name="wanted">Who the player wants to be; if nothing is said, who he is.</param>
public sealed class APILoginByFacebook(SocialAccount? wanted = null) : APIBase<APILoginResult>("user_login_by_cloud_username")
{
    protected override IEnumerable<(string Name, string Value)> InitPostData()
    {
        var social = DataManager.m_DataSocial;
        // A guest whose progress hasn't come yet must not begin a new game where nobody knows him: it could later take the place of his progress.
        var account = wanted ?? new SocialAccount(
            social.fbId, social.fbName, social.fbToken, IsKnown: DataLoginUtils.Guest.Length > 0 && DataLoginUtils.IsSaveOfAnother);
        return
        [
            ("device_id", DataLoginUtils.GetDeviceID()), ("login_type", "1"), ("username", account.Id), ("fullname", account.Name), ("token", account.Token),
            ("avatar_url", social.avatarUrl), ("user_id", DataLoginUtils.SyncUserId.ToString()),
            ("client_info", DataLoginUtils.ClientDataToJson()), ("basic_info", DataLoginUtils.BasicDataToJson()),
            // Without this field the answer doesn't tell it.
            ("chosen_at", ""),
            ("must_exist", account.IsKnown ? "1" : "0"),
            // An account of another computer doesn't take this one's own player.
            ("is_guest", account.Token == social.ownToken ? "0" : "1"),
        ];
    }
}

public sealed class APILoginResult : APIResultBase
{
    public LoginData datas { get; private set; } = new();

    /// <summary>The server has let the player in.</summary>
    public bool IsIn => IsSucessRequest() && datas.user_id > 0;

    protected override void Read() => datas = Get<LoginData>() ?? datas;
}

/// <summary>Who the player is, and what is to be done with the saves here and there.</summary>
/// <param name="all_data">The save that the server has, where this device needs it.</param>
/// <param name="need_pull">1: the server's save may be the newer one.</param>
/// <param name="need_force_push">1: the server needs the save of this device.</param>
/// <param name="sync_last_time">The mark of the server's save.</param>
/// <param name="need_create_new_device">1: this device has to take another id.</param>
/// <param name="server_time">UTC.</param>
/// <param name="chosen_at">
/// When the player has chosen his name and picture (see <see cref="DataSocial.Chosen"/>); null from a server of before 29 December 2026.
/// </param>
public sealed record LoginData(
    int user_id = 0, string fullname = "", string all_data = "",
    int need_pull = 0, int need_force_push = 0, int show_choice_popup = 0, string sync_last_time = "",
    int need_create_new_device = 0, int is_first_login_cloud = 0, int relogin_cloud_as_new = 0,
    int avatar_id = 0, string avatar_url = "", string server_time = "",
    string ref_code = "", string start_version = "", int avatar_frame = 0, long? chosen_at = null)
{
    // The end of the year 9998, as on the server: what is chosen next must still be newer.
    private const long Latest = 253_370_764_799;

    private const int Longest = 1000;

    // These texts are kept and told to all other servers, which read no endless ones.
    public string fullname { get; } = Short(fullname);

    public string avatar_url { get; } = Short(avatar_url);

    public string sync_last_time { get; } = Short(sync_last_time);

    public long? chosen_at { get; } = chosen_at > Latest ? 0 : chosen_at;

    private static string Short(string text) => text.Length > Longest ? "" : text;
}

/// <summary>Gives the server the whole save. It is refused if the server has one that this game doesn't know.</summary>
public sealed class APIUserDataPush : APIBase<APIUserDataPushResult>
{
    public APIUserDataPush() : base("user_data_push")
    {
        AddField("last_time_sync", DataLoginUtils.SyncLastTime);
        AddField("known", DataLoginUtils.SyncLastTime);
        AddField("star", DataManager.m_DataCurrency.TotalStars);
        var newest = GameWorld.All.LastOrDefault(static world => GameData.OnGetLevel(world.Number) > 0, GameWorld.All[0]);
        AddField("level", newest.LevelsBefore + GameData.OnGetLevel(newest.Number));
        AddField("all_data", DataSyncUtils.ToJson());
    }
}

public sealed class APIUserDataPushResult : APIResultBase
{
    /// <summary>The save's mark, by which the next login sees whether it is still the newest.</summary>
    public string sync_last_time { get; private set; } = "";

    /// <summary>The server has a save that this game doesn't know: first a login has to bring it.</summary>
    public bool IsOutdated => status == "1";

    protected override void Read() => sync_last_time = Get<LoginData>()?.sync_last_time ?? "";
}

/// <summary>Tells what other players are to see.</summary>
public sealed class APIChangeProfile : APIBase<APIResultBase>
{
    /// <param name="at">When the player has chosen it: the server keeps the newest choice, in whatever order they come.</param>
    public APIChangeProfile(ChangeProfileParam profile, long at) : base("user_change_profile")
    {
        AddField("new_profile", GameSetting.ConvertNewProfileTojson(profile));
        AddField("chosen_at", $"{at}");
    }
}

/// <summary>Profiles by player, for chats.</summary>
public sealed class APIGetDataUser : APIBase<APIGetDataUserResult>
{
    public APIGetDataUser(IEnumerable<int> players) : base("user_data_get_list_id", Identity.Device) => AddField("user_ids", $"[{string.Join(',', players)}]");
}

public sealed class APIGetDataUserResult : APIResultBase
{
    public Dictionary<int, ChangeProfileParam> Profiles { get; } = [];

    protected override void Read()
    {
        foreach (var (player, profile) in Get<Dictionary<int, ChangeProfileParam?>>() ?? [])
        {
            if (profile is not null) Profiles[player] = profile;
        }
    }
}

/// <summary>Players as teams and rankings show them.</summary>
public sealed class APIUserInfoGetList : APIBase<APIUserInfoGetListResult>
{
    public APIUserInfoGetList(IEnumerable<int> players) : base("user_info_get_list") => AddField("user_ids", $"[{string.Join(',', players)}]");
}

public sealed class APIUserInfoGetListResult : APIResultBase
{
    public Dictionary<int, MemberData> memberData { get; private set; } = [];

    protected override void Read() => memberData = GetById<MemberData>();
}

/// <summary>Tells the server who the player's friends at the social network are.</summary>
public sealed class APIFriendFaceBookAdd : APIBase<APIResultBase>
{
    /// <param name="friends">Their ids as a JSON array.</param>
    public APIFriendFaceBookAdd(string friends) : base("friend_add_facebook_friends") => AddField("friend_fb_ids", friends);
}

/// <summary>Those of them who play.</summary>
public sealed class APIUserInfoGetListFB : APIBase<APIUserInfoGetListFBResult>
{
    public APIUserInfoGetListFB(string friends) : base("user_info_get_list_facebook") => AddField("user_ids", friends);
}

public sealed class APIUserInfoGetListFBResult : APIResultBase
{
    public Dictionary<int, InfoFriends> userInfoList { get; private set; } = [];

    protected override void Read() => userInfoList = GetById<InfoFriends>();
}

/// <summary>A friend from the social network.</summary>
/// <param name="username">The id there.</param>
public sealed record InfoFriends(
    int id = 0, string name = "", int star = 0, string level = "", int team_id = 0,
    string username = "", int avatar_id = 0, string avatar_url = "", int login_type = 0);

/// <summary>Tells the version of the game, and asks the server to give the player the first picture again. Only 1.2.6 to 1.2.8 send it.</summary>
public sealed class APIForceAvarID() : APIBase<APIResultBase>("user_update_version")
{
    public static bool IsForced => GameConstan.AppVersion is "1.2.6" or "1.2.7" or "1.2.8";

    protected override IEnumerable<(string Name, string Value)> InitPostData() =>
    [
        ("device_id", DataLoginUtils.GetDeviceID()), ("user_id", DataLoginUtils.SyncUserId.ToString()),
        ("need_force", IsForced ? "1" : "0"), ("version", GameConstan.AppVersion),
    ];
}

/// <summary>Which country a region of the computer's settings is.</summary>
public sealed class APICountry(string region) : APIBase<APICountryResult>("country")
{
    protected override IEnumerable<(string Name, string Value)> InitPostData() => [("countryCode", region)];
}

public sealed class APICountryResult : APIResultBase
{
    public string country { get; private set; } = "";

    public string countryCode { get; private set; } = "";

    // All other answers come in an envelope with a status; this one gets it here.
    public override void Parse(string json) => base.Parse(json.Length == 0 ? "" : $$"""{"status":"0","data":{{json}}}""");

    protected override void Read() => (country, countryCode) = Get<Place>() is { } place ? (place.country, place.countryCode) : ("", "");

    private sealed record Place(string country = "", string countryCode = "");
}
