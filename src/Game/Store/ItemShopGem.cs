namespace Zestova.Game.Store;

/// <summary>A heap of gems in the store.</summary>
public sealed class ItemShopGem : Node
{
    internal static readonly TextLook Saving = Looks.Body with { Size = 19, Color = 0xFF3F8A22 };

    public ItemShopGem(Pack pack) : base("ItemShopGem")
    {
        Size = new Vector2(252, 204);
        var praise = Packs.Praise(pack);
        var page = new Column { Gap = 2, Anchor = Spot.TopRight, Pivot = Spot.Top, Position = new Vector2(-66, -23) };
        foreach (var (kind, amount) in pack.Prizes)
        {
            var isGems = kind == REWARD_TYPE.Gems;
            page.Children.Add(new Row
            {
                Gap = 5,
                Children =
                {
                    new Picture(RewardCell.Icon(kind)).Within(32, 30),
                    new Label(RewardCell.Amount(kind, amount), Looks.Number with { Size = isGems ? 28 : 21 }, 82, 34) { Hugs = true },
                },
            });
            if (isGems && Packs.RowOf(pack).Bonus is > 0 and var saved)
                page.Children.Add(new Label(Texts.Of("Save", Texts.Of("Percent", saved)), Saving, 106, 26));
        }
        Children.Add(
        [
            new Picture(praise is null ? "ui/row" : "festive/cell-ready", Width, Height),
            new Picture(pack.Picture).Within(119, 99).At(Spot.Center, -54, 32),
            page,
            IAPItem.Make(pack, 222, 64).At(Spot.Bottom, 0, 46),
        ]);
        if (praise is not null) Children.Add(new Tag(praise, 170) { Corner = Spot.TopLeft, Position = new Vector2(-4, 14) });
    }
}
