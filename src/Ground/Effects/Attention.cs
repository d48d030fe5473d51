namespace Zestova.Game.Effects;

/// <summary>Little movements that say "here!", once. What they scale ends in its full size, what they turn ends upright.</summary>
public static class Attention
{
    // From one moment to the next, at even steps.
    private static readonly float[] hopHeight = [0, 12, -3, 9, 0, 5, 1, 0];
    private static readonly float[] hopSize = [1, 1.1f, 0.9f, 1.05f, 0.95f, 1.02f, 0.99f, 1];
    private static readonly float[] hopTurn = [0, -3.08f, 0, 0, 0, 0, 0, 0];
    private static readonly float[] swing = [0, -4, 3.5f, -3, 2.5f, -2, 1.5f, -1, 0.5f, 0];

    /// <summary>A badge hops and settles.</summary>
    /// <param name="rest">Where it stands.</param>
    public static Tween Hop(this Node node, Vector2 rest) => node.Animate(0.7f, part =>
    {
        node.Position = rest + new Vector2(0, At(hopHeight, part));
        node.Scale = new Vector2(1, At(hopSize, part));
        node.Rotation = At(hopTurn, part);
    }).Ease(Ease.Linear);

    /// <summary>A picture is squashed and stretches, a little less each time.</summary>
    /// <param name="high">How far it first stretches.</param>
    public static Tween Wobble(this Node node, float high = 1.15f) =>
        node.ScaleThrough((new(0.85f, high), 0.2f), (new(1.1f, 0.9f), 0.2f), (new(0.95f, 1.05f), 0.2f), (new(1.03f, 0.97f), 0.2f), (Vector2.One, 0.2f));

    /// <summary>What has fallen into its place is squashed by that, and stretches again.</summary>
    public static Tween Land(this Node node) =>
        node.ScaleThrough((new(1, 0.9f), 0.2f), (new(1, 1.05f), 0.1f), (new(1, 0.95f), 0.1f), (new(1, 1.025f), 0.1f), (Vector2.One, 0.1f));

    /// <summary>A sign swings to and fro, a little less each time.</summary>
    public static Tween Swing(this Node node) => node.Animate(0.9f, part => node.Rotation = At(swing, part)).Ease(Ease.Linear);

    private static float At(float[] steps, float part)
    {
        var at = Math.Clamp(part, 0, 1) * (steps.Length - 1);
        var step = Math.Min((int)at, steps.Length - 2);
        return float.Lerp(steps[step], steps[step + 1], at - step);
    }
}
