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
        Add("LevelScreen/Goal", GoalPicture(GameSetting.GoalType), $"{GameSetting.GOAL}", () => Texts.Of(GameSetting.OnGetGoalDescription(GameSetting.GoalType), GameSetting.GOAL));
        var (ends, picture, number) = GameSetting.IsTimed
            ? ("LevelScreen/Time", "kitchen1/hud/clock", Texts.Of("Sec", GameSetting.CacheTarget))
            : ("LevelScreen/Customers", "kitchen1/hud/customers", $"{GameSetting.CacheTarget}");
        Add(ends, picture, number, static () => Texts.Of("icon_clock_select_level"));
        if (GameSetting.ConditionType != LEVEL_TYPE.NONE)
        {
            var rule = GameSetting.OnGetGoalDescription(GameSetting.ConditionType);
            Add(rule, GoalPicture(GameSetting.ConditionType), "", () => Texts.Of(rule));
        }
        // Two are as wide as three.
        foreach (var card in Children) ((Button)card).Face!.Width = card.Width = (Whole - (Gap * (Children.Count - 1))) / Children.Count;
        sign.Components.Add(new UIBubbleAnimation());
        Children[0].Children.Add(new Node("Sign") { Zoom = 0.7f, Children = { sign } }.At(Spot.TopRight, -24, -24));
    }

    /// <summary>The picture of a goal or rule.</summary>
    public static string GoalPicture(LEVEL_TYPE type) => type switch
    {
        LEVEL_TYPE.DISH => "kitchen1/hud/goal-dish",
        LEVEL_TYPE.LIKE => "kitchen1/hud/goal-like",
        LEVEL_TYPE.NO_BURN => "kitchen1/hud/no-burn",
        LEVEL_TYPE.NO_RECYLE => "kitchen1/hud/no-bin",
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => "kitchen1/hud/no-leave",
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
