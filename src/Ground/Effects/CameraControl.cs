namespace Zestova.Game.Effects;

/// <summary>Moves the whole view: glides to a place, or shakes because something has gone wrong. Put it on the node that holds everything seen.</summary>
public sealed class CameraControl : Component, IUpdate
{
    private const float SnapDistance = 18, MoveSpeed = 720;

    private Vector2 rest, target, next;
    private float speed, shakeSpeed, intensity;
    private int shakes;

    public bool IsMoving { get; private set; }

    /// <summary>Glides so far.</summary>
    /// <param name="speed">Units a second; 0 for the usual speed.</param>
    public void Move(float x, float y, float speed = 0)
    {
        // Others may have moved it meanwhile.
        if (shakes <= 0) rest = Node.Position;
        (target, this.speed) = (rest + new Vector2(x, y), speed > 0 ? speed : MoveSpeed);
        IsMoving = true;
    }

    /// <summary>Is there at once.</summary>
    public void SetPosition(float x, float y)
    {
        IsMoving = false;
        Node.Position = rest = new Vector2(x, y);
    }

    /// <param name="intensity">How far from its place.</param>
    public void Shake(float intensity, int shakes, float speed)
    {
        (this.intensity, this.shakes, shakeSpeed) = (intensity, intensity > 0 ? shakes : 0, speed);
        Aim();
    }

    public void Update(float seconds)
    {
        if (IsMoving)
        {
            rest = Towards(rest, target, speed * seconds);
            IsMoving = Vector2.Distance(rest, target) >= SnapDistance;
            if (!IsMoving) rest = target;
            if (shakes <= 0) Node.Position = rest;
        }
        if (shakes <= 0) return;
        Node.Position = Towards(Node.Position, rest + next, shakeSpeed * seconds);
        if (Vector2.Distance(Node.Position, rest + next) >= intensity / 5) return;
        shakes--;
        Aim();
        if (shakes <= 0) Node.Position = rest;
    }

    protected override void Created() => rest = Node.Position;

    // The last way leads back.
    private void Aim() => next = shakes <= 1 ? default : new Vector2((App.Random.NextSingle() * 2) - 1, (App.Random.NextSingle() * 2) - 1) * intensity;

    private static Vector2 Towards(Vector2 from, Vector2 to, float way) => Vector2.Distance(from, to) <= way ? to : from + (Vector2.Normalize(to - from) * way);
}
