using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zestova.Game.Publisher;

/// <summary>A record on its way to the publisher: its text, and where it goes.</summary>
internal sealed class DataWrapper
{
    public required string Data { get; init; }

    public required string URL { get; init; }

    /// <summary>It was tried in vain, and waits until the game is opened again or brought back.</summary>
    public bool Sent { get; set; }

    // The publisher expects FailCount. Failures count anew before each try, so there are none.
    public JsonObject ToJson() => new() { ["data"] = Data, ["URL"] = URL, ["FailCount"] = 0 };
}

/// <summary>What all records say about the game, the player and the day; then comes what the kind of record is about.</summary>
internal static class DwhMessage
{
    /// <summary>What the publisher calls this game.</summary>
    public const string GameId = "zestova";

    private const string SDKVersion = "2.1.4";

    /// <summary>Makes a record of a kind ("ads") and numbers it.</summary>
    public static DataWrapper Wrap(string kind, string className, IEnumerable<(string Name, object Value)> fields)
    {
        var installed = RetentionCounter.FirstLoginDate;
        var record = new JsonObject
        {
            ["gameId"] = GameId,
            ["gameName"] = "zestova",
            ["platform"] = Device.Platform.ToLowerInvariant(),
            ["appVersion"] = GameConstan.AppVersion.ToLowerInvariant(),
            ["deviceId"] = Device.Id,
            ["abTestingVariable"] = OrvaneConfig.RunningAbTesting,
            ["abTestingValue"] = string.Join('_', OrvaneConfig.TestingConfigs.Select(static test => $"{test.Name}:{test.Value}")),
            ["accountId"] = Device.Id,
            ["retentionDay"] = RetentionCounter.Retention,
            ["sdkVersion"] = SDKVersion,
            ["installDay"] = Date(installed),
            ["apiId"] = OrvaneData.Count(className + "app_id"),
        };
        foreach (var (name, value) in fields)
        {
            record[name] = value is int or long
                ? JsonValue.Create(Convert.ToInt64(value, CultureInfo.InvariantCulture))
                : JsonValue.Create(value.ToString());
        }
        return new DataWrapper { Data = record.ToJsonString(), URL = $"{DwhConstants.Domain}/{kind}-log" };
    }

    public static string Date(DateTime date) => date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}

/// <summary>The publisher's addresses: settings, empty where nobody listens. Then nothing is sent, and nothing waits to be sent.</summary>
public static class DwhConstants
{
    public static string Domain => DataUtils.GetString(PlayerPrefKey.LogServer);

    /// <summary>Tells which experiments the player takes part in.</summary>
    public static string Experiments => DataUtils.GetString(PlayerPrefKey.ExperimentServer);
}
