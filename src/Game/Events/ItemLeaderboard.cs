namespace Zestova.Game.Events;

/// <summary>A player's line on the leaderboard: place, name, points and prize.</summary>
public sealed class ItemLeaderboard : Node
{
    private readonly Picture back = new("ui/row", 672, 74), rank = new("festive/rank-1", 62, 62) { X = -296, Y = 3 };
    private readonly Label place = new("", Looks.Number with { Size = 27 }, 56, 36) { X = -296, Y = 2 };
    private readonly Label points = new("", Looks.Number with { Size = 29 }, 110, 40) { X = 170, Y = 4, Align = 0 };
    private readonly Label who = new("", Looks.Body with { Size = 27 }, 280, 44) { X = -46, Y = 4, Align = 0 };
    private readonly Node face = new("Face") { X = -226, Y = 3 };
    private readonly Button gift = new() { X = 280, Y = 4, Size = new Vector2(100, 74), Components = { new EffectGift { IsOn = false } } };
    private int rankShown;

    /// <param name="claim">Takes the player's own prize.</param>
    public ItemLeaderboard(Action claim) : base("ItemLeaderboard")
    {
        Size = new Vector2(672, 78);
        gift.Tapped = () =>
        {
            if (IsOwn && Tournament.HasPrize) claim();
            else if (GameSetting.rewardInfos.Of(rankShown) is { } prize) ReviewRewardMSB.Show(gift, prize.Prizes);
        };
        Children.Add([back, rank, place, face, who, new Picture("ui/icons/star", 44, 44) { X = 86, Y = 5 }, points, gift]);
    }

    /// <summary>The player's own line.</summary>
    public bool IsOwn { get; private set; }

    /// <param name="index">From the top, beginning with 0.</param>
    public void Show(int index)
    {
        var row = GameSetting.ItemsLeaderB[index];
        var member = Tournament.Members.GetValueOrDefault(row.user_id) ?? new MemberData(row.user_id, $"Chef{row.user_id}", avatar_id: 1);
        rankShown = index + 1;
        IsOwn = row.user_id == DataLoginUtils.SyncUserId;
        back.Source = IsOwn ? "ui/row-on" : rankShown switch { 1 => "festive/cell-ready", 2 => "festive/row-second", 3 => "festive/row-third", _ => "ui/row" };
        rank.IsActive = rankShown <= 3;
        if (rank.IsActive) rank.Source = $"festive/rank-{rankShown}";
        place.Text = $"{rankShown}";
        who.Text = member.name;
        Color(who, "0D53FA", TYPE_OUTLINE_SHADOW.None);
        Color(points, "FFFFFF", TYPE_OUTLINE_SHADOW.ScoreLB);
        Color(place, "0D53FA", TYPE_OUTLINE_SHADOW.Leaderboard);
        points.Text = NumberText.Of(row.score);
        face.Children.Clear();
        face.Children.Add(SocialResouces.GetMemberAvatar(row.user_id, member.avatar_id, member.avatar_url, member.avatar_frame, 60));
        // The own prize asks to be taken.
        gift.Get<EffectGift>()!.IsOn = IsOwn && Tournament.HasPrize;
        gift.Children.Clear();
        if (GameSetting.rewardInfos.Of(rankShown) is not { } prize) return;
        gift.Children.Add(new Picture(prize.Picture).Within(78, 62));
        if (IsOwn && (row.is_claimed == 1 || Tournament.IsSettled(GameSetting.EventInfo.id)))
            gift.Children.Add(new Picture("festive/check-stamp", 40, 40) { X = 28, Y = 14 });
    }

    // The player finds himself at a glance.
    private void Color(Label word, string color, TYPE_OUTLINE_SHADOW outline)
    {
        if (IsOwn) TextStyle.Of(word).ChangeStyleTextCustomize(color, outline);
        else TextStyle.Of(word).ChangeStyleText(null);
    }
}
