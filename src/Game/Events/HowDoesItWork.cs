namespace Zestova.Game.Events;

/// <summary>How the season pass works, in three pictures, and what each kind of level brings.</summary>
[Template("SeasonPass/HowDoesItWork")]
public sealed class HowDoesItWork : SeasonGuide
{
    private readonly List<Node> pieces = [];

    public static void Open() => Templates.Create("SeasonPass/HowDoesItWork", UIController.Instance.Node);

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        var panel = new Panel(1130, 604, Texts.Of("SSP/HowTitle"), Close) { Y = -6 };
        pieces.AddRange(
        [
            Card(1, "blue", Texts.Of("SSP/How1"),
                new Picture("map/level-done", 160, 160)
                {
                    Position = new Vector2(-14, 4),
                    Children = { new Label("14", Looks.Number with { Size = 56 }) { Y = 6 } },
                },
                new Picture("map/star-3") { Position = new Vector2(-14, -78), Zoom = 1.75f },
                Badge($"+{PointSeasonPass.PointGoc}", 92, 56, 80)),
            new Picture("ui/arrow", 63, 60) { Position = new Vector2(-181, 102) },
            Card(2, "green", Texts.Of("SSP/How3"),
                new Picture("festive/box-2") { Y = 14 },
                new LoadingBar(236) { Y = -84, Zoom = 0.82f, Progress = 0.6f },
                Badge("10", -100, -82, 64),
                Badge("11", 100, -82, 64)),
            new Picture("ui/arrow", 63, 60) { Position = new Vector2(181, 102) },
            Card(3, "pink", Texts.Of("SSP/How4"),
                new Picture("festive/box-3", 147, 138) { Position = new Vector2(-52, 16) },
                new Picture("festive/season-ticket") { Position = new Vector2(34, -56), Zoom = 1.08f }),
            Points(),
            MakeWords(panel),
        ]);
        // The arrows lie over the cards.
        panel.Children.Add([.. pieces.OrderBy(IsArrow)]);
        foreach (var piece in pieces) piece.Opacity = 0;
        return MakePage(panel);
    }

    /// <summary>One after the other, as they are read.</summary>
    protected override void Opened()
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            pieces[i].FadeTo(1, 0.3f).Delay(0.4f * i);
            if (i < pieces.Count - 2 && !IsArrow(pieces[i])) pieces[i].ScaleThrough((1, 0.4f * i), (1.08f, 0.25f), (1, 0.1f));
        }
    }

    private static bool IsArrow(Node piece) => piece is Picture { Source: "ui/arrow" };

    /// <summary>A badge of the season with a word on it.</summary>
    private static Picture Badge(string text, float x, float y, float size) => new(PointSeasonPass.Icon, size, size)
    {
        Position = new Vector2(x, y),
        Children = { new Label(text, Looks.Number with { Size = size * 0.34f }) { Y = size * 0.05f } },
    };

    private static Picture Card(int number, string color, string text, params Node[] scene)
    {
        var stage = new Picture($"store/stage-{color}", 304, 255) { Y = 42, Children = { scene } };
        return new Picture("ui/row", 326, 356)
        {
            Position = new Vector2((number - 2) * 362, 54),
            Children =
            {
                stage,
                new Label(text, Looks.Body with { Size = 23 }, 290, 68) { Y = -132 },
                new Picture("ui/step", 60, 62)
                {
                    Position = new Vector2(-136, 160),
                    Children = { new Label($"{number}", Looks.Number with { Size = 30 }) { Y = 2 } },
                },
            },
        };
    }

    /// <summary>Ordinary, hard and very hard levels: what the first try brings, and what the second.</summary>
    private static Picture Points()
    {
        var card = new Picture("ui/card", 1050, 120) { Y = -197 };
        card.Children.Add(
        [
            new Label(Texts.Of("SSP/FirstTry"), Looks.Body, 230, 36) { Position = new Vector2(-372, 22), Align = 0 },
            new Label(Texts.Of("SSP/SecondTry"), Looks.Body, 230, 36) { Position = new Vector2(-372, -20), Align = 0 },
        ]);
        string[] kinds = ["map/level-done", "map/level-hard", "map/level-superhard"];
        for (var i = 0; i < kinds.Length; i++)
        {
            var x = -214 + (256 * i);
            card.Children.Add([new Picture(kinds[i], 79, 79) { Position = new Vector2(x, 2) }, Line(i, isFirstTry: true, x), Line(i, isFirstTry: false, x)]);
        }
        return card;
    }

    private static Row Line(int kind, bool isFirstTry, float x) => new()
    {
        Position = new Vector2(x + 100, isFirstTry ? 22 : -20),
        Gap = 6,
        Children =
        {
            new Picture(PointSeasonPass.Icon, 38, 38),
            new Label($"+{Season.PointsOf(isFirstTry, kind == 1, kind == 2)}", Looks.Number with { Size = 26 }),
        },
    };
}
