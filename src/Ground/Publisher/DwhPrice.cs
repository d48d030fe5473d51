using System.Globalization;

namespace Zestova.Game.Publisher;

/// <summary>Prices come as plain numbers or as stores write them, "1,99 €"; the record wants "1.99".</summary>
internal static class DwhPrice
{
    /// <summary>A price that can't be read stays as it is.</summary>
    public static string Format(string price)
    {
        if (decimal.TryParse(price, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var read)) return Write(read);
        var text = string.Concat(price.Select(static letter => letter switch
        {
            '.' or ',' => letter.ToString(),
            '\u066B' => ".",
            _ when char.IsNumber(letter) => char.GetNumericValue(letter).ToString(CultureInfo.InvariantCulture),
            _ => "",
        })).Trim('.', ',');
        // Three digits behind a mark are thousands.
        var mark = text.LastIndexOfAny(['.', ',']);
        if (mark < 0 || mark < text.Length - 3) mark = text.Length;
        var (whole, part) = (string.Concat(text[..mark].Split('.', ',')), text[mark..].Replace(',', '.'));
        return decimal.TryParse(whole + part, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out read) ? Write(read) : price;

        static string Write(decimal price) => price.ToString("0.00", CultureInfo.InvariantCulture);
    }
}
