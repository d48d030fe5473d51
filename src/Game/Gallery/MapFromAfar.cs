namespace Zestova.Game.Gallery;

/// <summary>
/// A whole world from afar, for those who draw it: how its places follow each other. Drag it, and bring it nearer with two fingers or the wheel;
/// a tap on a place brings it to the middle.
/// </summary>
[Template("Gallery/MapFromAfar")]
public sealed class MapFromAfar : Component
{
    private static int world = 1;

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        var plan = MapPlan.Of(world);
        var view = new CameraControl();
        var land = new MapStrip(plan) { Components = { view } };
        foreach (var place in plan.Places)
        {
            var sight = Being.Look(place.Picture);
            var button = land.AddChild(new Button { Size = sight.Size, Anchor = Spot.Left, Position = place.At, Children = { sight } });
            button.Tapped = () => view.Move(-button.StagePosition.X, -button.StagePosition.Y);
        }
        Node.Children.Add([new Block(0xFF1B1A3D) { Stretch = Edges.None }, new ControCam(land)]);
        // The road begins at the left.
        view.SetPosition(((land.Width * land.Zoom) - App.Stage.Root.Width) / 2, 0);
    }

    [State("first world")]
    private static void First() => world = 1;

    [State("second world")]
    private static void Second() => world = 2;
}

/// <summary>Moves and zooms a land by touch, within the sizes that can be read.</summary>
public class CameraMapManager : Toucher
{
    private const float Normal = 5, Farthest = 16, TouchZoomSpeed = 0.01f;

    private readonly Node land;
    private float size;

    public CameraMapManager(Node land) : base("Camera")
    {
        this.land = land;
        Stretch = Edges.None;
        Children.Add(land);
        StepBack(Farthest);
    }

    protected override void MoveByTouch(Vector2 way) => land.Position += way;

    protected override void ZoomByTouch(float apart, Vector2 middle) => StepBack(-apart * TouchZoomSpeed);

    /// <summary>Steps back by so much; less than 0 goes nearer.</summary>
    protected void StepBack(float back)
    {
        size = Math.Clamp(size + back, Normal, Farthest);
        land.Zoom = Normal / size;
    }
}

/// <summary>The same by mouse: its wheel goes nearer.</summary>
public sealed class ControCam(Node land) : CameraMapManager(land), IWheel
{
    public void Wheel(float amount) => StepBack(-amount);
}
