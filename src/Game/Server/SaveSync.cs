using System.Collections;
using System.Diagnostics;

namespace Zestova.Game.Server;

/// <summary>
/// Which save counts: the one on this computer, or the server's.
/// <code>
/// Unknown  → Here      the first login has worked
/// Here     → OnItsWay  the save is sent
/// OnItsWay → Here      the server has answered, or no answer has come
/// (any)    → There     a login has brought a newer save, or another player has signed in
/// There    → Here      the save that has come further is here now, a later login says that the one here counts, or the player has signed out
/// (any)    → Unknown   the server has refused the player's account: this computer's own player logs in
/// </code>
/// </summary>
public enum SavePhase
{
    /// <summary>No login of whoever plays here has worked yet: nothing is sent.</summary>
    Unknown,

    /// <summary>The save here counts. What changes is sent within a minute.</summary>
    Here,

    /// <summary>The save here counts, and a push with it waits for the server's answer.</summary>
    OnItsWay,

    /// <summary>The server's save counts. It waits for the end of a shift, garden visit, video or purchase; another player's also waits for the disk.</summary>
    There,
}

/// <summary>
/// Sends the save to the server, always as a whole, and takes the server's when another computer has played on. The server gives each save a mark
/// (when, on which server, whose: "2026/03/05 18:20:12 7f3ac2d1-1001") and refuses the next one from a game that names another mark.
/// <see cref="Start"/> looks once a second whether there is something to do,
/// and <see cref="Login"/> tells what each login has answered (<see cref="Compare"/>).
/// </summary>
public static class SaveSync
{
    private const float Minute = 60;

    private static double nextPush;

    // Answers to earlier pushes are ignored: those saves lack what has changed since.
    private static APIUserDataPush? lastPush;

    // The login's answer that holds the server's save, while the phase is There.
    private static LoginData? serverSave;

    // What the next start of the game begins with: the player signs in or out.
    private static Action? change;

    // The last player's scene has gone, and the next one isn't there yet.
    private static bool isBetweenScenes;

    private static bool hasNews;

    public static SavePhase Phase { get; internal set; }

    /// <summary>Nothing waits to be sent or taken.</summary>
    internal static bool IsSettled => Phase != SavePhase.There && Login.Phase != LoginPhase.Asking && DataLoginUtils.SyncAllDatas == 0;

    /// <summary>The save here counts, and may be sent.</summary>
    internal static bool IsHere => Phase is SavePhase.Here or SavePhase.OnItsWay;

    /// <summary>The player is about to sign in or out, and waits until the server has his save: see <see cref="SendAll"/>.</summary>
    internal static bool IsSendingAll { get; private set; }

    /// <summary>The loading screen comes, and behind it the game starts anew.</summary>
    internal static bool IsStartingAgain { get; private set; }

    internal static void Start(APIServerManager manager)
    {
        // A won shift is sent at once: the player may go on at another computer right away.
        manager.Listen(EventName.WinLevel, static () => nextPush = 0);
        manager.Every(1, static () =>
        {
            Replace();
            if (App.Clock.Real >= nextPush) SendChanges();
        });
    }

    /// <summary>The connection is back: sends what has changed meanwhile, and fetches what has come.</summary>
    internal static void CatchUp()
    {
        if (!IsHere) return;
        SendChanges();
        Unanswered.AskAgain();
        Mails.Load();
    }

    /// <summary>
    /// Called before a shift, which would be lost if another computer has played on.
    /// The answer to a push tells that, so the save is sent even if nothing has changed.
    /// </summary>
    internal static void LookElsewhere()
    {
        DataLoginUtils.SyncAllDatas = 1;
        SendChanges();
    }

    /// <summary>Sends the save, and waits until the server has it.</summary>
    /// <param name="sent">Isn't called when the server has said "no", or nothing.</param>
    internal static IEnumerator SendAll(Action sent)
    {
        IsSendingAll = true;
        try
        {
            // When another save is about to take the place of the one here, there is nothing to send.
            while (Phase != SavePhase.There)
            {
                // A login may be under way, and a refused save begins one: it tells whether another computer has played on.
                if (Login.Phase == LoginPhase.Asking)
                {
                    yield return Wait.Until(static () => Login.Phase != LoginPhase.Asking);
                    if (Login.HasFailed) yield break;
                    continue;
                }
                if (!IsHere) yield break;
                var (isOver, reply) = (false, (APIUserDataPushResult?)null);
                // Also while another push is on its way: that may lack the newest changes.
                Send(answer => (isOver, reply) = (true, answer));
                yield return Wait.Until(() => isOver);
                if (reply?.IsSucessRequest() == true) break;
                if (reply is not { IsOutdated: true }) yield break;
            }
            sent();
        }
        finally
        {
            IsSendingAll = false;
        }
    }

    /// <summary>Called when the program ends: sends what has changed, and waits for the answer, but no longer than <paramref name="most"/>.</summary>
    internal static void SendLast(TimeSpan most)
    {
        // Perhaps the player has just made room on a full disk: what it has refused of these two is written when somebody asks for them.
        _ = (DataLoginUtils.GetDeviceID(), DataManager.m_DataSocial.fbToken);
        // The player has just signed in or out: the next start finds him so, and the server has his save already.
        if (change is not null)
        {
            Change();
            return;
        }
        if (!IsHere || FakeServer.IsOn || DataLoginUtils.SyncAllDatas == 0) return;
        var began = Stopwatch.GetTimestamp();
        var reply = Ask(MakePush());
        // Another computer has played on, or only the last answer with its mark was lost.
        // A login brings the server's save: if that is no newer than the one here, it may be replaced.
        if (reply is { IsOutdated: true }
            && Ask(Login.Question()) is { datas: var login }
            && login.user_id == DataLoginUtils.SyncUserId
            && DataSyncUtils.IsNoOlderThan(login.all_data))
        {
            DataLoginUtils.SyncLastTime = login.sync_last_time;
            reply = Ask(MakePush());
        }
        if (reply is not null) NoteAnswer(reply);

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

    /// <summary>Decides after a login which save counts from now on.</summary>
    internal static void Compare(LoginData login)
    {
        if (Phase == SavePhase.Unknown) Phase = SavePhase.Here;
        if (login.show_choice_popup == 1) return;
        // The mark says that the save here is this player's own. A game from before 24 December 2026 may have brought it,
        // together with what his other computer has noted about itself.
        if (DataLoginUtils.Account.Length > 0 && login.sync_last_time.EndsWith(DataLoginUtils.Account, StringComparison.Ordinal))
            DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
        if (DataLoginUtils.IsSaveOfAnother || (login.need_pull == 1 && !DataSyncUtils.IsNoOlderThan(login.all_data)))
        {
            (Phase, serverSave) = (SavePhase.There, login);
            Replace();
            return;
        }
        // What an earlier login has brought may be another player's save.
        if (Phase == SavePhase.There) Phase = SavePhase.Here;
        if (login.need_pull == 1 || login.need_force_push == 1) DataLoginUtils.SyncAllDatas = 1;
        GoOn(login.sync_last_time);
    }

    /// <summary>The player has signed out: this computer's own player is back, with his own save.</summary>
    internal static void TakeOwn()
    {
        if (Phase == SavePhase.There) Phase = SavePhase.Here;
        // Only a guest's save has to make room for it. With an account of this computer the player has kept his own all the time.
        if (DataLoginUtils.SaveOwner.Length > 0) DataSyncUtils.ChangeOwner("");
    }

    /// <summary>
    /// Starts the game anew. Only there another player or another save takes the place of this one: until the loading screen is complete,
    /// the map is still alive, and would go on with the next player's save as if it were in the last one's world.
    /// </summary>
    /// <param name="change">Signs the player in or out.</param>
    internal static void StartAgain(Action? change = null)
    {
        (IsStartingAgain, SaveSync.change) = (true, change);
        LoadingNew.Instance.LoadingData(GameConstan.id_StartScene);
    }

    /// <summary>Puts the next player or the server's save in place, if one waits. The first screen calls it before it looks at the save.</summary>
    internal static void Change()
    {
        var now = change;
        (IsStartingAgain, change, isBetweenScenes) = (false, null, true);
        now?.Invoke();
        Replace();
        isBetweenScenes = false;
    }

    /// <summary>Called by the first screen: tells the player if the game has started anew because he has played on another computer.</summary>
    internal static void TellNews()
    {
        if (hasNews) Notice.Show(Texts.Of("WelcomeBack/Title"), Texts.Of("Save/Elsewhere"));
        hasNews = false;
    }

    // Of two pushes at the same time the server refuses the second: it doesn't know the first one's mark.
    private static void SendChanges()
    {
        if (Phase == SavePhase.Here && !IsSendingAll && DataLoginUtils.SyncAllDatas != 0) Send();
    }

    private static void Send(Action<APIUserDataPushResult?>? answered = null)
    {
        Phase = SavePhase.OnItsWay;
        var push = MakePush();
        APIServerManager.SendPostAPI(push, Answered, () => Answered(null), waiting: IsSendingAll);

        void Answered(APIUserDataPushResult? reply)
        {
            if (push != lastPush) return;
            if (Phase == SavePhase.OnItsWay) Phase = SavePhase.Here;
            if (reply is not null) NoteAnswer(reply);
            if (reply is { IsOutdated: true }) Login.Begin();
            answered?.Invoke(reply);
        }
    }

    // The push holds the save as it is now, so the list of changes begins anew. SyncAllDatas stays 1 until the server has said "yes".
    private static APIUserDataPush MakePush()
    {
        nextPush = App.Clock.Real + Minute;
        DataLoginUtils.SyncAllDatas = 1;
        DataSyncUtils.ClearSyncDatas();
        return lastPush = new();
    }

    private static void NoteAnswer(APIUserDataPushResult reply)
    {
        if (!reply.IsSucessRequest()) return;
        DataLoginUtils.SyncLastTime = reply.sync_last_time;
        DataLoginUtils.SyncAllDatas = Math.Min(1, DataSyncUtils.dictDataSync.Count);
        if (DataLoginUtils.SyncAllDatas == 0) Unanswered.Confirm();
    }

    /// <summary>Starts the game anew with the server's save, if that one still has come further. Not during a shift, garden visit, video or purchase.</summary>
    private static void Replace()
    {
        // Another scene may have been on its way.
        if (IsStartingAgain) LoadingNew.Instance.LoadingData(GameConstan.id_StartScene);
        if (IsStartingAgain || Phase != SavePhase.There) return;
        if (isBetweenScenes)
        {
            TakeServerSave();
            return;
        }
        var isPlaying = GameSetting.STATUSGAME switch
        {
            STATUSGAME.SceneDownload or STATUSGAME.SceneMap => false,
            STATUSGAME.SceneGamePlay => GameManage.Phase > ShiftPhase.Closed,
            _ => true,
        } || LoadingNew.Instance.isStartLoading;
        if (isPlaying || AllAdsController.IsShowing || IAPControler.IsBuying) return;
        var isAnother = DataLoginUtils.IsSaveOfAnother;
        if (isAnother && !DataSyncUtils.MayChangeOwner(DataLoginUtils.Guest)) return;
        if (isAnother || !DataSyncUtils.IsNoOlderThan(serverSave!.all_data)) StartAgain();
        else TakeServerSave();
    }

    /// <summary>Puts the server's save in the place of the one here, if it has come further.</summary>
    private static void TakeServerSave()
    {
        var isAnother = DataLoginUtils.IsSaveOfAnother;
        if (isAnother && !DataSyncUtils.ChangeOwner(DataLoginUtils.Guest)) return;
        Phase = SavePhase.Here;
        EventManager.RaiseBeforeChooseDataEvent();
        // Compared once more: the player may have played on since the login, and ChangeOwner may have brought back what a guest has played here before.
        var (hasPlayed, stretch) = (DataManager.m_DataCurrency.TotalStars > 0, DataSyncUtils.Stretch);
        var isTaken = !DataSyncUtils.IsNoOlderThan(serverSave!.all_data)
            && Unanswered.KeepWhile(static () => Mails.KeepDoubled(static () => DataSyncUtils.SaveData(serverSave.all_data)));
        DataSyncUtils.ClearSyncDatas();
        // Two computers have played equally long without hearing of each other. One more stretch makes the chosen save the further one:
        // the other one may still lie on another server, and would come back from there.
        if (isTaken && DataSyncUtils.Stretch == stretch) DataSyncUtils.BeginStretch();
        DataLoginUtils.SyncAllDatas = isTaken ? 0 : 1;
        hasNews |= isTaken && hasPlayed && !isAnother;
        GoOn(serverSave.sync_last_time);
        EventManager.RaiseAfterChooseDataEvent();
        Unanswered.AskAgain();
    }

    // The save here counts from now on, and may replace the one with this mark. The mark is empty while the server has no save.
    private static void GoOn(string mark)
    {
        DataLoginUtils.SyncLastTime = mark;
        SendChanges();
    }
}
