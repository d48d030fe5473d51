using System.Text;
using SDL;

namespace Zestova.Engine.Platform;

/// <summary>How the system helps with writing: accents, input methods for languages with more letters than keys, and the clipboard.</summary>
public sealed unsafe partial class Window
{
    private ITyping? written;
    private (int X, int Y, int Height) caretPlace;

    // What an input method is putting together, and what was taken from it before it was done: until the next key it may still come.
    private string composed = "", taken = "";

    // What it put together last, and when it ended that without having sent anything.
    private (string Letters, double Time) ended = ("", 0);

    // Its helpers are awake only while the player writes, and open beside the caret.
    private void FollowWriting()
    {
        var input = App.Stage.Input;
        if (input.Copied is { } copied) SDL3.SDL_SetClipboardText(copied);
        input.Copied = null;
        if (input.Focus is { } field) PointAt(field.Caret);
        if (input.Focus == written) return;
        composed = "";
        if (written is not null) SDL3.SDL_StopTextInput(window);
        written = input.Focus;
        if (written is not null) SDL3.SDL_StartTextInput(window);
    }

    private void PointAt(Node caret)
    {
        var (top, foot) = (OnWindow(caret.ToStage(new Vector2(0, caret.Height / 2))), OnWindow(caret.ToStage(new Vector2(0, caret.Height / -2))));
        var place = (X: (int)top.X, Y: (int)top.Y, Height: (int)MathF.Ceiling(foot.Y - top.Y));
        if (place == caretPlace) return;
        caretPlace = place;
        var area = new SDL_Rect { x = place.X, y = place.Y, w = 1, h = place.Height };
        SDL3.SDL_SetTextInputArea(window, &area, 0);
    }

    private void Compose(string letters, int caret)
    {
        if (letters.Length > 0) taken = "";
        else if (composed.Length > 0) ended = (composed, App.Clock.Real);
        composed = letters;
        // The system counts whole letters.
        App.Stage.Input.Compose(letters, caret < 0 ? letters.Length : letters.EnumerateRunes().Take(caret).Sum(static letter => letter.Utf16SequenceLength));
    }

    private void TakeText(string text)
    {
        var isKnown = text == taken;
        composed = taken = "";
        ended = ("", 0);
        if (!isKnown) App.Stage.Input.Type(text);
    }

    // Whoever taps elsewhere has finished his word. Some input methods forget it then, others still send it.
    private void EndComposition()
    {
        if (composed.Length == 0) return;
        Finish(composed);
        SDL3.SDL_StopTextInput(window);
        written = null;
    }

    // Korean sends its last letter as soon as Ctrl or Alt goes down, and on X11 nothing is written while they are held: the letter would be lost.
    private void KeepLetter()
    {
        if (ended.Letters.Length > 0 && App.Clock.Real - ended.Time < 0.1) Finish(ended.Letters);
        ended = ("", 0);
    }

    private void Finish(string letters)
    {
        App.Stage.Input.Type(letters);
        (taken, composed) = (letters, "");
    }

    private Vector2 OnWindow(Vector2 place) => Vector2.Transform(place, App.Stage.View.ToPixels) * grain / SDL3.SDL_GetWindowPixelDensity(window);
}
