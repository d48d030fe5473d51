using System.Globalization;
using System.Text;

namespace Zestova.Game.Social;

/// <summary>A text as its reader understands it: small letters, "o" for "0", nothing invisible, stretched letters as one or as two.</summary>
internal sealed class FoldedText
{
    private readonly string text, letters;
    private readonly List<int> places = [];

    public FoldedText(string text, int stretched)
    {
        this.text = text;
        var folded = new StringBuilder();
        for (var (i, run) = (0, 0); i < text.Length; i += run)
        {
            var letter = Letter(text[i]);
            for (run = 1; i + run < text.Length && Letter(text[i + run]) == letter;) run++;
            for (var kept = 0; letter != default && kept < (run > 2 ? stretched : run); kept++)
            {
                folded.Append(letter);
                places.Add(i + kept);
            }
        }
        places.Add(text.Length);
        letters = folded.ToString();
    }

    /// <summary>Where a word stands in the text as it was written.</summary>
    public IEnumerable<(int Start, int End)> Find(BadWord word)
    {
        for (var at = letters.IndexOf(word.Text, StringComparison.Ordinal); at >= 0; at = letters.IndexOf(word.Text, at + 1, StringComparison.Ordinal))
        {
            var end = at + word.Text.Length;
            if (!word.IsOpenBefore && at > 0 && IsInWord(letters[at - 1])) continue;
            if (!word.IsOpenBehind && end < letters.Length && IsInWord(letters[end])) continue;
            // A number is no word, whatever it looks like.
            if (text.AsSpan(places[at], places[end] - places[at]).ContainsAnyExceptInRange('0', '9')) yield return (places[at], places[end]);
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
