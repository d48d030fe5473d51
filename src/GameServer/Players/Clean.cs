namespace Zestova.GameServer.Players;

/// <summary>What players write, as others get to see it. Nothing is escaped: no screen looks for marks in it.</summary>
internal static class Clean
{
    // They join and part letters in some scripts and faces; at the ends they would only be invisible.
    private const char NonJoiner = '\u200C', Joiner = '\u200D';

    /// <summary>Without what can't be seen; every run of blanks and line ends is one blank.</summary>
    public static string Text(string text, int most)
    {
        var clean = new StringBuilder(Math.Min(text.Length, most));
        foreach (var letter in text.EnumerateRunes())
        {
            if (Rune.IsWhiteSpace(letter))
            {
                if (clean.Length > 0 && clean[^1] != ' ') clean.Append(' ');
            }
            else if (IsSeen(letter))
            {
                if (clean.Length + letter.Utf16SequenceLength > most) break;
                clean.Append(letter);
            }
        }
        return clean.ToString().Trim(' ', NonJoiner, Joiner);
    }

    private static bool IsSeen(Rune letter) => letter.Value is NonJoiner or Joiner || (letter != Rune.ReplacementChar && Rune.GetUnicodeCategory(letter)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned));
}
