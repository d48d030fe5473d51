namespace Zestova.Game.Effects;

/// <summary>Three fish leap out of the water, one after the other; the next time they do it a little farther on, and then here again.</summary>
public sealed class AnimFishFlyController : Component
{
    private const int Fish = 3;
    private const float Pause = 3, Apart = 0.5f;

    private static readonly Vector2 farther = new(100, 15);

    private bool isFarther = true;

    protected override void Created() => Node.Children.Add(Enumerable.Range(0, Fish).Select(static _ => new Figure("life/leaping-fish") { IsActive = false }));

    protected override void Enabled() => Every(Pause, InitAnim, first: 1);

    protected override void Disabled() => Cancel(InitAnim);

    private void InitAnim()
    {
        isFarther = !isFarther;
        var place = isFarther ? farther : default;
        for (var i = 0; i < Fish; i++)
        {
            var fish = (Figure)Node.Children[i];
            After(i * Apart, () =>
            {
                (fish.Position, fish.IsActive) = (place, true);
                fish.Play("leap", loop: false, isCut: true);
            });
        }
    }
}
