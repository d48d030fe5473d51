namespace Zestova.Game.Social;

/// <summary>The panel where a badge is put together: its shape and two colours, or the picture on it.</summary>
public sealed class DesignBadgeController : Node
{
    private const float RightWidth = 742;

    private readonly ItemBadgeController preview = new(TeamBadge.Usual, 234) { Y = 119 };
    private readonly Node page = new("Page");
    private readonly Choice tabs;
    private TeamBadge badge;
    private Action refresh = static () => { };

    /// <param name="chosen">Called with the badge, once the player is content with it.</param>
    public DesignBadgeController(TeamBadge badge, Action<TeamBadge> chosen) : base("DesignBadge")
    {
        this.badge = badge;
        var cell = new Vector2((RightWidth - 8) / 2, 60);
        tabs = new Choice(cell, 2,
        [
            Choice.Word("social/team", Texts.Of("Social/BadgeShape"), cell.X),
            Choice.Word("social/badge-icon-6", Texts.Of("Social/BadgeIcon"), cell.X, zoom: 1.8f),
        ], Open)
        {
            Y = 207,
        };
        Children.Add(new Panel(1150, 640, Texts.Of("Social/Badge"), Leave)
        {
            Y = -30,
            Children =
            {
                new Picture("ui/card", 286, 506)
                {
                    Position = new Vector2(-393, -17),
                    Children =
                    {
                        preview,
                        new TextButton(Texts.Of("Social/Dice"), "yellow", 254, 80, () => Show(TeamBadge.Random()), "social/dice") { Y = -71 },
                        new TextButton(Texts.Of("OK"), "green", 254, 104, Confirm) { Y = -185 },
                    },
                },
                new Picture("ui/card", 774, 506) { Position = new Vector2(149, -17), Children = { tabs, page } },
            },
        });
        Open(0);

        void Confirm()
        {
            chosen(this.badge);
            Leave();
        }
    }

    private static void Leave() => UISocialHandle.Instance?.Back();

    private void Open(int tab)
    {
        tabs.Chosen = tab;
        page.Children.Clear();
        refresh = tab == 0 ? MakeShapes() : MakeIcons();
        Show(badge);
    }

    private void Show(TeamBadge changed)
    {
        badge = changed;
        preview.Show(badge);
        refresh();
    }

    // Each page hands out what marks its choices.
    private Action MakeShapes()
    {
        var isCore = false;
        var colors = new BadgeColors(color => Show(isCore ? badge with { Core = color } : badge with { Border = color })) { Y = -178 };
        var shapes = new Choice(
            new Vector2(117, 100), 6, Enumerable.Range(1, TeamBadge.Shapes).Select(Shape),
            i => Show(badge with { Shape = i + 1 }))
        {
            Y = 62,
        };
        var cell = new Vector2((RightWidth - 8) / 2, 60);
        var (border, core) = (new Picture("social/swatch").Within(36, 36), new Picture("social/swatch").Within(36, 36));
        Choice parts = null!;
        parts = new Choice(cell, 2, [Part("Social/BadgeBorder", border), Part("Social/BadgeMiddle", core)], i =>
        {
            isCore = i == 1;
            parts.Chosen = i;
            Show(badge);
        })
        { Y = -87 };
        page.Children.Add([shapes, parts, colors]);
        return () =>
        {
            shapes.Chosen = badge.Shape - 1;
            (border.Dye, core.Dye) = (BadgeColors.Of(badge.Border), BadgeColors.Of(badge.Core));
            colors.Chosen = isCore ? badge.Core : badge.Border;
        };

        static Node Shape(int number) => new()
        {
            Children = { new Picture($"social/badge-border-{number}", 74, 83), new Picture($"social/badge-core-{number}", 74, 83) },
        };

        Row Part(string term, Picture swatch) => new()
        {
            Gap = 12,
            Children = { new Label(Texts.Of(term), Looks.Body with { Size = 23 }, cell.X - 100, 34) { Hugs = true }, swatch },
        };
    }

    private Action MakeIcons()
    {
        var colors = new BadgeColors(color => Show(badge with { IconColor = color })) { Y = -178 };
        var title = new Label(Texts.Of("Social/BadgeColour"), Looks.Body, 600, 34) { Align = 0, X = -60, Y = -87 };
        var icons = new Choice(
            new Vector2(142, 100), 5,
            Enumerable.Range(1, TeamBadge.Icons).Select(static number => new Picture($"social/badge-icon-{number}", 115, 130)),
            i => Show(badge with { Icon = i + 1 }))
        {
            Y = 62,
        };
        page.Children.Add([icons, title, colors]);
        return () =>
        {
            icons.Chosen = badge.Icon - 1;
            colors.Chosen = badge.IconColor;
            // The others have colours of their own.
            title.IsActive = colors.IsActive = badge.HasIconColor;
        };
    }
}
