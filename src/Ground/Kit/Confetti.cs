namespace Zestova.Game.Kit;

/// <summary>Coloured paper that sails down over a celebration.</summary>
public sealed class Confetti : Node
{
    private static readonly ParticleLook paper = new([.. Enumerable.Range(1, 6).Select(static color => $"map/effects/paper-{color}")])
    {
        Rate = 9, Burst = 30, Life = (5, 7), Speed = (90, 150), Direction = (255, 285), Turn = (-150, 150),
        Scale = (1.2f, 0.9f), Spread = 1.3f, Area = new Vector2(1400, 560), FadeOut = 0.15f,
    };

    private static readonly ParticleLook shot = paper with
    {
        Rate = 0,
        Burst = 70,
        Life = (1.6f, 2.6f),
        Speed = (300, 900),
        Direction = (25, 155),
        Turn = (-300, 300),
        Gravity = 640,
        Area = new Vector2(240, 0),
    };

    public Confetti() : base("Confetti") => Children.Add(new Particles(paper) { Y = 290 });

    /// <summary>A cannon full of it, fired once.</summary>
    public static Particles Shot() => new(shot) { DestroysItself = true };
}
