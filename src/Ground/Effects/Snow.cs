namespace Zestova.Game.Effects;

/// <summary>Flakes that sail down over the whole screen, when the remote settings ask for it.</summary>
public sealed class Snow : Node
{
    private const int Flakes = 22;
    private const float High = 380, Wide = 1500;

    public static bool Falls => GameSetting.OpenNoel != 0;

    public Snow() : base("Snow")
    {
        for (var i = 0; i < Flakes; i++)
        {
            // Near ones are large and fall faster.
            var near = 0.4f + (App.Random.NextSingle() * 0.6f);
            var (from, sway, x) = (App.Random.NextSingle(), 20 + (App.Random.NextSingle() * 30), (App.Random.NextSingle() - 0.5f) * Wide);
            var flake = AddChild(new Picture("life/flake") { Zoom = near });
            flake.Animate(9 / near, part =>
            {
                var way = (from + part) % 1;
                flake.Position = new Vector2(x + (sway * MathF.Sin(way * MathF.Tau * 2)), High - (2 * High * way));
            }).Ease(Ease.Linear).Loop(back: false);
        }
    }
}
