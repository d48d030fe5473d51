namespace Zestova.Game.Effects;

/// <summary>On a road into the distance: one of three cars drives away and grows smaller, and some seconds later another one.</summary>
public sealed class Careffect(Vector2 startPonit, Vector2 endPoint, float scaleBegin, float scaleEnd) : Component
{
    private const float Seconds = 3, Rest = 5;

    protected override void Enabled() => Every(Seconds + Rest, MoveCar, first: 0);

    protected override void Disabled()
    {
        Cancel(MoveCar);
        Node.Children.Clear();
    }

    private void MoveCar()
    {
        var side = endPoint.X < startPonit.X ? -1 : 1;
        var car = Node.AddChild(new Figure($"life/car-{App.Random.Next(3) + 1}", "drive")
        {
            Position = startPonit,
            Scale = new Vector2(side * scaleBegin, scaleBegin),
        });
        car.ScaleTo(new Vector2(side * scaleEnd, scaleEnd), Seconds).Ease(Ease.Linear);
        car.MoveTo(endPoint, Seconds).Ease(Ease.Linear).Then(car.Destroy);
    }
}
