using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>
/// A question whose "yes" pays or takes goods. That happens exactly once, also when the answer is lost or the game ends in between:
/// the question is noted in the save before it is sent, and sent again until the server has answered.
/// The server knows it by its "once_id" and does it only once.
/// Features ask it like any other. If it costs the player something, override <see cref="AskAgain"/>: he may have given it up meanwhile.
/// The class needs a constructor without parameters, and must never be renamed: a noted question finds its class by the name.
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
    // A team's text of 200 emojis fits in. A letter of anybody's server may be endless, and no server takes a save that holds it.
    private const int Longest = 20_000;

    private string key = "";

    /// <summary>What <see cref="Pay"/> has to know beyond the form, for example the goods; kept with the question.</summary>
    protected string Note { get; set; } = "";

    /// <summary>Whether the same form may be a new question. Otherwise the second one is taken for the first, as long as that has no answer.</summary>
    protected virtual bool CanHappenTwice => false;

    /// <summary>Whether the answer is still missing. After a login the question is also sent by itself, and the answer may have come there.</summary>
    public bool IsOpen => key.Length == 0 || DataUtils.HasKey(key);

    /// <summary>Whether this "yes" changes what the player owns. Then it is remembered, and paid again where a save that lacks it replaces this one.</summary>
    protected virtual bool Pays(T reply) => true;

    /// <summary>The server has said "yes": pays, or takes the price, and shows nothing. The screen that has asked does that, if it is still open.</summary>
    protected abstract void Pay(T reply);

    /// <summary>The server has said "no": the question isn't sent again.</summary>
    protected virtual void Refuse(T reply) { }

    /// <summary>Sends the question again, because its answer is missing. Only one that pays may do that whatever the player does meanwhile.</summary>
    protected virtual void AskAgain() => APIServerManager.SendPostAPI(this);

    internal override Wait? Prepare()
    {
        if (key.Length == 0) Keep();
        return Wait.Until(static () => App.Preferences.IsSaved || App.Preferences.IsFailing);
    }

    // Perhaps only this answer was lost, and no new login will send the question again.
    internal override void Missed() => Unanswered.AskAgainLater();

    internal override void Take(T reply)
    {
        Unanswered.Missed = 0;
        // The same answer has come before.
        if (!DataUtils.HasKey(key)) return;
        // The question is deleted and paid in one step, so the disk gets both or neither.
        if (reply.IsSucessRequest() && Pays(reply)) Unanswered.Settle(key);
        else Forget();
        if (reply.IsSucessRequest()) Pay(reply);
        else Refuse(reply);
    }

    public override KeyValuePair<string, string>[] GetPostData() => [.. base.GetPostData(), new("once_id", key[Unanswered.Start.Length..])];

    void IOnce.AskAgain(string kept, Unanswered question)
    {
        key = kept;
        Note = question.Note;
        foreach (var (name, value) in question.Form) AddField(name, value);
        AskAgain();
    }

    /// <summary>Deletes the question. For an answer that may come once more without changing anything.</summary>
    private protected void Forget() => DataUtils.DeleteKey(key);

    /// <summary>Notes the question in the save. When the player tries again after a lost answer, it keeps its id, so the server doesn't do it twice.</summary>
    private protected void Keep()
    {
        var question = new Unanswered(GetType().Name, DataLoginUtils.Account, data.ToDictionary(), Note);
        key = (CanHappenTwice ? null : Unanswered.Find(question)) ?? $"{Unanswered.Start}{Guid.NewGuid()}";
        // What isn't noted isn't asked, either.
        if (JsonSerializer.Serialize(question) is { Length: <= Longest } text) DataUtils.SetString(key, text);
        // The server gets the save with the question, so that another computer can ask it, too.
        DataLoginUtils.SyncAllDatas = 1;
    }
}

internal interface IOnce
{
    bool IsOpen { get; }

    void AskAgain(string kept, Unanswered question);
}
