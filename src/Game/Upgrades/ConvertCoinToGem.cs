namespace Zestova.Game.Upgrades;

/// <summary>Too few coins for an upgrade: all there are, and gems for the rest. Or a video that pays some coins.</summary>
[Template("Prefabs/BGConvertGem")]
public sealed class ConvertCoinToGem : UIPopup, IConvertCoinToGem
{
    private const int VideosRow = 4;

    private readonly Label txtCoin = new("", Looks.Number with { Size = 40 }), txtGem = new("", Looks.Number with { Size = 40 });

    private int currentCoin, Gem;

    public override NamePopups GetNamePopup() => NamePopups.ConvertCoinToGem;

    /// <summary>Offers to pay a sum that is larger than what the player has.</summary>
    /// <param name="totalCoin">The price in coins; the upgrade's own gems come on top.</param>
    /// <param name="id">Always 1: for a kitchen upgrade.</param>
    public void OnConvert(int totalCoin, int id)
    {
        var rate = ConnectDB.GetGemRestConvert(GameSetting.IDRestaurant);
        currentCoin = Math.Max(0, GameConstan.GetCoin());
        Gem = ((Math.Max(0, totalCoin - currentCoin) + rate - 1) / rate) + (InfoUpgrade.Instance?.Item?.Next?.Price2 ?? 0);
        (txtCoin.Text, txtGem.Text) = ($"{currentCoin}", $"{Gem}");
    }

    protected override Node Build()
    {
        GameController.CheckLastTimeLogin();
        ConnectDB.LoadFreeBoostAdsData(VideosRow);
        var hasVideo = DataUtils.GetInt(PlayerPrefKey.CONVERT_ADS_QUANTITY) < GameSetting.FreeBoostAdsQuantity
            && GameSetting.FreeBoostAdsOnOff.ElementAtOrDefault(GameSetting.IDRestaurant - 1) == 1;
        var buttons = new Row { Anchor = Spot.Bottom, Y = 100, Gap = 16, Children = { new TextButton(Texts.Of("Upgrade/Button"), "green", 280, 96, OnUpgrade) } };
        if (hasVideo) buttons.Children.Add(new TextButton($"+{GameSetting.FreeBoostAdsReward}", "yellow", 210, 96, WatchAds, "ui/video"));
        return new Panel(700, 440, Texts.Of("Convert/Title"), Close)
        {
            Children =
            {
                new Label(Texts.Of("Convert/Content"), Looks.Body with { Size = 28 }, 580, 60) { Y = 96 },
                new Picture("ui/card", 520, 110)
                {
                    Y = 10,
                    Children =
                    {
                        new Row { Gap = 14, Children = { new Picture(CoinPicture.Icon, 64, 64), txtCoin, new Label("+", Looks.Body with { Size = 40 }), new Picture("ui/icons/gem", 64, 64), txtGem } },
                    },
                },
                buttons,
            },
        };
    }

    private void OnUpgrade()
    {
        if (GameConstan.GetGem() < Gem)
        {
            StoreDoor.OfferGems(Gem - GameConstan.GetGem());
            return;
        }
        InfoUpgrade.Instance?.Buy(currentCoin, Gem);
        HidePopup();
    }

    private void WatchAds() => AllAdsController.Watch("Convert", "Reward_Convert", () =>
    {
        DataUtils.SetInt(PlayerPrefKey.CONVERT_ADS_QUANTITY, DataUtils.GetInt(PlayerPrefKey.CONVERT_ADS_QUANTITY) + 1);
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap)
        {
            DailyTasks.Count(Deed.WatchGiftVideo);
        }
        BoxReward2020.Show([(REWARD_TYPE.Coins, Rewards.Grant(REWARD_TYPE.Coins, GameSetting.FreeBoostAdsReward, "Convert_Ads"))]);
        if (!IsDestroyed) HidePopup();
    });

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameController.CheckLastTimeLogin();
    }
}
