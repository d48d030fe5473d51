namespace Zestova.Game.Tutorials;

/// <summary>The old chef and what he says. He comes up from below, stays as long as he has something to say, and stands where he hides nothing.</summary>
public sealed class ConversationTutorial : Node
{
    private const float Talk = 3, Large = 0.92f, Below = -560, Widest = 620, Usual = 560, Narrow = 420, Tall = 186, Highest = 360 - (Tall / 2) - 4, Edge = 37, Gap = 16;

    /// <summary>A bubble whose middle is lower than this stands beside the chef's mouth, not above it: its tail comes out of its side, so far.</summary>
    private const float Beside = -20, SideTail = 20;

    /// <summary>How far the other tail hangs down.</summary>
    private const float Hanging = 20;

    private static readonly Vector2 place = new(488, -174);
    private static readonly TextLook look = Looks.Body with { Size = 32 };

    private readonly Figure animMC = new("people/guide", "idle") { Zoom = Large };
    private readonly Picture bubble = new("ui/bubble", Widest, Tall);
    private readonly Label txtTutorial = new("", look, Widest - (2 * Edge), 126);
    private readonly Label tapToContinue = new(Texts.Of("TaptoContinue"), Looks.Small, 400, 26) { Y = -38 };
    private readonly Node talk = new("Talk");

    private Words? wanted, shown;

    /// <param name="Place">Of a bubble of the usual width, from the middle of the screen.</param>
    /// <param name="Side">-1: the chef stands on the right.</param>
    private readonly record struct Words(string Text, Vector2 Place, float Side, bool HasMarker, float Width);

    public ConversationTutorial() : base("Conversation")
    {
        txtTutorial.Add(new UIEffect(tapToContinue));
        talk.Children.Add([bubble, txtTutorial, tapToContinue]);
        Children.Add([animMC, talk]);
        IsActive = false;
    }

    /// <summary>Says something, from the next frame on.</summary>
    /// <param name="show">Any tap goes on: the bubble says so.</param>
    public void OnConversation(Vector2 position, string message, float dir, bool show) => wanted = new Words(message, position, dir < 0 ? -1 : 1, show, WidthFor(message));

    /// <summary>Has said it: the chef stays for what comes next, his words don't.</summary>
    public void Hush() => wanted = wanted is { } words ? words with { Text = "" } : null;

    /// <summary>Has nothing to say any more.</summary>
    public void OnClear() => wanted = null;

    /// <summary>Shows what was asked for in this frame.</summary>
    /// <param name="target">What must not be hidden, and how far it reaches.</param>
    public void Settle((Vector2 Place, Vector2 Reach)? target)
    {
        if (wanted is { } words && target is { } lit) wanted = Avoid(words, lit);
        if (wanted == shown) return;
        var before = shown;
        shown = wanted;
        if (shown is not { } now)
        {
            Leave();
            return;
        }
        if (before?.Side != now.Side) Enter(now.Side);
        if (now.Text.Length > 0) Say(now);
        else talk.FadeTo(0, 0.12f).RealTime();
    }

    // The chef steps to the other side, the bubble goes up or down.
    private static Words Avoid(Words words, (Vector2 Place, Vector2 Reach) target)
    {
        var (point, reach) = target;
        if (point.X * -words.Side > place.X - 190 && point.Y < 40) words = words with { Side = -words.Side, Place = words.Place * new Vector2(-1, 1) };
        var (width, height) = ((words.Width / 2) + reach.X, (Tall / 2) + reach.Y);
        if (MathF.Abs(point.X - Middle(words)) > width || MathF.Abs(point.Y - words.Place.Y) > height) return words;
        return words with { Place = words.Place with { Y = Math.Clamp(point.Y > words.Place.Y ? point.Y - height : point.Y + height, -Highest, Highest) } };
    }

    // The tail stays with the chef, however wide the bubble is.
    private static float Middle(Words words) => words.Place.X - (words.Side * (Usual - words.Width) / 2);

    private void Enter(float side)
    {
        IsActive = true;
        animMC.StopMotion();
        animMC.Scale = new Vector2(side * Large, Large);
        animMC.Position = new Vector2(-side * place.X, Below);
        animMC.MoveYTo(place.Y, 0.35f).Ease(Ease.OutBack).RealTime();
        talk.Zoom = 0.4f;
    }

    private void Say(Words words)
    {
        var isBeside = words.Place.Y < Beside;
        var tail = isBeside ? SideTail : 0;
        bubble.Source = isBeside ? "ui/bubble-side" : "ui/bubble";
        bubble.Scale = new Vector2(words.Side, 1);
        bubble.Size = new Vector2(words.Width + tail, isBeside ? Tall - Hanging : Tall);
        bubble.Position = new Vector2(words.Side * -tail / 2, isBeside ? Hanging / 2 : 0);
        txtTutorial.Text = words.Text;
        txtTutorial.Width = words.Width - (2 * Edge);
        txtTutorial.Y = words.HasMarker ? 20 : 9;
        txtTutorial.Height = words.HasMarker ? 92 : 126;
        tapToContinue.IsActive = words.HasMarker;
        txtTutorial.Get<UIEffect>()!.Type();
        talk.StopMotion();
        var room = ((1280 - words.Width) / 2) - Gap;
        talk.Position = words.Place with { X = Math.Clamp(Middle(words), -room, room) };
        talk.Opacity = 1;
        talk.Zoom = MathF.Min(talk.Zoom, 0.9f);
        talk.ScaleTo(1, 0.25f).Ease(Ease.OutBack).RealTime();
        animMC.Play("say");
        Cancel(Listen);
        After(Talk, Listen);
    }

    // As wide as it takes for lines of about the same length. Two short ones end beside the guest's order, a long one would hide it.
    private static float WidthFor(string text)
    {
        var isShort = new Label(text, look, Narrow - (2 * Edge)).Height < 2.5f * look.Size * look.LineHeight;
        var most = (isShort ? Narrow : Widest) - (2 * Edge);
        var height = new Label(text, look, most).Height;
        var width = new Label(text, look).Width * look.Size * look.LineHeight / height;
        while (width < most && new Label(text, look, width).Height > height) width += 20;
        return Math.Clamp(width + (2 * Edge), 330, most + (2 * Edge));
    }

    private void Leave()
    {
        talk.FadeTo(0, 0.12f).RealTime();
        animMC.StopMotion();
        animMC.MoveYTo(Below, 0.2f).Ease(Ease.InQuad).RealTime().Then(() => IsActive = false);
    }

    private void Listen() => animMC.Play("idle");
}
