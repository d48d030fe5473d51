namespace Zestova.Game.Store;

/// <summary>For players who have seen ads between levels: none any more, with some goods on top or without.</summary>
[Template("Prefab/IAPPopup/NoAdsPopup")]
public sealed class NoAdsController : SalePopup
{
    protected override IReadOnlyList<Pack> Offered => [Packs.NoAds, Packs.OnlyNoAds];

    protected override Node Build() => OnBoard(new Panel(1010, 590, Texts.Of("Offer/NoAdsTitle"), Close) { Y = -30 });

    protected override IEnumerable<Node> MakePage() =>
    [
        PackLook.Picture(Packs.NoAds, 1.22f, -18).At(Spot.Center, -238, 28),
        .. PackLook.Badge(Packs.NoAds, 1.1f).At(-402, 166),
        new Label(Texts.Of("Offer/NoAdsContent"), Looks.Body with { Size = 23 }, 410, 64) { Position = new Vector2(-238, -194) },
        PackLook.Line(Packs.NoAds.Prizes, 446, 132).At(Spot.Center, 226, 142),
        .. PackLook.OldPrice(Packs.NoAds, 28).At(80, 12),
        IAPItem.Make(Packs.NoAds, 300, 92, HidePopup).At(Spot.Center, 299, 10),
        new InfoRow("ui/icons/noads", Texts.Of("Offer/NoAdsOnly"), 446, 116, IAPItem.Make(Packs.OnlyNoAds, 130, 74, HidePopup)).At(Spot.Center, 226, -138),
        new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 446, 24) { Position = new Vector2(226, -222) },
    ];
}
