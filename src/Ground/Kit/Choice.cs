namespace Zestova.Game.Kit;

/// <summary>Buttons side by side, of which one is chosen.</summary>
public sealed class Choice : Grid
{
    private readonly List<(Picture Face, Label? Word)> faces = [];

    /// <param name="cell">The size of a button.</param>
    /// <param name="looks">What stands on each.</param>
    public Choice(Vector2 cell, int columns, IEnumerable<Node> looks, Action<int> chosen, int first = 0) : base("Choice")
    {
        (Columns, Cell, Gap) = (columns, cell, new Vector2(8, 7));
        foreach (var look in looks)
        {
            var index = faces.Count;
            var button = new Button("ui/row", () => chosen(index), cell.X, cell.Y);
            look.Y += 3;
            button.Children.Add(look);
            // What isn't a picture and a word side by side keeps its colours.
            faces.Add((button.Face!, (look as Row)?.FindFirst<Label>()));
            Children.Add(button);
        }
        Chosen = first;
    }

    /// <summary>Marks a button. It doesn't tap it.</summary>
    public int Chosen
    {
        set
        {
            for (var i = 0; i < faces.Count; i++)
            {
                var (face, word) = faces[i];
                face.Source = i == value ? "ui/row-on" : "ui/row";
                if (word is not null) TextStyle.Of(word).ChangeStyleText(i == value ? TYPE_TEXT.ContentNumber : null);
            }
        }
    }

    /// <summary>A picture and a word, for a button of this width.</summary>
    /// <param name="zoom">For pictures with much air around them.</param>
    public static Row Word(string icon, string text, float width, float zoom = 1) => new()
    {
        Gap = 10,
        Children = { new Picture(icon) { Zoom = zoom }.Within(34, 34), new Label(text, Looks.Body with { Size = 23 }, width - 80, 34) { Hugs = true } },
    };
}
