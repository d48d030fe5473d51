namespace Zestova.Game.Shift;

/// <summary>The boosters that work right now. Some were paid with a video and end after a while.</summary>
public sealed partial class TopBar
{
    private const uint Late = 0xFFEC6006, White = 0xFFFFFFFF;

    private readonly Dictionary<int, Badge> badges = [];
    private bool clockTime;

    private sealed record Badge(Node Node, Picture Clock);

    /// <summary>Where the badge of a booster is, or will be.</summary>
    public Node BadgeOf(int number) => badges[number].Node;

    /// <summary>The booster works: its badge appears.</summary>
    public void ShowBooster(int number)
    {
        var badge = badges[number];
        badge.Node.IsActive = true;
        badge.Node.Zoom = 1;
        badge.Node.PunchScale(new Vector2(1.4f));
        badge.Clock.IsActive = GameSetting.TimedBoosts[number];
        // What ends after a while has its clock to say so.
        badge.Node.Children[0].Get<AnimBoostGP>()!.IsOn = !badge.Clock.IsActive;
    }

    private void CheckTimeBoostReward()
    {
        if (!GameSetting.isNofireTime && !GameSetting.isUsingFaskcookTime && !GameSetting.useBoost26Time) return;
        var left = 1 - (GameSetting.ducation / GameSetting.RemoteWithAds_TimeBoost);
        foreach (var (number, badge) in badges)
        {
            if (!GameSetting.TimedBoosts[number]) continue;
            badge.Clock.FillAmount = left;
            badge.Clock.Tint = left < 0.25f ? Late : White;
            if (left > 0) continue;
            GameSetting.TimedBoosts[number] = false;
            badge.Node.IsActive = GameSetting.ChosenBoosts[number];
            badge.Clock.IsActive = false;
        }
        if (clockTime || left is >= 0.25f or <= 0) return;
        clockTime = true;
        ticking.Play();
    }

    private Row MakeBoosters()
    {
        var row = new Row { Corner = Spot.TopRight, Position = new Vector2(-22, -86), Gap = 4 };
        foreach (var (number, term) in (ReadOnlySpan<(int, string)>)[(6, "BoostInfo_6"), (26, "BoostInfo_26"), (1, "InfoNoBurn"), (3, "InfoX2")])
        {
            var clock = new Picture("kitchen1/hud/dial-full") { Position = new Vector2(15, -15), Zoom = 0.5f, FillFrom = Fill.Clock, IsActive = false };
            var badge = new Button(() => ShowInfo(term, 420)) { Size = new Vector2(46), IsActive = false, Children = { new Picture($"ui/icons/boost_{number}", 46, 46) { Components = { new AnimBoostGP() } }, clock } };
            badges[number] = new Badge(badge, clock);
            row.Children.Add(badge);
        }
        return row;
    }
}
