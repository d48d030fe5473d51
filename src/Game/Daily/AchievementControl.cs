namespace Zestova.Game.Daily;

/// <summary>All achievements: those that pay something first, then the nearest to their goal.</summary>
[Template("Prefabs/UIAchievements")]
public sealed class AchievementControl : UIPopup
{
    private const float Away = 1020, Seconds = 0.35f;

    private static AchievementControl? instance;

    private readonly LongList scrollAchievement;
    private List<AchievementObj> rows = Achievements.List();

    public AchievementControl() =>
        scrollAchievement = new LongList(1016, 486, AchievementItem.Space, () => new AchievementItem(ClickBtnClaim), (row, index) => ((AchievementItem)row).InitData(rows[index])) { X = -13, Y = -8 };

    public static AchievementControl? Instance => instance.Alive();

    public override void Close()
    {
        if (IsClosing || BoxReward2020.Instance is not null) return;
        base.Close();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAchivement, "Ads inter Achivement");
    }

    protected override Counters Above => Counters.None;

    protected override void Created()
    {
        instance = this;
        base.Created();
        scrollAchievement.Count = rows.Count;
        // What is in the list now is no news afterwards.
        _ = Achievements.Tell();
    }

    protected override Node Build() => new Panel(Texts.Of("Achievement/Title"), Close)
    {
        Children = { scrollAchievement, new ScrollBar(scrollAchievement.View, 482) { X = 512, Y = -8 } },
    };

    private void ClickBtnClaim(AchievementItem row)
    {
        if (BoxReward2020.Instance is not null || Achievements.Claim(row.archivnetType) is not { Count: > 0 } paid) return;
        AudioManage.instance.PlayIapSound();
        BoxReward2020.Show(paid, () => Renew(row));
    }

    // The row leaves, and what comes next slides into its place: its next tier if that was reached, too, otherwise the one that is nearest to its goal now.
    private void Renew(AchievementItem row)
    {
        if (IsDestroyed) return;
        var sorted = Achievements.List();
        var next = sorted.Find(achievement => achievement.archivnetType == row.archivnetType)!;
        var place = rows.FindIndex(achievement => achievement.archivnetType == row.archivnetType);
        // What was just paid may have brought others nearer to theirs.
        rows = next.percentDone < 1 ? sorted : rows.ConvertAll(old => sorted.Find(achievement => achievement.archivnetType == old.archivnetType)!);
        row.MoveXTo(-Away, Seconds).Ease(Ease.InQuad).Then(() =>
        {
            row.X = 0;
            scrollAchievement.Count = rows.Count;
            if (scrollAchievement.FindAll<AchievementItem>().FirstOrDefault(item => item.IsActive && item.archivnetType == rows[place].archivnetType) is not { } fresh) return;
            fresh.X = Away;
            fresh.MoveXTo(0, Seconds);
        });
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        ConnectDB.LoadDataAchievement();
        var store = DataManager.GetDataAchievement();
        foreach (var (type, score, done) in ((int, int, int)[])[(2, 131, 2), (9, 312, 2), (3, 560, 2), (6, 40, 1), (11, 105, 1), (1, 5, 1), (10, 66, 4)])
        {
            store.AddScoreAchiment(type, score);
            store.SetLevelDoneAchiment(type, done);
        }
    }
}
