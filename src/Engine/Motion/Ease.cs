namespace Zestova.Engine.Motion;

/// <summary>How a motion spends its time: from 0 at the start to 1 at the end.</summary>
public static class Ease
{
    private const float Back = 1.70158f;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;

    /// <summary>The usual one.</summary>
    public static float OutQuad(float t) => t * (2 - t);

    public static float InOutQuad(float t) => t < 0.5f ? 2 * t * t : 1 - (2 * (1 - t) * (1 - t));

    public static float OutExpo(float t) => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t);

    /// <summary>Overshoots a little, then settles: bubbles, panels, hints.</summary>
    public static float OutBack(float t) => 1 + ((Back + 1) * MathF.Pow(t - 1, 3)) + (Back * MathF.Pow(t - 1, 2));

    public static float InBack(float t) => ((Back + 1) * t * t * t) - (Back * t * t);

    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : (MathF.Pow(2, -10 * t) * MathF.Sin(((t * 10) - 0.75f) * (2 * MathF.PI / 3))) + 1;
}
