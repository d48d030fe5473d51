namespace Zestova.Game.Results;

/// <summary>What a win brought besides coins: key, card, gems and what features add, on one card. Each waits to be shown.</summary>
public sealed class WinItems : Node
{
    /// <summary>As high as the sum beside it.</summary>
    public const float CardWidth = 186, CardHeight = 200;

    public WinItems(WinResult result) : base("WinItems")
    {
        Size = new Vector2(CardWidth, CardHeight);
        (string Icon, int Amount)[] won =
        [
            ("ui/icons/gem", result.Gems), ("ui/icons/card", result.HasCard ? 1 : 0), ("ui/icons/key", result.HasKey ? 1 : 0),
            .. result.More, ("ui/icons/star", GameSetting.ScorePlus),
        ];
        won = [.. won.Where(static item => item.Amount > 0)];
        if (won.Length == 0) return;
        var (icon, number) = won.Length switch { 1 => (104, 38), 2 => (70, 34), 3 => (52, 32), 4 => (54, 26), _ => (44, 22) };
        Hidden = [.. won.Select(item => Item(item.Icon, item.Amount, icon, number, isLine: won.Length is 2 or 3))];
        Children.Add(new Picture("ui/card", CardWidth, CardHeight));
        var columns = won.Length switch { <= 3 => 1, 4 => 2, _ => 3 };
        var lines = Hidden.Chunk(columns).Select(line => new Row { Gap = won.Length > 4 ? 8 : 16, Children = { line } });
        Children.Add(new Column { Gap = won.Length is 2 or > 4 ? 16 : won.Length == 3 ? 10 : 4, Children = { lines } });
    }

    public bool IsEmpty => Children.Count == 0;

    /// <summary>The items, from first to last, each grown to nothing yet.</summary>
    public IReadOnlyList<Node> Hidden { get; } = [];

    private static Node Item(string picture, int amount, float size, float textSize, bool isLine)
    {
        var icon = new Picture(picture).Within(size, size);
        var number = new Label($"+{amount}", Looks.Number with { Size = textSize });
        return isLine
            ? new Row { Gap = 8, Zoom = 0, Children = { icon, number } }
            : new Column { Gap = size > 60 ? 8 : -2, Zoom = 0, Children = { icon, number } };
    }
}
