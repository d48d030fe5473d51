using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using static Zestova.Game.Data.DataSyncUtils;

namespace Zestova.Game.Server;

/// <summary>
/// The player's save as one text: a JSON object with all preferences that make up his progress, each value in its own type (20, 20.0, "20").
/// <see cref="SaveSync"/> sends this text to the server (ToJson), compares it with the server's (IsNoOlderThan) and puts that one in its place (SaveData).
/// Before a save is replaced, it is written to a file beside the preferences: there it waits while somebody else plays on this computer (ChangeOwner).
/// All of these are members of <see cref="DataSyncUtils"/>.
/// </summary>
public static class WholeSave
{
    // A server takes 1 MB and 2,000 entries, and a save still grows here.
    // What a season remembers of all levels takes 140 KB.
    private const int MostBytes = 500_000, MostEntries = 1900;

    private static readonly string[] upgrade = ["id", "lvl", "eff", "effgp"], achievement = ["id", "score", "levelDone"];

    // The save that was set aside last, and whose it is.
    private static readonly Known<(string Owner, string Save)> lastCopy = new(Until.NextPlayer);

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

    // A server's save. One that no server would take back isn't taken: it would stay here, and without a server that has his save nobody signs in or out.
    private static Dictionary<string, object> ParseTold(string text)
    {
        var save = Parse(text);
        return save.Count <= MostEntries && Encoding.UTF8.GetByteCount(Write(save.Keys, save.GetValueOrDefault)) <= MostBytes
            ? save
            : throw new FormatException("No server takes it back.");
    }

    private static string Write(IEnumerable<string> keys, Func<string, object?> save)
    {
        using var buffer = new MemoryStream();
        using (var json = new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = APIResultBase.Json.Encoder }))
        {
            json.WriteStartObject();
            foreach (var key in keys)
            {
                json.WritePropertyName(key);
                switch (save(key))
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

    // How far a save has come: stars, then deeds, then stretches of play. They only ever grow, so a save that contains another one is never behind it,
    // even if a computer's clock is wrong.
    private static (int Stars, long Deeds, int Stretches) Progress(Func<string, object?> save) =>
        (DataCurrency.StarsOf(Text(save, "cr_i")), DataAchievement.Count(Text(save, "achi")), StretchNumber(Text(save, PlayerPrefKey.SaveStretch)));

    private static string Text(Func<string, object?> save, string key) => save(key) as string ?? "";

    // One file for this computer's own player (owner is empty), and one for each guest.
    private static string? FileOf(string owner) => App.DataFolder is { } folder
        ? Path.Combine(folder, owner.Length > 0 ? $"save-{owner}.json" : "save.json")
        : null;

    // What lies there already isn't written again: a virus scanner or backup may just have opened it.
    private static bool SetAside()
    {
        var copy = (Owner: DataLoginUtils.SaveOwner, Save: DataSyncUtils.ToJson());
        if (copy == lastCopy.Now || FileOf(copy.Owner) is not { } file) return true;
        if (!SafeFile.Write(file, Encoding.UTF8.GetBytes(copy.Save))) return false;
        lastCopy.Now = copy;
        return true;
    }

    // Turns the short form of upgrades and achievements, [1,2,0,0], into the one that is stored here, {"id":1,"lvl":2,"eff":0,"effgp":0}.
    private static string? WriteOut(string text, string[] members)
    {
        try
        {
            var full = new JsonObject();
            foreach (var (number, record) in JsonNode.Parse(text)!.AsObject())
            {
                _ = int.Parse(number, CultureInfo.InvariantCulture);
                if (record is JsonArray values && values.Count >= members.Length)
                {
                    full[values[0]!.ToString()] = new JsonObject(members.Select((name, i) =>
                        KeyValuePair.Create(name, (JsonNode?)int.Parse(values[i]!.ToString(), CultureInfo.InvariantCulture))));
                }
                else if (record is JsonObject whole && whole["id"] is { } id)
                {
                    full[id.ToString()] = whole.DeepClone();
                }
            }
            return full.ToJsonString();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException
            or OverflowException or NullReferenceException or ArgumentException)
        {
            Log.Error("A part of the server's save can't be read and begins anew", error);
            return null;
        }
    }

    private static void Replace(Dictionary<string, object> save)
    {
        DataSyncUtils.DeleteAllKeyWithIgnore();
        foreach (var (key, value) in save)
        {
            if (value is int number) DataUtils.SetInt(key, number);
            else if (value is float fraction) DataUtils.SetFloat(key, fraction);
            else DataUtils.SetString(key, (string)value);
        }
        DataSyncUtils.ReloadGameDatas();
        // Before anybody asks for a world's coins: one that is first looked at from world 1 begins with 200.
        GameSetting.IDWorldMap = DataUtils.GetInt(PlayerPrefKey.WorldMap, 1);
    }

    private static string WithPoint(float number)
    {
        var text = number.ToString("R", CultureInfo.InvariantCulture);
        return text.Contains('.') || text.Contains('E') ? text : text + ".0";
    }

    extension(DataSyncUtils)
    {
        /// <summary>Whether a preference is part of the save. All others are neither sent nor taken from the server's save.</summary>
        public static bool IsSaved(string key) => !dictIgnoredKey.ContainsKey(key) && PlayerPrefKey.OwnerOf(key) != Owner.Computer;

        /// <summary>Whether the save here has come further than another one, or is the same. Then that one isn't needed; nor is an unreadable one.</summary>
        public static bool IsNoOlderThan(string text)
        {
            try
            {
                Func<string, object?> here = App.Preferences.Get, there = ParseTold(text).GetValueOrDefault;
                var more = Progress(here).CompareTo(Progress(there));
                return more > 0 || (more == 0 && Text(here, PlayerPrefKey.SaveStretch) == Text(there, PlayerPrefKey.SaveStretch));
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
            {
                return true;
            }
        }

        /// <summary>The save as it is now.</summary>
        public static string ToJson() => Write([.. App.Preferences.Keys.Where(DataSyncUtils.IsSaved)], App.Preferences.Get);

        /// <summary>
        /// Puts another save in the place of this one, in one step, after setting this one aside as a file, if the disk takes it.
        /// False when the other save is empty or can't be read: then everything stays as it was.
        /// </summary>
        public static bool SaveData(string text)
        {
            Dictionary<string, object> save;
            try
            {
                save = ParseTold(text);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
            {
                Log.Error("The server's save can't be read; the one here stays", error);
                return false;
            }
            if (save.Count == 0) return false;
            // The other one never waits for the disk: the player would go on in this one, and lose either that or what he has won elsewhere.
            SetAside();
            Replace(save);
            return true;
        }

        /// <summary>Whether another player could begin on this computer now: the disk takes the save here, and no other program holds his file.</summary>
        /// <param name="owner">As for <see cref="ChangeOwner"/>.</param>
        public static bool MayChangeOwner(string owner) => !(FileOf(owner) is { } file && SafeFile.IsHeld(file)) && SetAside();

        /// <summary>
        /// Another player begins on this computer. The former player's save is put aside as a file,
        /// and the new one's comes back from his, if he has played here before.
        /// </summary>
        /// <param name="owner">The guest who begins; empty for this computer's own player.</param>
        /// <returns>False when the disk doesn't let him: then everything stays as it was.</returns>
        public static bool ChangeOwner(string owner)
        {
            if (!DataSyncUtils.MayChangeOwner(owner)) return false;
            var save = FileOf(owner) is { } file ? SafeFile.Read(file, static bytes => Parse(Encoding.UTF8.GetString(bytes))) : null;
            Replace(save ?? []);
            DataLoginUtils.SaveOwner = owner;
            return true;
        }

        public static void DeleteAllKeyWithIgnore()
        {
            foreach (var key in App.Preferences.Keys.Where(DataSyncUtils.IsSaved).ToArray()) DataUtils.DeleteKey(key);
        }

        public static void ReloadGameDatas() => DataManager.GetDataModel().LoadAllDatas();

        /// <summary>A restaurant's upgrades as they are stored, from the short form [id, lvl, eff, effgp] or the full one; null if unreadable.</summary>
        public static string? GetUpgradeNewDataJson(string text) => WriteOut(text, upgrade);

        /// <summary>The same for achievements: [id, score, levelDone].</summary>
        public static string? GetAchievementNewDataJson(string text) => WriteOut(text, achievement);
    }
}
