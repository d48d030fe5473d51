namespace Zestova.Game.Daily;

/// <summary>Lets something breathe: this is what today is about.</summary>
public sealed class TodayAnimation : Component
{
    private Tween tween;

    protected override void Enabled() => tween = Node.ScaleTo(1.05f, 1).Ease(Ease.OutQuad).Loop().RealTime();

    protected override void Disabled()
    {
        tween.Cancel();
        Node.Zoom = 1;
    }
}
