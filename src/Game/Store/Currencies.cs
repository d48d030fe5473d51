namespace Zestova.Game.Store;

/// <summary>How a price is written: "$4.99", "€1,000", "¥120".</summary>
public static class Currencies
{
    /// <summary>Signs with the currencies that use them. Most Arabic ones end in a right-to-left mark.</summary>
    private static readonly Dictionary<string, string> symbols = new (string Symbol, string Codes)[]
    {
        ("$", "ARS AUD BND CAD CLP COP MXN NZD SGD USD"),
        ("£", "GBP"), ("¥", "CNY JPY"), ("€", "EUR"), ("₩", "KRW"), ("₫", "VND"), ("₹", "INR"),
        ("฿", "THB"), ("₪", "ILS"), ("₮", "MNT"), ("₴", "UAH"), ("₭", "LAK"), ("৳", "BDT"),
        ("R$", "BRL"), ("HK$", "HKD"), ("NT$", "TWD"), ("BZ$", "BZD"), ("RD$", "DOP"),
        ("J$", "JMD"), ("C$", "NIO"), ("TT$", "TTD"), ("$b", "BOB"), ("$U", "UYU"),
        ("р.", "BYR RUB"), ("лв.", "BGN"), ("сўм", "UZS"), ("сом", "KGS"), ("Т", "KZT"), ("т.р.", "TJS"),
        ("ден.", "MKD"), ("Дин.", "CSD RSD"), ("КМ", "BAM"), ("Lari", "GEL"), ("դր.", "AMD"), ("ман.", "AZN"),
        ("kr", "DKK NOK SEK"), ("kr.", "ISK"), ("kn", "HRK"), ("kr ", "EEK"), ("Kč", "CZK"), ("zł", "PLN"), ("Ft", "HUF"),
        ("lei", "RON"), ("Lek", "ALL"), ("Lt", "LTL"), ("Ls", "LVL"), ("TL", "TRY"), ("m.", "TMT"),
        ("fr.", "CHF"), ("Rp", "IDR"), ("RM", "MYR"), ("PhP", "PHP"), ("Rs", "PKR"), ("රු.", "LKR"), ("रु", "NPR"),
        ("៛", "KHR"), ("ރ.", "MVR"), ("؋ ", "AFN"), ("S", "KES"), ("R", "ZAR"), ("Z$", "ZWL"),
        ("Q", "GTQ"), ("L.", "HNL"), ("₡", "CRC"), ("B/.", "PAB"), ("S/.", "PEN"), ("Gs", "PYG"), ("Bs. F.", "VEF"),
        ("د.إ.\u200F", "AED"), ("د.ب.\u200F ", "BHD"), ("ج.م.\u200F ", "EGP"), ("د.ع.\u200F ", "IQD"), ("ريال ", "IRR"),
        ("د.ا.\u200F ", "JOD"), ("د.ك.\u200F ", "KWD"), ("ل.ل.\u200F ", "LBP"), ("د.ل.\u200F ", "LYD"),
        ("د.م.\u200F ", "MAD"), ("ر.ع.\u200F ", "OMR"), ("ر.ق.\u200F ", "QAR"), ("ر.س.\u200F ", "SAR"),
        ("ل.س.\u200F ", "SYP"), ("د.ت.\u200F ", "TND"), ("ر.ي.\u200F ", "YER"),
        ("DZD", "DZD"), ("ETB", "ETB"), ("MOP", "MOP"), ("RWF", "RWF"), ("XOF", "XOF"),
    }.SelectMany(static row => row.Codes.Split(' ').Select(code => (code, row.Symbol))).ToDictionary();

    /// <summary>A currency's sign; its code where it has none.</summary>
    public static string GetCurrencySymbol(string code) => symbols.GetValueOrDefault(code, code);

    /// <summary>Cents are left out where there are none.</summary>
    public static string Label(decimal price, string code) =>
        GetCurrencySymbol(code) + price.ToString(price == decimal.Truncate(price) ? "#,##0" : "#,##0.00");
}
