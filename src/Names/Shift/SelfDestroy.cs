using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>Disappears after a while, each time it is shown.</summary>
public sealed class SelfDestroy : PopupBase
{
    /// <summary>Seconds of game time.</summary>
    public float time { get; init; }

    /// <summary>The shift begins when it goes.</summary>
    public bool startGameplay { get; init; }

    /// <summary>Only hidden, to be shown again.</summary>
    public bool CheckDestroy { get; init; }

    protected override void Enabled() => Run(Wait());

    private IEnumerator Wait()
    {
        yield return time;
        if (startGameplay) GameManage.Instance?.StartGameplay();
        if (CheckDestroy) Node.IsActive = false;
        else Node.Destroy();
    }
}
