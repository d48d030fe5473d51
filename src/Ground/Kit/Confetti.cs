namespace Zestova.Game.Kit;

/// <summary>Coloured paper that sails down over a celebration.</summary>
public sealed class Confetti : Node
{
    private static readonly ParticleLook paper = new([.. Enumerable.Range(1, 6).Select(static color => $"map/effects/paper-{color}")])
    {
        Rate = 9, Burst = 30, Life = (5, 7), Speed = (90, 150), Direction = (255, 285), Turn = (-150, 150), Scale = (1.2f, 0.9f), Spread = 1.3f, Area = new Vector2(1400, 560), FadeOut = 0.15f,
    };

    public Confetti() : base("Confetti") => Children.Add(new Particles(paper) { Y = 290 });
}
