namespace Zestova.Game.WorldMap;

/// <summary>What the chosen level asks: its goal, its customers or time, and its rule. A tap on a card explains it.</summary>
public sealed class LevelCards : Row
{
    /// <summary>How wide they are together.</summary>
    internal const float Whole = 630;

    // For a moment it tells that a card explains itself.
    private readonly Picture sign = InfoButton.Sign();

    private static readonly TextLook title = Looks.Body with { Size = 21, LineHeight = 1.05f };
    private static readonly TextLook value = new() { Size = 40, Drop = 3 };

    public LevelCards() : base("LevelCards")
    {
        Gap = 12;
        Add("LevelScreen/Goal", GoalPicture, $"{GameSetting.GOAL}", () => Texts.Of(GameSetting.OnGetGoalDescription(GameSetting.GoalType), GameSetting.GOAL));
        var (ends, picture, number) = GameSetting.IsTimed
            ? ("LevelScreen/Time", "kitchen1/hud/clock", Texts.Of("Sec", GameSetting.CacheTarget))
            : ("LevelScreen/Customers", "kitchen1/hud/customers", $"{GameSetting.CacheTarget}");
        Add(ends, picture, number, static () => Texts.Of("icon_clock_select_level"));
        if (LevelRule.Now is { } rule) Add(rule.Term, rule.Picture, "", () => Texts.Of(rule.Term));
        // Two cards are together as wide as three.
        foreach (var card in Children) ((Button)card).Face!.Width = card.Width = (Whole - (Gap * (Children.Count - 1))) / Children.Count;
        sign.Components.Add(new UIBubbleAnimation());
        Children[0].Children.Add(new Node("Sign") { Zoom = 0.7f, Children = { sign } }.At(Spot.TopRight, -24, -24));
    }

    /// <summary>What the level's goal counts.</summary>
    public static string GoalPicture => GameSetting.GoalType switch
    {
        LEVEL_TYPE.DISH => "kitchen1/hud/goal-dish",
        LEVEL_TYPE.LIKE => "kitchen1/hud/goal-like",
        _ => CoinPicture.Goal,
    };

    private void Add(string term, string picture, string number, Func<string> explain)
    {
        var row = new Row { Gap = 8, Y = -20, Children = { new Picture(picture).Within(184, 54) } };
        if (number.Length > 0) row.Children.Add(new Label(number, value, 122, 48) { Hugs = true });
        var card = new Button("ui/card", width: 202, height: 116) { Children = { new Label(Texts.Of(term), title, 184, 46) { Y = 30 }, row } };
        card.Tapped = () =>
        {
            sign.IsActive = false;
            Bubble.Toggle(card, explain());
        };
        Children.Add(card);
    }
}
