namespace Zestova.Game.Events;

/// <summary>The weekly food festival: wins in a row lead to three boxes. The server says when there is one; it ends by this computer's clock.</summary>
public static class Festival
{
    internal const int FirstLevel = 25;

    /// <summary>Its name, as a term.</summary>
    internal const string Title = "FoodFest/Title";

    private static readonly string[] marks = [PlayerPrefKey.CLAIM_BOX_FOODFEST1, PlayerPrefKey.CLAIM_BOX_FOODFEST2, PlayerPrefKey.CLAIM_BOX_FOODFEST3];

    public static TimeSpan Left => GameSetting.OpenFoodFest == 0 ? TimeSpan.Zero : End.Left;

    // It ends within its week.
    internal static Deadline End => new(PlayerPrefKey.TIME_END_FOODFEST, Length: TimeSpan.FromDays(7));

    /// <summary>It runs, and the player has come far enough to take part.</summary>
    public static bool Counts => Left > TimeSpan.Zero && GameData.OnGetLevel(1) >= FirstLevel;

    public static int Score => DataUtils.GetInt(PlayerPrefKey.SCORE_FOODFEST);

    /// <summary>The score of the last box; it goes no further.</summary>
    public static int Most => Rules.Point3;

    public static IReadOnlyList<FestivalBox> Boxes =>
    [
        new(1, Rules.Point1, marks[0], Goods(Rules.TypeReward1, Rules.CountReward1)),
        new(2, Rules.Point2, marks[1], Goods(Rules.TypeReward2, Rules.CountReward2)),
        new(3, Rules.Point3, marks[2], Goods(Rules.TypeReward3, Rules.CountReward3)),
    ];

    /// <summary>Not all boxes were taken: it still has something to give.</summary>
    internal static bool HasBoxesLeft => Boxes.Any(static box => !box.IsTaken);

    /// <summary>A box was reached that the festival's screen hasn't shown yet.</summary>
    internal static bool HasNewBox => Reached > DataUtils.GetInt(PlayerPrefKey.SHOW_FOODFEST);

    /// <summary>Points that a lost shift costs.</summary>
    internal static int AtStake => Counts ? Score - Kept : 0;

    // What a lost shift leaves of the score: the points of the last box that was reached. The third one keeps all.
    private static int Kept => Score < Most ? Boxes.LastOrDefault(static box => box.IsReached)?.Points ?? 0 : Score;

    private static FoodFestData Rules => Table.FoodFest.Value;

    // The festival, its score, the boxes that were shown, and for each whether it was taken.
    private static string Standing
    {
        get => string.Join(',',
        [
            GameSetting.OpenFoodFest, Score, DataUtils.GetInt(PlayerPrefKey.SHOW_FOODFEST),
            .. marks.Select(static mark => DataUtils.HasKey(mark) ? 1 : 0),
        ]);
        set
        {
            var numbers = ConnectDB.Numbers(value);
            GameSetting.OpenFoodFest = numbers[0];
            DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, numbers[1]);
            DataUtils.SetInt(PlayerPrefKey.SHOW_FOODFEST, numbers[2]);
            foreach (var (mark, isTaken) in marks.Zip(numbers.Skip(3)))
            {
                if (isTaken == 0) DataUtils.DeleteKey(mark);
                else DataUtils.SetString(mark, "ok");
            }
        }
    }

    // Like a tournament's prizes: the table may come from outside.
    private static Prize[] Goods(string kinds, string amounts) => Array.FindAll(Prize.List(kinds, amounts), static prize => EventRewardInfo.IsPaid(prize.Kind));

    private static int Reached => Boxes.Count(static box => box.IsReached);

    /// <summary>The screen is open: it need not open by itself for what it shows.</summary>
    internal static void TellOfBoxes()
    {
        if (HasNewBox) DataUtils.SetInt(PlayerPrefKey.SHOW_FOODFEST, Reached);
    }

    /// <summary>Asks the server for this week's festival.</summary>
    /// <param name="failed">Called when there was no answer.</param>
    public static void Ask(Action? failed = null) => APIServerManager.SendPostAPI(new APIEventFoodFestInfo(), static reply =>
    {
        if (!reply.IsSucessRequest() || reply.eventTournamentInfos is not { id: > 0, status: not 0 } festival) return;
        // Its end goes into the save, and nothing but a time belongs there.
        if (GameSetting.TryParseExactFormat(festival.time_to, out _)) Begin(festival);
    }, failed);

    /// <summary>A won level brings a point. False when all are there.</summary>
    internal static bool AddScore()
    {
        if (Score >= Most || Boxes[2].IsTaken) return false;
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Score + 1);
        return true;
    }

    /// <summary>A lost shift takes its points, whether the festival still runs or not.</summary>
    internal static void FallBack()
    {
        if (Kept < Score) DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Kept);
    }

    /// <summary>Pays the boxes that were won and never opened when the festival has ended. The map shows them.</summary>
    internal static void PayForgotten()
    {
        if (End.IsAhead) return;
        foreach (var box in Boxes) Unseen.Add(box.Take(), package: box.Picture, from: Title);
    }

    // A new one waits until the last has ended and its boxes are paid. That one may come again: a wrong clock had brought another year's.
    private static void Begin(EventFoodFest festival)
    {
        if (GameSetting.OpenFoodFest == festival.id || End.IsAhead || Boxes.Any(static box => box is { IsReached: true, IsTaken: false })) return;
        var (now, last) = (Standing, DataUtils.GetString(PlayerPrefKey.LAST_FOODFEST));
        DataUtils.SetString(PlayerPrefKey.LAST_FOODFEST, now);
        Standing = last.StartsWith($"{festival.id},", StringComparison.Ordinal) ? last : $"{festival.id},0,0,0,0,0";
        DataUtils.SetString(PlayerPrefKey.TIME_END_FOODFEST, festival.time_to);
    }
}

/// <summary>One of the festival's boxes.</summary>
/// <param name="Points">The score that opens it.</param>
/// <param name="Mark">Where it is kept that it was taken.</param>
public sealed record FestivalBox(int Number, int Points, string Mark, IReadOnlyList<Prize> Prizes)
{
    public string Picture => $"festive/box-{Number}";

    public bool IsReached => Festival.Score >= Points;

    public bool IsTaken => DataUtils.HasKey(Mark);

    /// <summary>Pays it, once, and says what was paid.</summary>
    public IReadOnlyList<Prize> Take()
    {
        if (!IsReached || IsTaken) return [];
        DataUtils.SetString(Mark, "ok");
        return Rewards.Grant(Prizes, "Reward_missionBig");
    }
}
