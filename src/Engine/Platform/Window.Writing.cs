using SDL;

namespace Zestova.Engine.Platform;

/// <summary>How the system helps with writing: accents, input methods for languages with more letters than keys, and the clipboard.</summary>
public sealed unsafe partial class Window
{
    private readonly Composition composition = new();
    private ITyping? written;
    private (int X, int Y, int Height) caretPlace;

    // Its helpers are awake only while the player writes, and open beside the caret.
    private void FollowWriting()
    {
        var input = App.Stage.Input;
        if (input.Copied is { } copied) SDL3.SDL_SetClipboardText(copied);
        input.Copied = null;
        if (input.Focus is { } field && !composition.IsBroken) PointAt(field.Caret);
        if (input.Focus == written) return;
        composition.Drop();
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

    private void EndComposition()
    {
        if (!composition.IsOpen) return;
        composition.Finish();
        SDL3.SDL_StopTextInput(window);
        written = null;
    }

    private Vector2 OnWindow(Vector2 place) => Vector2.Transform(place, App.Stage.View.ToPixels) * grain / SDL3.SDL_GetWindowPixelDensity(window);
}
