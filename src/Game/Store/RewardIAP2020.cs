namespace Zestova.Game.Store;

/// <summary>The reward box of a purchase, with fireworks.</summary>
[Template("Prefabs/RewardIAP2020Popup")]
public sealed class RewardIAP2020 : BoxReward2020
{
    private readonly RollingTextFade title = new();

    protected override string Title => Texts.Of("Purchase/AllYours");

    /// <summary>Nobody taps it away before he could read what it is.</summary>
    public override void Close()
    {
        if (title.isCompleteText) base.Close();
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
        example = [(REWARD_TYPE.Gems, 500), (REWARD_TYPE.Coins, 15000), (REWARD_TYPE.HeartIntiny, 360), (REWARD_TYPE.SupperCook, 5), (REWARD_TYPE.DoubleCoins, 5), (REWARD_TYPE.NMT, 5), (REWARD_TYPE.HelpingHand, 3), (REWARD_TYPE.NoAds, 1)];
    }
}
