namespace Zestova.Game.Settings;

/// <summary>
/// The testers' door to everything: each screen that the game knows, in each look that it declares, also those that no player meets yet.
/// A look prepares the game for itself, so the save that is open changes with it.
/// </summary>
[Template("Prefabs/AllScreens")]
public sealed class AllScreens : UIPopup
{
    private const float Width = 1000, RowHeight = 54;

    private static readonly TextLook words = Looks.Body with { Size = 22 };
    private static string wanted = "";

    private readonly (string Path, string State)[] all = [.. Templates.Looks];
    private (string Path, string State)[] shown = [];
    private LongList list = null!;

    /// <summary>Opens the list, once.</summary>
    public static void Open()
    {
        var canvas = UIController.Instance.Node;
        if (canvas.Children.Any(static child => child.Get<AllScreens>() is not null)) return;
        Templates.Create("Prefabs/AllScreens", canvas);
    }

    protected override Node Build()
    {
        var field = new TextField(Width, 60, "Part of a name") { Text = wanted, Y = 200, Changed = Find };
        list = new LongList(Width, 430, RowHeight, MakeRow, Fill) { Y = -60 };
        Find(wanted);
        return new Panel(1130, 630, "All screens", Close) { Y = -20, Children = { field, list, new ScrollBar(list) } };
    }

    private void Find(string part)
    {
        wanted = part;
        shown = [.. all.Where(screen => $"{screen.Path} {screen.State}".Contains(part, StringComparison.OrdinalIgnoreCase))];
        list.View.Offset = 0;
        list.Count = shown.Length;
    }

    private static Button MakeRow() => new("ui/row", null, Width, RowHeight)
    {
        Children =
        {
            new Label("", words, 560, RowHeight) { Align = 0, Corner = Spot.Left, Position = new Vector2(24, 2) },
            new Label("", words, 360, RowHeight) { Align = 1, Corner = Spot.Right, Position = new Vector2(-24, 2) },
        },
    };

    private void Fill(Node row, int index)
    {
        var (path, state) = shown[index];
        ((Label)row.Children[^2]).Text = path;
        ((Label)row.Children[^1]).Text = state;
        ((Button)row).Tapped = () => Show(path, state);
    }

    private void Show(string path, string state)
    {
        Closed = () =>
        {
            Templates.Prepare(path, state);
            var screen = Templates.Create(path, UIController.Instance.Node);
            if (screen is { IsDestroyed: false } && screen.Get<PopupBase>() is null) screen.Add(new EndsWithEscape());
        };
        HidePopup();
    }

    // Kitchens, notices and sheets don't close by themselves.
    private sealed class EndsWithEscape : Component
    {
        protected override void Enabled() => HearKeys(OnKey);

        private bool OnKey(Key key)
        {
            if (key == Key.Escape) Node.Destroy();
            return key == Key.Escape;
        }
    }
}
