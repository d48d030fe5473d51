namespace Zestova.Engine.Widgets;

/// <summary>Keeps taps from what lies behind it, and can act on them: the dark ground behind a popup.</summary>
public sealed class Blocker(Action? tapped = null) : Node("Blocker"), ITouch
{
    public Action? Tapped { get; set; } = tapped;

    public bool IsGround => Tapped is null;

    public void Down(Vector2 at) { }

    public void Up(Vector2 at) => Tapped?.Invoke();
}
