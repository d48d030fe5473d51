namespace Zestova.Game.Gifts;

/// <summary>Two bubbles float over the road near the player's level and offer coins or gems for a video. A watched one makes room for the next.</summary>
public sealed class ManageAdsButtonMap : Component
{
    private const int Tries = 200;
    private const float Near = 560, Far = 1500, Lowest = -170, Highest = 60, Apart = 260;

    /// <summary>How far they drift.</summary>
    internal const float Drift = 0.35f;

    /// <summary>Where its prize shows up.</summary>
    private static readonly Vector2 words = new(68, 46);

    /// <summary>A house hides a prize that is nearer to its middle than this, on both axes.</summary>
    private static readonly Vector2 house = new(150, 130);

    private readonly List<AdsButton> bubbles = [];

    protected override void Started()
    {
        this.Listen(EventName.ClickAdsButton, Refill);
        Refill();
        // A new day brings new videos, also while the map is open.
        Every(1, Refill);
    }

    private void Refill()
    {
        bubbles.RemoveAll(static bubble => bubble.IsDestroyed);
        if (Table.UnlockButton.Value.Open_Button_AdsBalloon == 0 || !GameData.HasReached(GameSetting.LEVEL_UNLOCK_WATCH_ADS)) return;
        // Never more bubbles than there are videos left.
        for (var wanted = Math.Min(2, FreeVideos.MapVideosLeft); bubbles.Count < wanted;)
        {
            if ((Place(Near) ?? Place(Far)) is not { } place) return;
            var isGems = bubbles.Count == 0 || App.Random.Next(100) <= ConnectDB.MapVideo.percent1;
            var bubble = Node.AddChild(new AdsButton(isGems ? REWARD_TYPE.Gems : REWARD_TYPE.Coins) { Anchor = Spot.Left, Position = place });
            bubble.Get<AnimFly>()!.SetPosRanDom();
            bubbles.Add(bubble);
        }
        foreach (var old in bubbles.Skip(FreeVideos.MapVideosLeft)) old.Destroy();
        // Whichever is tapped, it is the next video.
        foreach (var bubble in bubbles) bubble.Renew();
    }

    /// <summary>
    /// A free place beside the road and below the map's buttons, away from levels, sights and other bubbles; null when there is none.
    /// All of this holds wherever it drifts from there.
    /// </summary>
    /// <param name="reach">So far from the player's level.</param>
    private Vector2? Place(float reach)
    {
        if (ManageLevel.Instance is not { Drag_Level: { Length: > 0 } levels, Plan.Places: var sights }) return null;
        var home = levels[Math.Clamp(GameData.OnGetLevel(GameSetting.IDWorldMap), 1, levels.Length) - 1].Position;
        // The chef stands in front of them, too.
        var signs = levels.SelectMany(static level => level.FindAll<BoosterMarker>().Select(sign => level.Position + sign.Position))
            .Append(ManageLevel.Instance.Chef).ToArray();
        (Vector2? best, var most) = (null, 0f);
        for (var tries = 0; tries < Tries; tries++)
        {
            var place = new Vector2(home.X + App.Random.Next((int)-reach, (int)reach), App.Random.Next((int)Lowest, (int)Highest));
            if (place.X < 120 || place.X > Node.Width - 120) continue;
            if (sights.Exists(sight => Vector2.Distance(sight.At, place) < 210 || IsHidden(place + words, sight.At))) continue;
            if (levels.Any(level => Vector2.Distance(level.Position, AnimFly.Nearest(level.Position, place, Drift)) < 106)
                || bubbles.Any(bubble => MathF.Abs(bubble.X - place.X) < Apart))
            {
                continue;
            }
            if (signs.Any(sign => Vector2.Distance(sign, place) < 170)) continue;
            // A level that is too near hides the prize, too.
            var room = levels.Min(level => Vector2.Distance(level.Position, place + words));
            if (room > most) (best, most) = (place, room);
            if (room > 130) break;
        }
        return best;
    }

    private static bool IsHidden(Vector2 prize, Vector2 behind)
    {
        var gap = Vector2.Abs(behind - AnimFly.Nearest(behind, prize, Drift));
        return gap.X < house.X && gap.Y < house.Y;
    }
}

/// <summary>One of them.</summary>
public sealed class AdsButton : Button
{
    private readonly REWARD_TYPE kind;
    private readonly Label amount = new("", Looks.Number with { Size = 24 }, 60, 34) { Hugs = true };
    private Prize prize;

    public AdsButton(REWARD_TYPE kind) : base("life/bubble-video")
    {
        this.kind = kind;
        Renew();
        Tapped = ClickBtnWatch;
        Components.Add(new AnimFly { Reach = ManageAdsButtonMap.Drift });
        var icon = RewardCell.Icon(kind);
        Children.Add(
        [
            new Picture(icon, 54, 54) { Position = new Vector2(20, -18) },
            new Picture("ui/bubble", 116, 84)
            {
                Components = { new WatchVideoBubble() },
                Children = { new Row { Y = 9, Gap = 4, Children = { new Picture(icon).Within(34, 34), amount } } },
            },
        ]);
        Zoom = 0;
        this.ScaleTo(0.8f, 0.5f).Ease(Ease.OutBack);
    }

    /// <summary>Promises what the next video brings.</summary>
    public void Renew()
    {
        prize = (kind, kind == REWARD_TYPE.Gems ? ConnectDB.MapVideo.Gems : ConnectDB.MapVideo.Coins);
        amount.Text = RewardCell.Amount(kind, prize.Amount);
    }

    public void ClickBtnWatch() => TopBarMap.WatchMapVideo(prize, () =>
    {
        if (!IsDestroyed) DestroyNow();
    });
}
