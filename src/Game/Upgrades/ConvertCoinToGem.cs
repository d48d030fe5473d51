namespace Zestova.Game.Upgrades;

/// <summary>Too few coins for an upgrade: all there are, and gems for the rest. Or a video that pays some coins.</summary>
[Template("Prefabs/BGConvertGem")]
public sealed class ConvertCoinToGem : UIPopup, IConvertCoinToGem
{
    private readonly Label coinText = new("", Looks.Number with { Size = 40 }), gemText = new("", Looks.Number with { Size = 40 });
    private int price;

    public static ConvertCoinToGem? Instance => Newest<ConvertCoinToGem>();

    /// <summary>Offers to pay a sum that is larger than what the player has.</summary>
    /// <param name="totalCoin">The price in coins; the upgrade's own gems come on top.</param>
    /// <param name="id">Always 1: for a kitchen upgrade.</param>
    public void OnConvert(int totalCoin, int id) => price = totalCoin;

    /// <summary>Pays with what there is, and closes; whoever lacks gems is led to the store.</summary>
    public void OnUpgrade()
    {
        if (StoreDoor.IgnoresTap() || StoreDoor.LacksGems(Gems)) return;
        HidePopup();
        InfoUpgrade.Instance?.Buy(Coins, Gems);
    }

    // The store can be reached from here, too: what the player has then counts.
    private int Coins => Math.Clamp(GameConstan.GetCoin(), 0, price);

    private int Gems => ((price - Coins + Rate - 1) / Rate) + (InfoUpgrade.Instance?.Item.Next?.Price2 ?? 0);

    /// <summary>So many coins for a gem.</summary>
    private static int Rate => ConnectDB.GetGemRestConvert(GameSetting.IDRestaurant);

    protected override Node Build()
    {
        Follow(() => (Coins, Gems), now => (coinText.Text, gemText.Text) = (NumberText.Of(now.Coins), NumberText.Of(now.Gems)));
        var sum = new Row
        {
            Gap = 14,
            Children =
            {
                new Picture(CoinPicture.Icon, 64, 64), coinText,
                new Label("+", Looks.Body with { Size = 40 }), new Picture("ui/icons/gem", 64, 64), gemText,
            },
        };
        return Panel.Around(
            Texts.Of("Convert/Title"), Close,
            new Column
            {
                Gap = 16,
                Children =
                {
                    new Label(Texts.Of("Convert/Content"), Looks.Body with { Size = 28 }, 580, 60),
                    new Picture("ui/card", 520, 110) { Children = { sum } },
                },
            },
            new TextButton(Texts.Of("Upgrade/Button"), "green", 280, 96, OnUpgrade),
            VideoOffer.Coins.IsOpen ? new TextButton($"+{VideoOffer.Coins.Reward}", "yellow", 210, 96, WatchAds, "ui/video") : null);
    }

    private void WatchAds() => VideoOffer.Coins.Watch(coins =>
    {
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) Deeds.Count(Deed.WatchGiftVideo);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Coins, coins)], new("Convert_Ads") { Item = $"Upgrade_Res{GameSetting.IDRestaurant}", Detail = "" }));
        HidePopup();
    });

    [State]
    private static void Example() => GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
}
