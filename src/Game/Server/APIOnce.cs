using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>
/// A question whose "yes" pays or takes goods: that happens exactly once, also when the answer is lost or the game ends in between.
/// It is noted among the preferences before it is sent, and asked again after each login until the server has answered; the server
/// knows it by its "once_id" and does it only once. Ask it like any other. What costs the player something must not happen after he has
/// given it up: see <see cref="AskAgain"/>. Its class needs a constructor without parameters:
/// <code>
/// public sealed class APISetUserClaimEvent() : APIOnce&lt;APISetUserClaimEventResult&gt;("event_ft_claiming_reward", Identity.Short)
/// {
///     public APISetUserClaimEvent(int id) : this() => AddField("event_id", id);
///
///     protected override void Pay(APISetUserClaimEventResult reply) => Rewards.Grant(…);
/// }
/// </code>
/// </summary>
public abstract class APIOnce<T>(string protocol, Identity identity = Identity.Full) : APIBase<T>(protocol, identity), IOnce where T : APIResultBase, new()
{
    private string key = "";

    /// <summary>What <see cref="Pay"/> has to know beyond the form, for example the goods; kept with the question.</summary>
    protected string Note { get; set; } = "";

    /// <summary>Whether it may be asked twice with the same form. Otherwise two are one question as long as there is no answer.</summary>
    protected virtual bool CanHappenTwice => false;

    /// <summary>Whether it still waits for an answer. After a login it is asked again by itself, and may be answered there.</summary>
    internal bool IsOpen => key.Length == 0 || DataUtils.HasKey(key);

    /// <summary>The server has said yes: pays, or takes the price. Only that; the screen that asked may be gone, and shows things when it gets the answer itself.</summary>
    protected abstract void Pay(T reply);

    /// <summary>The server has said no, for good.</summary>
    protected virtual void Refuse(T reply) { }

    /// <summary>The server is there again, and the answer still missing. Only what pays may simply be done now, whatever the player does meanwhile.</summary>
    protected virtual void AskAgain() => APIServerManager.SendPostAPI(this);

    internal override Wait? Prepare()
    {
        if (key.Length == 0) Keep();
        return Wait.Until(static () => App.Preferences.IsSaved || App.Preferences.IsFailing);
    }

    internal override bool Take(T reply)
    {
        if (!DataUtils.HasKey(key)) return false;
        // Paid and forgotten in one step: both are saved together.
        Unanswered.Forget(key);
        if (reply.IsSucessRequest()) Pay(reply);
        else Refuse(reply);
        return true;
    }

    public override KeyValuePair<string, string>[] GetPostData() => [.. base.GetPostData(), new("once_id", key[Unanswered.Start.Length..])];

    void IOnce.AskAgain(string kept, Unanswered question)
    {
        key = kept;
        Note = question.Note;
        foreach (var (name, value) in question.Form) AddField(name, value);
        AskAgain();
    }

    /// <summary>Notes the question. Asked for again after a lost answer, it is still the same one.</summary>
    private protected void Keep()
    {
        var question = new Unanswered(GetType().Name, DataLoginUtils.Account, data.ToDictionary(), Note);
        key = (CanHappenTwice ? null : Unanswered.Find(question)) ?? $"{Unanswered.Start}{Guid.NewGuid()}";
        DataUtils.SetString(key, JsonSerializer.Serialize(question));
        // Another computer can ask it, too.
        DataLoginUtils.SyncAllDatas = 1;
    }
}

/// <summary>A question that the server may have answered without our hearing it, as it is kept among the preferences.</summary>
/// <param name="Account">Whom it is about: another server knows nothing of it.</param>
internal sealed record Unanswered(string Class, string Account, Dictionary<string, string> Form, string Note)
{
    public const string Start = "Unanswered_";

    private const string Answered = "AnsweredOnce";

    private const int MostAnswered = 100;

    /// <summary>Asks everything again that is still open. Called after each login.</summary>
    public static void AskAgain()
    {
        foreach (var (key, question) in Own())
        {
            var kind = typeof(IOnce).Assembly.GetTypes().FirstOrDefault(type => type.Name == question.Class && type.IsAssignableTo(typeof(IOnce)));
            if (kind is not null) ((IOnce)Activator.CreateInstance(kind)!).AskAgain(key, question);
        }
    }

    /// <summary>It is settled. The save remembers that: a copy of it may still hold the question.</summary>
    public static void Forget(string key)
    {
        DataUtils.DeleteKey(key);
        DataUtils.SetString(Answered, string.Join(' ', DataUtils.GetString(Answered).Split(' ').Append(key[Start.Length..]).TakeLast(MostAnswered)));
    }

    /// <summary>Lets another save take the place of this one. What is still open here and not settled there stays open.</summary>
    public static bool KeepWhile(Func<bool> replace)
    {
        var open = App.Preferences.Keys.Where(static key => key.StartsWith(Start, StringComparison.Ordinal)).ToDictionary(static key => key, static key => DataUtils.GetString(key));
        if (!replace()) return false;
        var answered = DataUtils.GetString(Answered).Split(' ');
        foreach (var (key, question) in open.Where(kept => !answered.Contains(kept.Key[Start.Length..]))) DataUtils.SetString(key, question);
        return true;
    }

    /// <summary>What this player has asked, not another one or at another server.</summary>
    public static IEnumerable<(string Key, Unanswered Question)> Own() => All().Where(static kept => kept.Question.Account.Length == 0 || kept.Question.Account == DataLoginUtils.Account);

    /// <summary>Under which key the same question is kept already.</summary>
    public static string? Find(Unanswered question) => All()
        .FirstOrDefault(kept => kept.Question.Class == question.Class && kept.Question.Account == question.Account && kept.Question.Form.SequenceEqual(question.Form)).Key;

    private static List<(string Key, Unanswered Question)> All()
    {
        var all = new List<(string, Unanswered)>();
        foreach (var key in App.Preferences.Keys.Where(static key => key.StartsWith(Start, StringComparison.Ordinal)))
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

internal interface IOnce
{
    void AskAgain(string kept, Unanswered question);
}
