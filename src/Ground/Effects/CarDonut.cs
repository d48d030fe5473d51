namespace Zestova.Game.Effects;

/// <summary>The donut van comes from either side, crosses what is seen of the street and drives on; some seconds later it comes again.</summary>
public sealed class CarDonut : Component
{
    private const float Far = 1000, Seconds = 9, Rest = 5, Size = 0.62f;

    protected override void Enabled() => Every(Seconds + Rest, Cross, first: 0);

    protected override void Disabled()
    {
        Cancel(Cross);
        Node.StopMotion();
    }

    private void Cross()
    {
        var side = App.Random.Next(2) == 0 ? -1 : 1;
        // Its last drive would still take it along for a moment.
        Node.StopMotion();
        Node.StagePosition = Node.StagePosition with { X = side * Far };
        Node.Scale = new Vector2(-side * Size, Size);
        // It never stands still: the player may follow it along the street.
        Node.MoveXTo(Node.X - (side * 2 * Far * (Seconds + Rest) / Seconds), Seconds + Rest).Ease(Ease.Linear);
    }
}
