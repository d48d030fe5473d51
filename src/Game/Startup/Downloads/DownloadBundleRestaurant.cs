namespace Zestova.Game.Startup.Downloads;

/// <summary>Fetches a newer pack of a restaurant of the second world: <c>StartDownload(6)</c> after opening it.</summary>
[Template("Prefabs/DownloadBundleRest")]
public sealed class DownloadBundleRestaurant : DownloadHandle
{
    private int restaurant = 5;

    public static DownloadBundleRestaurant? Instance => Newest<DownloadBundleRestaurant>();

    public void StartDownload(int restaurant)
    {
        this.restaurant = restaurant;
        if (ContentPack.OfRestaurant(restaurant) is { } pack) DownloadFile(pack, pack.Label);
    }

    protected override string Content => Texts.Of("Download/Restaurant", ("name", GameData.RestaurantName(restaurant)));

    protected override void Reload() => StartDownload(restaurant);
}
