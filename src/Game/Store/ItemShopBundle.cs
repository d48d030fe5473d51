namespace Zestova.Game.Store;

/// <summary>A bundle in the store: its picture, all that is in it, and the price.</summary>
public sealed class ItemShopBundle : Node
{
    private readonly Func<Pack?> offer;

    /// <param name="offer">What it sells now: once that was bought or its time is over, it may be another one.</param>
    public ItemShopBundle(Func<Pack?> offer) : base("ItemShopBundle")
    {
        this.offer = offer;
        Size = new Vector2(1004, 134);
        // The store may tell its prices later.
        Follow(static () => GameSetting.isLoadIAPDone, _ => Fill());
    }

    // Once it was bought, it may cost more; and a sale that is over may begin anew.
    private void Fill()
    {
        if (IsDestroyed) return;
        var pack = offer();
        IsActive = pack is not null;
        if (pack is null) return;
        pack.Sale?.Begin();
        Children.Clear();
        // Nine of them end before the price.
        var width = MathF.Min(74, (646f / pack.Prizes.Length) - 2);
        Children.Add(
        [
            new Picture("ui/row", Width, Height),
            new Picture($"store/stage-{pack.Stage}-small") { Corner = Spot.Left, Position = new Vector2(6, 3) },
            new Picture(pack.Picture, 150, 120) { Corner = Spot.Left, Position = new Vector2(11, 8) },
            new Label(pack.Title(), Looks.Body with { Size = 25 }, 560, 34) { Corner = Spot.TopLeft, Position = new Vector2(184, -6), Align = 0 },
            new Row
            {
                Gap = 2, Corner = Spot.Left, Position = new Vector2(178, -17),
                Children = { pack.Prizes.Select(prize => new PrizeIcon(prize, width, 88, 0.6f)) },
            },
            IAPItem.Make(pack, 146, 84, Fill).At(Spot.Right, -86, -6),
            .. PackLook.Badge(pack, 0.56f).At(-460, -30),
            .. PackLook.Clock(pack, 0.82f, Fill).At(226, 26),
            .. PackLook.OldPrice(pack, 27).At(240, -22),
        ]);
        // Within the row: at the ends of the list it would be cut.
        if (Packs.Praise(pack) is { } praise) Children.Add(new Tag(praise, 170) { Anchor = Spot.TopRight, Position = new Vector2(-86, -14) });
    }
}
