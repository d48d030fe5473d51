namespace Zestova.Game.Events;

/// <summary>Sells the golden row of the season pass: what is in it fades in step by step, then the price.</summary>
[Template(Path)]
public sealed class IAPSeasonPass : UIPopup
{
    public const string Path = "SeasonPass/IAPSeasonPass";

    // Seconds from one step to the next, and how large a piece is before it comes.
    private const float Step = 0.3f, Small = 0.95f;

    private readonly List<(Node Node, int Step)> pieces = [];

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        (string Icon, string Amount, int Step)[] all =
        [
            (RewardCell.Icon(REWARD_TYPE.Avar_puppy_1), "", 0),
            ("ui/icons/gem", $"{Prize.Total(Packs.SeasonPass.Prizes, REWARD_TYPE.Gems)}", 1), ("festive/bundle-2", "", 1),
            ("ui/icons/boost_10", "", 2), (CoinPicture.Icon, "", 2),
            ("festive/bundle-3", "", 3),
        ];
        var goods = new Row { Gap = 12 };
        foreach (var (icon, amount, step) in all)
        {
            if (step > 0) goods.Children.Add(Later(new Picture("ui/plus", 30, 30), step));
            goods.Children.Add(Later(Piece(icon, amount), step));
        }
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
            Later(new Node { Size = new Vector2(124, 40), Children = { PackLook.OldPrice(Packs.SeasonPass, 30) } }, 4),
            Later(IAPItem.Make(Packs.SeasonPass, 280, 100, HidePopup), 4));
        board.Add(new MakesWay());
        return board;
    }

    protected override void Opened()
    {
        foreach (var (piece, step) in pieces)
        {
            piece.FadeTo(1, 0.3f).Delay(Step * step).RealTime();
            piece.ScaleThrough((Small, Step * step), (1.08f, 0.25f), (1, 0.1f)).RealTime();
        }
    }

    private Node Later(Node piece, int step)
    {
        (piece.Opacity, piece.Zoom) = (0, Small);
        pieces.Add((piece, step));
        return piece;
    }

    private static Picture Piece(string icon, string amount)
    {
        var card = new Picture("festive/cell-ready", 104, 104)
        {
            Children = { new Picture(icon) { Y = amount.Length > 0 ? 10 : 3 }.Within(78, amount.Length > 0 ? 58 : 74) },
        };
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
