namespace Zestova.ContentPacker.Synthesis;

internal static class Instruments
{
    // Longer than any recording: what is struck rings until it ends.
    private const double Ringing = 9;

    public static readonly Dictionary<string, Instrument> All = new Instrument[]
    {
        // Bars, bells and keys
        new("marimba", Ringing), new("xylophone", Ringing), new("vibraphone", 0.25), new("glockenspiel", 0.5), new("celesta", 0.3),
        new("piano", 0.14),

        // Plucked strings
        new("ukulele", 0.15, 67, 60, 64, 69), new("guitar", 0.16, 50, 55, 59, 64), new("mandolin", 0.12, 55, 62, 69, 76),
        new("twang", 0.10, 50, 55, 59, 64), new("harp", 0.7), new("bass", 0.09),

        // Wind, reeds and bows
        new("whistle", 0.07), new("flute", 0.08), new("clarinet", 0.06), new("horn", 0.07), new("tuba", 0.06),
        new("concertina", 0.05), new("accordion", 0.06), new("musette", 0.06), new("fiddle", 0.09),

        // Percussion
        new("kick", Ringing), new("stomp", Ringing), new("cajon", Ringing), new("slap", Ringing), new("brush", Ringing), new("swish", Ringing),
        new("shaker", Ringing), new("hat", Ringing), new("tambourine", Ringing), new("clap", Ringing), new("rim", Ringing), new("castanets", Ringing),
    }.ToDictionary(static instrument => instrument.Name);
}
