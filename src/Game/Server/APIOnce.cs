using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>
/// A question whose "yes" pays or takes goods: that happens exactly once, also when the answer is lost or the game ends in between.
/// It is noted among the preferences before it is sent, and asked again soon, and after each login, until the server has answered; the server
/// knows it by its "once_id" and does it only once. Ask it like any other. What costs the player something must not happen after he has
/// given it up: see <see cref="AskAgain"/>. Its class needs a constructor without parameters, and keeps its name for good: by that a question is known that still waits.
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
    public bool IsOpen => key.Length == 0 || DataUtils.HasKey(key);

    /// <summary>Whether this "yes" changes what the player owns. Only such a one is remembered, in case that another save takes the place of this one.</summary>
    protected virtual bool Pays(T reply) => true;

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

    // Perhaps only this answer was lost, and nobody else notices.
    internal override void Missed() => Unanswered.AskAgainLater();

    internal override void Take(T reply)
    {
        Unanswered.Missed = 0;
        // It was worked in before.
        if (!DataUtils.HasKey(key)) return;
        // Paid and forgotten in one step: both are saved together.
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

    /// <summary>Heard once more, its answer would change nothing.</summary>
    private protected void Forget() => DataUtils.DeleteKey(key);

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

internal interface IOnce
{
    bool IsOpen { get; }

    void AskAgain(string kept, Unanswered question);
}
