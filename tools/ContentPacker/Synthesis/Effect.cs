using static Zestova.ContentPacker.Synthesis.Blocks;

namespace Zestova.ContentPacker.Synthesis;

/// <summary>A sound effect as it is written in its file: layers on top of each other; content/sounds/guide.md explains them.</summary>
internal sealed record Effect(
    string About, Layer[] Layers, double Level = 0, double Room = 0.2, double Seconds = 0, double Loop = 0, double Vary = 0) : IWritten
{
    double IWritten.Seconds => Loop > 0 ? Loop : Seconds;

    /// <summary>The loudest moment of every effect is equally loud, apart from its own <see cref="Level"/>.</summary>
    public Recording Render()
    {
        var takes = Layers.SelectMany((layer, i) => layer.Takes((uint)i * 1000, Loop)).ToList();
        var recording = new Recording(Loop > 0 ? Samples(Loop) : takes.Max(take => take.At + take.Sound.Length) + Samples(0.8), Loop > 0);
        foreach (var take in takes) recording.Add(take, Room);
        recording.Finish(-18 + Level, byAverage: false);
        if (Loop == 0) recording.Cut(Seconds);
        return recording;
    }
}
