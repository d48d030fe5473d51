using System.Collections;

namespace Zestova.Game.Server;

/// <summary>Speaks with the game's server. It outlives scenes, and so does every question.</summary>
public sealed partial class APIServerManager : Singleton<APIServerManager>
{
    // No answer of a game server is longer: a save of 1 MB, escaped.
    private const int LongestAnswer = 8 << 20;

    /// <summary>Seconds until an answer counts as missing, and until a server that is only starting does.</summary>
    internal static float TimeOut = 30, TimeToStart = 5;

    // One entry for each thing that the player waits for, called when he turns away. The turning wheel is shown as long as there are any.
    private readonly List<Action> awaited = [];

    /// <summary>
    /// Asks the server; the one way for all features. Nothing waits for it: the answer comes later, or never.
    /// <code>
    /// APIServerManager.SendPostAPI(new APITeamSearch(name), reply => Show(reply.teamDatas), owner: this, waiting: true, retry: true);
    /// </code>
    /// </summary>
    /// <param name="onSuccess">Called with the answer, also with a "no": look at its status.</param>
    /// <param name="onFailed">Called when there was no answer that can be used: everything stays as it is, the button lives again.</param>
    /// <param name="owner">Whose question it is. Once that is gone, or the player has turned away, neither is called: what must happen anyway has none.</param>
    /// <param name="waiting">Shows that the player has to wait, and keeps taps away until he turns away from it.</param>
    /// <param name="retry">Without an answer the player is told, and may try again from there.</param>
    public static void SendPostAPI<T>(
        APIBase<T> request, Action<T>? onSuccess = null, Action? onFailed = null,
        Actor? owner = null, bool waiting = false, bool retry = false)
        where T : APIResultBase, new()
    {
        var asker = DataLoginUtils.GetUserName();
        var hasTurnedAway = false;
        Instance.Run(Instance.IESendPostAPI(request, Answered, waiting ? () => hasTurnedAway = true : null));

        void Answered(T? reply)
        {
            if (owner is not null && (owner.IsDestroyed || hasTurnedAway)) return;
            // An answer to the former player isn't shown to the next one. Only a login checks for itself whom its answer is for.
            var isHis = asker == DataLoginUtils.GetUserName() || request is APIBase<APILoginResult>;
            if (reply is not null && isHis)
            {
                onSuccess?.Invoke(reply);
                return;
            }
            onFailed?.Invoke();
            if (retry && isHis && !hasTurnedAway) TryAgain(() => SendPostAPI(request, onSuccess, onFailed, owner, waiting, retry));
        }
    }

    protected override void Enabled() => SaveSync.Start(this);

    private IEnumerator IESendPostAPI<T>(APIBase<T> request, Action<T?> answered, Action? turnedAway) where T : APIResultBase, new()
    {
        if (turnedAway is not null) Await(turnedAway);
        var player = DataLoginUtils.SyncUserId;
        yield return request.Prepare();
        // The game's own server may still be starting.
        var end = App.Clock.Real + TimeToStart;
        yield return Wait.Until(() => FakeServer.IsOn || GameSetting.SERVER_API_BASE_URL.Length > 0 || !LocalServer.IsInstanced || App.Clock.Real >= end);
        var reply = new T();
        var error = "There is no server.";
        // A question that must be done once is sent only when the disk has noted it.
        // It is over when it was sent again and answered meanwhile, or when another player's save is here by now.
        var isOver = request is IOnce { IsOpen: false };
        if (isOver || (request is IOnce && App.Preferences.IsFailing))
        {
            error = "Nothing can be saved.";
        }
        else if (request is IOnce && ((player > 0 && player != DataLoginUtils.SyncUserId) || DataLoginUtils.IsSaveOfAnother))
        {
            // To him the server would say no, for good, or he would be paid into the save of whoever was here.
            error = "Somebody else has just logged in.";
        }
        else if (FakeServer.IsOn)
        {
            yield return null;
            reply.Parse(FakeServer.Ask(request));
        }
        else if (GameSetting.SERVER_API_BASE_URL.Length > 0)
        {
            var web = WebRequest.PostForm(GameSetting.SERVER_API_BASE_URL + request.protocol, request.GetPostData(), TimeOut);
            while (!web.IsOver)
            {
                if (web.Received > LongestAnswer) web.Cancel();
                yield return null;
            }
            error = web.Error;
            if (web.IsSuccess) yield return Task.Run(() => reply.Parse(web.Text));
        }
        if (turnedAway is not null) NoLongerAwait(turnedAway);
        if (!reply.IsReadable && !isOver) Log.Once($"{request.protocol}: no answer. {error}");
        else if (reply.status == "6") Log.Once($"{request.protocol}: the server can't read the question. {reply.msg}");
        // The server doesn't know this player on this device, so that was no answer to the question.
        var isStranger = reply.status == "3" && request is not APIBase<APILoginResult>;
        if (isStranger) Login.BeginAsStranger();
        var isAnswered = isOver || (reply.IsReadable && !isStranger);
        if (isAnswered) request.Take(reply);
        else request.Missed();
        answered(isAnswered ? reply : null);
    }

    internal void Await(Action turnedAway)
    {
        awaited.Add(turnedAway);
        ShowSign();
    }

    internal void NoLongerAwait(Action turnedAway)
    {
        if (awaited.Remove(turnedAway)) ShowSign();
    }

    private void ShowSign()
    {
        if (awaited.Count > 0) GameSetting.InitLoadAds(TimeOut + TimeToStart, "Purchase/Wait", TurnAway);
        else GameSetting.RemoveLoadAds();
    }

    /// <summary>The player waits no longer. Questions on their way go on without him.</summary>
    private void TurnAway()
    {
        var former = awaited.ToArray();
        awaited.Clear();
        ShowSign();
        foreach (var turnedAway in former) turnedAway();
    }

    // One popup for all that failed at the same time.
    internal static void TryAgain(Action again)
    {
        if (UINoInternetHandle.Instance is { } open)
        {
            open.Retry += again;
        }
        else
        {
            Templates.Create<UINoInternetHandle>("Prefabs/UINoInternetEvent", UIController.Instance.Node,
                popup => (popup.Retry, popup.Reason) = (again, LocalServer.Silence));
        }
    }
}
