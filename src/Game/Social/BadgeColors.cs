namespace Zestova.Game.Social;

/// <summary>The twenty colours of badges, to choose one.</summary>
public sealed class BadgeColors : Node
{
    private readonly Picture mark = new("social/swatch-chosen") { Zoom = 1.06f };

    public BadgeColors(Action<int> chosen) : base("BadgeColors")
    {
        var grid = new Grid { Columns = TeamBadge.Colors / 2, Cell = new Vector2(74, 50) };
        for (var number = 1; number <= TeamBadge.Colors; number++)
        {
            var color = number;
            grid.Children.Add(new Button(() => chosen(color))
            {
                Size = new Vector2(50, 48),
                Children = { new Picture("social/swatch") { Dye = Of(color), Zoom = 1.06f } },
            });
        }
        Children.Add(grid);
    }

    /// <summary>Marks a colour; 0 for none.</summary>
    public int Chosen
    {
        set
        {
            mark.IsActive = value is > 0 and <= TeamBadge.Colors;
            if (mark.IsActive) Children[0].Children[value - 1].AddChild(mark);
        }
    }

    /// <summary>A colour by its number, as 0xRRGGBB. Numbers that don't exist are white.</summary>
    public static uint Of(int number) => number is > 0 and <= TeamBadge.Colors ? Convert.ToUInt32(GameSetting.badgeColor[number - 1], 16) : 0xFFFFFF;
}
