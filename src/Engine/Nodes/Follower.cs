namespace Zestova.Engine.Nodes;

/// <summary>What <see cref="Actor.Follow"/> leaves on a node. It looks when everything else in a frame has happened, so that what is drawn is true.</summary>
internal abstract class Follower : Component
{
    internal abstract void Look();

    protected override void Enabled() => Look();
}

internal sealed class Follower<T>(Func<T> value, Action<T> show) : Follower
{
    private (bool IsThere, T? Value) shown;

    internal override void Look()
    {
        var now = value();
        if (shown.IsThere && EqualityComparer<T>.Default.Equals(shown.Value, now)) return;
        shown = (true, now);
        show(now);
    }
}
