using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>A question that the server may have answered without our hearing it, as it is kept among the preferences.</summary>
/// <param name="Account">Whom it is about: another server knows nothing of it.</param>
internal sealed record Unanswered(string Class, string Account, Dictionary<string, string> Form, string Note)
{
    public const string Start = "Unanswered_", GivenUp = "GivenUp_";

    // Answered, but another save may take this one's place without knowing it; and the newest answers that this save has ever heard, oldest first.
    private const string Settled = "Settled_", Answered = "AnsweredOnce";

    private const int MostAnswered = 100, MostSettled = 20;

    private const float Pause = 10, LongestPause = 60;

    private static string[] Heard => DataUtils.GetString(Answered).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>How often in a row there was no answer.</summary>
    public static int Missed { get; set; }

    /// <summary>Asks everything again that is still open. Called after each login.</summary>
    public static void AskAgain()
    {
        foreach (var (key, question) in Own())
        {
            var kind = typeof(IOnce).Assembly.GetTypes().FirstOrDefault(type => type.Name == question.Class && type.IsAssignableTo(typeof(IOnce)));
            if (kind is not null) ((IOnce)Activator.CreateInstance(kind)!).AskAgain(key, question);
        }
    }

    /// <summary>The same after a while, less and less often: the answers may be missing all evening.</summary>
    public static void AskAgainLater()
    {
        if (!APIServerManager.Instance.IsWaiting(AskAgainIfKnown)) APIServerManager.Instance.After(Math.Min(LongestPause, Pause * ++Missed), AskAgainIfKnown);
    }

    /// <summary>It is answered, and paid. The save remembers that: a copy of it may still hold the question.</summary>
    public static void Settle(string key)
    {
        var id = key[Start.Length..];
        DataUtils.SetString(Settled + id, DataUtils.GetString(key));
        DataUtils.DeleteKey(key);
        DataUtils.SetString(Answered, string.Join(' ', Heard.Append(id).TakeLast(MostAnswered)));
    }

    /// <summary>Nobody waits for its answer any more. But the server may have done it, or do it yet.</summary>
    public static void GiveUp(string key)
    {
        DataUtils.SetString(GivenUp + key[Start.Length..], DataUtils.GetString(key));
        Settle(key);
    }

    /// <summary>The server has a save that holds everything which was paid here. The newest are kept all the same: another server's may lack them.</summary>
    public static void Confirm()
    {
        foreach (var key in Keys(Settled).Except(Heard.TakeLast(MostSettled).Select(static id => Settled + id))) DataUtils.DeleteKey(key);
    }

    /// <summary>Lets another save take the place of this one. What was asked or paid here alone is asked once more, and paid into that one.</summary>
    public static bool KeepWhile(Func<bool> replace)
    {
        var asked = Keys(Start).Concat(Keys(Settled)).ToDictionary(static key => key[(key.IndexOf('_') + 1)..], static key => DataUtils.GetString(key));
        var here = Heard;
        if (!replace()) return false;
        var there = Heard;
        foreach (var (id, question) in asked.Where(entry => !there.Contains(entry.Key) && !MayBeForgotten(entry.Key))) DataUtils.SetString(Start + id, question);
        return true;

        // A save that still knows an older answer has never heard this one.
        bool MayBeForgotten(string id) => there.Length == MostAnswered && here.Contains(id) && !here.TakeWhile(older => older != id).Any(there.Contains);
    }

    /// <summary>What this player has asked, not another one or at another server.</summary>
    public static IEnumerable<(string Key, Unanswered Question)> Own(string start = Start) => All(start).Where(static kept => kept.Question.Account.Length == 0 || kept.Question.Account == DataLoginUtils.Account);

    /// <summary>Under which key the same question is kept already.</summary>
    public static string? Find(Unanswered question) => All(Start)
        .FirstOrDefault(kept => kept.Question.Class == question.Class && kept.Question.Account == question.Account && kept.Question.Form.SequenceEqual(question.Form)).Key;

    // Otherwise the next login does it, or the newer save.
    private static void AskAgainIfKnown()
    {
        if (SaveSync.IsHere) AskAgain();
    }

    private static string[] Keys(string start) => [.. App.Preferences.Keys.Where(key => key.StartsWith(start, StringComparison.Ordinal))];

    private static List<(string Key, Unanswered Question)> All(string start)
    {
        var all = new List<(string, Unanswered)>();
        foreach (var key in Keys(start))
        {
            try
            {
                if (JsonSerializer.Deserialize<Unanswered>(DataUtils.GetString(key)) is { } question) all.Add((key, question));
            }
            catch (JsonException error)
            {
                Log.Error($"{key} can't be read and stays unanswered", error);
            }
        }
        return all;
    }
}
