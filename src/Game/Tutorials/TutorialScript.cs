using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>
/// A tutorial that runs: a routine that shows something, waits for the tap it asked for, and does what the tap was for. It ends with its last
/// line, with an error, with the scene, or when what it points at never comes. In every case the game goes on.
/// </summary>
public abstract class TutorialScript : Component
{
    /// <summary>Seconds that a screen has to open, and for which something may be gone.</summary>
    protected const float Patience = 5, Blink = 1;

    private Routine? run;

    /// <summary>What it is called in the log.</summary>
    public abstract string Name { get; }

    protected static TutorialManage Overlay => TutorialManage.Instance!;

    protected abstract IEnumerator Play();

    protected override void Enabled()
    {
        Overlay.OnClear();
        Overlay.SetBlockInput(true).isTutorial = true;
        run = Run(Whole());
    }

    /// <summary>Waits until the step that is shown was tapped. One with nothing to tap ends by itself.</summary>
    /// <param name="show">Shows the step; its argument is what a tap calls.</param>
    /// <param name="most">Seconds after which it goes on without a tap; 0 waits as long as it takes.</param>
    protected IEnumerator Ask(Action<Action> show, float most = 0)
    {
        var isTapped = false;
        show(() => isTapped = true);
        var (end, lost) = (App.Clock.Real + most, 0f);
        while (!isTapped && (most == 0 || App.Clock.Real < end))
        {
            yield return null;
            lost = Overlay.AskedFor is null ? lost + App.Clock.RealDelta : 0;
            if (lost < Blink) continue;
            Log.Write($"{Name} points at {Overlay.Target}, which isn't there");
            break;
        }
        Overlay.Rest();
    }

    /// <summary>Waits until something is on the screen. If it doesn't come, the tutorial is over.</summary>
    protected IEnumerator Find(PosTarget target)
    {
        for (var end = App.Clock.Real + Patience; PositionTarget.Find(target) is null;)
        {
            if (App.Clock.Real > end)
            {
                Log.Write($"{Name} ends: there is no {target}");
                run!.Stop();
            }
            yield return null;
        }
    }

    private IEnumerator Whole()
    {
        var overlay = Overlay;
        try
        {
            // One frame, so that whoever started it has finished.
            yield return null;
            yield return Play();
        }
        finally
        {
            if (!overlay.IsDestroyed) overlay.End(this);
        }
    }
}
