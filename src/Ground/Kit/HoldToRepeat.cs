namespace Zestova.Game.Kit;

/// <summary>Makes a small button do its work once for a tap, and on every frame after half a second under a finger. It stays small until that goes.</summary>
public sealed class HoldToRepeat(Action step) : Component, IUpdate
{
    private const float Seconds = 0.5f;

    private float held;

    public void Update(float seconds)
    {
        held = ((Button)Node).IsPressed ? held + seconds : 0;
        if (held >= Seconds) step();
    }

    protected override void Created()
    {
        ((Button)Node).Tapped = () =>
        {
            // The finger that held it is no tap.
            if (held < Seconds) step();
        };
        Node.Add(new UIButtonHandle());
    }
}
