namespace Zestova.Game.Store;

/// <summary>A bundle in the store: its picture, all that is in it, and the price.</summary>
public sealed class ItemShopBundle : Node
{
    public ItemShopBundle(Pack pack) : base("ItemShopBundle")
    {
        Size = new Vector2(1004, 134);
        var goods = new Row { Gap = 2, Corner = Spot.Left, Position = new Vector2(178, -14), Children = { pack.Prizes.Select(static prize => new PrizeIcon(prize, 74, 88, 0.6f)) } };
        Children.Add(
        [
            new Picture("ui/row", Width, Height),
            new Picture($"store/stage-{pack.Stage}-small") { Corner = Spot.Left, Position = new Vector2(6, 3) },
            new Picture(pack.Picture, 150, 120) { Corner = Spot.Left, Position = new Vector2(11, 8) },
            new Label(pack.Title(), Looks.Body with { Size = 25 }, 560, 34) { Corner = Spot.TopLeft, Position = new Vector2(184, -8), Align = 0 },
            goods,
            BuyButton.Make(pack, 146, 84).At(Spot.Right, -86, 2),
        ]);
        if (Packs.Praise(pack) is { } praise) Children.Add(new Tag(praise, 170) { Anchor = Spot.TopRight, Position = new Vector2(-86, -10) });
    }
}
