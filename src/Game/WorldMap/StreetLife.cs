namespace Zestova.Game.WorldMap;

/// <summary>What passes by behind the road: clouds, and the gulls and cars of the first world, or the balloons and trains of the second.</summary>
public sealed class StreetLife : Node
{
    private const float CarSpeed = 110, TrainSpeed = 140, GullSpeed = 60, BalloonSpeed = 14, CloudSpeed = 9;

    private static readonly string[] cars = ["map/car", "life/car-1", "life/car-2", "life/car-3"];

    public StreetLife(MapPlan plan) : base("StreetLife")
    {
        Size = new Vector2(plan.Width, 720);
        Corner = Spot.Left;
        // The first restaurant's own van is faster than the others: it keeps to the far lane.
        if (plan.World == 1)
        {
            Children.Add(new Node("FarLane")
            {
                Anchor = Spot.Left, Position = new Vector2(640, plan.Street + 27),
                Children = { new Figure("life/donut-car", "drive") { Speed = 1.4f, Components = { new CarDonut() } } },
            });
        }
        for (var x = 300f; x < plan.Width; x += 2100)
        {
            Travel(new Picture("map/cloud") { Zoom = 0.5f }, x, 338, CloudSpeed);
            Travel(new Picture("map/cloud") { Zoom = 0.36f }, x + 900, 324, CloudSpeed * 0.7f);
            if (plan.World == 1)
            {
                Travel(new Figure("map/gull", "fly") { Zoom = 0.6f }, x + 400, 232, GullSpeed);
                Travel(new Figure("map/gull", "fly") { Zoom = 0.44f }, x + 340, 250, GullSpeed);
                Travel(new Figure(cars[(int)(x / 2100) % cars.Length], "drive") { Zoom = 0.8f }, x + 700, plan.Street, CarSpeed);
            }
            else
            {
                Travel(new Figure("life/balloon", "drift") { Zoom = 0.5f }, x + 480, 236, BalloonSpeed);
                Travel(new Figure("map2/train", "drive"), x + 190, plan.Street, TrainSpeed);
            }
        }
    }

    // From the left end to the right one, and round again.
    private void Travel(Node traveller, float from, float height, float speed)
    {
        var half = traveller.Width / 2;
        var way = Width + (2 * half);
        traveller.Anchor = Spot.Left;
        traveller.Position = new Vector2(from, height);
        Children.Add(traveller);
        traveller.Animate(way / speed, part => traveller.X = ((from + (part * way)) % way) - half).Ease(Ease.Linear).Loop(back: false);
    }
}
