using System.Collections;
using SkiaSharp;

namespace Zestova.Game.Startup.Downloads;

/// <summary>Fills the photo it sits on with a picture from the web: the kept one at once, then the newest. What can't be fetched changes nothing.</summary>
public sealed class RemoteImage : Component
{
    private static string Folder => IOUtils.CacheFolder("CachedImages");

    /// <param name="minSize">A picture has to be wider than this many pixels.</param>
    public void LoadImageFromURL(string url, int minSize = 10)
    {
        if (url.Length == 0) return;
        if (IOUtils.LoadCache(Path.Combine(Folder, IOUtils.Md5Sum(url))) is { } kept) ((Photo)Node).Show(kept);
        Run(Fetch(url, minSize));
    }

    private IEnumerator Fetch(string url, int minSize)
    {
        var request = WebRequest.Get(url);
        yield return request;
        if (!request.IsSuccess || SKBitmap.DecodeBounds(request.Bytes).Width <= minSize || !((Photo)Node).Show(request.Bytes))
        {
            Log.Write($"Remote image download fail: {request.Error} URL: {url}");
            yield break;
        }
        IOUtils.SaveCache(Folder, IOUtils.Md5Sum(url), request.Bytes);
    }
}
