using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>A restaurant on the map; a building site with the missing keys until it is opened.</summary>
public sealed class MapRestaurant : Button
{
    private static readonly ParticleLook confetti = new("map/effects/spark", "map/effects/streak")
    {
        Burst = 46, Speed = (220, 460), Direction = (40, 140), Life = (0.9f, 1.6f), Gravity = 420, Turn = (-260, 260), Spread = 1.5f,
    };

    private const float RibbonFalls = 0.7f;

    private static readonly Vector2 upgradePlace = new(98, -62);

    private readonly Picture building;
    private readonly Figure site = new("map/site", "idle");
    private readonly CurrencyBar post = new("key") { Y = -72, Zoom = 0.8f };
    private readonly BtnUpgradeManage upgrade;
    private readonly Button download = new("map/button-download") { Position = new Vector2(-98, -62), Zoom = 0.8f };
    private readonly Pointer hand = new() { Position = new Vector2(-6, 48) };
    private bool isNew;

    public MapRestaurant(int id, string picture)
    {
        Id = id;
        Name = $"Restaurant{id}";
        Size = new Vector2(230, 220);
        Sound = AudioManage.Opening;
        building = new Picture(picture);
        upgrade = new BtnUpgradeManage(id) { Position = upgradePlace, Zoom = 0.8f, Tapped = OnTap };
        Children.Add([building, site, post, upgrade, download, hand]);
        Tapped = OnTap;
        download.Tapped = Download;
        if (Gates.Of(id) is { } opening)
        {
            post.Follow(static () => Infokey.AtGate, keys =>
            {
                post.Text = $"{Math.Min(keys, opening.Keys)}/{opening.Keys}";
                hand.IsActive = Infokey.IsDue(opening);
            });
        }
        Refresh();
    }

    public int Id { get; }

    /// <summary>Where the button of a place is that must be seen: a restaurant's way to its upgrades, or the sight itself.</summary>
    public static Vector2 ButtonOf(MapPlan.Place place) => place.Picture.Contains("restaurant", StringComparison.Ordinal) ? place.At + upgradePlace : place.At;

    public void Refresh()
    {
        var isOpen = Gates.IsOpen(Id);
        building.IsActive = isOpen;
        download.IsActive = isOpen && ContentPack.OfRestaurant(Id) is { IsCurrent: false };
        site.IsActive = !isOpen;
        var opening = Gates.Of(Id);
        // The upgrades' button is there as soon as the player has come to the gate. Until that opens it tells what the building site tells.
        upgrade.IsActive = isOpen || GameData.OnGetLevel(opening!.World) >= opening.Level;
        hand.IsActive = opening is not null && Infokey.IsDue(opening);
        post.IsActive = !isOpen && opening!.Keys > 0;
    }

    /// <summary>Its opening has been celebrated: newer content comes by itself, once. Where that can't be had now, the button for it stays.</summary>
    public void Celebrated()
    {
        if (isNew && download.IsActive && ListUrl.IsReachable) Download();
        isNew = false;
    }

    private void OnTap()
    {
        if (!Gates.IsOpen(Id)) UIController.Instance.InitPopupInfoRes(Id);
        else UIController.Instance.OnShowUpgradeRes(Id);
    }

    // Fetches a newer kitchen. Until it is here, the one that came with the game is played.
    private void Download()
    {
        if (!ListUrl.IsReachable)
        {
            UIController.Instance.InitUINoInternetEvent();
            return;
        }
        UIController.Instance.InitDownloadBundleRest();
        DownloadBundleRestaurant.Instance?.StartDownload(Id);
    }

    /// <summary>The house takes the place of its building site.</summary>
    public IEnumerator Build()
    {
        ManageLevel.Instance!.ScrollTo(X);
        hand.IsActive = upgrade.IsActive = false;
        yield return 0.5f;
        yield return post.FadeTo(0, 0.3f);
        yield return site.ScaleTo(0, 1).Ease(Ease.InBack);
        // Only the fireworks are heard, until the guests come in.
        AudioManage.instance.Music.Pause();
        AudioManage.instance.PlayFireSound();
        building.IsActive = true;
        building.Zoom = 0;
        var ribbon = building.AddChild(new Figure("worlds/opening-ribbon", "wait") { Y = -74, Zoom = 0.72f });
        Children.Add(new Particles(confetti) { Y = 40, DestroysItself = true });
        yield return building.ScaleTo(1.15f, 0.3f);
        AudioManage.instance.PlayFireNew();
        Children.Add(new Particles(confetti) { Y = 40, DestroysItself = true });
        yield return building.ScaleTo(0.95f, 0.15f);
        yield return building.ScaleTo(1.05f, 0.15f);
        yield return building.ScaleTo(1, 0.3f);
        AudioManage.instance.PlayCalpCut();
        ribbon.Play("cut", loop: false);
        yield return RibbonFalls;
        ribbon.Destroy();
        Refresh();
        post.Opacity = site.Zoom = 1;
        // The popup that follows shows the same house, larger.
        building.IsActive = upgrade.IsActive = false;
        isNew = true;
    }
}
