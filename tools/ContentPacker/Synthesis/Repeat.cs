namespace Zestova.ContentPacker.Synthesis;

/// <summary>Plays a layer again and again: regular like a clock, or loose like hail.</summary>
internal sealed record Repeat(int Times, double Every, double Slower = 1, double Loose = 0,
    double Up = 0, double Spread = 0, double Louder = 0, double Vary = 0, double Wide = 0);
