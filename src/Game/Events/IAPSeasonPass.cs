namespace Zestova.Game.Events;

/// <summary>Sells the golden row of the season pass: what is in it appears piece by piece, then the price.</summary>
[Template(Path)]
public sealed class IAPSeasonPass : UIPopup
{
    public const string Path = "SeasonPass/IAPSeasonPass";

    private readonly List<Node> pieces = [];

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        pieces.AddRange(
        [
            Piece(RewardCell.Icon(REWARD_TYPE.Avar_puppy_1), ""), Piece("ui/icons/gem", $"{GameSetting.GemsSeasonPass}"), Piece("festive/bundle-2", ""),
            Piece("ui/icons/boost_10", ""), Piece(CoinPicture.Icon, ""), Piece("festive/bundle-3", ""),
        ]);
        var goods = new Row { Gap = 12 };
        for (var i = 0; i < pieces.Count; i++)
        {
            if (i > 0) goods.Children.Add(new Picture("ui/plus", 30, 30));
            goods.Children.Add(pieces[i]);
        }
        var price = new Label("", Looks.Body with { Size = 30 }) { Components = { new PriceTag(GameConstan.IAP_SeasonPass) } };
        price.Children.Add(new Block(0xFFD8453B, 110, 4, 2) { Rotation = -6, Y = -1 });
        price.IsActive = GameSetting.isLoadIAPDone;
        var buy = IAPItem.Make(Packs.SeasonPass, 280, 100, HidePopup);
        pieces.Add(buy);
        foreach (var piece in pieces) piece.Zoom = 0;
        var board = Panel.Around(
            Texts.Of("SSP/BuyTitle"), Close,
            new Column
            {
                Gap = 14,
                Children =
                {
                    new Picture("festive/season-ticket", 170, 111), new Label(Texts.Of("SSP/BuyContent"), Looks.Body with { Size = 28 }, 760, 76), goods,
                    new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 760, 24),
                },
            },
            // The stroke is longer than the price.
            new Node("OldPrice") { Size = new Vector2(124, 40), Children = { price } }, buy);
        board.Add(new MakesWay());
        return board;
    }

    protected override void Opened()
    {
        for (var i = 0; i < pieces.Count; i++) pieces[i].ScaleTo(1, 0.35f).Ease(Ease.OutBack).Delay(0.12f * i).RealTime();
    }

    private static Picture Piece(string icon, string amount)
    {
        var card = new Picture("festive/cell-ready", 104, 104) { Children = { new Picture(icon) { Y = amount.Length > 0 ? 10 : 3 }.Within(78, amount.Length > 0 ? 58 : 74) } };
        if (amount.Length > 0) card.Children.Add(new Label(amount, Looks.Number with { Size = 24 }, 92, 32) { Y = -28 });
        return card;
    }

    [State]
    private static void Example()
    {
        ConnectDB.LoadDataGame();
        _ = IAPControler.Instance;
    }
}
