namespace Zestova.Game.Settings;

/// <summary>How the game is played, in six pages.</summary>
[Template("Prefabs/Help")]
public sealed class Help : UIPopup
{
    private const float Width = 1050, Height = 440;

    /// <summary>The page that opens first.</summary>
    private static int firstPage;

    // The lines of each page with their pictures: Help/Page1_1 and so on.
    private static string[][] icons =>
    [
        [CoinPicture.Goal, "kitchen1/hud/clock", "kitchen1/hud/no-burn", "ui/star-on"],
        ["kitchen1/Donut/Up1/DonutPan", "kitchen1/Donut/MainFood/base", "ui/broken-bin", "ui/upgrade"],
        ["ui/icons/boost_11"],
        ["ui/icons/boost_10", "ui/icons/gift"],
        ["ui/heart-broken", "ui/icons/heart", "ui/icons/heart-infinite"],
        ["ui/icons/key", "ui/icons/card"],
    ];

    protected override Node Build() => new Panel(Texts.Of("Help/Title"), Close)
    {
        Children = { new TabCard(Width, Height, [.. icons.Select((_, i) => (Texts.Of($"Help/Tab{i + 1}"), ""))], MakePage, firstPage) { Y = -44 } },
    };

    private static Column MakePage(int page)
    {
        var lines = icons[page].Select((icon, i) => Line(icon, Texts.Of($"Help/Page{page + 1}_{i + 1}"))).ToList();
        if (page == 2) lines.Add(Combos());
        if (page == 3) lines.Insert(1, Boosters());
        return new Column { Gap = 10, Align = Spot.Left, Children = { lines } };
    }

    private static Node Line(string icon, string text) => new("Line")
    {
        Size = new Vector2(Width - 90, 84),
        Children =
        {
            new Picture(icon) { Anchor = Spot.Left, X = 44 }.Within(66, 66),
            new Label(text, Looks.Body, Width - 200, 80) { Corner = Spot.Left, X = 100, Align = 0 },
        },
    };

    private static Grid Combos()
    {
        var coins = Table.CoinCombo.Value.Coins;
        return new Grid
        {
            Columns = 3,
            Gap = new Vector2(12, 12),
            Children =
            {
                coins.Select((count, i) => new InfoRow(
                    CoinPicture.Icon, Texts.Of("Help/Page3_2", ("count", i + TableCoinCombo.First)), 312, 86,
                    new Label($"+{count}", Looks.Number with { Size = 32 }))),
            },
        };
    }

    private static Grid Boosters() => new()
    {
        Columns = 6,
        Gap = new Vector2(6, 4),
        Children =
        {
            // Helping Hand stands beside Turbo Stove.
            Booster.Numbers.OrderBy(static id => id == Booster.HelpingHand ? Booster.TurboStove : id).Select(static id =>
            {
                var booster = new Button
                {
                    Size = new Vector2(152, 106),
                    Children =
                    {
                        new Picture($"ui/icons/boost_{id}", 66, 66) { Y = 20 },
                        new Label(Texts.Of($"Boost_{id}"), Looks.Small with { Size = 16 }, 152, 40) { Y = -33 },
                    },
                };
                booster.Tapped = () => Bubble.Toggle(booster, BoosterRow.Explain(id));
                return booster;
            }),
        },
    };

    [State("combos")]
    private static void CombosPage() => firstPage = 2;

    [State("boosters")]
    private static void BoostersPage() => firstPage = 3;
}
