using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>What it sits on bobs: it sinks and shrinks a little, and rises again.</summary>
public sealed class CharMapAniamtion : Component
{
    private const float Depth = 10, Least = 0.97f, Seconds = 1, Later = 0.2f;

    // Whenever it comes into view again it is somewhere on its way.
    private float height, size;

    protected override void Created() => (height, size) = (Node.Y, Node.Zoom);

    protected override void Enabled() => Run(Animation());

    private IEnumerator Animation()
    {
        for (var isDown = true; ; isDown = !isDown)
        {
            Node.ScaleTo(isDown ? size * Least : size, Seconds).Ease(Ease.Linear);
            yield return Node.MoveYTo(isDown ? height - Depth : height, Seconds).Delay(Later).Ease(Ease.Linear);
        }
    }
}
