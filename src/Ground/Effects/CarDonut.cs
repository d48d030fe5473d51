namespace Zestova.Game.Effects;

/// <summary>The donut van crosses the street from either side, and rests a moment at the end.</summary>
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
        Node.X = side * Far;
        Node.Scale = new Vector2(-side * Size, Size);
        Node.MoveXTo(-side * Far, Seconds).Ease(Ease.Linear);
    }
}
