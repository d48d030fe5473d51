using System.Diagnostics;

namespace Zestova.Game.Server;

/// <summary>
/// The save on the server. It goes there whole as soon as something changes, at most once a minute. When another computer has played on, the server refuses it:
/// then the login brings that computer's save, and whichever has come further goes on.
/// </summary>
public sealed partial class APIServerManager
{
    private const float Minute = 60, TimeToAskAgain = 10;

    private static double nextSave;

    // The server's save that is to take the place of the one here, with its mark.
    private static (string Text, string Mark)? newerSave;

    // An answer to an earlier one says nothing of what has changed since.
    private static APIUserDataPush? newestPush;

    private bool isSending, isStartingAgain, hasNews;

    /// <summary>How often in a row what must happen once got no answer.</summary>
    internal int LostAnswers { get; set; }

    /// <summary>The server and this computer hold the same.</summary>
    internal static bool IsSettled => newerSave is null && !Instance.isLoggingIn && DataLoginUtils.SyncAllDatas == 0;

    /// <summary>Sends what is new before the program ends, and waits for it as long as a player doesn't mind.</summary>
    internal static void SendLastSave(TimeSpan most)
    {
        if (!isLogin || FakeServer.IsOn || newerSave is not null || DataLoginUtils.SyncAllDatas == 0) return;
        var began = Stopwatch.GetTimestamp();
        var reply = Ask(TakeStock());
        // Another computer has played on, or only the answer to the save before was lost.
        if (reply is { IsOutdated: true } && Ask(Login()) is { datas: var login } && login.user_id == DataLoginUtils.SyncUserId && DataSyncUtils.IsNoOlderThan(login.all_data))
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

    protected override void Enabled()
    {
        // Whoever goes over to another computer after a shift finds it there.
        this.Listen(EventName.WinLevel, static () => nextSave = 0);
        Every(1, () =>
        {
            ApplySave();
            if (App.Clock.Real >= nextSave) SendChanges();
        });
    }

    /// <summary>The server is there again: hears what it has missed.</summary>
    internal void CatchUp()
    {
        if (!isLogin || newerSave is not null) return;
        SendChanges();
        Unanswered.AskAgain();
        Mails.Load();
    }

    /// <summary>Asks again for answers that were lost: less and less often, because they may be missing all evening.</summary>
    internal void AskAgainSoon()
    {
        if (!IsWaiting(AskAgain)) After(Math.Min(Minute, TimeToAskAgain * ++LostAnswers), AskAgain);
    }

    // Otherwise the login does it, or the newer save.
    private static void AskAgain()
    {
        if (isLogin && newerSave is null) Unanswered.AskAgain();
    }

    /// <summary>A shift is about to begin: it would be cooked for nothing if another computer has played on. The server says so to whoever sends a save.</summary>
    internal void LookElsewhere()
    {
        DataLoginUtils.SyncAllDatas = 1;
        SendChanges();
    }

    /// <summary>Tells whoever finds himself at the beginning why: another computer's progress has taken the place of the one here.</summary>
    internal void TellNews()
    {
        if (hasNews) Notice.Show(Texts.Of("WelcomeBack/Title"), Texts.Of("Save/Elsewhere"));
        hasNews = false;
    }

    /// <summary>
    /// Sends the save when something has changed since the server got it. Not before a login has said whose is newer, and one after the other:
    /// the server takes none from a game that hasn't heard of the one before.
    /// </summary>
    private void SendChanges()
    {
        if (!isLogin || isSending || newerSave is not null || DataLoginUtils.SyncAllDatas == 0) return;
        // Whoever waits to become another player sends it himself after the login. Of two at once the server refuses one, again and again.
        if (loggedIn is not null) return;
        isSending = true;
        var push = TakeStock();
        SendPostAPI(push, reply =>
        {
            isSending = false;
            // A later one is on its way.
            if (push != newestPush) return;
            if (reply.IsOutdated) DoLogin();
            else Kept(reply);
        }, () => isSending = false);
    }

    /// <summary>Sends the save before the player becomes another one. Without a yes from the server nothing else happens, and he may try again.</summary>
    private void SendSave(Action kept)
    {
        // The server's own is newer: what is here is its former state.
        if (newerSave is not null) kept();
        else if (isLoggingIn) DoLogin(Again);
        else if (isLogin) SendPostAPI(TakeStock(), Answered, Tell, owner: this, waiting: true);
        else Tell();

        void Again() => SendSave(kept);

        void Tell() => TryAgain(Again);

        void Answered(APIUserDataPushResult reply)
        {
            if (reply.IsOutdated) DoLogin(Again);
            else if (Kept(reply)) kept();
            else Tell();
        }
    }

    // What changes from now on goes with the next one.
    private static APIUserDataPush TakeStock()
    {
        nextSave = App.Clock.Real + Minute;
        DataLoginUtils.SyncAllDatas = 1;
        DataSyncUtils.ClearSyncDatas();
        return newestPush = new();
    }

    private static bool Kept(APIUserDataPushResult reply)
    {
        if (!reply.IsSucessRequest()) return false;
        DataLoginUtils.SyncLastTime = reply.sync_last_time;
        DataLoginUtils.SyncAllDatas = Math.Min(1, DataSyncUtils.dictDataSync.Count);
        if (DataLoginUtils.SyncAllDatas == 0) Unanswered.Confirm();
        return true;
    }

    private void TakeSave(LoginData login)
    {
        if (login.show_choice_popup == 1) return;
        // What is here has come from that player's save, or gone there: a former version has signed him in, and noted nothing.
        if (DataLoginUtils.Account.Length > 0 && login.sync_last_time.EndsWith(DataLoginUtils.Account, StringComparison.Ordinal)) DataLoginUtils.SaveOwner = DataLoginUtils.Guest;
        if (DataLoginUtils.IsSaveOfAnother || (login.need_pull == 1 && !DataSyncUtils.IsNoOlderThan(login.all_data)))
        {
            newerSave = (login.all_data, login.sync_last_time);
            ApplySave();
            return;
        }
        if (login.need_pull == 1 || login.need_force_push == 1) DataLoginUtils.SyncAllDatas = 1;
        GoOn(login.sync_last_time);
    }

    /// <summary>Never in the middle of a shift that has begun, a video or a purchase: the game starts anew with it.</summary>
    private void ApplySave()
    {
        if (isStartingAgain && !LoadingNew.Instance.isStartLoading) isStartingAgain = false;
        if (newerSave is not var (text, mark)) return;
        var isPlaying = GameSetting.STATUSGAME switch
        {
            STATUSGAME.SceneDownload or STATUSGAME.SceneMap => false,
            STATUSGAME.SceneGamePlay => GameManage.Phase > ShiftPhase.Closed,
            _ => true,
        } || LoadingNew.Instance.isStartLoading;
        if ((isPlaying && !isStartingAgain) || AllAdsController.IsShowing || IAPControler.IsBuying) return;
        var isAnother = DataLoginUtils.IsSaveOfAnother;
        if (isAnother && !DataSyncUtils.ChangeOwner(DataLoginUtils.Guest)) return;
        newerSave = null;
        EventManager.RaiseBeforeChooseDataEvent();
        // Compared once more: he may have played on since the login, or as a guest the last time.
        var hasPlayed = DataManager.m_DataCurrency.TotalStars > 0;
        var isTaken = !DataSyncUtils.IsNoOlderThan(text) && Unanswered.KeepWhile(() => DataSyncUtils.SaveData(text));
        DataSyncUtils.ClearSyncDatas();
        DataLoginUtils.SyncAllDatas = isTaken ? 0 : 1;
        hasNews |= isTaken && hasPlayed && !isAnother;
        if ((isTaken || isAnother) && !isStartingAgain) StartAgain();
        GoOn(mark);
        EventManager.RaiseAfterChooseDataEvent();
        Unanswered.AskAgain();
    }

    // The save here holds all that the server's has. A server without one hasn't told yet who the player is there.
    private void GoOn(string mark)
    {
        DataLoginUtils.SyncLastTime = mark;
        SendChanges();
    }

    private void StartAgain()
    {
        isStartingAgain = true;
        LoadingNew.Instance.LoadingData(GameConstan.id_StartScene);
    }
}
