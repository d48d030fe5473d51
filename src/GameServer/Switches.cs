namespace Zestova.GameServer;

/// <summary>
/// What a program was started with. The text that explains its switches is also the list of those it knows: "--port NUMBER  where it listens",
/// with two blanks before the explanation. The word after a switch says what may follow: NUMBER, ADDRESS, one of "gl|memory", or any text.
/// </summary>
public sealed class Switches
{
    private readonly Dictionary<string, string> given = [];

    private Switches() { }

    /// <exception cref="FormatException">One sentence for whoever has mistyped, with all switches.</exception>
    public static Switches Read(string[] args, string help)
    {
        var switches = new Switches();
        var known = help.Split('\n').Select(static line => line.Trim()).Where(static line => line.StartsWith("--", StringComparison.Ordinal))
            .Select(static line => line.Split("  ")[0].Split(' ')).ToDictionary(static words => words[0], static words => words.ElementAtOrDefault(1) ?? "");
        for (var i = 0; i < args.Length; i++)
        {
            var name = args[i];
            if (name is "--help" or "-h") switches.given["--help"] = "";
            else if (!known.TryGetValue(name, out var kind)) throw Wrong($"There is no switch \"{name}\".");
            else if (kind.Length == 0) switches.given[name] = "";
            else if (i + 1 == args.Length || known.ContainsKey(args[i + 1])) throw Wrong($"{name} needs {kind}.");
            else if (!Fits(args[++i], kind)) throw Wrong($"{name} needs {kind}, not \"{args[i]}\".");
            else switches.given[name] = args[i];
        }
        return switches;

        FormatException Wrong(string what) => new($"{what}\n\n{help}");
    }

    /// <summary>Whoever asks for help gets the explaining text, and no game.</summary>
    public bool WantsHelp => Has("--help");

    public bool Has(string name) => given.ContainsKey(name);

    public string? Text(string name) => given.GetValueOrDefault(name);

    public int Number(string name, int other) => Text(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : other;

    // No switch takes more than a port may have.
    private static bool Fits(string value, string kind) => kind switch
    {
        "NUMBER" => ushort.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out _),
        _ when kind.Contains('|') => kind.Split('|').Contains(value),
        // "5080" alone would be the computer with that number.
        "ADDRESS" => !value.All(char.IsAsciiDigit)
            && Uri.TryCreate(value.Contains("://", StringComparison.Ordinal) ? value : "http://" + value, UriKind.Absolute, out var address)
            && address.Scheme is ("http" or "https"),
        _ => value.Length > 0,
    };
}
