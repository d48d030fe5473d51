using System.Collections;

namespace Zestova.Engine.Timing;

/// <summary>
/// Whatever can do things later: nodes and components. The two kinds of later live differently:
/// a routine ends when its node is hidden or destroyed, a timer goes on while the node is hidden and ends with it.
/// (The third kind, motion, goes on while hidden too, and ends silently.)
/// </summary>
public abstract class Actor
{
    /// <summary>The node it belongs to: itself, or the one a component sits on.</summary>
    internal abstract Node Home { get; }

    /// <summary>True once it was destroyed: whoever still holds it must treat it as gone.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>Runs a routine, unless its node is hidden: its first step at once, the next ones when what it yields has come (see <see cref="Wait"/>).</summary>
    public Routine Run(IEnumerator steps) => App.Stage.Routines.Start(this, steps);

    /// <summary>Ends all routines of this one.</summary>
    public void StopRoutines() => App.Stage.Routines.Stop(this);

    /// <summary>Calls a method once, after so many seconds of game time.</summary>
    public void After(float seconds, Action call) => App.Stage.Timers.Add(this, call, seconds, 0);

    /// <summary>Calls a method again and again, first after <paramref name="first"/> seconds of game time (or one interval).</summary>
    public void Every(float seconds, Action call, float? first = null) => App.Stage.Timers.Add(this, call, first ?? seconds, seconds);

    /// <summary>
    /// Shows a value, and shows it again in the frame in which it has become another one: <c>Follow(() => Gems, gems => label.Text = $"{gems}")</c>.
    /// Asked for once, in a node's constructor, in <c>Created</c> or <c>Build</c>.
    /// It rests while the node is hidden (so let the parent show and hide a node), and ends with it.
    /// </summary>
    /// <param name="value">Is read on every frame: let it be quick. Several values are a tuple.</param>
    public void Follow<T>(Func<T> value, Action<T> show) => Home.Components.Add(new Follower<T>(value, show));

    /// <summary>Takes back a call that <see cref="After"/> or <see cref="Every"/> asked for.</summary>
    public void Cancel(Action call) => App.Stage.Timers.Cancel(this, call);

    /// <summary>Takes back all calls of this one.</summary>
    public void CancelAll() => App.Stage.Timers.Cancel(this, null);

    /// <summary>Whether a call is still to come.</summary>
    public bool IsWaiting(Action call) => App.Stage.Timers.Contains(this, call);
}

public static class ActorExtensions
{
    /// <summary>The object, or null once it was destroyed.</summary>
    public static T? Alive<T>(this T? actor) where T : Actor => actor is { IsDestroyed: false } ? actor : null;
}
