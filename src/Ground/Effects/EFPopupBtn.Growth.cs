namespace Zestova.Game.Effects;

/// <summary>How the popup itself comes.</summary>
public sealed partial class EFPopupBtn
{
    /// <summary>Out of nothing, at once.</summary>
    public bool ScaleWhenShowPopup { get; init; }

    /// <summary>Out of nothing, slowly; then it takes a deep breath.</summary>
    public bool ScalePopupSlow { get; init; }

    /// <summary>Out of nothing, with a dip.</summary>
    public bool ScalePopupGradenScape { get; init; }

    /// <summary>It stands there and only breathes; its parts don't wait for it.</summary>
    public bool popuptaty { get; init; }

    private void Grow()
    {
        (float Size, float Seconds)[] steps = this switch
        {
            { ScaleWhenShowPopup: true } => [(1, TimeBack / 4)],
            { ScalePopupSlow: true } => [(1, TimeBack * 0.75f), (1, TimeBack / 4), (0.95f, TimeBack / 4), (0.95f, TimeBack / 2), (1, TimeBack * 1.3f)],
            { ScalePopupGradenScape: true } => [(1, TimeBack / 4), (0.9f, TimeBack / 2), (1, TimeBack / 4)],
            { popuptaty: true } => [(1.01f, 0.15f), (0.995f, 0.1f), (1, 0.1f)],
            _ => [],
        };
        if (steps.Length == 0) return;
        if (!popuptaty) Node.Zoom = 0;
        Node.ScaleThrough(steps).RealTime();
    }
}
