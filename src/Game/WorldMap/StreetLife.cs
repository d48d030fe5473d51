namespace Zestova.Game.WorldMap;

/// <summary>Cars on the street, gulls and clouds in the sky.</summary>
public sealed class StreetLife : Node
{
    private const float CarSpeed = 110, GullSpeed = 60, CloudSpeed = 9;

    public StreetLife(MapPlan plan) : base("StreetLife")
    {
        Size = new Vector2(plan.Width, 720);
        Corner = Spot.Left;
        for (var x = 300f; x < plan.Width; x += 2100)
        {
            Travel(new Picture("map/cloud") { Zoom = 0.5f }, x, 338, CloudSpeed, plan.Width);
            Travel(new Picture("map/cloud") { Zoom = 0.36f }, x + 900, 324, CloudSpeed * 0.7f, plan.Width);
            Travel(new Figure("map/gull", "fly") { Zoom = 0.6f }, x + 400, 232, GullSpeed, plan.Width);
            Travel(new Figure("map/gull", "fly") { Zoom = 0.44f }, x + 340, 250, GullSpeed, plan.Width);
            Travel(new Figure("map/car", "drive") { Zoom = 0.8f }, x + 700, plan.Street, CarSpeed, plan.Width);
        }
    }

    // From the left end to the right one, and round again.
    private void Travel(Node traveller, float from, float height, float speed, float width)
    {
        traveller.Anchor = Spot.Left;
        traveller.Position = new Vector2(from, height);
        Children.Add(traveller);
        traveller.Animate((width + 200) / speed, part => traveller.X = ((from + (part * (width + 200))) % (width + 200)) - 100).Ease(Ease.Linear).Loop(back: false);
    }
}
