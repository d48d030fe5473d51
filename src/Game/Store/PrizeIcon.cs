namespace Zestova.Game.Store;

/// <summary>Something in a pack: its picture, and below it how many.</summary>
public sealed class PrizeIcon : Node
{
    /// <param name="share">The part of the height that the picture takes.</param>
    /// <param name="tellsLevel">Whether a chip on its edge says when a booster that is still locked can be used.</param>
    public PrizeIcon(Prize prize, float width, float height, float share = 0.64f, bool tellsLevel = true) : base("PrizeIcon")
    {
        Size = new Vector2(width, height);
        var amount = RewardCell.Amount(prize.Kind, prize.Amount);
        var rest = height * (1 - share);
        var picture = new Picture(RewardCell.Icon(prize.Kind)) { Y = (amount.Length > 0 ? rest : 0) / 2 }.Within(width * 0.84f, height * share);
        Children.Add([picture, new Label(amount, Looks.Number with { Size = rest * 0.62f, Drop = 1 }, width, rest) { Y = (rest - height) / 2 }]);
        // Whoever buys a locked booster is told when he can use it.
        if (tellsLevel && IsLocked(prize.Kind)) Children.Add(Level(prize.Kind, 13).At(Spot.Top, 0, -7));
    }

    /// <summary>The same in a frame of its own. There the chip lies on the frame's edge, and a tap explains a booster.</summary>
    public static Node Framed(Prize prize, float width, float height)
    {
        var frame = new Picture("ui/row", width, height) { Children = { new PrizeIcon(prize, width - 8, height - 26, tellsLevel: false) { Y = -3 } } };
        var size = Math.Clamp(height * 0.16f, 15, 20);
        if (IsLocked(prize.Kind)) frame.Children.Add(Level(prize.Kind, size));
        if (prize.Kind == REWARD_TYPE.HeartIntiny || Booster.Is((int)prize.Kind))
            frame.Children.Add(new Button(() => Bubble.Toggle(frame, Explain((int)prize.Kind))) { Size = frame.Size });
        return frame;
    }

    // What it is called, and what it does.
    private static string Explain(int number) => $"{Texts.Of(number == 0 ? "Help/NameBoost0" : $"Boost_{number}")}\n{BoosterRow.Explain(number)}";

    private static bool IsLocked(REWARD_TYPE kind) => Booster.Is((int)kind) && !BoosterRow.IsUnlocked((int)kind);

    private static Picture Level(REWARD_TYPE booster, float size)
    {
        var level = Table.BoostShop[(int)booster].LevelUnlock;
        // Levels of the second world are counted on from the first: a player knows none of that number.
        var number = new Label($"{level}", Looks.Body with { Size = size * 0.95f }) { IsActive = GameWorld.At(level).World == 1 };
        return new Picture("ui/chip", size * 3.2f, size * 1.5f)
        {
            Anchor = Spot.Top, Y = -4,
            Children = { new Row { Gap = 3, Children = { new Picture("ui/lock").Within(size, size), number } } },
        };
    }
}
