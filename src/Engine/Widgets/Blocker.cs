namespace Zestova.Engine.Widgets;

/// <summary>Keeps taps from what lies behind it, and can act on them: the dark ground behind a popup.</summary>
public sealed class Blocker(Action? tapped = null) : Node("Blocker"), ITouch
{
    public Action? Tapped { get; set; } = tapped;

    public bool IsGround => Tapped is null;

    /// <summary>Whether the player sees what lies behind it, and that only doesn't hear yet: a tap there comes too early, but hits no empty ground.</summary>
    public bool IsClear { get; init; }

    public void Down(Vector2 at) { }

    public void Up(Vector2 at) => Tapped?.Invoke();
}
