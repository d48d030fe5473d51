namespace Zestova.Game.Social;

/// <summary>Draws a team's badge: <c>new ItemBadgeController(team.avatar_id, 64)</c>.</summary>
public sealed class ItemBadgeController : Node
{
    private const float OwnWidth = 160, OwnHeight = 180;

    private readonly Picture border, core, icon;

    public ItemBadgeController(int id, float height) : base("Badge")
    {
        Size = new Vector2(height * OwnWidth / OwnHeight, height);
        (border, core, icon) = (new("", Width, Height), new("", Width, Height), new("", Width, Height));
        Children.Add([border, core, icon]);
        Show(id);
    }

    /// <summary>What it shows.</summary>
    public TeamBadge Badge { get; private set; }

    /// <summary>Shows another badge; a number that is none changes nothing.</summary>
    public void Show(int id)
    {
        if (TeamBadge.Of(id) is { } badge) Show(badge);
    }

    /// <summary>The numbers come from other players: a part that doesn't exist stays as it is.</summary>
    public void Show(TeamBadge badge)
    {
        Badge = badge;
        if (badge.Shape is > 0 and <= TeamBadge.Shapes)
            (border.Source, core.Source) = ($"social/badge-border-{badge.Shape}", $"social/badge-core-{badge.Shape}");
        if (badge.Icon is > 0 and <= TeamBadge.Icons)
            icon.Source = $"social/badge-icon-{badge.Icon}";
        Dye(border, badge.Border);
        Dye(core, badge.Core);
        if (badge.HasIconColor) Dye(icon, badge.IconColor);
        else icon.Tint = 0xFFFFFFFF;
    }

    private static void Dye(Picture picture, int color)
    {
        if (color is > 0 and <= TeamBadge.Colors) picture.Dye = BadgeColors.Of(color);
    }
}
