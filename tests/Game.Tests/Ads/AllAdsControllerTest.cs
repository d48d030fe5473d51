namespace Zestova.Game.Tests.Ads;

public sealed class AllAdsControllerTest : GameTest
{
    private readonly List<string> heard = [];

    // Nothing can wait before the first frame.
    public AllAdsControllerTest() => Step();

    private static PracticeAds Ads => PracticeAds.Instance;

    [Theory]
    [InlineData(AdEnd.Rewarded, "True")]
    [InlineData(AdEnd.ClosedEarly, "False")]
    [InlineData(AdEnd.Failed, "False")]
    public void AVideoAnswersOnceAlsoWhileTheGameStandsStill(AdEnd end, string answer)
    {
        Ads.Answer = end;
        App.Clock.Scale = 0;
        Ask();
        Step(6);
        Assert.Equal([answer], heard);
    }

    [Theory]
    [InlineData(2, "True")]
    [InlineData(6, null)]
    public void AVideoMayComeLateButNotTooLate(float seconds, string? answer)
    {
        Ads.HasAds = false;
        // Whoever has waited in vain may ask again.
        Ask();
        Step(7);
        Assert.NotNull(App.Stage.Root.FindFirst<UINoAds>());
        Ask();
        Step(seconds);
        Ads.HasAds = true;
        Step(6);
        Assert.Equal(answer, heard.SingleOrDefault());
    }

    [Fact]
    public void WhoeverWaitsForAVideoTapsNothingBehindTheSign()
    {
        UIController.Instance.InitSetting();
        Step(1);
        Assert.NotEmpty(Reachable());
        Ads.HasAds = false;
        Ask();
        Step();
        Assert.Empty(Reachable());
    }

    [Fact]
    public void AVideoThatIsClosedEarlyPaysNothing()
    {
        Ask();
        Step(0.5f);
        Assert.True(Audio.IsPaused);
        var video = App.Stage.Root.FindFirst<PracticeVideo>()!;
        Assert.Contains(video.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Ads/Left", ("seconds", 3)));
        video.Close();
        Step(6);
        Assert.Equal(["False"], heard);
        Assert.False(Audio.IsPaused);
    }

    /// <summary>A tap in between would take the day's present once, and the video would pay nothing.</summary>
    [Fact]
    public void AVideoAnswersBeforeAnythingBehindItIsTapped()
    {
        Ask();
        var video = App.Stage.Root.FindFirst<PracticeVideo>()!;
        Until(() => !video.Node.IsAwake);
        Assert.Equal(["True"], heard);
    }

    /// <summary>Two taps in one slow frame lead into the garden, and to a video: all was silent from then on.</summary>
    [Fact]
    public void AVideoEndsWithItsScene()
    {
        Ask();
        Step(1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.Equal((false, false), (AllAdsController.IsShowing, Audio.IsPaused));
    }

    [Fact]
    public void TheAnswerMayAskForTheNextVideo()
    {
        AllAdsController.ShowRewardedVideo(_ => Ask(), "SpinWheel");
        Step(7);
        Assert.Equal(["True"], heard);
    }

    [Fact]
    public void AnalyticsHearsOfEveryVideo()
    {
        IronSourceController.Instance.initSDK();
        Ask();
        Assert.Contains(
            "ad_impression ad_platform=practice ad_source=practice ad_unit_name=Popup Heart ad_format=video currency=USD value=0",
            LocalTrace.Recent.Select(static line => line.ToString()));
    }

    /// <summary>Columns: world, its newest level, the tested limit, whether ads were bought off, whether an ad is noted.</summary>
    [Theory]
    [InlineData(1, 5, 3, "", false)]
    [InlineData(1, 6, 3, "", true)]
    [InlineData(1, 6, 6, "", false)]
    [InlineData(1, 7, 6, "", true)]
    [InlineData(2, 1, 6, "", true)]
    [InlineData(2, 1, 6, "ok", false)]
    public void AdsBetweenScreensComeOnlyToThoseWhoHaveComeFar(int world, int level, int limit, string noAds, bool isNoted)
    {
        GameSetting.IDWorldMap = world;
        GameSetting.AB_Test_Lv_Ads = limit;
        GameData.OnSetLevelUnlock(world, level);
        DataManager.m_DataCurrency.NoAds = noAds;
        AllAdsController.ShowInterstitial("GameWin");
        Assert.Equal(isNoted, LocalTrace.Recent.Any(line => line.Name == "ads"));
    }

    [Fact]
    public void ARecordNamesTheOpenScreensAndCountsLevelsOn()
    {
        GameSetting.IDWorldMap = 2;
        GameData.OnSetLevelUnlock(2, 10);
        App.Stage.Root.AddChild(new Node()).Add(new PopupHeart());
        App.Stage.Root.AddChild(new Node()).Add(new LevelScreen());
        Step();
        AllAdsController.AdsLog(2, "Reward_PopupHeart");
        Assert.Equal($"ads type=Reward adWhere=Map_BuyHeart_SelectLevel_Reward_PopupHeart level={GameData.TotalLevels(1) + 10}",
            LocalTrace.Recent.Last().ToString());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingStartsBeforeThePrivacyQuestionWasAnswered(bool isAnswered)
    {
        if (isAnswered) DataUtils.SetInt("FirstInteraction", 1);
        Services.Add(new AllAdsController());
        Step();
        Assert.Equal(isAnswered, OrvaneMain.InitComplete);
    }

    private void Ask() => AllAdsController.ShowRewardedVideo(isPaid => heard.Add(isPaid.ToString()), "Popup Heart");

    private sealed class PopupHeart : Component;

    private sealed class LevelScreen : Component;
}
