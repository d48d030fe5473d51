namespace Zestova.GameServer.Simulated;

/// <summary>How simulated players of a country are called and what they say (people.json).</summary>
internal sealed record People(string? Country, string Hello, string Thanks, string[] Teams, string[] Names)
{
    private static readonly Lazy<Book> all = new(static () =>
    {
        using var file = typeof(People).Assembly.GetManifestResourceStream("people.json")!;
        return JsonSerializer.Deserialize<Book>(file, JsonSerializerOptions.Web)!;
    });

    /// <summary>Those of the countries that are there from the beginning.</summary>
    public static People[] Home => all.Value.Home;

    public static string[] Greetings => [.. Home.Append(all.Value.Elsewhere).Select(static people => people.Hello)];

    /// <summary>Of a country without names of its own: names that work anywhere.</summary>
    public static People Of(string country) => Home.FirstOrDefault(people => people.Country == country) ?? all.Value.Elsewhere;

    private sealed record Book(People[] Home, People Elsewhere);
}
