namespace Zestova.Game.Decoration;

/// <summary>How the player moves about in a decoration area: by dragging it, with two fingers, or with the wheel, which zooms where the mouse is.</summary>
public sealed class PichZoom : Toucher, IUpdate, IWheel
{
    private const float Nearest = 13, Farthest = 16;
    private const float TouchZoomSpeed = 0.05f, MouseZoomSpeed = 0.8f, ZoomPace = 14, SettlePace = 900;

    private static PichZoom? current;

    private Tween tmove;
    private Vector2 pointer, dragged;
    private (Vector2 Size, float Scale) window;
    private float goal;

    public PichZoom(Camera2D camera) : base("PichZoom")
    {
        Camera = camera;
        Stretch = Edges.None;
        Children.Add(camera);
    }

    /// <summary>The one of the area on the screen, or null.</summary>
    public static PichZoom? instance => current.Alive();

    public Camera2D Camera { get; }

    /// <summary>How much of the window's lower part something covers now. The area settles back to its edges when that has gone.</summary>
    public float Covered { get; set; }

    /// <summary>The player has moved it by himself.</summary>
    public Action? Moving { get; set; }

    /// <summary>Shows a place in the middle, after a short ride.</summary>
    /// <param name="above">How far above the window's middle.</param>
    public void MoveCamera(Vector2 place, float above = 0)
    {
        tmove.Cancel();
        var from = Camera.Place;
        var to = place - new Vector2(0, above / Camera.Zoom);
        tmove = this.Animate(0.5f, part => Camera.Look(Vector2.Lerp(from, to, part), Camera.View)).Ease(Ease.Linear);
    }

    public override void Down(Vector2 at)
    {
        tmove.Cancel();
        dragged = default;
        base.Down(at);
    }

    protected override void MoveByTouch(Vector2 way)
    {
        Camera.Look(Camera.Place - (way / Camera.Zoom), Camera.View);
        dragged += way / Camera.Zoom;
        // A tap that trembles hasn't moved it.
        if (dragged.Length() >= 0.1f * Camera2D.Unit) Moving?.Invoke();
    }

    protected override void ZoomByTouch(float apart, Vector2 middle)
    {
        pointer = middle;
        goal = Math.Clamp(Camera.View - (apart * TouchZoomSpeed), Nearest, Farthest);
        ZoomTo(goal);
    }

    public void Wheel(float amount)
    {
        if (blockMove) return;
        pointer = App.Stage.Input.Pointer;
        goal = Math.Clamp((goal > 0 ? goal : Camera.View) - (amount * MouseZoomSpeed), Nearest, Farthest);
    }

    public void Update(float seconds)
    {
        seconds = App.Clock.RealDelta;
        var now = (Size, App.Stage.View.Scale);
        if (window != now || Camera.Covered != Covered)
        {
            Camera.Covered = MathF.Max(Covered, Camera.Covered - (seconds * SettlePace));
            Camera.Look(Camera.Place, Camera.View);
        }
        window = now;
        if (goal > 0 && goal != Camera.View)
        {
            var view = Camera.View + ((goal - Camera.View) * (1 - MathF.Exp(-seconds * ZoomPace)));
            ZoomTo(MathF.Abs(goal - view) < 0.02f ? goal : view);
        }
    }

    protected override void OnShown() => current = this;

    // What lies under the pointer stays there.
    private void ZoomTo(float view)
    {
        var under = Camera.At(pointer);
        Camera.Look(Camera.Place, view);
        Camera.Look(under - (pointer / Camera.Zoom), view);
    }
}
