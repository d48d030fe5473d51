namespace Zestova.ContentPacker.Synthesis;

/// <summary>A mono sound and where it goes: its first sample, its gain (1 leaves it as it is), its side from -1 to 1.</summary>
internal readonly record struct Take(ReadOnlyMemory<float> Sound, int At, double Gain, double Pan);
