namespace Zestova.Game.Gallery;

/// <summary>An example to follow: a popup with an entrance, buttons and a long list.</summary>
[Template("Gallery/SamplePopup")]
public sealed class SamplePopup : Component
{
    protected override void Created()
    {
        Node.Stretch = Edges.None;
        var dark = new Block(0xDE1E1008) { Stretch = Edges.None, Opacity = 0 };
        var panel = new Panel(700, 570, "Recipes", Close)
        {
            Zoom = 0,
            Children =
            {
                new LongList(600, 330, 92, MakeRow, FillRow) { Y = 20, Count = 200 },
                new TextButton("Cook!", "green", 260, 96, Close) { Anchor = Spot.Bottom, Y = 78 },
            },
        };
        Node.Children.Add([new Blocker { Stretch = Edges.None }, dark, panel]);
        dark.FadeTo(1, 0.3f).RealTime();
        panel.ScaleTo(1, 0.4f).Ease(Ease.OutBack).RealTime();
    }

    private static Node MakeRow() => new("Row")
    {
        Size = new Vector2(600, 88),
        Children =
        {
            new Picture("ui/row", 596, 86),
            new Picture("kitchen1/Donut/MainFood/base", 80, 62) { Anchor = Spot.Left, X = 64 },
            new Label("", Looks.Body) { Anchor = Spot.Left, Pivot = Spot.Left, X = 120 },
        },
    };

    private static void FillRow(Node row, int index) => row.FindFirst<Label>()!.Text = $"Donut number {index + 1}";

    private void Close() => Node.Destroy();
}
