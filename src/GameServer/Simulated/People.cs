namespace Zestova.GameServer.Simulated;

/// <summary>How simulated players of a country are called and what they say (people.json).</summary>
internal sealed record People(string Country, string Hello, string Thanks, string[] Teams, string[] Names)
{
    private static readonly Lazy<(People[] Home, People Elsewhere)> all = new(static () =>
    {
        using var file = typeof(People).Assembly.GetManifestResourceStream("people.json")!;
        using var book = JsonDocument.Parse(file);
        return ([.. book.RootElement.GetProperty("home").EnumerateArray().Select(Read)], Read(book.RootElement.GetProperty("elsewhere")));
    });

    /// <summary>Those of the countries that are there from the beginning.</summary>
    public static People[] Home => all.Value.Home;

    public static string[] Greetings => [.. Home.Append(all.Value.Elsewhere).Select(static people => people.Hello)];

    /// <summary>Of a country without names of its own: names that work anywhere.</summary>
    public static People Of(string country) => Home.FirstOrDefault(people => people.Country == country) ?? all.Value.Elsewhere;

    private static People Read(JsonElement people) =>
        new(Text(people, "country"), Text(people, "hello"), Text(people, "thanks"), Texts(people, "teams"), Texts(people, "names"));

    private static string Text(JsonElement people, string name) => people.GetProperty(name).GetString()!;

    private static string[] Texts(JsonElement people, string name) => [.. people.GetProperty(name).EnumerateArray().Select(static text => text.GetString()!)];
}
