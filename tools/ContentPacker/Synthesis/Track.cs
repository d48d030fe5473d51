namespace Zestova.ContentPacker.Synthesis;

/// <summary>Who plays a line, how loud beside the others (dB), where, and from which key upwards its chord steps lie.</summary>
internal sealed record Track(string Play, double Level = 0, double Pan = 0, double Room = 0.2, string Around = "C4");

/// <summary>Some keys struck together. Beats count quarters from the start of the piece, not yet swung.</summary>
internal readonly record struct Note(string Track, double Beat, double Beats, int[] Keys, double Force, char Mark, string Place);
