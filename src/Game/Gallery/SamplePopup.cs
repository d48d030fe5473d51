namespace Zestova.Game.Gallery;

/// <summary>An example to follow: a popup is what it shows and what its buttons do. All else comes from <see cref="UIPopup"/>.</summary>
[Template("Gallery/SamplePopup")]
public sealed class SamplePopup : UIPopup
{
    protected override Node Build() => new Panel(700, 570, "Recipes", Close)
    {
        Children =
        {
            new LongList(600, 330, 92, MakeRow, FillRow) { Y = 20, Count = 200 },
            new TextButton("Cook!", "green", 260, 96, Close) { Anchor = Spot.Bottom, Y = 78 },
        },
    };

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
}
