namespace Zestova.Game.Events;

/// <summary>The first try at a star brings most season points, the second one less. Then, or once it is won, the star is spent.</summary>
internal enum Try { First, Second, Spent }

/// <summary>What the season remembers of the tries at one star of a level.</summary>
/// <param name="About">Which one: the world, the level, and the stars that it had before; 4 for an extra level.</param>
internal sealed record SeasonStar(string About)
{
    // Each is "OK" or empty.
    private const string Begun = "SSP_FIRST_PLAY_LEVEL", Won = "SSP_WIN_FIRST", Lost = "SSP_LOSE_FIRST";
    private const string BegunAgain = "SSP_SECOND_PLAYER_LEVEL", WonAgain = "SSP_WIN_SECOND", LostAgain = "SSP_LOSE_SECOND";

    /// <summary>The star that the chosen level is played for.</summary>
    public static SeasonStar Chosen => new($"{GameSetting.IDWorldMap}_{GameSetting.Num_Levels}{GameSetting.Tier_Level}");

    /// <summary>The try that the next shift is.</summary>
    public Try Next => Has(Won) || Has(WonAgain) || Has(LostAgain) ? Try.Spent : Has(Begun) ? Try.Second : Try.First;

    /// <summary>The try that the running shift is.</summary>
    public Try Now => Has(BegunAgain) ? Has(WonAgain) || Has(LostAgain) ? Try.Spent : Try.Second : Has(Won) ? Try.Spent : Try.First;

    private static DataSeasonPass Pass => DataManager.GetDataModel().dataSeasonPass;

    public void Begin()
    {
        if (!Has(Begun)) Mark(Begun);
        else if (!Has(Won)) Mark(BegunAgain);
    }

    /// <summary>The running shift has ended. Says which try it was.</summary>
    public Try End(bool isWon)
    {
        var ended = Now;
        if (ended == Try.First) Mark(isWon ? Won : Lost);
        if (ended == Try.Second) Mark(isWon ? WonAgain : LostAgain);
        return ended;
    }

    /// <summary>The next try is the first one again.</summary>
    public void Forget()
    {
        foreach (var mark in (string[])[WonAgain, Won, BegunAgain, LostAgain, Lost, Begun]) Mark(mark, "");
    }

    private bool Has(string mark) => Pass.GetString(mark + About, "") == "OK";

    private void Mark(string mark, string value = "OK") => Pass.SetString(mark + About, value);
}
