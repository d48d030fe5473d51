using System.Text;
using System.Text.Json.Nodes;

namespace Zestova.Game.Data;

/// <summary>Who the player is to the game's server, and what it is told about this device. None of it is part of his save but the number of his team.</summary>
public static class DataLoginUtils
{
    private const string DeviceFile = "login";

    // Whether the disk has taken the login's id.
    private static Task<bool>? writing;

    /// <summary>The player's number on the server; 0 before the first login.</summary>
    public static int SyncUserId
    {
        get => DataUtils.GetInt(PlayerPrefKey.SyncUserId);
        set
        {
            DataUtils.SetInt(PlayerPrefKey.SyncUserId, value);
            MyFirebaseTracking.SetUserID(value);
        }
    }

    /// <summary>-1 never logged in, 0 by this device, 1 by a social network.</summary>
    public static int SyncLoginType { get => DataUtils.GetInt(PlayerPrefKey.SyncLoginType, -1); set => DataUtils.SetInt(PlayerPrefKey.SyncLoginType, value); }

    public static string SyncUserName { get => DataUtils.GetString(PlayerPrefKey.SyncUserName); set => DataUtils.SetString(PlayerPrefKey.SyncUserName, value); }

    /// <summary>The name that other players see.</summary>
    public static string SyncFullName { get => DataUtils.GetString(PlayerPrefKey.SyncFullName); set => DataUtils.SetString(PlayerPrefKey.SyncFullName, value); }

    /// <summary>Whoever has no name yet is called by his number, which is another one on each server.</summary>
    public static string UsualName => $"Chef{SyncUserId}";

    /// <summary>Empty before somebody has asked for <see cref="GetDeviceID"/>. It is kept in a file that only the player may read, and nowhere else.</summary>
    public static string SyncDeviceId { get; set; } = "";

    /// <summary>The player's team; 0 for none.</summary>
    public static int SyncTeamId { get => DataUtils.GetInt(PlayerPrefKey.SyncTeamId); set => DataUtils.SetInt(PlayerPrefKey.SyncTeamId, value); }

    /// <summary>
    /// The mark of the newest save on the server that this game knows of: "2026/03/05 18:20:12 7f3ac2d1-1001".
    /// Empty for none, and before the first login the time now.
    /// </summary>
    public static string SyncLastTime
    {
        get => DataUtils.GetString(PlayerPrefKey.SyncLastTime, GameSetting.ConvertTimeToString(App.Clock.Now));
        set => DataUtils.SetString(PlayerPrefKey.SyncLastTime, value);
    }

    /// <summary>The end of that mark, "7f3ac2d1-1001": of which server and which player there the save is. Empty until a server has kept it once.</summary>
    internal static string Account => DataUtils.GetString(PlayerPrefKey.SyncLastTime).Split(' ') is [_, _, var account] ? account : "";

    /// <summary>
    /// The account of a guest: of somebody who has signed in here with the code of another computer.
    /// Empty for this computer's own player, signed in or not.
    /// </summary>
    internal static string Guest => SyncLoginType == 1 && DataManager.m_DataSocial is var social && social.fbToken != social.ownToken ? social.fbId : "";

    /// <summary>Whose save is here: a guest's account, or empty for this computer's own player.</summary>
    internal static string SaveOwner { get => DataUtils.GetString(PlayerPrefKey.SaveOwner); set => DataUtils.SetString(PlayerPrefKey.SaveOwner, value); }

    /// <summary>Another player has just signed in or out, and the save here is still the former one's.</summary>
    internal static bool IsSaveOfAnother => SaveOwner != Guest;

    /// <summary>1 as long as the server may lack something of the save here: it is sent soon.</summary>
    public static int SyncAllDatas { get => DataUtils.GetInt(PlayerPrefKey.SyncAllDatas); set => DataUtils.SetInt(PlayerPrefKey.SyncAllDatas, value); }

    /// <summary>Nothing in the game asks.</summary>
    public static int SyncForceLastDeviceId
    {
        get => DataUtils.GetInt(PlayerPrefKey.SyncForceLastDeviceId);
        set => DataUtils.SetInt(PlayerPrefKey.SyncForceLastDeviceId, value);
    }

    /// <summary>Nothing in the game asks.</summary>
    public static string ReferralCode
    {
        get => DataUtils.GetString(PlayerPrefKey.player_referal_code);
        set => DataUtils.SetString(PlayerPrefKey.player_referal_code, value);
    }

    public static string PlayerCountry => DataUtils.GetString(PlayerPrefKey.country) is { Length: > 0 } country ? country : "United States";

    /// <summary>
    /// Reads who the player is, before the first frame: later nothing could wait for another program that holds these files.
    /// Throws when one can't be opened.
    /// </summary>
    public static void FindPlayer()
    {
        _ = GetDeviceID();
        Secrets.FindKey();
    }

    /// <summary>
    /// What this device logs in with: whoever knows it is this player. So it is random, made for the login alone, and never shown or logged.
    /// </summary>
    public static string GetDeviceID()
    {
        // Without preferences the player is still the same, and gets his progress back from the server.
        if (SyncDeviceId.Length == 0) SyncDeviceId = Kept();
        if (SyncDeviceId.Length == 0) CreateNewDeviceID();
        // The disk may have been full when he first came.
        else if (writing is { IsCompleted: true } && !writing.GetAwaiter().GetResult()) Write(SyncDeviceId);
        return SyncDeviceId;
    }

    /// <summary>Makes this device a new one to the server.</summary>
    public static void CreateNewDeviceID() => Write(Device.Platform + Guid.NewGuid());

    // No server lets a damaged one in: it takes 32 to 64 letters, digits and hyphens.
    private static string Kept() =>
        PrivateFile.Read(DeviceFile) is { Length: >= 32 and <= 64 } bytes
        && Array.TrueForAll(bytes, static letter => char.IsAsciiLetterOrDigit((char)letter) || letter == '-')
            ? Encoding.UTF8.GetString(bytes)
            : "";

    /// <summary>False while it isn't in its file yet.</summary>
    internal static bool Keep(string id)
    {
        if (Kept() != id) Write(id);
        return Kept() == id;
    }

    private static void Write(string id)
    {
        SyncDeviceId = id;
        writing = PrivateFile.Write(DeviceFile, Encoding.UTF8.GetBytes(id));
    }

    /// <summary>The name by which the server finds the player's account.</summary>
    public static string GetUserName() => SyncLoginType == 1 ? DataManager.m_DataSocial.fbId : GetDeviceID();

    /// <summary>About the device and the program, for a login.</summary>
    public static string ClientDataToJson() => new JsonObject
    {
        ["language"] = Device.Language,
        ["os"] = Device.SystemName,
        ["onesignal_token"] = DataUtils.GetString("onesignal_token"),
        ["onesignal_user_id"] = DataUtils.GetString("onesignal_user_id"),
        ["device_name"] = GameUtils.RemoveEmoji(Environment.MachineName),
        ["app_version"] = GameConstan.AppVersion,
        ["country"] = PlayerCountry,
        ["city"] = DataUtils.GetString("player_city"),
        ["time_zone"] = DataUtils.GetString("player_time_zone"),
        ["offset"] = DataUtils.GetString("player_time_offset"),
    }.ToJsonString();

    /// <summary>What the player owns, and which save is here, for a login.</summary>
    public static string BasicDataToJson()
    {
        var json = new JsonObject { ["pg"] = DataManager.m_DataCurrency.Gems, ["last_time_sync"] = SyncLastTime, ["known"] = SyncLastTime };
        foreach (var (i, world) in GameWorld.All.Index()) json[$"coin_map{i}"] = DataManager.GetWorldmapCoins(world.Number);
        return json.ToJsonString();
    }
}
