using System.Collections.Frozen;

namespace Zestova.Game.Data;

/// <summary>The type under which a preference is stored.</summary>
public enum DATA_TYPE { INT, FLOAT, STRING }

public static partial class DataSyncUtils
{
    public const string DEFAULT_CHANGED_KEY = "ch";
    public const string DEFAULT_DELETE_KEY = "del";

    /// <summary>Preferences of this device: never reported, and kept when another player's save takes the place of this one.</summary>
    public static readonly FrozenDictionary<string, DATA_TYPE> dictIgnoredKey = new Dictionary<string, DATA_TYPE>
    {
        ["DailyBonus"] = DATA_TYPE.INT,
        ["TimeLogin"] = DATA_TYPE.STRING,
        ["Rate"] = DATA_TYPE.STRING,
        ["Intro"] = DATA_TYPE.STRING,
        ["key_downloaded_i"] = DATA_TYPE.STRING,
        ["KeyTerm"] = DATA_TYPE.INT,
        ["remote_api_config"] = DATA_TYPE.STRING,
        ["country"] = DATA_TYPE.STRING,
        ["countryCode"] = DATA_TYPE.STRING,
        ["social_s"] = DATA_TYPE.STRING,
        ["social_i"] = DATA_TYPE.STRING,
        ["SyncUserId"] = DATA_TYPE.INT,
        ["SyncUserName"] = DATA_TYPE.STRING,
        ["SyncLoginType"] = DATA_TYPE.INT,
        ["SyncDeviceId"] = DATA_TYPE.STRING,
        ["SyncLastTime"] = DATA_TYPE.STRING,
        ["SyncForceLastDeviceId"] = DATA_TYPE.INT,
        ["SyncAllDatas"] = DATA_TYPE.INT,
        ["onesignal_token"] = DATA_TYPE.STRING,
        ["onesignal_user_id"] = DATA_TYPE.STRING,
        ["fb_friends_count"] = DATA_TYPE.INT,
        ["SyncFullName"] = DATA_TYPE.STRING,
        ["player_referal_code"] = DATA_TYPE.STRING,
        ["invited_by_refcode"] = DATA_TYPE.STRING,
        ["need_retry_push_profile_data"] = DATA_TYPE.INT,
        ["CustomerNew"] = DATA_TYPE.STRING,
        ["player_time_offset"] = DATA_TYPE.STRING,
        ["dl_quest"] = DATA_TYPE.STRING,
        ["dl_quest_i"] = DATA_TYPE.STRING,
        ["dl_quest_s"] = DATA_TYPE.STRING,
        ["evtpopup_data_i"] = DATA_TYPE.STRING,
        ["evtpopup_data_s"] = DATA_TYPE.STRING,
        ["evtpopup_data_f"] = DATA_TYPE.STRING,
    }.ToFrozenDictionary();

    /// <summary>Categories that are never reported, but go with the save they belong to.</summary>
    public static readonly FrozenDictionary<string, DATA_TYPE> dictIgnoredKeySync = new Dictionary<string, DATA_TYPE>
    {
        ["daily_task_s"] = DATA_TYPE.STRING,
        ["daily_task_i"] = DATA_TYPE.STRING,
        ["daily_task_data"] = DATA_TYPE.STRING,
        ["daily_task_f"] = DATA_TYPE.STRING,
        ["app_request_data"] = DATA_TYPE.STRING,
    }.ToFrozenDictionary();
}
