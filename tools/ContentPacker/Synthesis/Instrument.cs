namespace Zestova.ContentPacker.Synthesis;

/// <summary>One note as an instrument gets it. <c>From</c> is the pitch the player comes from.</summary>
internal readonly record struct Stroke(double Hertz, double From, double Seconds, double Force, uint Seed);

/// <summary>
/// An instrument: how it plays a note, how many seconds a note still sounds when the player lets go (0: the note
/// ends by itself, as a breath does), and, if it has strings to strum, the keys of the open ones.
/// </summary>
internal sealed record Instrument(Func<Stroke, float[]> Play, double LetGo, params int[] Strings);
