namespace Zestova.Game.Store;

/// <summary>What a purchase has brought, with fireworks: the cells come column by column.</summary>
[Template("Prefabs/RewardIAP2020Popup")]
public sealed class RewardIAP2020 : BoxReward2020
{
    private readonly RollingTextFade title = new();

    protected override string Title => Texts.Of("Purchase/AllYours");

    protected override string? Box => null;

    protected override float DelayOf(int cell) => 0.1f + (0.15f * (cell % 5));

    // No more confetti: there are fireworks already.
    protected override void Celebrate(Vector2 box) { }

    /// <summary>Nobody taps it away before he could read what it is.</summary>
    protected override void OnClose()
    {
        if (title.isCompleteText) base.OnClose();
    }

    protected override Node Build()
    {
        var box = base.Build();
        box.Children.Insert(0, new Fireworks());
        box.FindFirst<WinRibbon>()!.FindFirst<Label>()!.Add(title);
        return box;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        example =
        [
            (REWARD_TYPE.Coins, 15000), (REWARD_TYPE.Gems, 500), (REWARD_TYPE.HeartIntiny, 360), (REWARD_TYPE.SupperCook, 5),
            (REWARD_TYPE.DoubleCoins, 5), (REWARD_TYPE.NMT, 5), (REWARD_TYPE.HelpingHand, 3), (REWARD_TYPE.NoAds, 1),
        ];
    }
}
