namespace Zestova.Game.Daily;

/// <summary>A row of the achievements: the badge of the next tier, how far it is, and the gems for it.</summary>
internal sealed class AchievementItem : Node
{
    public const float Space = 97;

    private readonly Picture Bg = new("ui/row", 1008, 90);
    private readonly Picture iconCup = new("festive/achievement-1") { Position = new Vector2(-442, 3), Zoom = 0.62f };
    private readonly Label txtName = new("", Looks.Body with { Size = 25 }, 380, 36) { Align = 0, Position = new Vector2(-200, 22) };
    private readonly Label txtContent = new("", Looks.Small with { Size = 20 }, 380, 40) { Align = 0, Position = new Vector2(-200, -14) };
    private readonly Label textCompleted = new(Texts.Of("AchievementCompleted"), Looks.Body, 300, 36) { X = 250 };
    private readonly LoadingBar process = new(240) { Position = new Vector2(120, 3), Zoom = 0.9f };
    private readonly Label reward = new("", Looks.Number with { Size = 27 }) { Hugs = true };
    private readonly Row gems = new() { Position = new Vector2(290, 3), Gap = 4 };
    private readonly Picture stamp = new("festive/check-stamp") { X = 440, Y = 2 };
    private readonly TextButton btnClaim;

    public AchievementItem(Action<AchievementItem> claim) : base("ItemAchievement")
    {
        Size = new Vector2(1008, Space);
        gems.Children.Add([new Picture("ui/icons/gem").Within(48, 48), reward]);
        btnClaim = new TextButton(Texts.Of("Clam"), "green", 146, 66, () => claim(this)) { X = 420, Y = 3 };
        Children.Add([Bg, iconCup, txtName, txtContent, textCompleted, process, gems, stamp, btnClaim]);
    }

    public int archivnetType { get; private set; }

    public void InitData(AchievementObj achievement)
    {
        archivnetType = achievement.archivnetType;
        var isReady = achievement.percentDone >= 1;
        var tier = Math.Min(achievement.levelDone + 1, achievement.numberAchie);
        Bg.Source = achievement.IsComplete ? "festive/cell-done" : isReady ? "ui/row-on" : "ui/row";
        iconCup.Source = $"festive/achievement-{tier}";
        // Not won yet.
        iconCup.Opacity = isReady || achievement.IsComplete ? 1 : 0.45f;
        txtName.Text = achievement.NameOf(tier);
        txtContent.Text = Texts.Of($"Achievement/AchieContent{archivnetType}", achievement.GoalOf(tier));
        stamp.IsActive = textCompleted.IsActive = achievement.IsComplete;
        process.IsActive = gems.IsActive = btnClaim.IsActive = !achievement.IsComplete;
        if (achievement.IsComplete) return;
        process.Progress = achievement.percentDone;
        process.Text = $"{NumberText.Of(Math.Min(achievement.scoreCurrent, achievement.Target))}/{NumberText.Of(achievement.Target)}";
        reward.Text = $"{achievement.Reward}";
        btnClaim.IsEnabled = isReady;
    }
}
