using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>A popup that fetches a content pack: a bar while it comes, and another try when it doesn't.</summary>
public abstract class DownloadHandle : UIPopup
{
    private readonly LoadingBar progressBar = new(500);
    private readonly Label text = new("", Looks.Body with { Size = 28 }, 560, 76);
    private readonly TextButton btnReload;
    private Routine? running;
    private PackDownload? download;

    protected DownloadHandle() => btnReload = new TextButton(Texts.Of("Download/Reload"), "green", 270, 92, TryAgain) { IsActive = false };

    /// <summary>No window of a download is open.</summary>
    public static bool CheckStateDownload() => Newest<DownloadHandle>() is null;

    /// <summary>The connection is gone: what is under way has failed.</summary>
    public void CheckDisconnect() => download?.Cancel();

    protected override void OnClose()
    {
        MyFirebaseTracking.TrackCloseDownload(download?.Location ?? "", "CloseDownload");
        // It was given up, and hasn't failed.
        StopRoutines();
        HidePopup();
    }

    /// <summary>What it says while the pack comes.</summary>
    protected abstract string Content { get; }

    /// <summary>Starts again what has failed.</summary>
    protected abstract void Reload();

    /// <summary>Fetches a pack, unless one is coming already.</summary>
    protected void DownloadFile(ContentPack pack, string location)
    {
        if (running is { IsOver: false }) return;
        running = Run(Download(new PackDownload(pack, location)));
    }

    protected override Node Build()
    {
        Show(isFailed: false);
        // The bar has the button's place: nothing moves when a download fails.
        var foot = new Node("Foot") { Size = btnReload.Size, Children = { progressBar, btnReload } };
        return new Panel(700, 460, Texts.Of("Download/Title"), Close)
        {
            Children = { new Column { Gap = 8, Children = { new Picture("ui/world"), text, foot } } },
        };
    }

    private void TryAgain()
    {
        if (ListUrl.IsReachable) Reload();
        else UIController.Instance.InitUINoInternetEvent();
    }

    private IEnumerator Download(PackDownload coming)
    {
        download = coming;
        Show(isFailed: false);
        var work = Run(coming.Run());
        while (!work.IsOver)
        {
            progressBar.Progress = coming.Progress;
            progressBar.Text = Texts.Of("Percent", (int)(coming.Progress * 100));
            yield return null;
        }
        if (!coming.IsDone)
        {
            Show(isFailed: true);
            yield break;
        }
        // Its restaurant on the map needs no button for it any more.
        ObjectMap.Instance?.Refresh();
        HidePopup();
    }

    private void Show(bool isFailed)
    {
        progressBar.IsActive = !isFailed;
        btnReload.IsActive = isFailed;
        progressBar.Text = "0%";
        text.Text = isFailed ? Texts.Of("Download/Error") : Content;
    }
}
