namespace Zestova.Engine.Motion;

/// <summary>Motion as verbs. They go on while the node is hidden, and end silently with it.</summary>
public static class Verbs
{
    public static Tween MoveTo(this Node node, Vector2 place, float seconds) => Change(node, Property.Place, place, seconds);

    public static Tween MoveTo(this Node node, float x, float y, float seconds) => MoveTo(node, new Vector2(x, y), seconds);

    public static Tween MoveXTo(this Node node, float x, float seconds) => Change(node, Property.X, new Vector2(x, 0), seconds);

    public static Tween MoveYTo(this Node node, float y, float seconds) => Change(node, Property.Y, new Vector2(y, 0), seconds);

    /// <summary>To a point of the canvas, wherever the parent is.</summary>
    public static Tween MoveToStage(this Node node, Vector2 place, float seconds) => Change(node, Property.StagePlace, place, seconds);

    public static Tween ScaleTo(this Node node, float scale, float seconds) => ScaleTo(node, new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) => Change(node, Property.Scale, scale, seconds);

    /// <summary>By the shorter way round.</summary>
    public static Tween RotateTo(this Node node, float degrees, float seconds) => Change(
        node, Property.Turn, new Vector2(degrees, 0), seconds,
        static (part, from, to) => new Vector2(from.X + (MathF.IEEERemainder(to.X - from.X, 360) * part), 0));

    /// <summary>Turns on and on, so many degrees in the time given.</summary>
    public static Tween Spin(this Node node, float degrees, float seconds) =>
        Change(node, Property.Turn, new Vector2(node.Rotation + degrees, 0), seconds).Ease(Ease.Linear).Loop(back: false);

    public static Tween FadeTo(this Node node, float opacity, float seconds) => Change(node, Property.Opacity, new Vector2(opacity, 0), seconds);

    /// <summary>Any other number: called on every frame with the eased part, from 0 to 1; some easings go a little beyond.</summary>
    public static Tween Animate(this Node node, float seconds, Action<float> frame)
    {
        var move = App.Stage.Tweens.Add(node, seconds);
        move.Frame = frame;
        return new Tween(move);
    }

    /// <summary>Ends all motions of this node where they stand.</summary>
    public static void StopMotion(this Node node) => App.Stage.Tweens.Stop(node);

    /// <param name="way">The value at a part of the time, between the first and the last one; straight on where it is null.</param>
    internal static Tween Change(Node node, Property property, Vector2 to, float seconds, Func<float, Vector2, Vector2, Vector2>? way = null)
    {
        var move = App.Stage.Tweens.Add(node, seconds);
        move.Property = property;
        move.To = to;
        move.Way = way;
        return new Tween(move);
    }
}
