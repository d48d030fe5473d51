using Zestova.Game.Tests.Shell;

namespace Zestova.Game.Tests.Gifts;

/// <summary>Every screen that offers a video, however the video ends. A new screen is among them by itself.</summary>
public sealed class PaidOnceTest : GameTest
{
    private enum End { Watched, TappedTwice, ClosedEarly, Failed, NoneThere, Offline }

    [Theory]
    [MemberData(nameof(ScreensTest.Looks), MemberType = typeof(ScreensTest))]
    public void OnlyAVideoThatWasWatchedPaysAndOnlyOnce(string path, string state)
    {
        if (Open(path, state) is null) return;
        var paid = "";
        foreach (var end in Enum.GetValues<End>())
        {
            // Some gifts are drawn when the screen opens, others when the video has ended.
            App.Random = new Random(1);
            Restart();
            var button = Open(path, state)!;
            (PracticeAds.Instance.Answer, PracticeAds.Instance.HasAds) = (
                end switch { End.ClosedEarly => AdEnd.ClosedEarly, End.Failed => AdEnd.Failed, _ => AdEnd.Rewarded },
                end != End.NoneThere);
            if (end == End.Offline) SkeletonIRVExample.Instance!.Node.DestroyNow();
            var before = Goods();
            button.Tap();
            if (end != End.Watched) button.Tap();
            App.Random = new Random(1);
            Step(11);
            if (end == End.Watched) paid = Goods();
            Assert.Equal($"{end} {(end <= End.TappedTwice ? paid : before)}", $"{end} {Goods()}");
        }
    }

    [Theory]
    [InlineData("Prefabs/IAPAds", "GemChange change_type=IAPAds desc=Reward_IAPAds detail=Reward_IAPAds ")]
    [InlineData("Prefabs/FreeCoins", "CoinChange change_type=Free_Coins_Ads desc=Map_1 detail= ")]
    public void TheRecordTellsWhereAGiftCameFrom(string path, string line)
    {
        GameSetting.IDWorldMap = 1;
        Tap(Open(path, ""), 8);
        Assert.Contains(LocalTrace.Recent, change => change.ToString().StartsWith(line, StringComparison.Ordinal));
        // The next one may be one too many for today.
        Assert.Null(App.Stage.Root.FindFirst<PaidVideo>());
    }

    [Theory]
    [InlineData("Prefabs/IAPAds")]
    [InlineData("Prefabs/FreeCoins")]
    [InlineData("Prefabs/CustomerAds")]
    [InlineData("Prefabs/PopupWatchAds")]
    public void AVideoForAGiftCountsForTheDaysTask(string path)
    {
        var button = Open(path, "");
        var before = Deeds.GetScore((int)Deed.WatchGiftVideo);
        Tap(button, 8);
        Assert.Equal(before + 1, Deeds.GetScore((int)Deed.WatchGiftVideo));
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
        return screen.FindAll<Button>().LastOrDefault(static button =>
            button is { IsAwake: true, IsEnabled: true, Tapped: not null }
            && button.FindAll<Picture>().Any(static picture => picture.Source == "ui/video"));
    }

    private static string Goods()
    {
        var currency = DataManager.m_DataCurrency;
        return $"{GameConstan.GetCoin()} {GameConstan.GetGem()} {GameConstan.GetHeart()} {currency.TotalCard} "
            + $"{DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART)} {string.Join(',', Enum.GetValues<BOOST_TYPE>().Select(currency.GetBooster))}";
    }
}
