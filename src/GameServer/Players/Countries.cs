namespace Zestova.GameServer.Players;

/// <summary>Countries by the names that rankings compare.</summary>
internal static class Countries
{
    private const string Usual = "United States";

    public static readonly Dictionary<string, string> Names = new()
    {
        ["US"] = Usual, ["CA"] = "Canada", ["MX"] = "Mexico", ["BR"] = "Brazil", ["AR"] = "Argentina", ["CL"] = "Chile", ["CO"] = "Colombia", ["PE"] = "Peru",
        ["GB"] = "United Kingdom", ["IE"] = "Ireland", ["DE"] = "Germany", ["AT"] = "Austria", ["CH"] = "Switzerland", ["FR"] = "France", ["BE"] = "Belgium",
        ["NL"] = "Netherlands", ["LU"] = "Luxembourg", ["ES"] = "Spain", ["PT"] = "Portugal", ["IT"] = "Italy", ["GR"] = "Greece", ["DK"] = "Denmark",
        ["SE"] = "Sweden", ["NO"] = "Norway", ["FI"] = "Finland", ["IS"] = "Iceland", ["PL"] = "Poland", ["CZ"] = "Czechia", ["SK"] = "Slovakia",
        ["HU"] = "Hungary", ["RO"] = "Romania", ["BG"] = "Bulgaria", ["HR"] = "Croatia", ["RS"] = "Serbia", ["UA"] = "Ukraine", ["RU"] = "Russia",
        ["TR"] = "Turkey", ["EG"] = "Egypt", ["MA"] = "Morocco", ["NG"] = "Nigeria", ["KE"] = "Kenya", ["ZA"] = "South Africa", ["IL"] = "Israel",
        ["SA"] = "Saudi Arabia", ["AE"] = "United Arab Emirates", ["IN"] = "India", ["PK"] = "Pakistan", ["BD"] = "Bangladesh", ["LK"] = "Sri Lanka",
        ["CN"] = "China", ["TW"] = "Taiwan", ["HK"] = "Hong Kong", ["JP"] = "Japan", ["KR"] = "South Korea", ["VN"] = "Vietnam", ["TH"] = "Thailand",
        ["MY"] = "Malaysia", ["SG"] = "Singapore", ["ID"] = "Indonesia", ["PH"] = "Philippines", ["AU"] = "Australia", ["NZ"] = "New Zealand",
    };

    public static string Known(string? name) => name is not null && Names.ContainsValue(name) ? name : Usual;
}
