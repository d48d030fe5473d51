using System.Globalization;

namespace Zestova.Engine.Widgets;

/// <summary>Text that the player types, in one line or several.</summary>
public sealed class TextField : Node, ITouch, ITyping, IUpdate
{
    private const float Inset = 18, SignWidth = 36;
    private readonly bool wraps;
    private readonly Node window;
    private readonly Label label;
    private readonly Label hint;
    private readonly Block caret;

    // Lies behind the text while all of it is chosen: what is typed then takes its place.
    private readonly Block chosen;

    // What an input method is putting together at the caret is underlined, and no part of the text yet.
    private readonly Node underline;
    private string text = "", proposed = "", composed = "", found = "";
    private int place, placeInComposed;

    /// <param name="wraps">Long texts go on in the next line; what has no room any more moves up.</param>
    /// <param name="sign">A picture at its right end.</param>
    public TextField(float width, float height, string hint = "", TextLook? look = null, bool wraps = false, string? sign = null) : base("TextField")
    {
        this.wraps = wraps;
        Size = new Vector2(width, height);
        look ??= TextLook.Default with { Size = height * 0.42f, Color = 0xFF7A451D, Outline = 0 };
        var room = width - (2 * Inset) - (sign is null ? 0 : SignWidth);
        window = new Node("Window") { Size = new Vector2(room, wraps ? height - (2 * Inset) : height), Corner = Spot.Left, X = Inset, IsClipped = true };
        label = new Label("", look, wraps ? room : 0) { Align = 0, Corner = wraps ? Spot.TopLeft : Spot.Left };
        // It leaves room for the caret.
        this.hint = new Label(hint, look with { Color = 0xB07A451D }, room - 4, look.Size * 1.2f) { Align = 0, Corner = label.Anchor, X = 4 };
        // In the letters' colour it would look like one more stroke: "하" would become "해".
        caret = new Block(0xFF2F93DB, 3, look.Size * 1.1f) { Anchor = label.Anchor, IsActive = false };
        window.Children.Add(label);
        window.Children.Add(this.hint);
        window.Children.Add(caret);
        chosen = window.AddChild(new Block(0x70FFB52E, radius: 6) { Anchor = label.Anchor, Pivot = label.Pivot, Order = -1, IsActive = false });
        underline = window.AddChild(new Node("Underline") { Anchor = label.Anchor });
        Children.Add(new Picture("ui/field", width, height));
        Children.Add(window);
        if (sign is not null) Children.Add(new Picture(sign) { Anchor = Spot.TopRight, Position = new Vector2(-32, -30) }.Within(30, 30));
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

    /// <summary>Stands there in pale letters until something is typed.</summary>
    public string Hint { get => hint.Text; set => hint.Text = value; }

    public Node Caret => caret;

    public bool IsFocused => App.Stage.Input.Focus == this;

    /// <summary>Puts a text there in place of the one that was proposed before. What the player has typed stays.</summary>
    public void Propose(string better)
    {
        if (text == proposed) Text = better;
        proposed = better;
    }

    /// <summary>The text was used, and is no longer being written: Escape is meant for the screen.</summary>
    public void Finish() => found = text;

    public void Focus()
    {
        if (!IsFocused) (composed, placeInComposed, found) = ("", 0, text);
        App.Stage.Input.Focus = this;
        Show();
    }

    public void Down(Vector2 at) { }

    public void Up(Vector2 at)
    {
        chosen.IsActive = false;
        place = Nearest(label.FromStage(at));
        Focus();
    }

    public void Compose(string text, int caret)
    {
        if (text.Length > 0 && chosen.IsActive) Empty();
        (composed, placeInComposed) = (text, caret);
        Show();
    }

    public void Type(string typed)
    {
        if (composed.Length > 0) Compose("", 0);
        // Lines and columns that are pasted stay apart.
        typed = typed.TrimEnd('\r', '\n').ReplaceLineEndings(" ").Replace('\t', ' ');
        typed = new string([.. typed.Where(c => !char.IsControl(c))]);
        if (typed.Length > 0 && chosen.IsActive) Empty();
        // A Thai vowel joins the letter before it: there is room for it in a full field, too.
        if (typed.Length > 0 && new StringInfo(text.Insert(place, typed)).LengthInTextElements > MaxLength)
        {
            var fitting = new StringInfo(typed);
            typed = fitting.SubstringByTextElements(0, Math.Clamp(MaxLength - new StringInfo(text).LengthInTextElements, 0, fitting.LengthInTextElements));
        }
        if (typed.Length == 0) return;
        text = text.Insert(place, typed);
        place += typed.Length;
        Show();
        Changed?.Invoke(text);
    }

    public bool Press(Key key)
    {
        // Until it is done, all keys are the input method's.
        if (composed.Length > 0) return true;
        // These come again as text, in place of what is chosen.
        if (key is Key.Space or Key.One or Key.Two or Key.Three) return true;
        var isAll = chosen.IsActive;
        chosen.IsActive = text.Length > 0 && (key == Key.All || (key == Key.Copy && isAll));
        switch (key)
        {
            case Key.All:
                place = text.Length;
                break;
            case Key.Copy when isAll:
                App.Stage.Input.Copied = text;
                break;
            case Key.Cut when isAll:
                App.Stage.Input.Copied = text;
                Empty();
                break;
            case Key.Backspace or Key.Delete when isAll:
                Empty();
                break;
            case Key.Left or Key.Right:
                place = (key == Key.Left) == GoesLeft ? After() : Before();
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
            case Key.Tab:
                Next().Focus();
                return true;
            case Key.Enter:
                Submitted?.Invoke(text);
                return true;
            case Key.Escape:
                App.Stage.Input.Focus = null;
                Show();
                // It ends what is being written; where nothing is, it is meant for the screen.
                return text != found;
            default:
                return key is Key.Backspace or Key.Delete;
        }
        Show();
        return true;
    }

    public void Update(float seconds)
    {
        caret.IsActive = IsFocused && App.Clock.Real % 1 < 0.6;
        chosen.IsActive &= IsFocused;
        // A popup that opens by itself takes no word from whoever is writing.
        if (composed.Length > 0 && !IsFocused) Type(composed);
    }

    protected override void OnHidden()
    {
        if (IsFocused) App.Stage.Input.Focus = null;
    }

    // Arabic and Hebrew do: there the letter on the left is the next one. A blank at the end goes as the whole text does.
    private bool GoesLeft => Bidi.Levels($"{text} ")[^1] > 0;

    private void Empty()
    {
        chosen.IsActive = false;
        place = 0;
        Remove(0, text.Length);
    }

    private void Remove(int from, int to)
    {
        text = text.Remove(from, to - from);
        Changed?.Invoke(text);
    }

    // What a reader takes for one letter may be several characters.
    private int Before() => place == 0 ? 0 : StringInfo.ParseCombiningCharacters(text).Last(start => start < place);

    private int After() => place >= text.Length ? text.Length : place + StringInfo.GetNextTextElementLength(text, place);

    // The gap between two letters that is meant by a tap: first its line, then the place in it.
    private int Nearest(Vector2 point)
    {
        var lines = Lines();
        return StringInfo.ParseCombiningCharacters(text).Append(text.Length).MinBy(letter =>
        {
            var gap = lines.Caret(letter);
            return MathF.Abs(gap.X - point.X) + (wraps ? MathF.Abs(gap.Y + point.Y) * Width : 0);
        });
    }

    // A label makes a word smaller that is wider than the field.
    private TextBlock Lines() => new(label.Text, label.Look with { Size = label.Look.Size * label.Fit }, wraps ? window.Width : 0, 0, isEven: false);

    // The next one that nothing lies in front of; after the last one comes the first.
    private TextField Next()
    {
        var fields = App.Stage.Root.FindAll<TextField>().Where(field => field == this || App.Stage.Input.At(field.StagePosition) == field).ToList();
        return fields[(fields.IndexOf(this) + 1) % fields.Count];
    }

    private string Cut(string value)
    {
        var letters = new StringInfo(value);
        return letters.LengthInTextElements <= MaxLength ? value : letters.SubstringByTextElements(0, MaxLength);
    }

    private void Show()
    {
        label.Text = composed.Length == 0 ? text : text.Insert(place, composed);
        hint.IsActive = label.Text.Length == 0;
        var lines = Lines();
        var at = lines.Caret(place + placeInComposed);
        if (wraps) label.Y = MathF.Max(0, at.Y + (lines.Size * 0.6f) - window.Height);
        else label.X = MathF.Max(-at.X, MathF.Min(0, window.Width - 4 - at.X));
        caret.Position = new Vector2(MathF.Max(0, at.X + label.X) + 1, wraps ? label.Y - at.Y : 0);
        (chosen.Size, chosen.Position) = (label.Size, label.Position);
        underline.Children.Clear();
        for (var i = place; i < place + composed.Length; i++) Underline(lines.Caret(i), lines.Caret(i + 1), lines.Size * 0.55f);
    }

    private void Underline(Vector2 from, Vector2 to, float depth)
    {
        // The first letter of a line begins at its left.
        if (from.Y != to.Y) from.X = 0;
        underline.Position = label.Position;
        underline.Children.Add(new Block(0xFF7A451D, MathF.Abs(to.X - from.X), 2) { Position = new Vector2((from.X + to.X) / 2, (wraps ? -to.Y : 0) - depth) });
    }
}
