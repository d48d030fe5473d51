namespace Zestova.Game.Kit;

/// <summary>Stands where there is nothing yet: a picture, and a few words that say how it fills.</summary>
public sealed class EmptyPlace : Column
{
    /// <param name="text">What to say: a text, not its term.</param>
    public EmptyPlace(string picture, string text) : base("EmptyPlace")
    {
        Gap = 18;
        Children.Add([new Picture(picture).Within(220, 150), new Label(text, Looks.Body with { Size = 28 }, 520, 84)]);
    }
}
