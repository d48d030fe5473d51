namespace Zestova.Game.Store;

/// <summary>The store's boosters, for gems. Beside them lie the gifts of the day and the week, as soon as the player has come far enough.</summary>
public sealed class BoosterPage : Node
{
    public const string Gifts = "Store/Gifts";

    private const float GiftWidth = 230, Gap = 8, RowGap = 6, Whole = 1032;

    public BoosterPage() : base("BoosterPage")
    {
        Size = new Vector2(Whole, 424);
        var width = Whole;
        if (GiftBox.AreThere)
        {
            Templates.Create(Gifts, AddChild(new Node("Gifts") { Size = new Vector2(GiftWidth, Height), Corner = Spot.Left }));
            width -= GiftWidth + Gap;
        }
        var rowWidth = (width - ScrollBar.Side - RowGap) / 2;
        Children.Add(new ShopPage(Booster.All.Select(booster => new ItemShopBoost(booster.Number, rowWidth)), columns: 2, width) { Corner = Spot.Right });
    }
}
