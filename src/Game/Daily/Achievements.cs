namespace Zestova.Game.Daily;

/// <summary>
/// What counts towards which kind of achievement. What is no more than a number is counted where it happens, with
/// <see cref="DataAchievement.AddScoreAchiment"/>: gems in the currency store, upgrades in the kitchen.
/// </summary>
public static class Achievements
{
    /// <summary>Kinds that are counted where they happen.</summary>
    public const int Likes = 2, ServedGuests = 3, Dishes = 24;

    internal const int LevelsOfWorld1 = 23;

    private const int Days = 1;

    // By the length of the combo, from the first that pays.
    private static readonly int[] combos = [4, 5, 6, 18, 19, 20];

    private static DataAchievement Store => DataManager.GetDataAchievement();

    /// <summary>A level was won in the current restaurant.</summary>
    public static void CountWin()
    {
        if (Restaurant.Of(GameSetting.IDRestaurant) is { } at) Store.AddScoreAchiment(at.WinAchievement, 1);
    }

    /// <summary>A combo has become this long: call it for each length that is reached.</summary>
    public static void CountCombo(int length)
    {
        if (combos.ElementAtOrDefault(length - TableCoinCombo.First) is > 0 and var type) Store.AddScoreAchiment(type, 1);
    }

    /// <summary>The map was opened, or is open at midnight: each day counts once.</summary>
    public static void CountDay()
    {
        var last = DataUtils.GetString(PlayerPrefKey.TIME_PLAY);
        var days = GameSetting.DaysSince(last);
        if (days == 0) return;
        // A last day that lies ahead comes from a wrong clock, and was counted.
        if (days > 0 || last.Length == 0) Store.AddScoreAchiment(Days, 1);
        DataUtils.SetString(PlayerPrefKey.TIME_PLAY, GameSetting.ConvertTimeToString(App.Clock.Now));
    }

    /// <summary>Sets how far the player has come in world 1; its last level counts from the moment it is reached.</summary>
    public static void CountProgress()
    {
        var level = GameData.OnGetLevel(1);
        var done = level == GameData.TotalLevels(1) ? level : Math.Max(0, level - 1);
        if (done != Store.GetScoreAchiment(LevelsOfWorld1)) Store.SetScoreAchiment(LevelsOfWorld1, done);
    }

    /// <summary>All kinds: those that can be claimed first, then the nearest to their goal, complete ones last.</summary>
    public static List<AchievementObj> List() =>
    [
        .. Table.Achievement.Value.OrderBy(static row => row.Key)
            .Select(static row => new AchievementObj(row.Key, row.Value, Store.GetScoreAchiment(row.Key), Store.GetLevelDoneAchiment(row.Key)))
            .OrderByDescending(static achievement => achievement.percentDone),
    ];

    /// <summary>Pays the next tier of a kind, if its goal was reached.</summary>
    /// <returns>What was paid.</returns>
    public static IReadOnlyList<Prize> Claim(int type)
    {
        if (List().Find(achievement => achievement.archivnetType == type) is not { percentDone: >= 1 } ready) return [];
        Store.SetLevelDoneAchiment(type, ready.levelDone + 1);
        return Rewards.Grant([(REWARD_TYPE.Gems, ready.Reward)], new("Reward_Achievement") { Money = "Achievement", Item = "Reward_Achievement" });
    }

    /// <summary>Whether a tier can be claimed that the player wasn't told of.</summary>
    public static bool HasNews => News is not null;

    /// <summary>Notes that the player is told of all tiers that were reached.</summary>
    /// <returns>The first new one that can be claimed: its kind, its name, empty when there is none, and its tier.</returns>
    public static (int Type, string Name, int Tier) Tell()
    {
        var news = News;
        foreach (var achievement in List().FindAll(static achievement => achievement.Reached > Told(achievement)))
        {
            DataUtils.SetInt(PlayerPrefKey.ShowAchievementNum + achievement.archivnetType, achievement.Reached);
        }
        return news is null ? (0, "", 0) : (news.archivnetType, news.NameOf(news.levelDone + 1), news.levelDone + 1);
    }

    private static AchievementObj? News => List().Find(static achievement => achievement.percentDone >= 1 && achievement.levelDone >= Told(achievement));

    private static int Told(AchievementObj achievement) => DataUtils.GetInt(PlayerPrefKey.ShowAchievementNum + achievement.archivnetType);
}
