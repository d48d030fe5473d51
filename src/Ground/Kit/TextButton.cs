namespace Zestova.Game.Kit;

/// <summary>
/// A wide button with a word on it, and a picture before the word if wanted.
/// Green leads on, blue is plain, yellow offers a video or luck, red refuses or gives something up.
/// </summary>
public sealed class TextButton : Button
{
    private readonly string color;

    public TextButton(string text, string color, float width, float height, Action? tapped = null, string? icon = null)
        : base($"ui/button-{color}", tapped, width, height)
    {
        this.color = color;
        var size = height * 0.4f;
        var row = new Row { Gap = 8, Y = 4 };
        var room = width - 44;
        if (icon is not null)
        {
            Icon = new Picture(icon).Within(width, height * 0.46f);
            row.Children.Add(Icon);
            room -= Icon.Width + row.Gap;
        }
        Label = new Label(text, Looks.Button with { Size = size }, room, height * 0.6f) { Hugs = true };
        row.Children.Add(Label);
        Children.Add(row);
        if (color == "grey") IsPale = true;
    }

    /// <summary>Off, it stands on warm grey like everything around it; its pictures stay as they are.</summary>
    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set
        {
            base.IsEnabled = value;
            IsGrey = false;
            IsPale = !value;
        }
    }

    /// <summary>It looks like one that is off. Without being off it still answers a tap, and may say what is missing.</summary>
    public bool IsPale
    {
        set
        {
            Face!.Source = $"ui/button-{(value ? "grey" : color)}";
            foreach (var word in Label.Parent!.FindAll<Label>()) TextStyle.Of(word).ChangeStyleText(value ? TYPE_TEXT.ButtonGrey : null);
        }
    }

    public Label Label { get; }

    public Picture? Icon { get; }
}
