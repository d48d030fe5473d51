namespace Zestova.Game.Kit;

/// <summary>A golden tag with a word or two on an edge of something: "Best value".</summary>
public sealed class Tag : Node
{
    private const float TagHeight = 36, Ends = 18;

    /// <param name="room">The most it may take.</param>
    public Tag(string text, float room = 190, float size = 19) : base("Tag")
    {
        var word = new Label(text, Looks.Badge with { Size = size }, room - (2 * Ends), 28) { Y = 1, Hugs = true };
        Size = new Vector2(MathF.Max(84, word.Width + (2 * Ends)), TagHeight);
        Children.Add([new Picture("ui/tip-tag", Width, TagHeight), word]);
    }
}
