namespace Zestova.Game.Store;

/// <summary>The pieces of all offers. What a pack doesn't have is left out: <c>.. PackLook.Clock(pack).At(0, -200)</c> adds one or none.</summary>
internal static class PackLook
{
    private const float Gap = 8;

    // The chips of locked boosters stand out above their line.
    private const float LineGap = 14;

    private static readonly TextLook old = Looks.Body with { Color = 0xFF8A5528 };

    /// <summary>The pack before its coloured ground.</summary>
    /// <param name="size">"", "-low" or "-small".</param>
    public static Node Picture(Pack pack, float zoom, float y, string size = "")
    {
        var goods = new Picture(pack.Picture) { Zoom = zoom, Y = y };
        goods.MoveYTo(y + 7, 1.4f).Ease(Ease.InOutQuad).Loop().RealTime();
        return new Picture($"store/stage-{pack.Stage}{size}") { Children = { goods } };
    }

    /// <summary>"-57%" on a green tag.</summary>
    public static IEnumerable<Node> Badge(Pack pack, float zoom)
    {
        if (pack.Discount > 0)
        {
            yield return new Picture("store/badge-percent")
            {
                Zoom = zoom, Rotation = 10,
                Children =
                {
                    new Label(Texts.Of("Percent", -pack.Discount), Looks.Number with { Size = 27 }, 80, 40) { Position = new Vector2(10, -4) },
                },
            };
        }
    }

    /// <summary>The time left of the lower price.</summary>
    /// <param name="over">Called when it has run out.</param>
    public static IEnumerable<Node> Clock(Pack pack, float zoom = 1, Action? over = null)
    {
        if (pack is not { IsLow: true, Sale: { } sale }) yield break;
        var clock = Clock(new Countdown(() => sale.Left, over, TimeText.Running));
        clock.Zoom = zoom;
        yield return clock;
    }

    /// <summary>A clock, and beside it how much time is left.</summary>
    public static Picture Clock(Countdown time, float size = 25) => new("store/clock-tag")
    {
        Children = { new Label("", Looks.Body with { Size = size }, 130, 36) { X = 24, Components = { time } } },
    };

    /// <summary>The usual price, struck out.</summary>
    public static IEnumerable<Node> OldPrice(Pack pack, float size)
    {
        if (!pack.IsLow) yield break;
        var price = new Label(GameSetting.getIAPPriceText(pack.Full()), old with { Size = size });
        if (price.Text.Length > 0) yield return new Node("OldPrice") { Children = { price, new Picture("store/price-old", price.Width + 20, 30) } };
    }

    /// <summary>What is in it, in frames: coins, gems and lives above, boosters below.</summary>
    public static Node Goods(Pack pack, float width, float height)
    {
        var prizes = pack.Prizes;
        Prize[][] lines = prizes.Length < 3
            ? [.. prizes.Select(static prize => new[] { prize })]
            : [.. prizes.GroupBy(static prize => prize.Kind is REWARD_TYPE.Coins or REWARD_TYPE.Gems or REWARD_TYPE.HeartIntiny)
                .Select(static line => line.ToArray())];
        var lineHeight = (height - (LineGap * (lines.Length - 1))) / lines.Length;
        return new Column { Gap = LineGap, Children = { lines.Select(line => Line(line, width, lineHeight)) } };
    }

    /// <summary>One line of frames.</summary>
    public static Node Line(IReadOnlyCollection<Prize> prizes, float width, float height) => new Row
    {
        Gap = Gap,
        Children =
        {
            prizes.Select(prize => prizes.Count == 1
                ? Large(prize, width, height)
                : PrizeIcon.Framed(prize, (width - (Gap * (prizes.Count - 1))) / prizes.Count, height)),
        },
    };

    /// <summary>Puts one or no node in its place.</summary>
    public static IEnumerable<Node> At(this IEnumerable<Node> nodes, float x, float y) => nodes.Select(node => node.At(Spot.Center, x, y));

    // One kind of goods in a large picture: a heap as large as the amount.
    private static Node Large(Prize prize, float width, float height)
    {
        var (kind, amount) = prize;
        var heap = kind switch
        {
            REWARD_TYPE.Gems => $"ui/gems-{Size(Packs.Gems)}",
            REWARD_TYPE.Coins when GameSetting.IDWorldMap > 1 => CoinPicture.Tips,
            REWARD_TYPE.Coins => $"store/coins-{Size(Packs.Combos)}",
            _ => RewardCell.Icon(kind),
        };
        var isHeap = kind is REWARD_TYPE.Gems or REWARD_TYPE.Coins;
        var words = new Row { Gap = 10, Children = { new Label(RewardCell.Amount(kind, amount), Looks.Number with { Size = 44 }) } };
        if (isHeap) words.Children.Insert(0, new Picture(RewardCell.Icon(kind)).Within(height * 0.5f, height * 0.38f));
        var card = new Picture("ui/row", width, height) { Children = { words.At(Spot.Center, width * 0.2f, 4) } };
        card.Children.Add(new Picture(heap).Within(width * 0.36f, height * (isHeap ? 0.84f : 0.7f)).At(Spot.Left, width * 0.22f, 4));
        return card;

        // The number of the smallest pack that holds as much.
        int Size(IReadOnlyList<Pack> packs) => Enumerable.Range(1, packs.Count)
            .FirstOrDefault(number => Prize.Total(packs[number - 1].Prizes, kind) >= amount, packs.Count);
    }
}
