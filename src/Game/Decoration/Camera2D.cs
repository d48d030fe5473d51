namespace Zestova.Game.Decoration;

/// <summary>A decoration area behind the window: everything in it counts from its middle. However near or far one looks, its edges stay out of view.</summary>
/// <param name="area">How large it is.</param>
public sealed class Camera2D(Vector2 area) : Node("Land")
{
    /// <summary>Views are measured in steps of so many units.</summary>
    public const float Unit = 25;

    /// <summary>The size of things when the player arrives.</summary>
    public const float FirstZoom = 720 / (2 * FirstView * Unit);

    private const float FirstView = 16;

    /// <summary>The point of the area in the middle of the window.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>Half the height that is seen, in <see cref="Unit"/>s.</summary>
    public float View { get; private set; } = FirstView;

    /// <summary>How much of the window's lower part something else covers: the area may be pulled up by that.</summary>
    public float Covered { get; set; }

    /// <summary>Looks at a place, or as near to it as the edges allow.</summary>
    public void Look(Vector2 place, float view)
    {
        View = view;
        Zoom = Parent!.Height / (2 * view * Unit);
        // Its last pixel stays out of view: whole pixels may leave it open.
        var room = Vector2.Max(Vector2.Zero, ((area - (Parent.Size / Zoom)) / 2) - new Vector2(1 / (Zoom * App.Stage.View.Scale)));
        Place = Vector2.Clamp(place, -room - new Vector2(0, Covered / Zoom), room);
        Position = -Place * Zoom;
    }

    /// <summary>A point of the canvas, in the area.</summary>
    public Vector2 At(Vector2 canvas) => Place + (canvas / Zoom);
}
