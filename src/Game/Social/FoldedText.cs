using System.Globalization;
using System.Text;

namespace Zestova.Game.Social;

/// <summary>A text as its reader understands it: small letters, "o" for "0", nothing invisible, each stretched letter as one or as two.</summary>
internal sealed class FoldedText
{
    // "Heeey" has the letters "hey", which stand there 1, 3 and 1 times, and begin at 0, 1 and 4. The last place is the text's end.
    private readonly string text, letters;
    private readonly List<int> times = [], places = [];

    public FoldedText(string text)
    {
        this.text = text;
        var folded = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            var letter = Letter(text[i]);
            if (letter == default) continue;
            if (folded.Length > 0 && folded[^1] == letter)
            {
                times[^1]++;
                continue;
            }
            folded.Append(letter);
            times.Add(1);
            places.Add(i);
        }
        places.Add(text.Length);
        letters = folded.ToString();
    }

    /// <summary>Where a word stands in the text as it was written.</summary>
    public IEnumerable<(int Start, int End)> Find(BadWord word)
    {
        var sought = word.Folded;
        for (var at = -1; (at = letters.IndexOf(sought.letters, at + 1, StringComparison.Ordinal)) >= 0;)
        {
            var end = at + sought.letters.Length;
            if (!word.IsOpenBefore && at > 0 && IsInWord(letters[at - 1])) continue;
            if (!word.IsOpenBehind && end < letters.Length && IsInWord(letters[end])) continue;
            if (!Enumerable.Range(at, sought.letters.Length).All(IsMeant)) continue;
            // A number is no word, whatever it looks like.
            if (text.AsSpan(places[at], places[end] - places[at]).ContainsAnyExceptInRange('0', '9')) yield return (places[at], places[end]);

            // Up to two of a letter are just that, more are stretched. At an open end others may follow, also the same letter.
            bool IsMeant(int i) => times[i] > 2 || times[i] == sought.times[i - at]
                || (times[i] > sought.times[i - at] && ((word.IsOpenBefore && i == at) || (word.IsOpenBehind && i == end - 1)));
        }
    }

    private static char Letter(char letter) => char.ToLowerInvariant(letter) switch
    {
        '0' => 'o',
        '1' => 'i',
        '3' => 'e',
        '4' or '@' => 'a',
        '5' or '$' => 's',
        var other => char.GetUnicodeCategory(other) == UnicodeCategory.Format ? default : other,
    };

    private static bool IsInWord(char letter) =>
        char.IsLetterOrDigit(letter)
        || char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;
}
