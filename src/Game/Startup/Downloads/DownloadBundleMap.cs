namespace Zestova.Game.Startup.Downloads;

/// <summary>Fetches a newer map of the second world, with its first restaurant.</summary>
[Template("Prefabs/DownloadBundle")]
public sealed class DownloadBundleMap : DownloadHandle
{
    public static DownloadBundleMap? Instance => Newest<DownloadBundleMap>();

    /// <param name="location">Where it was asked for, for statistics.</param>
    public void StartDownloadMap2(string location) => DownloadFile(ContentPack.Map2, location);

    protected override string Content => Texts.Of("Download/World");

    protected override void Reload() => StartDownloadMap2("Reload");
}
