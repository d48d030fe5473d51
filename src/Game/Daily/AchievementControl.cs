namespace Zestova.Game.Daily;

/// <summary>All achievements: those that pay something first, then the nearest to their goal.</summary>
[Template("Prefabs/UIAchievements")]
public sealed class AchievementControl : UIPopup
{
    private const float Away = 1020, Seconds = 0.35f, TimeToSeeIt = 1;

    private readonly LongList scrollAchievement;
    private readonly HashSet<int> claimed = [];
    private List<AchievementObj> rows = Achievements.List();

    public AchievementControl() =>
        scrollAchievement = new LongList(1016, 486, AchievementItem.Space,
            () => new AchievementItem(ClickBtnClaim), (row, index) => ((AchievementItem)row).InitData(rows[index]))
        {
            X = -13,
            Y = -8,
        };

    public static AchievementControl? Instance => Newest<AchievementControl>();

    protected override void OnClose()
    {
        if (BoxReward2020.Instance is not null) return;
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAchivement, "Ads inter Achivement");
    }

    /// <summary>Scrolls from the top until a kind is in sight: many others may wait before it.</summary>
    public void Look(int type)
    {
        var end = (rows.FindIndex(achievement => achievement.archivnetType == type) + 1) * AchievementItem.Space;
        scrollAchievement.View.Offset = MathF.Max(0, end - scrollAchievement.Height);
    }

    protected override Counters Above => Counters.None;

    private AchievementItem? RowOf(int type) => scrollAchievement.FindAll<AchievementItem>().FirstOrDefault(row => row.IsActive && row.archivnetType == type);

    protected override void Created()
    {
        base.Created();
        // What is in the list now is no news afterwards.
        _ = Achievements.Tell();
        Follow(static () => DataUtils.GetString(PlayerPrefKey.TIME_PLAY), _ => ShowAll());
    }

    protected override Node Build() => new Panel(Texts.Of("Achievement/Title"), Close)
    {
        Children = { scrollAchievement, new ScrollBar(scrollAchievement) },
    };

    private void ClickBtnClaim(AchievementItem row)
    {
        if (BoxReward2020.Instance is not null || Achievements.Claim(row.archivnetType) is not { Count: > 0 } paid) return;
        var type = row.archivnetType;
        claimed.Add(type);
        Cancel(Leave);
        AudioManage.instance.PlayIapSound();
        BoxReward2020.Show(paid, () => Renew(type));
    }

    // When it opens, and at midnight: a day played counts, too.
    private void ShowAll()
    {
        Recount();
        scrollAchievement.Count = rows.Count;
    }

    // Each row as it is now, in its place.
    private void Recount()
    {
        var sorted = Achievements.List();
        rows = rows.ConvertAll(old => sorted.Find(achievement => achievement.archivnetType == old.archivnetType)!);
    }

    // The row comes back with its next tier, or turns complete in its place.
    private void Renew(int type)
    {
        if (IsDestroyed) return;
        // What was just paid may have brought others nearer to theirs.
        Recount();
        if (rows.Exists(achievement => achievement.archivnetType == type && achievement.IsComplete))
        {
            scrollAchievement.Count = rows.Count;
            After(TimeToSeeIt, Leave);
            return;
        }
        var row = RowOf(type);
        row?.MoveXTo(-Away, Seconds).Ease(Ease.InQuad).Then(() =>
        {
            scrollAchievement.Count = rows.Count;
            row.X = Away;
            row.MoveXTo(0, Seconds);
        });
        After((2 * Seconds) + TimeToSeeIt, Leave);
    }

    // What was claimed makes way for those that can be claimed, and what is complete for all others.
    private void Leave()
    {
        AchievementItem?[] leaving = [.. claimed.Where(MakesWay).Select(RowOf)];
        claimed.Clear();
        if (leaving.Length == 0) return;
        var sorted = Achievements.List();
        foreach (var row in leaving) row?.ScaleTo(0, 0.5f);
        After(0.5f, () =>
        {
            foreach (var row in leaving.OfType<AchievementItem>())
            {
                row.StopMotion();
                row.Zoom = 1;
            }
            rows = sorted;
            scrollAchievement.Count = rows.Count;
        });
    }

    private bool MakesWay(int type)
    {
        var place = rows.FindIndex(achievement => achievement.archivnetType == type);
        return rows[place].IsComplete || (rows[place].percentDone < 1 && rows.Skip(place).Any(static achievement => achievement.percentDone >= 1));
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        var store = DataManager.GetDataAchievement();
        foreach (var (type, score, done) in ((int, int, int)[])[(2, 131, 2), (9, 312, 2), (3, 560, 2), (6, 40, 1), (11, 105, 1), (1, 5, 1), (10, 66, 4)])
        {
            store.AddScoreAchiment(type, score);
            store.SetLevelDoneAchiment(type, done);
        }
    }
}
