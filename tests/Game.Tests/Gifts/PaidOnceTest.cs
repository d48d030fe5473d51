using Zestova.Game.Tests.Shell;

namespace Zestova.Game.Tests.Gifts;

/// <summary>Every screen that offers a video, however the video ends. A new screen is among them by itself.</summary>
public sealed class PaidOnceTest : GameTest
{
    private enum End { Watched, ClosedEarly, Failed, NoneThere, Offline }

    [Theory]
    [MemberData(nameof(ScreensTest.Looks), MemberType = typeof(ScreensTest))]
    public void NothingIsPaidForAVideoThatWasNotWatched(string path, string state)
    {
        if (Open(path, state) is null) return;
        foreach (var end in Enum.GetValues<End>())
        {
            Restart();
            var button = Open(path, state)!;
            (PracticeAds.Instance.Answer, PracticeAds.Instance.HasAds) = (end switch { End.ClosedEarly => AdEnd.ClosedEarly, End.Failed => AdEnd.Failed, _ => AdEnd.Rewarded }, end != End.NoneThere);
            if (end == End.Offline) SkeletonIRVExample.Instance!.Node.DestroyNow();
            var before = Goods();
            button.Tap();
            button.Tap();
            Step(8);
            if (end != End.Watched) Assert.Equal($"{end} {before}", $"{end} {Goods()}");
            var after = Goods();
            Step(3);
            Assert.Equal(after, Goods());
        }
    }

    [Theory]
    [InlineData("Prefabs/IAPAds", "GemChange change_type=IAPAds desc=Reward_IAPAds detail=Reward_IAPAds ")]
    [InlineData("Prefabs/FreeCoins", "CoinChange change_type=Free_Coins_Ads desc=Map_1 detail= ")]
    public void TheRecordTellsWhereAGiftCameFrom(string path, string line)
    {
        GameSetting.IDWorldMap = 1;
        Open(path, "")!.Tap();
        Step(8);
        Assert.Contains(LocalTrace.Recent, change => change.ToString().StartsWith(line, StringComparison.Ordinal));
    }

    /// <summary>The screen's button for a video, or null.</summary>
    private Button? Open(string path, string state)
    {
        Services.Add(new SkeletonIRVExample());
        Step(1);
        ConnectDB.LoadDataGame();
        Templates.Prepare(path, state);
        var screen = Templates.Create(path, UIController.Instance.Node)!;
        Step(1);
        return screen.FindAll<Button>().LastOrDefault(static button => button is { IsAwake: true, IsEnabled: true, Tapped: not null } && button.FindAll<Picture>().Any(static picture => picture.Source == "ui/video"));
    }

    private static string Goods()
    {
        var currency = DataManager.m_DataCurrency;
        return $"{GameConstan.GetCoin()} {GameConstan.GetGem()} {GameConstan.GetHeart()} {currency.TotalCard} {currency.TimeHeartInfinity} {string.Join(',', Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster))}";
    }
}
