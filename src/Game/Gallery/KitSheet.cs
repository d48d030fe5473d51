namespace Zestova.Game.Gallery;

/// <summary>Everything that screens are made of, at one glance.</summary>
[Template("Gallery/KitSheet")]
public sealed class KitSheet : UIPopup
{
    protected override Node Build() => new Panel("Kit", Close)
    {
        Children =
        {
            new TabCard(1050, 440, [("Gems", "ui/icons/gem"), ("Coins", "ui/icons/coin"), ("Offers", "ui/icons/gift"), ("Words", "")], MakePage) { Y = -44 },
        },
    };

    private static Column MakePage(int index) => new()
    {
        Gap = 14,
        Children =
        {
            new Row
            {
                Gap = 12,
                Children =
                {
                    new InfoRow("ui/sound", "Sound", 396, 86, new Toggle(index == 0)),
                    new InfoRow("ui/icons/coin", "Coins", 396, 86, new Label("452", Looks.Number)),
                },
            },
            new Row { Gap = 12, Children = { Enumerable.Range(0, 6).Select(i => new RewardCell((REWARD_TYPE)(i * 3), 30 * (i + 1))) } },
            new Row
            {
                Gap = 12,
                Children =
                {
                    new TileButton("ui/help", "Help", "blue", 260, 126),
                    TileButton.Price("Fill up", "ui/icons/gem", "12", "green", 260, 140),
                    new TextButton("Cook!", "green", 260, 96),
                    new TextButton("x2", "yellow", 180, 96, icon: "ui/video"),
                },
            },
        },
    };
}
