namespace Zestova.Workbench.Design;

/// <summary>How quick and sure a decent player's hands are: some are quicker than others, and all of them slip.</summary>
internal sealed class Hands
{
    /// <summary>Seconds between two taps, at least.</summary>
    public const float LeastPause = 0.35f;

    private const float Quickest = 0.4f, Slowest = 0.8f, Slips = 0.05f;

    /// <summary>Nobody is equally quick every day: so much more or less than usual at the most.</summary>
    private const float Form = 0.15f;

    private readonly Random luck;
    private readonly float pace;

    /// <param name="player">Neighbours are as different as can be, and any dozen of them a fair mixture.</param>
    /// <param name="slowness">0 taps every 0.4 seconds, 1 every 0.8, 2 every 1.2; without it the player's own, from 0 to 1.</param>
    public Hands(int player, float? slowness = null)
    {
        const double golden = 0.6180339887, silver = 0.4142135624;
        luck = new Random(player);
        var today = 1 - Form + (2 * Form * (float)(player * silver % 1));
        pace = today * (Quickest + ((Slowest - Quickest) * (slowness ?? (float)(player * golden % 1))));
    }

    /// <summary>Seconds from a tap to the next one.</summary>
    public float Pause() => MathF.Max(LeastPause, pace * (0.75f + (0.5f * luck.NextSingle()))) * (luck.NextSingle() < Slips ? 3 : 1);
}
