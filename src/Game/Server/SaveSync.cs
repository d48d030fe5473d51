using System.Diagnostics;

namespace Zestova.Game.Server;

/// <summary>Which save counts: the one here, or the server's.</summary>
public enum SavePhase
{
    /// <summary>No login has told yet: nothing is sent.</summary>
    Unknown,

    /// <summary>The one here. What changes is sent, at most once a minute.</summary>
    Here,

    /// <summary>The one here, and it is on its way to the server.</summary>
    OnItsWay,

    /// <summary>The server's: another computer has played on, or somebody else has just begun to play here. It waits until the player is done.</summary>
    There,
}

/// <summary>
/// The save's way to the server and back. It goes there whole. When another computer has played on, the server refuses it:
/// then a login brings that computer's save, and whichever has come further goes on.
/// </summary>
public static class SaveSync
{
    private const float Minute = 60;

    private static double nextSave;

    // Only its answer counts: one to an earlier push says nothing of what has changed since.
    private static APIUserDataPush? lastPush;

    // The login that has brought the server's save, while that one counts.
    private static LoginData? newer;

    // What the player waits for: he becomes another one as soon as the server has his save.
    private static Action? leaving;

    // The push that holds it, until it is answered. Without one he waits for a login.
    private static APIUserDataPush? farewell;

    private static bool isStartingAgain, hasNews;

    public static SavePhase Phase { get; internal set; }

    /// <summary>The server and this computer hold the same.</summary>
    internal static bool IsSettled => Phase != SavePhase.There && Login.Phase != LoginPhase.Asking && DataLoginUtils.SyncAllDatas == 0;

    /// <summary>The save here counts, and the server knows whose it is.</summary>
    internal static bool IsHere => Phase is SavePhase.Here or SavePhase.OnItsWay;

    /// <summary>The player is about to sign in or out, and waits.</summary>
    internal static bool IsLeaving => leaving is not null;

    internal static void Start(APIServerManager manager)
    {
        // Whoever goes over to another computer after a shift finds it there.
        manager.Listen(EventName.WinLevel, static () => nextSave = 0);
        manager.Every(1, static () =>
        {
            Replace();
            if (App.Clock.Real >= nextSave) SendChanges();
        });
    }

    /// <summary>The server is there again: hears what it has missed.</summary>
    internal static void CatchUp()
    {
        if (!IsHere) return;
        SendChanges();
        Unanswered.AskAgain();
        Mails.Load();
    }

    /// <summary>A shift is about to begin: it would be cooked for nothing if another computer has played on. The server says so to whoever sends a save.</summary>
    internal static void LookElsewhere()
    {
        DataLoginUtils.SyncAllDatas = 1;
        SendChanges();
    }

    /// <summary>Sends the save before the player becomes another one. Without a yes from the server he stays who he is, and may try again.</summary>
    internal static void SendFirst(Action leave)
    {
        if (!IsLeaving) APIServerManager.Instance.Await(Stay);
        // What is on its way already may lack something.
        (leaving, farewell) = (leave, null);
        GoOnLeaving();
    }

    /// <summary>Called after each login, too.</summary>
    internal static void GoOnLeaving()
    {
        if (leaving is null || farewell is not null) return;
        // The server's own is newer: what is here is its former state.
        if (Phase == SavePhase.There) Leave();
        else if (Login.Phase == LoginPhase.Asking) return;
        else if (IsHere) Send();
        else CantLeave();
    }

    /// <summary>The server hasn't answered, or has said no. A login that fails while the save is on its way changes nothing.</summary>
    internal static void CantLeave()
    {
        if (leaving is not { } again || farewell is not null) return;
        Stay();
        APIServerManager.TryAgain(() => SendFirst(again));
    }

    /// <summary>The player no longer waits. It doesn't come later, out of the blue in the middle of his next shift.</summary>
    internal static void Stay()
    {
        if (!IsLeaving) return;
        leaving = null;
        APIServerManager.Instance.NoLongerAwait(Stay);
    }

    /// <summary>Sends what is new before the program ends, and waits for it as long as a player doesn't mind.</summary>
    internal static void SendLast(TimeSpan most)
    {
        if (!IsHere || FakeServer.IsOn || DataLoginUtils.SyncAllDatas == 0) return;
        var began = Stopwatch.GetTimestamp();
        var reply = Ask(TakeStock());
        // Another computer has played on, or only the answer to the save before was lost.
        if (reply is { IsOutdated: true } && Ask(Login.Question()) is { datas: var login } && login.user_id == DataLoginUtils.SyncUserId && DataSyncUtils.IsNoOlderThan(login.all_data))
        {
            DataLoginUtils.SyncLastTime = login.sync_last_time;
            reply = Ask(TakeStock());
        }
        if (reply is not null) Kept(reply);

        T? Ask<T>(APIBase<T> question) where T : APIResultBase, new()
        {
            var web = WebRequest.PostForm(GameSetting.SERVER_API_BASE_URL + question.protocol, question.GetPostData());
            var left = most - Stopwatch.GetElapsedTime(began);
            if (left <= TimeSpan.Zero || !web.WaitForEnd(left) || !web.IsSuccess) return null;
            var answer = new T();
            answer.Parse(web.Text);
            return answer;
        }
    }

    /// <summary>A login tells which save counts from now on.</summary>
    internal static void Compare(LoginData login)
    {
        if (Phase == SavePhase.Unknown) Phase = SavePhase.Here;
        if (login.show_choice_popup == 1) return;
        // What is here has come from that player's save, or gone there: a former version has signed him in, and noted nothing.
        if (DataLoginUtils.Account.Length > 0 && login.sync_last_time.EndsWith(DataLoginUtils.Account, StringComparison.Ordinal)) DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
        if (DataLoginUtils.IsSaveOfAnother || (login.need_pull == 1 && !DataSyncUtils.IsNoOlderThan(login.all_data)))
        {
            (Phase, newer) = (SavePhase.There, login);
            Replace();
            return;
        }
        if (login.need_pull == 1 || login.need_force_push == 1) DataLoginUtils.SyncAllDatas = 1;
        GoOn(login.sync_last_time);
    }

    /// <summary>The computer's own player plays here again, with his own save.</summary>
    internal static void TakeOwn()
    {
        if (Phase == SavePhase.There) Phase = SavePhase.Here;
        // He may have been himself all the time.
        if (DataLoginUtils.SaveOwner.Length > 0) DataSyncUtils.ChangeOwner("");
    }

    internal static void StartAgain()
    {
        isStartingAgain = true;
        LoadingNew.Instance.LoadingData(GameConstan.id_StartScene);
    }

    /// <summary>Tells whoever finds himself at the beginning why: another computer's progress has taken the place of the one here.</summary>
    internal static void TellNews()
    {
        if (hasNews) Notice.Show(Texts.Of("WelcomeBack/Title"), Texts.Of("Save/Elsewhere"));
        hasNews = false;
    }

    // Whoever leaves sends it himself: the server takes none from a game that hasn't heard its answer to the one before.
    private static void SendChanges()
    {
        if (Phase == SavePhase.Here && !IsLeaving && DataLoginUtils.SyncAllDatas != 0) Send();
    }

    private static void Send()
    {
        Phase = SavePhase.OnItsWay;
        var push = TakeStock();
        if (IsLeaving) farewell = push;
        APIServerManager.SendPostAPI(push, Answered, () => Answered(null), waiting: IsLeaving);

        void Answered(APIUserDataPushResult? reply)
        {
            if (push != lastPush) return;
            if (Phase == SavePhase.OnItsWay) Phase = SavePhase.Here;
            var (isKept, isFarewell) = (reply is not null && Kept(reply), push == farewell);
            farewell = null;
            if (reply is { IsOutdated: true }) Login.Begin();
            else if (!isFarewell) return;
            else if (isKept) Leave();
            else CantLeave();
        }
    }

    private static void Leave()
    {
        var leave = leaving;
        Stay();
        leave?.Invoke();
    }

    // What changes from now on goes with the next one.
    private static APIUserDataPush TakeStock()
    {
        nextSave = App.Clock.Real + Minute;
        DataLoginUtils.SyncAllDatas = 1;
        DataSyncUtils.ClearSyncDatas();
        return lastPush = new();
    }

    private static bool Kept(APIUserDataPushResult reply)
    {
        if (!reply.IsSucessRequest()) return false;
        DataLoginUtils.SyncLastTime = reply.sync_last_time;
        DataLoginUtils.SyncAllDatas = Math.Min(1, DataSyncUtils.dictDataSync.Count);
        if (DataLoginUtils.SyncAllDatas == 0) Unanswered.Confirm();
        return true;
    }

    /// <summary>The server's save takes the place of the one here. Never in the middle of a shift that has begun, a video or a purchase: the game starts anew with it.</summary>
    private static void Replace()
    {
        if (isStartingAgain && !LoadingNew.Instance.isStartLoading) isStartingAgain = false;
        if (Phase != SavePhase.There) return;
        var isPlaying = GameSetting.STATUSGAME switch
        {
            STATUSGAME.SceneDownload or STATUSGAME.SceneMap => false,
            STATUSGAME.SceneGamePlay => GameManage.Phase > ShiftPhase.Closed,
            _ => true,
        } || LoadingNew.Instance.isStartLoading;
        if ((isPlaying && !isStartingAgain) || AllAdsController.IsShowing || IAPControler.IsBuying) return;
        var isAnother = DataLoginUtils.IsSaveOfAnother;
        if (isAnother && !DataSyncUtils.ChangeOwner(DataLoginUtils.Guest)) return;
        Phase = SavePhase.Here;
        EventManager.RaiseBeforeChooseDataEvent();
        // Compared once more: he may have played on since the login, or as a guest the last time.
        var (hasPlayed, stretch) = (DataManager.m_DataCurrency.TotalStars > 0, DataSyncUtils.Stretch);
        var isTaken = !DataSyncUtils.IsNoOlderThan(newer!.all_data) && Unanswered.KeepWhile(static () => DataSyncUtils.SaveData(newer.all_data));
        DataSyncUtils.ClearSyncDatas();
        // Both have gone as far, each without the other. Whoever has heard of both is further: another server may still have the one that is left behind.
        if (isTaken && DataSyncUtils.Stretch == stretch) DataSyncUtils.BeginStretch();
        DataLoginUtils.SyncAllDatas = isTaken ? 0 : 1;
        hasNews |= isTaken && hasPlayed && !isAnother;
        if ((isTaken || isAnother) && !isStartingAgain) StartAgain();
        GoOn(newer.sync_last_time);
        EventManager.RaiseAfterChooseDataEvent();
        Unanswered.AskAgain();
    }

    // The save here holds all that the server's has. A server without one hasn't told yet who the player is there.
    private static void GoOn(string mark)
    {
        DataLoginUtils.SyncLastTime = mark;
        SendChanges();
    }
}
