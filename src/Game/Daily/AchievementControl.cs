namespace Zestova.Game.Daily;

/// <summary>All achievements: those that pay something first, then the nearest to their goal.</summary>
[Template("Prefabs/UIAchievements")]
public sealed class AchievementControl : UIPopup
{
    private const float Away = 1020, Seconds = 0.35f, TimeToSeeIt = 1;

    private static AchievementControl? instance;

    private readonly LongList scrollAchievement;
    private List<AchievementObj> rows = Achievements.List();
    private int claimed;

    public AchievementControl() =>
        scrollAchievement = new LongList(1016, 486, AchievementItem.Space, () => new AchievementItem(ClickBtnClaim), (row, index) => ((AchievementItem)row).InitData(rows[index])) { X = -13, Y = -8 };

    public static AchievementControl? Instance => instance.Alive();

    public override void Close()
    {
        if (IsClosing || BoxReward2020.Instance is not null) return;
        base.Close();
        GameSetting.showAdsInterOnce(ref GameSetting.iapAchivement, "Ads inter Achivement");
    }

    /// <summary>Brings a kind into sight: many others may wait before it.</summary>
    public void Look(int type)
    {
        var place = rows.FindIndex(achievement => achievement.archivnetType == type);
        scrollAchievement.View.Offset = Math.Clamp(place * AchievementItem.Space, 0, scrollAchievement.View.Range);
    }

    protected override Counters Above => Counters.None;

    private AchievementItem? Claimed => scrollAchievement.FindAll<AchievementItem>().FirstOrDefault(row => row.IsActive && row.archivnetType == claimed);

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
        Children = { scrollAchievement, new ScrollBar(scrollAchievement) },
    };

    private void ClickBtnClaim(AchievementItem row)
    {
        if (BoxReward2020.Instance is not null || Achievements.Claim(row.archivnetType) is not { Count: > 0 } paid) return;
        claimed = row.archivnetType;
        Cancel(Leave);
        AudioManage.instance.PlayIapSound();
        BoxReward2020.Show(paid, Renew);
    }

    // The row comes back with its next tier, or complete.
    private void Renew()
    {
        if (IsDestroyed) return;
        // What was just paid may have brought others nearer to theirs.
        var sorted = Achievements.List();
        rows = rows.ConvertAll(old => sorted.Find(achievement => achievement.archivnetType == old.archivnetType)!);
        var row = Claimed;
        row?.MoveXTo(-Away, Seconds).Ease(Ease.InQuad).Then(() =>
        {
            scrollAchievement.Count = rows.Count;
            row.X = Away;
            row.MoveXTo(0, Seconds);
        });
        After((2 * Seconds) + TimeToSeeIt, Leave);
    }

    // It makes way for those that can be claimed, and a complete one for all others.
    private void Leave()
    {
        var place = rows.FindIndex(achievement => achievement.archivnetType == claimed);
        if (rows[place].percentDone >= 1 || (!rows[place].IsComplete && !rows.Skip(place).Any(static achievement => achievement.percentDone >= 1))) return;
        var sorted = Achievements.List();
        var row = Claimed;
        row?.ScaleTo(0, 0.5f).Then(() =>
        {
            row.Zoom = 1;
            rows = sorted;
            scrollAchievement.Count = rows.Count;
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
