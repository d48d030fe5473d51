namespace Zestova.Game.Upgrades;

/// <summary>Too few coins for an upgrade: all there are, and gems for the rest. Or a video that pays some coins.</summary>
[Template("Prefabs/BGConvertGem")]
public sealed class ConvertCoinToGem : UIPopup, IConvertCoinToGem
{
    private static ConvertCoinToGem? instance;

    private int currentCoin, Gem;

    public static ConvertCoinToGem? Instance => instance.Alive();

    /// <summary>Offers to pay a sum that is larger than what the player has.</summary>
    /// <param name="totalCoin">The price in coins; the upgrade's own gems come on top.</param>
    /// <param name="id">Always 1: for a kitchen upgrade.</param>
    public void OnConvert(int totalCoin, int id)
    {
        var rate = ConnectDB.GetGemRestConvert(GameSetting.IDRestaurant);
        currentCoin = Math.Max(0, GameConstan.GetCoin());
        Gem = ((Math.Max(0, totalCoin - currentCoin) + rate - 1) / rate) + (InfoUpgrade.Instance?.Item?.Next?.Price2 ?? 0);
    }

    /// <summary>Pays with what there is, and closes; who lacks gems is led to the store.</summary>
    public void OnUpgrade()
    {
        if (GameConstan.GetGem() < Gem)
        {
            StoreDoor.OfferGems(Gem - GameConstan.GetGem());
            return;
        }
        InfoUpgrade.Instance?.Buy(currentCoin, Gem);
        HidePopup();
    }

    protected override Node Build()
    {
        instance = this;
        var sum = new Row
        {
            Gap = 14,
            Children =
            {
                new Picture(CoinPicture.Icon, 64, 64), new Label($"{currentCoin}", Looks.Number with { Size = 40 }),
                new Label("+", Looks.Body with { Size = 40 }), new Picture("ui/icons/gem", 64, 64), new Label($"{Gem}", Looks.Number with { Size = 40 }),
            },
        };
        return Panel.Around(
            Texts.Of("Convert/Title"), Close,
            new Column { Gap = 16, Children = { new Label(Texts.Of("Convert/Content"), Looks.Body with { Size = 28 }, 580, 60), new Picture("ui/card", 520, 110) { Children = { sum } } } },
            new TextButton(Texts.Of("Upgrade/Button"), "green", 280, 96, OnUpgrade),
            VideoOffer.Coins.IsOpen ? new TextButton($"+{VideoOffer.Coins.Reward}", "yellow", 210, 96, WatchAds, "ui/video") : null);
    }

    private void WatchAds() => VideoOffer.Coins.Watch(coins =>
    {
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) DailyTasks.Count(Deed.WatchGiftVideo);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Coins, coins)], "Convert_Ads"));
        HidePopup();
    });

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameController.CheckLastTimeLogin();
    }
}
