namespace Zestova.Game.Shift;

/// <summary>The boosters that work right now. Some were paid with a video and end after a while.</summary>
public sealed partial class TopBar
{
    // What is left of the time when the clock begins to tick.
    private const float Late = 0.25f;

    private readonly Dictionary<int, Badge> badges = [];
    private bool clockTime;

    private sealed record Badge(Node Node, Node Clock, Picture Left, EffectClock Alarm);

    public Node BadgeOf(int number) => badges[number].Node;

    /// <summary>Where a booster's badge will be. The others make room for it now; it is seen once the booster has landed.</summary>
    public Vector2 MakeRoomFor(int number)
    {
        var badge = BadgeOf(number);
        if (!badge.IsActive) (badge.IsActive, badge.Opacity) = (true, 0);
        Node.Arrange();
        return badge.StagePosition;
    }

    /// <summary>The booster works: its badge appears.</summary>
    public void ShowBooster(int number)
    {
        var badge = badges[number];
        badge.Node.IsActive = true;
        badge.Node.Opacity = 1;
        badge.Node.Zoom = 1;
        badge.Node.PunchScale(new Vector2(1.4f));
        badge.Clock.IsActive = GameSetting.TimedBoosts[number];
        // What ends after a while has its clock to say so.
        badge.Node.Children[0].Get<AnimBoostGP>()!.IsOn = !badge.Clock.IsActive;
    }

    private void CheckTimeBoostReward()
    {
        if (!GameSetting.isNofireTime && !GameSetting.isUsingFaskcookTime && !GameSetting.useBoost26Time) return;
        var left = 1 - (GameSetting.ducation / Table.RemoteRandomBoost.Value.TimeBoost);
        foreach (var (number, badge) in badges)
        {
            if (!GameSetting.TimedBoosts[number]) continue;
            badge.Left.FillAmount = left;
            badge.Left.Source = left < Late ? "kitchen1/hud/dial-burn" : "kitchen1/hud/dial-full";
            badge.Alarm.IsOn = left < Late;
            if (left > 0) continue;
            GameSetting.TimedBoosts[number] = false;
            badge.Node.IsActive = GameSetting.ChosenBoosts[number];
            badge.Clock.IsActive = false;
        }
        if (clockTime || left is >= Late or <= 0) return;
        clockTime = true;
        ticking.Play();
    }

    private Grid MakeBoosters()
    {
        // A fourth one would lie on the last guest's order.
        var grid = new Grid { Corner = Spot.TopRight, Position = new Vector2(-22, -86), Columns = 3, Gap = new Vector2(4) };
        foreach (var (number, term) in (ReadOnlySpan<(int, string)>)
            [(Booster.TurboStove, "BoostInfo_6"), (Booster.HelpingHand, "BoostInfo_26"), (Booster.CoolPans, "InfoNoBurn"), (Booster.DoubleCoins, "InfoX2")])
        {
            var left = new Picture("kitchen1/hud/dial-full") { FillFrom = Fill.Clock };
            var alarm = new EffectClock { IsOn = false };
            var dial = new Picture("kitchen1/hud/dial") { Components = { alarm }, Children = { left } };
            var clock = new Node { Position = new Vector2(12, -16), Zoom = 0.64f, IsActive = false, Children = { dial } };
            var badge = new Button(() => ShowInfo(term, Node.FromStage(BadgeOf(number).StagePosition) - new Vector2(0, 70)))
            {
                Size = new Vector2(46), IsActive = false,
                Children = { new Picture($"ui/icons/boost_{number}", 46, 46) { Components = { new AnimBoostGP() } }, clock },
            };
            badges[number] = new Badge(badge, clock, left, alarm);
            grid.Children.Add(badge);
        }
        return grid;
    }
}
