using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>A rectangle of one colour (0xAARRGGBB), with round corners if wanted.</summary>
public sealed class Block : Node
{
    private readonly float radius;
    private uint color;

    public Block(uint color, float width = 0, float height = 0, float radius = 0) : base("Block")
    {
        this.color = color;
        this.radius = radius;
        Size = new Vector2(width, height);
    }

    public uint Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            Redraw();
        }
    }

    protected internal override bool HasLook => color > 0xFFFFFF;

    internal override SKRectI Covered(in Matrix3x2 matrix, bool isGrey)
    {
        if (color < 0xFF000000 || matrix is not { M12: 0, M21: 0 }) return SKRectI.Empty;
        var corner = -Pivot * Size;
        var (a, b) = (Vector2.Transform(corner + new Vector2(radius), matrix), Vector2.Transform(corner + Size - new Vector2(radius), matrix));
        return new SKRectI(
            (int)MathF.Ceiling(MathF.Min(a.X, b.X)), (int)MathF.Ceiling(MathF.Min(a.Y, b.Y)),
            (int)MathF.Floor(MathF.Max(a.X, b.X)), (int)MathF.Floor(MathF.Max(a.Y, b.Y)));
    }

    protected internal override void Draw(Painter painter)
    {
        var corner = -Pivot * Size;
        painter.EnterUnits();
        painter.Canvas.DrawRoundRect(new SKRect(corner.X, -corner.Y - Height, corner.X + Width, -corner.Y), radius, radius, painter.Paint(new SKColor(color)));
        painter.LeaveUnits();
    }
}
