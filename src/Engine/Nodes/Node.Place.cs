namespace Zestova.Engine.Nodes;

/// <summary>Where a node lies, how large it is, and how it turns points.</summary>
public partial class Node
{
    private Vector2 position;
    private Vector2 size;
    private int order;
    private double appeared;

    /// <summary>The pivot's place, counted from the parent's anchor point.</summary>
    public Vector2 Position
    {
        get => position;
        set => position = value;
    }

    public float X
    {
        get => position.X;
        set => position.X = value;
    }

    public float Y
    {
        get => position.Y;
        set => position.Y = value;
    }

    public Vector2 Size
    {
        get => size;
        set
        {
            if (size == value) return;
            size = value;
            PlaceChanged();
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = new Vector2(value, size.Y);
    }

    public float Height
    {
        get => size.Y;
        set => Size = new Vector2(size.X, value);
    }

    public Vector2 Scale
    {
        get;
        set
        {
            if (field.X * field.Y == 0 && value.X * value.Y != 0) appeared = App.Clock.Real;
            field = value;
        }
    } = Vector2.One;

    /// <summary>The same scale both ways; a negative <see cref="Scale"/> X mirrors.</summary>
    public float Zoom
    {
        get => Scale.Y;
        set => Scale = new Vector2(value);
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>0 to 1, for the node and everything below it.</summary>
    public float Opacity
    {
        get;
        set
        {
            if (field <= 0 && value > 0) appeared = App.Clock.Real;
            field = value;
        }
    } = 1;

    /// <summary>The point of the parent that the position counts from (see <see cref="Spot"/>).</summary>
    public Vector2 Anchor { get; set; } = Spot.Center;

    /// <summary>The point of this node that lies at its position (see <see cref="Spot"/>).</summary>
    public Vector2 Pivot { get; set; } = Spot.Center;

    /// <summary>Sets anchor and pivot together: <c>Corner = Spot.TopRight</c> hangs the node into that corner.</summary>
    public Vector2 Corner
    {
        set => Anchor = Pivot = value;
    }

    /// <summary>Children of a higher order are drawn, and tapped, in front; equal ones as they stand in the list.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (Parent is { } parent && value != 0) parent.HasOrder = true;
        }
    }

    /// <summary>The part of its size that is left while a finger presses it: apart from <see cref="Scale"/>, so that motions don't disturb it.</summary>
    internal float Give { get; set; } = 1;

    internal bool HasOrder { get; set; }

    /// <summary>Since when it can be seen, in real time: then it came onto the stage or out from behind a window, alone or with what it stands on.</summary>
    internal double SeenSince => Math.Max(appeared, Parent?.SeenSince ?? 0);

    /// <summary>Where the pivot lies on the canvas.</summary>
    public Vector2 StagePosition
    {
        get => ToStage(Vector2.Zero);
        set => position += Parent is null ? value - position : Parent.FromStage(value) - Parent.FromStage(StagePosition);
    }

    /// <summary>A point counted from this node's pivot, on the canvas.</summary>
    public Vector2 ToStage(Vector2 point)
    {
        for (var node = this; node is not null; node = node.Parent) point = Vector2.Transform(point, node.ToParent());
        return point;
    }

    /// <summary>A point of the canvas, counted from this node's pivot.</summary>
    public Vector2 FromStage(Vector2 point)
    {
        var matrix = Matrix3x2.Identity;
        for (var node = this; node is not null; node = node.Parent) matrix *= node.ToParent();
        return Matrix3x2.Invert(matrix, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;
    }

    /// <summary>Whether a point, counted from the pivot, lies in the node's rectangle.</summary>
    public bool Covers(Vector2 point)
    {
        var corner = point + (Pivot * size);
        return corner.X >= 0 && corner.Y >= 0 && corner.X <= size.X && corner.Y <= size.Y;
    }

    /// <summary>From this node's pivot to the parent's, y up.</summary>
    internal Matrix3x2 ToParent()
    {
        var at = position;
        if (Parent is { } parent) at += (Anchor - parent.Pivot) * parent.size;
        var size = Scale * Give;
        if (Rotation == 0) return new Matrix3x2(size.X, 0, 0, size.Y, at.X, at.Y);
        var (sin, cos) = MathF.SinCos(Rotation * MathF.PI / 180);
        return new Matrix3x2(cos * size.X, sin * size.X, -sin * size.Y, cos * size.Y, at.X, at.Y);
    }
}

public static class NodeExtensions
{
    /// <summary>Sets anchor and place of a node that was made earlier.</summary>
    public static T At<T>(this T node, Vector2 anchor, float x, float y) where T : Node
    {
        node.Anchor = anchor;
        node.Position = new Vector2(x, y);
        return node;
    }
}

/// <summary>Points of a rectangle, for <see cref="Node.Anchor"/> and <see cref="Node.Pivot"/>.</summary>
public static class Spot
{
    public static readonly Vector2 Center = new(0.5f, 0.5f);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 TopRight = new(1, 1);
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 BottomRight = new(1, 0);
}
