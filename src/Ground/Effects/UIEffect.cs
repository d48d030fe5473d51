namespace Zestova.Game.Effects;

/// <summary>Writes what somebody says letter by letter. What leads on appears when all of it stands there.</summary>
/// <param name="next">The button, or the words "tap to continue".</param>
public sealed class UIEffect(Node? next = null, float secondsPerLetter = 0.02f) : Component
{
    private Tween typing;

    /// <summary>Writes the label's text from its beginning.</summary>
    public void Type()
    {
        var text = (Label)Node;
        typing.Cancel();
        text.LettersShown = 0;
        next?.Opacity = 0;
        typing = text.Animate(text.Letters * secondsPerLetter, part => text.LettersShown = part * text.Letters).Ease(Ease.Linear).RealTime().Then(() =>
        {
            text.LettersShown = null;
            next?.Opacity = 1;
        });
    }

    protected override void Enabled() => Type();
}
