namespace Zestova.Game.Effects;

/// <summary>
/// An icon of a reward popup that goes to the counter it belongs to. When it has arrived it is hidden and back at home, ready for the
/// next showing; then whoever sent it is called. All of it goes on while the game stands still.
/// </summary>
public sealed class CoinGemEffect : Component
{
    private const float ShrinkTime = 0.85f, Small = 0.6f;

    private Vector2 _localPosition, _localScale;

    /// <summary>Straight to the target.</summary>
    public void Move(Node target, Action? then = null) => Node.MoveToStage(target.StagePosition, 0.5f).RealTime().Then(() => GoHome(then));

    /// <summary>On a bow to the target in about so many seconds, and smaller on the way.</summary>
    public void MoveWithSpeed(float speed, Node target, Action? then = null, float delay = 0)
    {
        Shrink(delay);
        Node.ArcTo(target.StagePosition, speed).Delay(delay).RealTime().Then(() => GoHome(then));
    }

    /// <summary>With a hop to the first place, or straight there and with a hop on to the second.</summary>
    public void JumpEffect(Node point1, Node? point2 = null, Action? then = null)
    {
        if (point2 is not null) Node.MoveToStage(point1.StagePosition, 1).RealTime().Then(() => Jump(point2, 36, then));
        else Jump(point1, 180, then);
    }

    /// <summary>Rises or falls to a height, and fades away.</summary>
    public void FadEffect(float y, Action? then = null, float seconds = 0.75f)
    {
        Node.MoveYTo(y, 0.5f).RealTime();
        Node.FadeTo(0, seconds).RealTime().Then(() =>
        {
            Node.Opacity = 1;
            GoHome(then);
        });
    }

    protected override void Enabled() => (_localPosition, _localScale) = (Node.Position, Node.Scale);

    private void Jump(Node target, float height, Action? then)
    {
        Shrink();
        Node.JumpTo(Node.Position + Node.Parent!.FromStage(target.StagePosition) - Node.Parent.FromStage(Node.StagePosition), height, 1, 1)
            .RealTime()
            .Then(() => GoHome(then));
    }

    private void Shrink(float delay = 0) => Node.ScaleTo(_localScale * Small, ShrinkTime).Delay(delay).RealTime();

    private void GoHome(Action? then)
    {
        Node.IsActive = false;
        (Node.Position, Node.Scale) = (_localPosition, _localScale);
        then?.Invoke();
    }
}
