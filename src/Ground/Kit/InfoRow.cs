namespace Zestova.Game.Kit;

/// <summary>A row card: a picture and a word on the left, and on the right whatever is put there.</summary>
public sealed class InfoRow : Node
{
    public InfoRow(string icon, string text, float width, float height, Node? right = null) : base("InfoRow")
    {
        Size = new Vector2(width, height);
        var edge = height * 0.22f;
        var picture = new Picture(icon) { Corner = Spot.Left, Position = new Vector2(edge, 3) }.Within(height * 0.6f, height * 0.6f);
        var start = edge + (height * 0.6f) + 12;
        Word = new Label(text, Looks.Body, width - start - edge - (right?.Width ?? 0) - 8, height * 0.7f)
        {
            Align = 0,
            Corner = Spot.Left,
            Position = new Vector2(start, 3),
        };
        Children.Add([new Picture("ui/row", width, height), picture, Word]);
        if (right is null) return;
        right.Corner = Spot.Right;
        right.Position = new Vector2(-edge, 3);
        Children.Add(right);
        // A switch also hears the picture and the word that belong to it.
        if (right is not Toggle toggle) return;
        toggle.Sign = picture;
        Children.Insert(0, new Button(toggle.Tap) { Size = Size, Sound = "", IsSwitch = true });
    }

    public Label Word { get; }
}
