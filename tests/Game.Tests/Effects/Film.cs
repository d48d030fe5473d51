namespace Zestova.Game.Tests.Effects;

/// <summary>
/// What a thing does, told by the moments at which it turns round, stops or goes on:
/// "size 0:1 0.5:1.1 1:0.95" grows for half a second, and then shrinks.
/// </summary>
internal sealed class Film(Node thing)
{
    /// <summary>Seconds from one look to the next.</summary>
    public const float Pause = 0.05f;

    private const int MostTurns = 6;

    private readonly List<float[]> looks = [];

    public void Look() => looks.Add(
    [
        thing.X, thing.Y, thing.Scale.X, thing.Scale.Y, thing.Rotation,
        thing.IsActive && !thing.IsDestroyed ? thing.Opacity : 0, (thing as Picture)?.FillAmount ?? 1,
    ]);

    public override string ToString()
    {
        var isEven = looks.TrueForAll(static look => look[2] == look[3]);
        string[] names = ["x", "y", isEven ? "size" : "wide", isEven ? "" : "high", "turned", "seen", "filled"];
        var told = string.Join(", ", names.Select(Tell).Where(static words => words.Length > 0));
        return thing.IsDestroyed ? $"{told}, gone" : told;
    }

    private string Tell(string name, int column)
    {
        var turns = new List<string>();
        var way = 0;
        for (var i = 1; i <= looks.Count && name.Length > 0; i++)
        {
            var (was, now) = (looks[i - 1][column], looks[Math.Min(i, looks.Count - 1)][column]);
            var next = MathF.Abs(now - was) < 0.0003f ? 0 : MathF.Sign(now - was);
            if (next != way) turns.Add(FormattableString.Invariant($"{(i - 1) * Pause:0.##}:{MathF.Round(was, 2) + 0f:0.##}"));
            way = next;
        }
        return turns.Count == 0 ? "" : $"{name} {string.Join(' ', turns.Take(MostTurns))}";
    }
}
