using SDL;

namespace Zestova.Engine.Platform;

/// <summary>
/// On a graphics card each frame stays for as many refreshes of the screen as the others.
/// With sixty a second on a screen that has 144 it would be two and three in turns, and all that moves would judder: 72 don't.
/// </summary>
public sealed unsafe partial class Window
{
    private const int MostLate = 30;

    // For how many refreshes a frame stays, and how many frames that makes a second.
    private int refreshes = 1;
    private double even;

    // Frames, one after the other, that the screen took much later than it should.
    private int late;

    /// <summary>For how many refreshes a frame stays. Half of 90 a second would be far fewer than sixty: there, each shows a new one.</summary>
    /// <param name="screen">Refreshes a second; 0 where nobody knows.</param>
    /// <param name="pace">Frames a second that are wanted.</param>
    internal static int Refreshes(double screen, int pace) => Math.Max(1, (int)Math.Ceiling((screen / pace) - 0.55));

    private double Even(int pace)
    {
        if (!Surface.IsCard) return pace;
        // The window may have gone to another screen.
        var mode = SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(window));
        var screen = mode == null ? 0 : mode->refresh_rate;
        var wanted = Refreshes(screen, pace);
        if (wanted != refreshes)
        {
            (refreshes, late) = (wanted, 0);
            SDL3.SDL_GL_SetSwapInterval(wanted);
        }
        return even = screen > 0 ? screen / refreshes : pace;
    }

    // To save power some screens are slower than they say: then two refreshes are too many.
    private void NoteWait(TimeSpan time)
    {
        late = time.TotalSeconds * even > 1.3 ? late + 1 : 0;
        if (late == MostLate && refreshes > 1) SDL3.SDL_GL_SetSwapInterval(1);
    }
}
