using System.Text.Json;

namespace Zestova.Game.Tests.Server.Travel;

/// <summary>
/// A save as the accountant reads it. Each deed has left its mark in it, so the purse must be the sum of its marks, and of two saves one holds the
/// other, or they are a fork.
/// </summary>
/// <param name="Purse">Which new game it once began as, and what that had.</param>
/// <param name="Marks">Deed by deed: gems, coins and won levels.</param>
/// <param name="Answered">Questions to a server that were settled: letters, prizes, teams.</param>
/// <param name="Open">Those that weren't yet.</param>
public sealed record Progress(string Purse, Dictionary<string, (int Gems, int Coins, int Wins)> Marks, HashSet<string> Answered, HashSet<string> Open)
{
    private const string PurseKey = "purse", Mark = "deed_", Question = "Unanswered_";

    public static Progress Here => Of(DataSyncUtils.ToJson());

    public int Wins => Marks.Values.Sum(static mark => mark.Wins);

    public static Progress Of(string save)
    {
        using var json = JsonDocument.Parse(save);
        var texts = json.RootElement.EnumerateObject()
            .Where(static entry => entry.Value.ValueKind == JsonValueKind.String)
            .ToDictionary(static entry => entry.Name, static entry => entry.Value.GetString()!);
        return new(
            texts.GetValueOrDefault(PurseKey, ""),
            texts.Where(static text => text.Key.StartsWith(Mark, StringComparison.Ordinal))
                .ToDictionary(static text => text.Key, static text => Numbers(text.Value)),
            [.. texts.GetValueOrDefault("AnsweredOnce", "").Split(' ', StringSplitOptions.RemoveEmptyEntries)],
            [.. texts.Keys.Where(static key => key.StartsWith(Question, StringComparison.Ordinal)).Select(static key => key[Question.Length..])]);
    }

    /// <summary>A new game gets its name.</summary>
    public static void Begin(string purse)
    {
        DataUtils.SetString(PurseKey, purse);
        Note("begin", GameConstan.GetGem(), GameConstan.GetCoin(1), DataManager.GetWorldmapLevels(1));
    }

    public static void Note(string deed, int gems, int coins, int wins) => DataUtils.SetString(Mark + deed, $"{gems},{coins},{wins}");

    // What was answered there, and is asked once more here, isn't lost.
    public bool Holds(Progress other) =>
        Purse == other.Purse
        && other.Marks.Keys.All(Marks.ContainsKey)
        && other.Answered.All(question => Answered.Contains(question) || Open.Contains(question));

    /// <summary>Whether it may take the other one's place: it holds it, or in a fork has as many won levels.</summary>
    public bool MayReplace(Progress other) => Holds(other) || (Purse == other.Purse && !other.Holds(this) && Wins >= other.Wins);

    public override string ToString() => Purse.Length == 0 ? "a new game" : $"{Purse}: {Wins} wins, {Marks.Count} deeds, {Answered.Count} answers";

    private static (int Gems, int Coins, int Wins) Numbers(string mark) => mark.Split(',') is [var gems, var coins, var wins]
        ? (int.Parse(gems), int.Parse(coins), int.Parse(wins))
        : default;
}
