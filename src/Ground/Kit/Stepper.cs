namespace Zestova.Game.Kit;

/// <summary>A value between two buttons that make it less and more.</summary>
public sealed class Stepper : Node
{
    private readonly Button less, more;
    private readonly Label value;

    /// <param name="step">Called with -1 and 1.</param>
    /// <param name="icon">Stands before the value.</param>
    /// <param name="isSwitch">There are but two values, and each button leads to the other one. Elsewhere a button that is held steps again and again.</param>
    public Stepper(float width, string lessPicture, string morePicture, Action<int> step, string? icon = null, bool isSwitch = false) : base("Stepper")
    {
        Size = new Vector2(width, 72);
        less = Make(lessPicture, Spot.Left, -1);
        more = Make(morePicture, Spot.Right, 1);
        // One picture for both sides looks to the right.
        if (lessPicture == morePicture) less.Face!.Scale = new Vector2(-1, 1);
        value = new Label("", icon is null ? Looks.Body : Looks.Number with { Size = 30 }, width - 150, 40) { Hugs = true };
        var row = new Row { Gap = 8, Y = 3 };
        if (icon is not null) row.Children.Add(new Picture(icon).Within(38, 38));
        row.Children.Add(value);
        Children.Add([new Picture("ui/row", width, 72), row, less, more]);

        Button Make(string picture, Vector2 side, int way)
        {
            var face = new Picture(picture).Within(50, 50);
            Action tapped = () => step(way);
            var button = new Button(picture, tapped, face.Width, face.Height)
            {
                Anchor = side,
                Position = new Vector2(side.X == 0 ? 38 : -38, 3),
                IsSwitch = isSwitch,
            };
            if (!isSwitch) button.Add(new HoldToRepeat(tapped));
            return button;
        }
    }

    public void Show(string text, bool hasLess = true, bool hasMore = true)
    {
        value.Text = text;
        (less.IsEnabled, more.IsEnabled) = (hasLess, hasMore);
    }
}
