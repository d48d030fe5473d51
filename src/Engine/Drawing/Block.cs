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

    protected internal override void Draw(Painter painter)
    {
        var corner = -Pivot * Size;
        painter.EnterUnits();
        painter.Canvas.DrawRoundRect(new SKRect(corner.X, -corner.Y - Height, corner.X + Width, -corner.Y), radius, radius, painter.Paint(new SKColor(color)));
        painter.LeaveUnits();
    }
}
