using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zestova.Game.Publisher;

/// <summary>A setting that the publisher's server gives this player.</summary>
/// <param name="Value">As it came: a number, a text or a switch.</param>
public sealed record ConfigObject(string Name, JsonNode? Value);

/// <summary>
/// Settings by experiment. The answer of the last time holds at once. A new one is asked for behind the game's back:
/// records name it from then on, the game follows when it loads its tables again.
/// </summary>
public static class OrvaneConfig
{
    private const string Kept = "ORVANE_CONFIG";

    /// <summary>The experiment that runs, or nothing.</summary>
    public static string RunningAbTesting { get; private set; } = "";

    /// <summary>The settings that belong to it.</summary>
    public static IReadOnlyList<ConfigObject> TestingConfigs => testing;

    /// <summary>Whether this run's question has been answered, or has failed.</summary>
    public static bool UpdatedFromNet { get; private set; }

    private static List<ConfigObject> testing = [];

    public static void Init()
    {
        if (OrvaneData.GetString(Kept) is { Length: > 0 } last) Apply(last);
    }

    /// <summary>Asks for new ones, where somebody can answer.</summary>
    internal static IEnumerator Ask()
    {
        if (DwhConstants.Experiments.Length == 0) yield break;
        var videos = AnalyticData.InterstitialAdCount + AnalyticData.RewardAdCount;
        (string Name, JsonNode? Value)[] facts =
        [
            ("deviceName", Device.SystemName), ("numberOfVideos", $"{videos}"), ("platform", Device.Platform.ToLowerInvariant()),
            ("appversion", GameConstan.AppVersion), ("level", $"{AnalyticData.MaxLevel}"),
        ];
        var question = new JsonObject
        {
            ["NumberOfVideo"] = videos,
            ["Level"] = AnalyticData.MaxLevel,
            ["createdDate"] = new DateTimeOffset(App.Clock.UtcNow - (App.Clock.Now - RetentionCounter.FirstLogin), TimeSpan.Zero).ToUnixTimeSeconds(),
            ["runningABTesting"] = RunningAbTesting,
            ["properties"] = List(facts),
            ["abTestingConfigs"] = List(testing.Select(static test => (test.Name, test.Value))),
        };
        var request = WebRequest.PostJson($"{DwhConstants.Experiments}/abtesting/configs", question.ToJsonString(), 100, ("Game-Id", DwhMessage.GameId));
        yield return request;
        if (request.IsSuccess && Apply(request.Text)) OrvaneData.Save(Kept, request.Text);
        UpdatedFromNet = true;
    }

    private static JsonArray List(IEnumerable<(string Name, JsonNode? Value)> values) =>
        new([.. values.Select(static pair => (JsonNode)new JsonObject { ["name"] = pair.Name, ["value"] = pair.Value?.DeepClone() })]);

    /// <summary>Takes an answer over as a whole, or not at all.</summary>
    private static bool Apply(string answer)
    {
        try
        {
            var reply = JsonNode.Parse(answer)!;
            List<(ConfigObject Config, bool IsTest)> all =
            [
                .. (reply["configs"]?.AsArray() ?? []).Select(static entry =>
                    (new ConfigObject((string?)entry!["name"] ?? "", entry["value"]), (bool?)entry["abTesting"] == true)),
            ];
            (RunningAbTesting, testing) = (
                (string?)reply["runningABTesting"] ?? "",
                [.. all.Where(static entry => entry.IsTest).Select(static entry => entry.Config)]);
            foreach (var (config, _) in all) RealConfigADS.Set(config);
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or NullReferenceException)
        {
            Log.Write($"The experiments' settings can't be read: {error.Message}");
            return false;
        }
    }
}

/// <summary>The game's settings that an experiment may change.</summary>
public static class RealConfigADS
{
    /// <summary>Ads between screens begin above this level at the earliest; 0 leaves it to the game.</summary>
    public static int RemoteLevelABtest { get; private set; }

    internal static void Set(ConfigObject config)
    {
        if (config.Name == nameof(RemoteLevelABtest) && int.TryParse(config.Value?.ToString(), out var level)) RemoteLevelABtest = level;
    }
}
