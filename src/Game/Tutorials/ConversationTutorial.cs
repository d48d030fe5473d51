namespace Zestova.Game.Tutorials;

/// <summary>The old chef and what he says. He comes up from below, stays as long as he has something to say, and stands where he hides nothing.</summary>
public sealed class ConversationTutorial : Node
{
    private const float Large = 0.92f, Small = 0.5f, Below = -560, Gap = 16, Marker = 34, Sidestep = 60;

    /// <summary>How wide words may be when they fit into three lines, and when they don't.</summary>
    private const float Narrow = 388, Wide = 546;

    // The bubble that places in the tables are meant for, the least one, and what each has around its words.
    private static readonly Vector2 usual = new(560, 186), least = new(330, 140), edge = new(74, 68);

    /// <summary>A bubble that reaches lower than this stands beside the chef's mouth, not above it: its tail comes out of its side, so far.</summary>
    private const float Beside = -113, SideTail = 20;

    /// <summary>How far the other tail hangs down.</summary>
    private const float Hanging = 20;

    /// <summary>So many degrees does the recipe book's edge rise: the chef leans with it, and ends on its outline.</summary>
    private const float BookSlope = 3.5f;

    private static readonly Vector2 place = new(488, -174), bookEnd = new(428, SelectOptionController.Height - 397);
    private static readonly TextLook look = Looks.Body with { Size = 32 };

    private readonly Figure animMC = new("people/guide", "idle") { Zoom = Large, Components = { new UICharacterHandle() } };
    private readonly Picture bubble = new("ui/bubble", usual.X, usual.Y);
    private readonly Label txtTutorial = new("", look, Wide, 126);
    private readonly Label tapToContinue = new("", Looks.Small with { Size = 23, Color = Looks.Brown }, least.X - edge.X, 32);
    private readonly Node talk = new("Talk");

    private Words? wanted, shown;

    /// <param name="Place">The bubble's middle.</param>
    /// <param name="Size">The bubble's, with its tail.</param>
    /// <param name="Side">-1: the chef stands on the right.</param>
    /// <param name="OnBook">The recipe book lies open: the chef stands on its edge, and not in front of the looks that he talks about.</param>
    private readonly record struct Words(string Text, Vector2 Place, Vector2 Size, float Side, bool HasMarker, bool OnBook);

    public ConversationTutorial() : base("Conversation")
    {
        tapToContinue.Add(new I18nText("TaptoContinue"));
        txtTutorial.Add(new UIEffect(tapToContinue));
        talk.Children.Add([bubble, txtTutorial, tapToContinue]);
        Children.Add([animMC, talk]);
        IsActive = false;
    }

    /// <summary>His words don't all stand there yet.</summary>
    public bool IsWriting => shown is { Text.Length: > 0 } && txtTutorial.LettersShown is not null;

    /// <summary>The bubble says that any tap goes on, as soon as that is true.</summary>
    public bool IsTapHeard
    {
        set => tapToContinue.IsActive = value && shown is { HasMarker: true };
    }

    /// <summary>What he says now.</summary>
    internal string Text => shown?.Text ?? "";

    /// <summary>Says something, from the end of the frame on.</summary>
    /// <param name="position">Of a bubble of the usual size, from the middle of the screen. The tail stays where it has it.</param>
    /// <param name="show">Any tap goes on: the bubble says so.</param>
    public void OnConversation(Vector2 position, string message, float dir, bool show)
    {
        var side = dir < 0 ? -1 : 1;
        var size = Vector2.Max(SizeOf(message) + edge + new Vector2(0, show ? Marker : 0), least);
        wanted = new Words(message, position - ((usual - size) / 2 * new Vector2(side, 1)), size, side, show, SelectOptionController.Instance is not null);
    }

    /// <summary>Has said it: the chef stays for what comes next, his words don't.</summary>
    public void Hush() => wanted = wanted is { } words ? words with { Text = "" } : null;

    /// <summary>Has nothing to say any more.</summary>
    public void OnClear() => wanted = null;

    /// <summary>Shows what was asked for in this frame.</summary>
    /// <param name="target">What must not be hidden, and how far it reaches.</param>
    public void Settle((Vector2 Place, Vector2 Reach)? target)
    {
        // The book he stood on is closed: he doesn't wait in the air.
        if (wanted is { OnBook: true, Text: "" } && SelectOptionController.Instance is null) wanted = null;
        if (wanted is { } words && target is { } lit) wanted = Avoid(words, lit);
        if (wanted == shown) return;
        var before = shown;
        shown = wanted;
        if (shown is not { } now)
        {
            Leave();
            return;
        }
        if (before?.Side != now.Side || before?.OnBook != now.OnBook) Enter(now.Side, now.OnBook);
        if (now.Text.Length > 0) Say(now);
        else talk.FadeTo(0, 0.12f).RealTime();
    }

    // The chef steps to the other side, the bubble a little aside, else up or down.
    private static Words Avoid(Words words, (Vector2 Place, Vector2 Reach) target)
    {
        var (point, reach) = target;
        if (point.X * -words.Side > place.X - 190 && point.Y < 40) words = words with { Side = -words.Side, Place = words.Place * new Vector2(-1, 1) };
        var apart = (words.Size / 2) + reach;
        var off = Vector2.Abs(point - words.Place);
        if (off.X > apart.X || off.Y > apart.Y) return words;
        if (apart.X - off.X < Sidestep) return words with { Place = words.Place with { X = point.X + (MathF.Sign(words.Place.X - point.X) * (apart.X + 1)) } };
        var highest = 360 - (words.Size.Y / 2) - 4;
        return words with { Place = words.Place with { Y = Math.Clamp(point.Y > words.Place.Y ? point.Y - apart.Y : point.Y + apart.Y, -highest, highest) } };
    }

    private void Enter(float side, bool onBook)
    {
        IsActive = true;
        animMC.StopMotion();
        animMC.Opacity = 1;
        animMC.Rotation = onBook ? side * BookSlope : 0;
        talk.Zoom = 0.4f;
        if (onBook)
        {
            animMC.Position = new Vector2(-side * bookEnd.X, bookEnd.Y + (animMC.Height * Small / 2));
            animMC.Scale = default;
            animMC.ScaleTo(new Vector2(side * Small, Small), 0.3f).Ease(Ease.OutBack).RealTime();
            return;
        }
        animMC.Scale = new Vector2(side * Large, Large);
        animMC.Position = new Vector2(-side * place.X, Below);
        // Not a bit too far: he ends just below the screen.
        animMC.MoveYTo(place.Y, 0.35f).RealTime();
    }

    private void Say(Words words)
    {
        var isBeside = words.Place.Y - (words.Size.Y / 2) < Beside;
        bubble.Source = isBeside ? "ui/bubble-side" : "ui/bubble";
        bubble.Scale = new Vector2(words.Side, 1);
        bubble.Size = isBeside ? words.Size + new Vector2(SideTail, -Hanging) : words.Size;
        bubble.Position = isBeside ? new Vector2(words.Side * -SideTail, Hanging) / 2 : default;
        var marker = words.HasMarker ? Marker : 0;
        txtTutorial.Text = words.Text;
        txtTutorial.Size = words.Size - edge - new Vector2(0, marker);
        txtTutorial.Position = new Vector2(0, (Hanging + marker) / 2);
        tapToContinue.Y = (Hanging - txtTutorial.Height) / 2;
        txtTutorial.Get<UIEffect>()!.Type();
        talk.StopMotion();
        var room = ((1280 - words.Size.X) / 2) - Gap;
        talk.Position = words.Place with { X = Math.Clamp(words.Place.X, -room, room) };
        talk.Opacity = 1;
        talk.Zoom = MathF.Min(talk.Zoom, 0.9f);
        talk.ScaleTo(1, 0.25f).Ease(Ease.OutBack).RealTime();
        animMC.Play("say", loop: false);
    }

    // Lines of about the same length. Three short ones end beside the guest's order, two long ones would hide it.
    private static Vector2 SizeOf(string text)
    {
        var words = new Label(text, look, Narrow);
        if (words.Height >= 3.5f * look.Size * look.LineHeight) words = new Label(text, look, Wide);
        return new Vector2(words.TextSize.X + 1, words.Height);
    }

    private void Leave()
    {
        talk.FadeTo(0, 0.12f).RealTime();
        animMC.StopMotion();
        if (animMC.Scale.Y < Large) animMC.FadeTo(0, 0.2f).RealTime().Then(() => IsActive = false);
        else animMC.MoveYTo(Below, 0.2f).Ease(Ease.InQuad).RealTime().Then(() => IsActive = false);
    }
}
