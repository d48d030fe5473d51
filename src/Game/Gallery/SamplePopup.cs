namespace Zestova.Game.Gallery;

/// <summary>
/// An example to copy. A popup is what it shows and what its buttons do; the board sizes itself round its content, and counters, videos,
/// prices, countdowns and lists of rewards are one line each. CONTRIBUTING says what else there is.
/// </summary>
[Template("Gallery/SamplePopup")]
public sealed class SamplePopup : UIPopup
{
    private const int Price = 12;

    private static readonly Prize[] gifts = [(REWARD_TYPE.Coins, 300), (REWARD_TYPE.HeartIntiny, 30), (REWARD_TYPE.Cupcake, 2)];
    private static readonly Deadline offer = new(PlayerPrefKey.SampleOffer, Length: TimeSpan.FromHours(48));

    protected override Counters Above => Counters.Coins | Counters.Gems;

    protected override Node Build()
    {
        if (!offer.IsAhead) offer.Start();
        var page = new Column
        {
            Gap = 16,
            Children =
            {
                new Label(Texts.Of("Offer/Limited"), Looks.Body, 500, 60),
                RewardRow.Make(gifts),
                new Label("", Looks.Number) { Components = { new Countdown(() => offer.Left, over: Close) } },
            },
        };
        return Panel.Around(
            Texts.Of("RewardBox/Title"), Close, page,
            new TextButton($"{Price}", "green", 220, 96, Buy, "ui/icons/gem"),
            VideoOffer.Coins.IsOpen ? new TextButton($"+{VideoOffer.Coins.Reward}", "yellow", 220, 96, Watch, "ui/video") : null);
    }

    private void Buy()
    {
        if (!StoreDoor.Pay(Price, "BUY_SAMPLE", "Sample", "Sample")) return;
        HidePopup();
        BoxReward2020.Show(Rewards.Grant(gifts, "Reward_Sample"));
    }

    private void Watch() => VideoOffer.Coins.Watch(static coins => BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Coins, coins)], "Reward_Sample")));
}
