namespace Zestova.Game.Server;

/// <summary>
/// The save on the server. It goes there whole, once a minute while something changes, and comes back when another computer has played on.
/// </summary>
public sealed partial class APIServerManager
{
    private const float Minute = 60;

    // Who rests so long may have played on another computer meanwhile.
    private static readonly TimeSpan rest = TimeSpan.FromMinutes(10);

    // When the server has last said whose save is newer.
    private static DateTime comparedAt;

    // The server's save that is to take the place of the one here, with its mark.
    private static (string Text, string Mark)? newerSave;
    private bool isStartingAgain;

    // How often another save has taken the place of the one here: what the server says of the former one is of no use then.
    private static int replaced;

    /// <summary>Sends what is new before the program ends, and waits for it as long as a player doesn't mind.</summary>
    internal static void SendLastSave(TimeSpan most)
    {
        if (!isLogin || FakeServer.IsOn || newerSave is not null || HasRested || (DataSyncUtils.dictDataSync.Count == 0 && DataLoginUtils.SyncAllDatas == 0)) return;
        var push = TakeStock();
        var web = WebRequest.PostForm(GameSetting.SERVER_API_BASE_URL + push.protocol, push.GetPostData());
        if (!web.WaitForEnd(most) || !web.IsSuccess) return;
        var reply = new APIUserDataPushResult();
        reply.Parse(web.Text);
        Kept(reply);
    }

    private static bool HasRested => App.Clock.UtcNow - comparedAt > rest;

    protected override void Enabled()
    {
        Every(Minute, SendChanges);
        Every(1, ApplySave);
    }

    /// <summary>The server is there again: hears what it has missed.</summary>
    internal void CatchUp()
    {
        if (!isLogin || newerSave is not null) return;
        SendChanges();
        Unanswered.AskAgain();
        Mails.Load();
    }

    /// <summary>Sends the save when something has changed since the server got it. Not before a login has said whose is newer.</summary>
    private void SendChanges()
    {
        if (DataSyncUtils.dictDataSync.Count > 0) DataLoginUtils.SyncAllDatas = 1;
        if (!isLogin || newerSave is not null || DataLoginUtils.SyncAllDatas == 0) return;
        if (HasRested)
        {
            // The login compares the saves, and sends this one if it is the newer.
            DoLogin();
            return;
        }
        var sent = replaced;
        SendPostAPI(TakeStock(), reply =>
        {
            if (sent != replaced) return;
            var former = DataLoginUtils.Account;
            if (Kept(reply) && DataLoginUtils.Account != former) Unanswered.AskAgain();
        });
    }

    /// <summary>Sends the save before something that would lose it. Without a yes from the server nothing else happens, and the player may try again.</summary>
    private void SendSave(Action kept)
    {
        // The server's own is newer: what is here is its former state.
        if (newerSave is not null) kept();
        else if (isLogin) SendPostAPI(TakeStock(), reply => (Kept(reply) ? kept : Again)(), Again, waiting: true);
        else Again();

        void Again() => TryAgain(() => SendSave(kept));
    }

    // What changes from now on goes with the next one.
    private static APIUserDataPush TakeStock()
    {
        DataLoginUtils.SyncAllDatas = 1;
        DataSyncUtils.ClearSyncDatas();
        return new();
    }

    private static bool Kept(APIUserDataPushResult reply)
    {
        if (!reply.IsSucessRequest()) return false;
        comparedAt = App.Clock.UtcNow;
        DataLoginUtils.SyncLastTime = reply.sync_last_time;
        DataLoginUtils.Know(reply.sync_last_time);
        DataLoginUtils.SyncAllDatas = 0;
        DataSyncUtils.BeginStretch();
        return true;
    }

    private void TakeSave(LoginData login)
    {
        comparedAt = App.Clock.UtcNow;
        if (login.show_choice_popup == 1) return;
        // Who comes from another server is who he was there.
        var (mine, theirs) = (DataLoginUtils.Account, login.sync_last_time.Split(' ').Last());
        var isSamePlayer = mine.Length > 0 && (mine == theirs || mine.Split('-')[0] != theirs.Split('-')[0]);
        // Somebody has put back an older copy of the server's records.
        var isForgotten = isSamePlayer && mine == theirs && string.CompareOrdinal(DataLoginUtils.SyncLastTime, login.sync_last_time) > 0;
        if (login.need_force_push == 1 || login.need_pull == 0 || DataSyncUtils.IsFromHere(login.all_data) || (isSamePlayer && DataSyncUtils.HasMoreThan(login.all_data, isForgotten)))
        {
            // Also what the last run of the game could no longer send.
            DataLoginUtils.SyncAllDatas = 1;
            SendChanges();
            return;
        }
        newerSave = (login.all_data, login.sync_last_time);
        ApplySave();
    }

    /// <summary>Never in the middle of a shift, a video or a purchase: the game starts anew with it.</summary>
    private void ApplySave()
    {
        if (isStartingAgain && !LoadingNew.Instance.isStartLoading) isStartingAgain = false;
        if (newerSave is not var (text, mark)) return;
        var isPlaying = GameSetting.STATUSGAME is not (STATUSGAME.SceneDownload or STATUSGAME.SceneMap) || LoadingNew.Instance.isStartLoading;
        if ((isPlaying && !isStartingAgain) || AllAdsController.IsShowing || IAPControler.IsBuying) return;
        newerSave = null;
        EventManager.RaiseBeforeChooseDataEvent();
        if (DataSyncUtils.SaveData(text))
        {
            replaced++;
            DataLoginUtils.SyncLastTime = mark;
            DataLoginUtils.Know(mark);
            DataSyncUtils.ClearSyncDatas();
            DataSyncUtils.BeginStretch();
            if (!isStartingAgain) StartAgain();
        }
        else
        {
            DataLoginUtils.SyncAllDatas = 1;
        }
        EventManager.RaiseAfterChooseDataEvent();
        Unanswered.AskAgain();
    }

    private void StartAgain()
    {
        isStartingAgain = true;
        LoadingNew.Instance.LoadingData(0);
    }
}
