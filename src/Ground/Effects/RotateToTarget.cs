namespace Zestova.Game.Effects;

/// <summary>Turns and stretches a picture so that it reaches from its left end to something that moves beside it: a rope to a boat.</summary>
public sealed class RotateToTarget(Node target, Vector2 hold = default) : Component, IUpdate
{
    public void Update(float seconds)
    {
        var way = target.Position + hold - Node.Position;
        Node.Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        Node.Scale = new Vector2(way.Length() / Node.Width, 1);
    }
}
