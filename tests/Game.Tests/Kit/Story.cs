using Zestova.Engine.Sound;

namespace Zestova.Game.Tests.Kit;

/// <summary>
/// What a player sees and hears in its order, told four times a second: the words and figures that have come, those that have gone, and the sounds.
/// </summary>
internal sealed class Story
{
    private const int Frames = 15;

    private readonly SoundClip[] sounds =
        [.. Resources.List("sounds/effects/").Select(static file => SoundLibrary.Find(Path.GetFileNameWithoutExtension(file))!)];

    private readonly List<string> lines = [];
    private List<string> read = Words();
    private double[] heard;
    private int frame;

    public Story() => heard = Heard();

    /// <summary>Call it after every frame.</summary>
    public void Look()
    {
        if (++frame % Frames > 0) return;
        var (words, last) = (Words(), Heard());
        string[] news =
        [
            .. Without(words, read).Select(static word => $"\"{word}\""), .. Without(read, words).Select(static word => $"-\"{word}\""),
            .. sounds.Where((_, i) => last[i] != heard[i]).Select(static clip => clip.Name),
        ];
        (read, heard) = (words, last);
        if (news.Length > 0) Tell(FormattableString.Invariant($"{frame / 60f:0.00} {string.Join(' ', news)}"));
    }

    public void Tell(string line) => lines.Add(line);

    public override string ToString() => string.Join('\n', lines);

    private static List<string> Words() =>
    [
        .. App.Stage.Root.FindAll<Node>().Where(static node => node.IsAwake && IsSeen(node))
            .Select(static node => node is Label label ? label.Text : node is Figure figure ? figure.Name : "").Where(static word => word.Length > 0),
    ];

    private static bool IsSeen(Node? node) => node is null || (node.Opacity > 0.1f && MathF.Abs(node.Scale.X) > 0.1f && IsSeen(node.Parent));

    private double[] Heard() => Array.ConvertAll(sounds, static clip => clip.LastPlayed);

    // A word that stands there twice has to go twice.
    private static List<string> Without(List<string> all, List<string> these)
    {
        var left = all.ToList();
        these.ForEach(word => left.Remove(word));
        return left;
    }
}
