namespace Zestova.Engine.Widgets;

/// <summary>
/// Something to tap: gives way under the finger in the same frame and springs back.
/// Put what it shows into its children, or name a picture.
/// </summary>
public class Button : Node, ITouch
{
    private const float Squash = 0.93f;

    private bool isEnabled = true;

    public Button(Action? tapped = null) : base("Button") => Tapped = tapped;

    public Button(string picture, Action? tapped = null, float width = 0, float height = 0) : this(tapped)
    {
        Face = AddChild(new Picture(picture, width, height));
        Size = Face.Size;
    }

    /// <summary>Heard by the game's sound service for every button that is tapped.</summary>
    public static Action<Button>? AnyTapped { get; set; }

    /// <summary>The picture it was made with.</summary>
    public Picture? Face { get; }

    public Action? Tapped { get; set; }

    /// <summary>Called when the finger comes down, before it is known to be a tap.</summary>
    public Action? Pressed { get; set; }

    /// <summary>Called when the finger is gone, whether it was a tap or not.</summary>
    public Action? Released { get; set; }

    /// <summary>The sound of a tap; null is the usual one, empty is silent.</summary>
    public string? Sound { get; set; }

    /// <summary>Off, it is grey and hears nothing.</summary>
    public virtual bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            IsGrey = !value;
        }
    }

    public bool IsPressed { get; private set; }

    /// <inheritdoc/>
    public bool IsForQuickHands { get; init; }

    /// <summary>Whether each tap takes back what the last one did. So two quick ones count as one.</summary>
    public bool IsSwitch { get; init; }

    /// <summary>What looks locked or does nothing doesn't light up under the mouse.</summary>
    public virtual bool IsInviting => Tapped is not null || Pressed is not null;

    /// <summary>Calls <see cref="Tapped"/>, with the sound of a tap.</summary>
    public void Tap()
    {
        if (!isEnabled || !IsAwake || IsLeaving) return;
        AnyTapped?.Invoke(this);
        Tapped?.Invoke();
    }

    public virtual bool Accepts(Vector2 point) => isEnabled;

    public void Down(Vector2 at)
    {
        IsPressed = true;
        Give = Squash;
        Pressed?.Invoke();
    }

    public void Moved(Vector2 at)
    {
        if (IsPressed) Give = IsOver(at) ? Squash : 1;
    }

    public void Up(Vector2 at)
    {
        var isTap = IsPressed && IsOver(at) && !IsCovered(at);
        Cancelled();
        if (isTap) Tap();
    }

    public void Cancelled()
    {
        if (!IsPressed) return;
        IsPressed = false;
        Released?.Invoke();
        // On the root, so that whoever stops the button's own motions doesn't leave it half pressed.
        var from = Give;
        App.Stage.Root.Animate(0.18f, part => Give = IsPressed ? Squash : from + ((1 - from) * part)).Ease(Ease.OutBack).RealTime();
    }

    // Something has opened over it while the finger was down: the tap is no longer meant for it.
    private bool IsCovered(Vector2 at)
    {
        var give = Give;
        Give = 1;
        var front = App.Stage.Input.At(at);
        Give = give;
        while (front is not null && front != this) front = front.Parent;
        return front is null;
    }

    // As large as at rest: a tap on the very edge must not slip off because the button gave way.
    private bool IsOver(Vector2 at) => Covers(FromStage(at) * Give);
}
