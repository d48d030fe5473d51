namespace Zestova.Engine.Platform;

/// <summary>
/// The letters that an input method is putting together. Where something else ends them, some systems forget them and others send them later:
/// the field gets them at once, and only once.
/// </summary>
internal sealed class Composition
{
    // What was taken before it was sent: until the next key it may still come.
    private string letters = "", taken = "";

    // What was put together last, and when it ended without having been sent.
    private (string Letters, double Time) ended = ("", 0);

    public bool IsOpen => letters.Length > 0;

    /// <summary>The letters have gone and no text came for them: perhaps their input method has gone, too, and whoever asks it waits forever.</summary>
    public bool IsBroken => !IsOpen && ended.Letters.Length > 0;

    /// <param name="caret">Counted in whole letters; less than 0 at the end.</param>
    public void Change(string now, int caret)
    {
        if (now.Length > 0) taken = "";
        else if (IsOpen) ended = (letters, App.Clock.Real);
        letters = now;
        App.Stage.Input.Compose(now, caret < 0 ? now.Length : now.EnumerateRunes().Take(caret).Sum(static letter => letter.Utf16SequenceLength));
    }

    /// <summary>The system sends a text: these letters, or any others.</summary>
    public void Receive(string text)
    {
        var isKnown = text == taken;
        letters = taken = "";
        ended = ("", 0);
        if (!isKnown) App.Stage.Input.Type(text);
    }

    /// <summary>Whoever taps elsewhere has finished his word.</summary>
    public void Finish() => Take(letters);

    /// <summary>Korean sends its last letter as soon as Ctrl or Alt goes down, and on X11 nothing is written while they are held: it would be lost.</summary>
    public void Keep()
    {
        if (ended.Letters.Length > 0 && App.Clock.Real - ended.Time < 0.1) Take(ended.Letters);
        ended = ("", 0);
    }

    /// <summary>What comes from now on was written anew.</summary>
    public void NextKey() => taken = "";

    /// <summary>Another field is written in.</summary>
    public void Drop() => letters = "";

    private void Take(string text)
    {
        App.Stage.Input.Type(text);
        (taken, letters) = (text, "");
    }
}
