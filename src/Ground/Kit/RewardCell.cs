namespace Zestova.Game.Kit;

/// <summary>What a player gets, in a frame: picture and amount.</summary>
public class RewardCell : Node
{
    public RewardCell(REWARD_TYPE kind, int amount, float size = 120) : base("RewardCell")
    {
        Size = new Vector2(size);
        var number = amount > 0 ? Amount(kind, amount) : "";
        Face = new Picture(Icon(kind)) { Y = size * (number.Length > 0 ? 0.135f : 0.02f) }.Within(size * 0.54f, size * 0.54f);
        Children.Add([new Picture("ui/row", size, size), Face]);
        // Above the frame's thick lower edge.
        if (number.Length > 0)
        {
            Children.Add(new Label(number, Looks.Number with { Size = size * 0.23f }, size - 14, size * 0.32f)
            {
                Anchor = Spot.Bottom,
                Y = size * 0.23f,
            });
        }
    }

    /// <summary>The reward's picture.</summary>
    public Picture Face { get; }

    /// <summary>The picture of a reward.</summary>
    public static string Icon(REWARD_TYPE kind) => kind switch
    {
        REWARD_TYPE.HeartIntiny => "ui/icons/heart-infinite",
        REWARD_TYPE.CookDouble => "ui/icons/boost_1",
        _ when Booster.Is((int)kind) => $"ui/icons/boost_{(int)kind}",
        REWARD_TYPE.Heart => "ui/icons/heart",
        REWARD_TYPE.Coins => CoinPicture.Icon,
        REWARD_TYPE.Gems => "ui/icons/gem",
        REWARD_TYPE.keys => "ui/icons/key",
        REWARD_TYPE.Card => "ui/icons/card",
        REWARD_TYPE.Medal => "festive/medal",
        REWARD_TYPE.NoAds => "ui/icons/noads",
        >= REWARD_TYPE.Avar_puppy_1 and <= REWARD_TYPE.Avar_puppy_3 => Avatar.PictureOf(kind - REWARD_TYPE.Avar_puppy_1 + 4),
        REWARD_TYPE.Frame_puppy => "social/frame-puppy",
        >= REWARD_TYPE.Emoji_puppy_1 and <= REWARD_TYPE.Emoji_puppy_3 => $"social/sticker-4-{kind - REWARD_TYPE.Emoji_puppy_1 + 1}",
        _ => "ui/icons/frame",
    };

    /// <summary>"x3", or "30 min" of endless lives.</summary>
    public static string Amount(REWARD_TYPE kind, int amount) => kind switch
    {
        REWARD_TYPE.HeartIntiny => TimeText.Of(TimeSpan.FromMinutes(amount)),
        REWARD_TYPE.Coins or REWARD_TYPE.Gems => NumberText.Of(amount),
        REWARD_TYPE.NoAds => "",
        _ => $"x{amount}",
    };
}
