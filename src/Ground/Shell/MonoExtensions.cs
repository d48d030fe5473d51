using System.Collections;

namespace Zestova.Game.Shell;

/// <summary>Calls in real time: they come while the game clock stands still, too, and end when their node is hidden.</summary>
public static class MonoExtensions
{
    public static Routine InvokeSafe(this Actor owner, Action method, float seconds) => owner.Run(Steps(method, seconds, null));

    public static Routine InvokeRepeatingSafe(this Actor owner, Action method, float first, float every) => owner.Run(Steps(method, first, every));

    private static IEnumerator Steps(Action method, float first, float? every)
    {
        yield return Wait.Real(first);
        method();
        while (every is { } seconds)
        {
            yield return Wait.Real(seconds);
            method();
        }
    }
}
