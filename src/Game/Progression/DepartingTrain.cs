namespace Zestova.Game.Progression;

/// <summary>The express comes into the station, full of friends.</summary>
public sealed class DepartingTrain : Node
{
    private const float Arrival = 1.4f, Round = 0.8f, Shake = 2.5f, Scaled = 0.98f;

    // The faces behind the windows, and when their wagon jumps in each round of its wheels.
    private static readonly (int Avatar, float X, float Jump)[] riders = [(4, -369, 0.5f), (2, -245, 0.5f), (5, -91, 0.35f), (1, 33, 0.35f), (6, 185, 0.2f)];

    public DepartingTrain() : base("Train")
    {
        const float length = 1279;
        var train = new Figure("worlds/express-train", "drive") { Zoom = Scaled };
        var wagons = new Node("Wagons") { Position = new Vector2(-1300, -196), Children = { train } };
        foreach (var (avatar, x, jump) in riders)
        {
            var rider = wagons.AddChild(new Picture($"ui/avatars/{avatar}") { X = x * Scaled, Zoom = 0.67f });
            rider.Animate(Round, part => rider.Y = (29 * Scaled) + (Shake * MathF.Max(0, 1 - (MathF.Abs((part * Round) - jump) / 0.2f)))).Ease(Ease.Linear).Loop(back: false);
        }
        wagons.MoveXTo(150, Arrival).Ease(Ease.OutQuad).RealTime();
        Children.Add([.. new[] { -length, length, 0 }.Select(static x => new Picture("worlds/platform") { Position = new Vector2(x, -240) }), new Picture("worlds/station") { Position = new Vector2(-482, -116), Zoom = 0.78f }, wagons]);
    }
}
