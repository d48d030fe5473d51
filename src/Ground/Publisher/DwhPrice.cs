using System.Globalization;

namespace Zestova.Game.Publisher;

/// <summary>Prices come as stores write them, "1,99 €"; the record wants "1.99".</summary>
internal static class DwhPrice
{
    /// <summary>A price that can't be read stays as it is.</summary>
    public static string Format(string price, string currencyCode)
    {
        var text = string.Concat(price.Select(static letter => letter switch
        {
            '.' or ',' => letter.ToString(),
            '\u066B' => ".",
            _ when char.IsNumber(letter) => char.GetNumericValue(letter).ToString(CultureInfo.InvariantCulture),
            _ => "",
        })).Trim('.', ',');
        var marks = text.Count(static letter => letter is '.' or ',');
        if (marks == 1 && text.Length >= 4 && text[^3] is ('.' or ',')) return text.Replace(',', '.');
        // What is left are marks between thousands, and whole amounts.
        return decimal.TryParse(text.Replace(".", "", StringComparison.Ordinal).Replace(",", "", StringComparison.Ordinal), NumberStyles.None, CultureInfo.InvariantCulture, out var whole)
            ? (marks > 1 && text[^3] is ('.' or ',') ? whole / 100 : whole).ToString("0.00", CultureInfo.InvariantCulture)
            : price;
    }
}
