using System.Collections.Frozen;
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using static Zestova.Game.Data.DataSyncUtils;

namespace Zestova.Game.Server;

/// <summary>The player's whole progress as one text, for the server: preference to value, whose JSON type is the preference's own (20, 20.0, "20").</summary>
public static class WholeSave
{
    /// <summary>What belongs to this computer beside <see cref="dictIgnoredKey"/>: addresses, what was asked once, how it looks and sounds here.</summary>
    private static readonly FrozenSet<string> ofThisComputer = FrozenSet.Create(
        PlayerPrefKey.ContentServer, "GameServer", "StorePage", PlayerPrefKey.MailSupport, "PrivacyPage", "MoreGamesPage", "DeviceId",
        PlayerPrefKey.GDPR, PlayerPrefKey.FirstInteraction, PlayerPrefKey.SetCurrentLanguage, "FullScreen", Audio.Music, Audio.Sounds, "VersionDB" + GameConstan.AppVersion, PlayerPrefKey.dataName + GameConstan.AppVersion);

    /// <summary>Names the stretch of play since the server last confirmed a save. Only this computer's own saves carry the present one.</summary>
    private const string Stretch = "SaveStretch";

    // What was ordered and paid on this computer, but not delivered yet, is so whatever save is here.
    private static readonly string[] ofTheStore = [Order.Key, PracticeStore.Receipt, Payments.Here];

    private static readonly string[] upgrade = ["id", "lvl", "eff", "effgp"], achievement = ["id", "score", "levelDone"];

    private static Dictionary<string, object> Parse(string text)
    {
        var save = new Dictionary<string, object>();
        if (text.Length == 0) return save;
        using var json = JsonDocument.Parse(text);
        foreach (var entry in json.RootElement.EnumerateObject())
        {
            if (entry.Name.Length == 0 || !DataSyncUtils.IsSaved(entry.Name)) continue;
            object? value = entry.Value.ValueKind switch
            {
                JsonValueKind.Number when entry.Value.TryGetInt32(out var number) && !entry.Value.GetRawText().Contains('.') => number,
                JsonValueKind.Number => entry.Value.GetSingle(),
                JsonValueKind.String => entry.Value.GetString()!,
                JsonValueKind.Object or JsonValueKind.Array => entry.Value.GetRawText(),
                _ => null,
            };
            if (value is string stored && entry.Name.StartsWith("upgr_res", StringComparison.Ordinal)) value = DataSyncUtils.GetUpgradeNewDataJson(stored);
            else if (value is string types && entry.Name == "achi") value = DataSyncUtils.GetAchievementNewDataJson(types);
            if (value is not null) save[entry.Name] = value;
        }
        return save;
    }

    private static string? Full(string text, string[] members)
    {
        try
        {
            var full = new JsonObject();
            foreach (var (number, record) in JsonNode.Parse(text)!.AsObject())
            {
                _ = int.Parse(number, CultureInfo.InvariantCulture);
                if (record is JsonArray values && values.Count >= members.Length)
                {
                    full[values[0]!.ToString()] = new JsonObject(members.Select((name, i) => KeyValuePair.Create(name, (JsonNode?)int.Parse(values[i]!.ToString(), CultureInfo.InvariantCulture))));
                }
                else if (record is JsonObject whole && whole["id"] is { } id)
                {
                    full[id.ToString()] = whole.DeepClone();
                }
            }
            return full.ToJsonString();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or OverflowException or NullReferenceException or ArgumentException)
        {
            Log.Error("A part of the server's save can't be read and begins anew", error);
            return null;
        }
    }

    private static string WithPoint(float number)
    {
        var text = number.ToString("R", CultureInfo.InvariantCulture);
        return text.Contains('.') || text.Contains('E') ? text : text + ".0";
    }

    extension(DataSyncUtils)
    {
        /// <summary>Whether a preference is part of the player's progress. It holds for both ways.</summary>
        public static bool IsSaved(string key) =>
            !dictIgnoredKey.ContainsKey(key) && !ofThisComputer.Contains(key) && !Array.Exists(ContentPack.All, pack => pack.Key == key)
            && !Array.Exists(ofTheStore, start => key.StartsWith(start, StringComparison.Ordinal));

        /// <summary>The server and this computer hold the same: whatever differs from now on is newer.</summary>
        public static void BeginStretch() => DataUtils.SetString(Stretch, Guid.NewGuid().ToString());

        /// <summary>Whether the server got this save from here and only its answer was lost: then what is here is newer.</summary>
        public static bool IsFromHere(string text)
        {
            try
            {
                return DataUtils.HasKey(Stretch) && Parse(text).GetValueOrDefault(Stretch) is string stretch && stretch == DataUtils.GetString(Stretch);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
            {
                return false;
            }
        }

        /// <summary>
        /// Whether the player has done more here than in another save of his. Deeds are only ever counted up, whatever a clock says,
        /// so the save with more of them is the newer one.
        /// </summary>
        /// <param name="isLater">The one here was kept later, so as many are enough.</param>
        public static bool HasMoreThan(string text, bool isLater = false)
        {
            try
            {
                var more = DataAchievement.Count(DataUtils.GetString("achi")) - DataAchievement.Count(Parse(text).GetValueOrDefault("achi") as string ?? "");
                return more > 0 || (more == 0 && isLater);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
            {
                return false;
            }
        }

        /// <summary>The save as it is now.</summary>
        public static string ToJson()
        {
            using var buffer = new MemoryStream();
            using (var json = new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = APIResultBase.Json.Encoder }))
            {
                json.WriteStartObject();
                foreach (var key in App.Preferences.Keys.Where(DataSyncUtils.IsSaved).ToArray())
                {
                    json.WritePropertyName(key);
                    switch (App.Preferences.Get(key))
                    {
                        case int number: json.WriteNumberValue(number); break;
                        case float number when float.IsFinite(number): json.WriteRawValue(WithPoint(number)); break;
                        case string text: json.WriteStringValue(text); break;
                        default: json.WriteNumberValue(0); break;
                    }
                }
                json.WriteEndObject();
            }
            return Encoding.UTF8.GetString(buffer.ToArray());
        }

        /// <summary>
        /// Puts another save in the place of this one, in one step, after setting this one aside as a file.
        /// False when there is nothing in it or it can't be read: then everything stays as it was.
        /// </summary>
        public static bool SaveData(string text)
        {
            Dictionary<string, object> save;
            try
            {
                save = Parse(text);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
            {
                Log.Error("The server's save can't be read; the one here stays", error);
                return false;
            }
            if (save.Count == 0) return false;
            DataSyncUtils.DeleteAllKeyWithIgnore();
            foreach (var (key, value) in save)
            {
                if (value is int number) DataUtils.SetInt(key, number);
                else if (value is float fraction) DataUtils.SetFloat(key, fraction);
                else DataUtils.SetString(key, (string)value);
            }
            DataSyncUtils.ReloadGameDatas();
            return true;
        }

        /// <summary>Takes the player's progress off this computer; it stays beside it as a file.</summary>
        public static void DeleteAllKeyWithIgnore()
        {
            if (App.DataFolder is { } folder) SafeFile.Write(Path.Combine(folder, "former-save.json"), Encoding.UTF8.GetBytes(DataSyncUtils.ToJson()));
            foreach (var key in App.Preferences.Keys.Where(DataSyncUtils.IsSaved).ToArray()) DataUtils.DeleteKey(key);
        }

        public static void ReloadGameDatas() => DataManager.GetDataModel().LoadAllDatas();

        /// <summary>A restaurant's upgrades as they are stored, from the short form [id, lvl, eff, effgp] or the full one; null when it can't be read.</summary>
        public static string? GetUpgradeNewDataJson(string text) => Full(text, upgrade);

        /// <summary>The same for achievements: [id, score, levelDone].</summary>
        public static string? GetAchievementNewDataJson(string text) => Full(text, achievement);
    }
}
