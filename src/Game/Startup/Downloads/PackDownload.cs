using System.Collections;

namespace Zestova.Game.Startup.Downloads;

/// <summary>
/// Fetches a content pack: the one way for all screens that do it. Run <see cref="Run"/> as a routine and look at the rest.
/// A pack counts as installed when it lies unpacked and readable in its place, not before.
/// </summary>
public sealed class PackDownload(ContentPack pack, string location)
{
    /// <summary>Seconds without a new byte after which it is given up.</summary>
    private const float Patience = 10;

    private static Task? clearing;

    private WebRequest? uwr;

    /// <summary>What statistics call it.</summary>
    public string Location => location;

    /// <summary>0 to 1.</summary>
    public float Progress => uwr?.Progress ?? 0;

    public long Received => uwr?.Received ?? 0;

    /// <summary>Bytes in all; 0 as long as nobody knows.</summary>
    public long Size => uwr?.Size ?? 0;

    public bool IsOver { get; private set; }

    /// <summary>It is over and the pack is there.</summary>
    public bool IsDone { get; private set; }

    public IEnumerator Run()
    {
        MyFirebaseTracking.TrackClickDownload(location);
        // One that was given up may still be unpacking, into the same files.
        if (clearing is { IsCompleted: false }) yield return clearing;
        var folder = App.DataFolder;
        if (folder is null || !ListUrl.IsReachable)
        {
            Fail("No Internet");
            yield break;
        }
        var (zip, unpacked) = (Path.Combine(folder, pack.Name + ".zip"), Path.Combine(folder, pack.Name + ".new"));
        uwr = WebRequest.Download(ListUrl.Address(pack.Path), zip, 3600);
        var work = Task.CompletedTask;
        try
        {
            yield return Watch(uwr);
            if (uwr.Error is not null)
            {
                Fail(ListUrl.IsReachable ? "Connect Error" : "No Internet");
                yield break;
            }
            work = Task.Run(() => Archive.Unpack(zip, unpacked));
            yield return work;
            if (work.Exception?.InnerException is { } error) Log.Write($"The pack {pack.Name} is refused: {error.Message}");
            if (!work.IsCompletedSuccessfully || !Install(unpacked, folder))
            {
                Fail("Connect Error");
                yield break;
            }
            pack.MarkInstalled();
            MyFirebaseTracking.TrackDownloadDone(location);
            IsDone = IsOver = true;
        }
        finally
        {
            // Also when nobody waits for it any more: then it may still be coming, or be unpacked.
            uwr.Cancel();
            clearing = work.ContinueWith(
                _ => Clear(zip, unpacked), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        }
    }

    public void Cancel() => uwr?.Cancel();

    /// <summary>Waits for the end, and gives it up when nothing more comes.</summary>
    private IEnumerator Watch(WebRequest web)
    {
        var (last, end) = (0L, App.Clock.Real + Patience);
        while (!web.IsOver && App.Clock.Real < end)
        {
            if (last == 0 && web.Received > 0) MyFirebaseTracking.TrackDownloading(location);
            if (last != web.Received) (last, end) = (web.Received, App.Clock.Real + Patience);
            yield return null;
        }
        if (!web.IsOver)
        {
            MyFirebaseTracking.TrackFreezeDownload(location, $"{(int)(Progress * 100)}%");
            web.Cancel();
        }
        yield return web;
    }

    private static void Clear(string zip, string unpacked)
    {
        File.Delete(zip);
        if (Directory.Exists(unpacked)) Directory.Delete(unpacked, recursive: true);
    }

    private bool Install(string unpacked, string folder)
    {
        var files = new List<string>();
        for (var part = pack; part is not null; part = part.Inside) files.Add(part.Name);
        if (files.Exists(name => !Resources.IsPack(Path.Combine(unpacked, name))))
        {
            Log.Write($"The pack {pack.Name} is refused: something is missing or unreadable in it");
            return false;
        }
        if (files.Exists(name => Directory.Exists(Path.Combine(folder, name))))
        {
            Log.Write($"The pack {pack.Name} finds its place taken");
            return false;
        }
        try
        {
            OpenPacks.Renew(files, () => files.ForEach(name => File.Move(Path.Combine(unpacked, name), Path.Combine(folder, name), overwrite: true)));
            ContentPack.Ignored.ExceptWith(files);
            return true;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Error($"The pack {pack.Name} can't be put in its place", error);
            return false;
        }
    }

    private void Fail(string why)
    {
        MyFirebaseTracking.TrackDownloadFail(location, why);
        IsOver = true;
    }
}
