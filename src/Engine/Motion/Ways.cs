namespace Zestova.Engine.Motion;

/// <summary>Motions that don't go straight: swings, hops, curves.</summary>
public static class Ways
{
    private const int PointsPerCurve = 10, Swings = 3;

    /// <summary>A damped swing of the scale: first to <paramref name="peak"/>, then past the old scale and back, smaller each time.</summary>
    public static Tween PunchScale(this Node node, Vector2 peak, float seconds = 0.5f) =>
        Change(node, Property.Scale, peak, seconds, static (part, from, to) => from + ((to - from) * Swing(part)));

    /// <summary>One size after the other, each in its own time: a pop, a squash.</summary>
    public static Tween ScaleThrough(this Node node, params (float Size, float Seconds)[] steps) =>
        ScaleThrough(node, Array.ConvertAll(steps, static step => (new Vector2(step.Size), step.Seconds)));

    /// <inheritdoc cref="ScaleThrough(Node, ValueTuple{float, float}[])"/>
    public static Tween ScaleThrough(this Node node, params (Vector2 Size, float Seconds)[] steps)
    {
        var seconds = steps.Sum(static step => step.Seconds);
        return Change(node, Property.Scale, steps[^1].Size, seconds, (part, from, to) =>
        {
            var at = part * seconds;
            foreach (var (size, time) in steps)
            {
                if (at < time) return Vector2.Lerp(from, size, Ease.OutQuad(at / time));
                at -= time;
                from = size;
            }
            return to;
        });
    }

    /// <summary>A straight line with equal hops on the way.</summary>
    public static Tween JumpTo(this Node node, Vector2 place, float height, int hops, float seconds) =>
        Change(node, Property.Place, place, seconds, (part, from, to) => Vector2.Lerp(from, to, part) + Hop(part * hops % 1, height));

    /// <summary>A smooth curve from where the node is through all these places of its parent, at one speed.</summary>
    public static Tween FollowTo(this Node node, IReadOnlyList<Vector2> places, float seconds) => Follow(node, places, seconds, isSmooth: true);

    /// <summary>From corner to corner, at one speed.</summary>
    public static Tween FollowCornersTo(this Node node, IReadOnlyList<Vector2> places, float seconds) => Follow(node, places, seconds, isSmooth: false);

    /// <summary>
    /// The flight of food: a bow that bulges to the left of the way, the first two fifths at two thirds of the speed.
    /// It takes 1.2 times the seconds given.
    /// </summary>
    public static Tween ArcTo(this Node node, Vector2 place, float seconds) => Change(
        node, Property.StagePlace, place, seconds * 1.2f,
        static (part, from, to) => Bow(part < 0.5f ? part * 0.8f : 0.4f + ((part - 0.5f) * 1.2f), from, to));

    /// <summary>A throw: sideways at one speed, up and down as gravity has it.</summary>
    public static Tween ThrowTo(this Node node, Vector2 place, float height, float speed)
    {
        var distance = MathF.Abs(place.X - node.StagePosition.X);
        // Straight up or down there is no sideways speed to keep.
        if (distance < 1) distance = Vector2.Distance(place, node.StagePosition);
        return Change(node, Property.StagePlace, place, distance / speed, (part, from, to) => Vector2.Lerp(from, to, part) + Hop(part, height));
    }

    // The ways themselves say how the time is spent.
    private static Tween Change(Node node, Property property, Vector2 to, float seconds, Func<float, Vector2, Vector2, Vector2> way) =>
        Verbs.Change(node, property, to, seconds, way).Ease(Ease.Linear);

    private static Vector2 Hop(float part, float height) => new(0, 4 * height * part * (1 - part));

    private static float Swing(float part)
    {
        if (part >= 1) return 0;
        var turn = part * ((2 * Swings) - 1);
        var reached = (int)turn;
        var height = MathF.Pow(-0.5f, reached);
        // Up to the first peak, then from each peak to the next, smaller and on the other side; the last one ends at rest.
        var last = (2 * Swings) - 2;
        var before = reached == 0 ? 0 : MathF.Pow(-0.5f, reached - 1);
        var next = reached == last ? 0 : height;
        return before + ((next - before) * Ease.InOutQuad(turn - reached));
    }

    // 60 degrees of a circle whose radius is the way's length.
    private static Vector2 Bow(float part, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var distance = way.Length();
        if (distance < 0.01f) return to;
        var right = new Vector2(way.Y, -way.X) / distance;
        var middle = ((from + to) / 2) + (right * distance * MathF.Sqrt(3) / 2);
        var start = from - middle;
        var (sin, cos) = MathF.SinCos(-MathF.PI / 3 * part);
        return middle + new Vector2((start.X * cos) - (start.Y * sin), (start.X * sin) + (start.Y * cos));
    }

    private static Tween Follow(Node node, IReadOnlyList<Vector2> places, float seconds, bool isSmooth)
    {
        Vector2[]? line = null;
        float[] lengths = [];
        return Change(node, Property.Place, places[^1], seconds, (part, from, _) =>
        {
            if (line is null)
            {
                line = isSmooth ? Smooth([from, .. places]) : [from, .. places];
                lengths = Lengths(line);
            }
            return PlaceAt(line, lengths, part);
        });
    }

    private static Vector2[] Smooth(Vector2[] points)
    {
        var line = new Vector2[((points.Length - 1) * PointsPerCurve) + 1];
        for (var i = 0; i < points.Length - 1; i++)
        {
            var (a, b, c, d) = (points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(points.Length - 1, i + 2)]);
            for (var step = 0; step < PointsPerCurve; step++)
            {
                var t = step / (float)PointsPerCurve;
                line[(i * PointsPerCurve) + step] = 0.5f * ((2 * b)
                    + ((c - a) * t)
                    + (((2 * a) - (5 * b) + (4 * c) - d) * t * t)
                    + (((3 * b) - a - (3 * c) + d) * t * t * t));
            }
        }
        line[^1] = points[^1];
        return line;
    }

    private static float[] Lengths(Vector2[] line)
    {
        var lengths = new float[line.Length];
        for (var i = 1; i < line.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(line[i - 1], line[i]);
        return lengths;
    }

    private static Vector2 PlaceAt(Vector2[] line, float[] lengths, float part)
    {
        var goal = lengths[^1] * part;
        for (var i = 1; i < line.Length; i++)
        {
            if (lengths[i] < goal || lengths[i] == lengths[i - 1]) continue;
            return Vector2.Lerp(line[i - 1], line[i], (goal - lengths[i - 1]) / (lengths[i] - lengths[i - 1]));
        }
        return line[^1];
    }
}
