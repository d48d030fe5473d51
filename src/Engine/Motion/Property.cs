namespace Zestova.Engine.Motion;

/// <summary>What a motion changes, read and written as two numbers; where it is a single one, that is the first.</summary>
internal sealed record Property(Func<Node, Vector2> Read, Action<Node, Vector2> Write)
{
    public static readonly Property Place = new(static n => n.Position, static (n, v) => n.Position = v);
    public static readonly Property X = new(static n => new Vector2(n.X, 0), static (n, v) => n.X = v.X);
    public static readonly Property Y = new(static n => new Vector2(n.Y, 0), static (n, v) => n.Y = v.X);
    public static readonly Property StagePlace = new(static n => n.StagePosition, static (n, v) => n.StagePosition = v);
    public static readonly Property Scale = new(static n => n.Scale, static (n, v) => n.Scale = v);
    public static readonly Property Turn = new(static n => new Vector2(n.Rotation, 0), static (n, v) => n.Rotation = v.X);
    public static readonly Property Opacity = new(static n => new Vector2(n.Opacity, 0), static (n, v) => n.Opacity = v.X);
}
