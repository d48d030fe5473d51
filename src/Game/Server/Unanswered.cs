using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>
/// A question whose answer must be paid exactly once (<see cref="APIOnce{T}"/>), as the save keeps it. The start of its key tells what has become of it:
/// <code>
/// (new)       → Unanswered_  noted before it is sent, and sent again until it has an answer
/// Unanswered_ → (deleted)    the answer has paid nothing
/// Unanswered_ → Settled_     the answer is paid
/// Settled_    → Unanswered_  another save, which lacks the payment, has taken the place of this one
/// Settled_    → (deleted)    the server has the save with the payment, and there are enough newer questions
/// </code>
/// </summary>
/// <param name="Account">Which player of which server has asked: no other server knows the question.</param>
internal sealed record Unanswered(string Class, string Account, Dictionary<string, string> Form, string Note)
{
    public const string Start = PlayerPrefKey.Unanswered, Settled = PlayerPrefKey.Settled;

    // Lists the ids of the newest questions that were paid, oldest first.
    private const string Answered = PlayerPrefKey.AnsweredOnce;

    private const int MostAnswered = 100, MostSettled = 20;

    private const float Pause = 10, LongestPause = 60;

    private static string[] Heard => DataUtils.GetString(Answered).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>How often in a row there was no answer.</summary>
    public static int Missed { get; set; }

    /// <summary>Sends the player's open questions again.</summary>
    public static void AskAgain()
    {
        foreach (var (key, question) in Own())
        {
            var kind = typeof(IOnce).Assembly.GetTypes().FirstOrDefault(type => type.Name == question.Class && type.IsAssignableTo(typeof(IOnce)));
            if (kind is not null) ((IOnce)Activator.CreateInstance(kind)!).AskAgain(key, question);
        }
    }

    /// <summary>Sends them again after a while: 10 seconds at first, later a minute, because the server may be gone all evening.</summary>
    public static void AskAgainLater()
    {
        if (!APIServerManager.Instance.IsWaiting(AskAgainIfHere)) APIServerManager.Instance.After(Math.Min(LongestPause, Pause * ++Missed), AskAgainIfHere);
    }

    /// <summary>The answer is paid. The save notes the question's id: where it replaces a save with the question still open, nothing is paid again.</summary>
    public static void Settle(string key)
    {
        var id = key[Start.Length..];
        DataUtils.SetString(Settled + id, DataUtils.GetString(key));
        DataUtils.DeleteKey(key);
        DataUtils.SetString(Answered, string.Join(' ', Heard.Append(id).TakeLast(MostAnswered)));
    }

    /// <summary>The server has the whole save: paid questions can go. The newest ones stay, because the save on another server may lack them.</summary>
    public static void Confirm()
    {
        foreach (var key in Keys(Settled).Except(Heard.TakeLast(MostSettled).Select(static id => Settled + id))) DataUtils.DeleteKey(key);
    }

    /// <summary>Lets another save replace this one. Questions that it has no answer to are noted in it: they are asked again, and paid there.</summary>
    public static bool KeepWhile(Func<bool> replace)
    {
        var asked = Keys(Start).Concat(Keys(Settled)).ToDictionary(static key => key[(key.IndexOf('_') + 1)..], static key => DataUtils.GetString(key));
        var here = Heard;
        if (!replace()) return false;
        var there = Heard;
        foreach (var (id, question) in asked.Where(entry => !there.Contains(entry.Key) && !MayBeForgotten(entry.Key)))
            DataUtils.SetString(Start + id, question);
        return true;

        // The other save may have heard this answer and dropped it from its full list. Not if it still lists an older one.
        bool MayBeForgotten(string id) => there.Length == MostAnswered && here.Contains(id) && !here.TakeWhile(older => older != id).Any(there.Contains);
    }

    /// <summary>The questions of this player at this server.</summary>
    public static IEnumerable<(string Key, Unanswered Question)> Own() => All().Where(static kept =>
        kept.Question.Account.Length == 0 || kept.Question.Account == DataLoginUtils.Account);

    /// <summary>The key of the same question, if it is open already.</summary>
    public static string? Find(Unanswered question) => All().FirstOrDefault(kept =>
        kept.Question.Class == question.Class
        && kept.Question.Account == question.Account
        && kept.Question.Form.SequenceEqual(question.Form)).Key;

    // Where the save here doesn't count yet, the questions wait for the next login, or for the server's save to take its place.
    private static void AskAgainIfHere()
    {
        if (SaveSync.IsHere) AskAgain();
    }

    private static string[] Keys(string start) => [.. App.Preferences.Keys.Where(key => key.StartsWith(start, StringComparison.Ordinal))];

    private static List<(string Key, Unanswered Question)> All()
    {
        var all = new List<(string, Unanswered)>();
        foreach (var key in Keys(Start))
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
