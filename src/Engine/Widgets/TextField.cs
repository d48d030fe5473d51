using System.Globalization;

namespace Zestova.Engine.Widgets;

/// <summary>One line of text that the player types.</summary>
public sealed class TextField : Node, ITouch, ITyping, IUpdate
{
    private const float Inset = 18;
    private readonly Label label;
    private readonly Label hint;
    private readonly Block caret;
    private string text = "";
    private int place;

    public TextField(float width, float height, string hint = "", TextLook? look = null) : base("TextField")
    {
        Size = new Vector2(width, height);
        look ??= TextLook.Default with { Size = height * 0.42f, Color = 0xFF83352E, Outline = 0 };
        var window = new Node("Window") { Size = new Vector2(width - (2 * Inset), height), IsClipped = true };
        label = new Label("", look) { Corner = Spot.Left };
        this.hint = new Label(hint, look with { Color = 0x8083352E }, width - (2 * Inset), height) { Align = 0 };
        caret = new Block(0xFF83352E, 3, look.Size * 1.1f) { Anchor = Spot.Left, IsActive = false };
        window.Children.Add(label);
        window.Children.Add(this.hint);
        window.Children.Add(caret);
        Children.Add(new Picture("ui/field", width, height));
        Children.Add(window);
    }

    public int MaxLength { get; set; } = 100;

    /// <summary>Enter was pressed.</summary>
    public Action<string>? Submitted { get; set; }

    public Action<string>? Changed { get; set; }

    public string Text
    {
        get => text;
        set
        {
            text = Cut(value);
            place = text.Length;
            Show();
        }
    }

    public bool IsFocused => App.Stage.Input.Focus == this;

    public void Focus()
    {
        App.Stage.Input.Focus = this;
        Show();
    }

    public void Down(Vector2 at) { }

    public void Up(Vector2 at) => Focus();

    public void Type(string typed)
    {
        typed = new string([.. typed.Where(c => !char.IsControl(c))]);
        var room = MaxLength - new StringInfo(text).LengthInTextElements;
        if (room <= 0 || typed.Length == 0) return;
        var fitting = new StringInfo(typed);
        if (fitting.LengthInTextElements > room) typed = fitting.SubstringByTextElements(0, room);
        text = text.Insert(place, typed);
        place += typed.Length;
        Show();
        Changed?.Invoke(text);
    }

    public bool Press(Key key)
    {
        switch (key)
        {
            case Key.Left:
                place = Before();
                break;
            case Key.Right:
                place = After();
                break;
            case Key.Home:
                place = 0;
                break;
            case Key.End:
                place = text.Length;
                break;
            case Key.Backspace when place > 0:
                var start = Before();
                Remove(start, place);
                place = start;
                break;
            case Key.Delete when place < text.Length:
                Remove(place, After());
                break;
            case Key.Enter:
                Submitted?.Invoke(text);
                return true;
            case Key.Escape:
                App.Stage.Input.Focus = null;
                break;
            default:
                return key is Key.Backspace or Key.Delete;
        }
        Show();
        return true;
    }

    public void Update(float seconds) => caret.IsActive = IsFocused && App.Clock.Real % 1 < 0.6;

    protected override void OnHidden()
    {
        if (IsFocused) App.Stage.Input.Focus = null;
    }

    private void Remove(int from, int to)
    {
        text = text.Remove(from, to - from);
        Changed?.Invoke(text);
    }

    // What a reader takes for one letter may be several characters.
    private int Before() => place == 0 ? 0 : StringInfo.ParseCombiningCharacters(text).Last(start => start < place);

    private int After() => place >= text.Length ? text.Length : place + StringInfo.GetNextTextElementLength(text, place);

    private string Cut(string value)
    {
        var letters = new StringInfo(value);
        return letters.LengthInTextElements <= MaxLength ? value : letters.SubstringByTextElements(0, MaxLength);
    }

    private void Show()
    {
        label.Text = text;
        hint.IsActive = text.Length == 0;
        var before = place == 0 ? 0 : new TextBlock(text[..place], label.Look).TextWidth;
        var room = Width - (2 * Inset) - 4;
        label.X = MathF.Min(0, room - before);
        caret.X = before + label.X + 1;
    }
}
