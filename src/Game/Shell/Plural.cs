namespace Zestova.Game.Shell;

/// <summary>Which form of a word goes with a number: the texts write them as <c>{0} (card|cards)</c>.</summary>
public static class Plural
{
    /// <summary>How many forms a language has. Where it is one, the texts simply say the word.</summary>
    public static int Forms(string language) => language switch
    {
        "Russian" => 3,
        "English" or "French" or "German" or "Spanish" or "Italian" => 2,
        _ => 1,
    };

    /// <summary>The form for a number, counted from 0.</summary>
    public static int Form(string language, long number) => language switch
    {
        "Russian" when number % 10 == 1 && number % 100 != 11 => 0,
        "Russian" => number % 10 is >= 2 and <= 4 && number % 100 is < 12 or > 14 ? 1 : 2,
        "French" => number < 2 ? 0 : 1,
        _ => number == 1 ? 0 : 1,
    };
}
