namespace Zestova.Game.Data;

/// <summary>Marks of one step or level of the season: <see cref="DataSeasonPassKey.change_key"/> says which.</summary>
public static class DataSeasonPassNames
{
    private static string Marked(DataSeasonPass data, string mark) => data.GetString(mark + DataSeasonPassKey.change_key, "");

    private static void Mark(DataSeasonPass data, string mark, string value) => data.SetString(mark + DataSeasonPassKey.change_key, value);

    extension(DataSeasonPass data)
    {
        // "CLAIMED" once the reward of that step is taken.
        public string SSP_CLAIM_BUY { get => Marked(data, "SSP_CLAIM_BUY"); set => Mark(data, "SSP_CLAIM_BUY", value); }

        public string SSP_CLAIM_FREE { get => Marked(data, "SSP_CLAIM_FREE"); set => Mark(data, "SSP_CLAIM_FREE", value); }

        // "OK" once that level and star was played, won or lost for the first or the second time.
        public string SSP_FIRST_PLAY_LEVEL { get => Marked(data, "SSP_FIRST_PLAY_LEVEL"); set => Mark(data, "SSP_FIRST_PLAY_LEVEL", value); }

        public string SSP_SECOND_PLAYER_LEVEL { get => Marked(data, "SSP_SECOND_PLAYER_LEVEL"); set => Mark(data, "SSP_SECOND_PLAYER_LEVEL", value); }

        public string SSP_WIN_FIRST { get => Marked(data, "SSP_WIN_FIRST"); set => Mark(data, "SSP_WIN_FIRST", value); }

        public string SSP_LOSE_FIRST { get => Marked(data, "SSP_LOSE_FIRST"); set => Mark(data, "SSP_LOSE_FIRST", value); }

        public string SSP_WIN_SECOND { get => Marked(data, "SSP_WIN_SECOND"); set => Mark(data, "SSP_WIN_SECOND", value); }

        public string SSP_LOSE_SECOND { get => Marked(data, "SSP_LOSE_SECOND"); set => Mark(data, "SSP_LOSE_SECOND", value); }
    }
}

/// <summary>
/// The step or level that the next access is about; set before each. A step is "_" and its number; a level is
/// the world, "_", its number and its star stage (4 for an extra level).
/// </summary>
public static class DataSeasonPassKey
{
    public static string change_key = "";
}
