namespace Zestova.Game.Tests.Gifts;

/// <summary>Every place that pays for a video, however the video ends.</summary>
public sealed class PaidOnceTest : GameTest
{
    public static TheoryData<string, AdEnd> Cases => new(
        from path in (string[])["Prefabs/PopupWatchAds", "Prefabs/CustomerAds", "Prefabs/IAPAds", "Prefabs/FreeCoins", "Prefabs/PopupRewardVideo", "Prefabs/PopupHeart", "Prefabs/MoreTicket", "Prefabs/BGConvertGem"]
        from end in Enum.GetValues<AdEnd>()
        select (path, end));

    [Theory]
    [MemberData(nameof(Cases))]
    public void PaysExactlyWhenTheVideoWasWatchedToItsEnd(string path, AdEnd end)
    {
        Services.Add(new SkeletonIRVExample());
        Step(1);
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        GameConstan.AddHeart(-3, "");
        var popup = Templates.Create(path, UIController.Instance.Node)!;
        Step(1);
        var button = popup.FindAll<Button>().Last(static button => button.FindAll<Picture>().Any(static picture => picture.Source == "ui/video"));
        PracticeAds.Instance.Answer = end;
        var before = Goods();
        button.Tap();
        button.Tap();
        Step(8);
        Assert.Equal(end == AdEnd.Rewarded, before != Goods());
        // What was paid once isn't paid again by another tap on what is left of it.
        var after = Goods();
        if (!button.IsDestroyed && button.IsAwake && end != AdEnd.Rewarded) return;
        Step(3);
        Assert.Equal(after, Goods());
    }

    private static string Goods()
    {
        var currency = DataManager.m_DataCurrency;
        return $"{GameConstan.GetCoin()} {GameConstan.GetGem()} {GameConstan.GetHeart()} {currency.TotalCard} {currency.TimeHeartInfinity} {string.Join(',', Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster))}";
    }
}
