namespace Zestova.Game.Store;

/// <summary>Something in a pack: its picture, and below it how many.</summary>
public sealed class PrizeIcon : Node
{
    /// <param name="share">The part of the height that the picture takes.</param>
    public PrizeIcon(Prize prize, float width, float height, float share = 0.64f) : base("PrizeIcon")
    {
        Size = new Vector2(width, height);
        var amount = RewardCell.Amount(prize.Kind, prize.Amount);
        var rest = height * (1 - share);
        // Bought now, used later: that is told above it.
        var isLocked = Pack.IsBooster(prize.Kind) && !BoosterRow.IsUnlocked((int)prize.Kind);
        var above = isLocked ? height * 0.2f : 0;
        var picture = new Picture(RewardCell.Icon(prize.Kind)) { Y = ((amount.Length > 0 ? rest : 0) - above) / 2 }.Within(width * 0.84f, (height * share) - above);
        Children.Add([picture, new Label(amount, Looks.Number with { Size = rest * 0.62f, Drop = 1 }, width, rest) { Y = (rest - height) / 2 }]);
        if (!isLocked) return;
        var level = new Label($"{GameSetting.LevelUnlockBoost[(int)prize.Kind]}", Looks.Body with { Size = above * 0.95f });
        Children.Add(new Row { Gap = 3, Y = (height - above) / 2, Children = { new Picture("ui/lock").Within(above, above), level } });
    }

    /// <summary>The same in a frame of its own.</summary>
    public static Node Framed(Prize prize, float width, float height) => new Picture("ui/row", width, height)
    {
        Children = { new PrizeIcon(prize, width - 8, height - 26) { Y = -3 } },
    };
}
