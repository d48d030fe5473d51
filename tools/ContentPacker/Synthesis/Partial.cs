namespace Zestova.ContentPacker.Synthesis;

/// <summary>One tone of a struck thing: pitch as a multiple of the lowest one, strength, and the seconds it rings.</summary>
internal readonly record struct Partial(double Ratio, double Gain, double Ring);
