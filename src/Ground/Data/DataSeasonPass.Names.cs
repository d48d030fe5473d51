namespace Zestova.Game.Data;

/// <summary>Marks of one step or level, as others know them: <see cref="DataSeasonPassKey.change_key"/> says which. The game names it with each.</summary>
public sealed partial class DataSeasonPass
{
    // "CLAIMED" once the reward of that step is taken.
    public string SSP_CLAIM_BUY { get => Marked("SSP_CLAIM_BUY"); set => Mark("SSP_CLAIM_BUY", value); }

    public string SSP_CLAIM_FREE { get => Marked("SSP_CLAIM_FREE"); set => Mark("SSP_CLAIM_FREE", value); }

    // "OK" once that level and star was played, won or lost for the first or the second time.
    public string SSP_FIRST_PLAY_LEVEL { get => Marked("SSP_FIRST_PLAY_LEVEL"); set => Mark("SSP_FIRST_PLAY_LEVEL", value); }

    public string SSP_SECOND_PLAYER_LEVEL { get => Marked("SSP_SECOND_PLAYER_LEVEL"); set => Mark("SSP_SECOND_PLAYER_LEVEL", value); }

    public string SSP_WIN_FIRST { get => Marked("SSP_WIN_FIRST"); set => Mark("SSP_WIN_FIRST", value); }

    public string SSP_LOSE_FIRST { get => Marked("SSP_LOSE_FIRST"); set => Mark("SSP_LOSE_FIRST", value); }

    public string SSP_WIN_SECOND { get => Marked("SSP_WIN_SECOND"); set => Mark("SSP_WIN_SECOND", value); }

    public string SSP_LOSE_SECOND { get => Marked("SSP_LOSE_SECOND"); set => Mark("SSP_LOSE_SECOND", value); }

    private string Marked(string mark) => GetString(mark + DataSeasonPassKey.change_key, "");

    private void Mark(string mark, string value) => SetString(mark + DataSeasonPassKey.change_key, value);
}

/// <summary>
/// The step or level that the next access is about; set before each. A step is "_" and its number; a level is
/// the world, "_", its number and its star stage (4 for an extra level).
/// </summary>
public static class DataSeasonPassKey
{
    public static string change_key = "";
}
