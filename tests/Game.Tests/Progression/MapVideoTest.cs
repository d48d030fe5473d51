namespace Zestova.Game.Tests.Progression;

/// <summary>The videos that the map pays for.</summary>
public sealed class MapVideoTest : GameTest
{
    /// <summary>A bubble that pays more would be gone for it. A double click takes one gift.</summary>
    [Fact]
    public void ASmallGiftCostsNoVideo()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        while (VideoLadder.IsOpen) VideoLadder.PayNext();
        var (videos, gifts) = (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft);
        FreeVideos.Open();
        Step(1);
        var gift = App.Stage.Root.FindFirst<PopupWatchVideo>()!;
        gift.Close();
        Step(0.1f);
        gift.Close();
        var sparkles = false;
        for (var frames = 0; frames < 120; frames++)
        {
            Step();
            sparkles |= EffectController.Instance.ParentEffect.Find(EffectName.EffectCollectCoin) is not null;
        }
        Assert.True(sparkles, "Nobody sees where the gift goes.");
        Assert.Equal((videos, gifts - 1), (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft));
    }

    /// <summary>The window opens once more with twice as much, which was paid, and closes by itself.</summary>
    [Fact]
    public void AVideoDoublesASmallGift()
    {
        Services.Add(new SkeletonIRVExample());
        ConnectDB.LoadDataGame();
        var before = GameConstan.GetCoin() + GameConstan.GetGem();
        var (videos, gifts) = (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft);
        UIController.Instance.InitWatchVideo();
        Step(1);
        var gift = App.Stage.Root.FindFirst<ItemRewardPopup>()!.Value;
        Tap(App.Stage.Root.FindFirst<PopupWatchVideo>()!.Node.FindAll<TextButton>().First(static button => button.Label.Text == "x2"), 8);
        var shown = App.Stage.Root.FindFirst<PopupWatchVideo>()!.Node;
        Assert.Equal((2 * gift, 1), (shown.FindFirst<ItemRewardPopup>()!.Value, shown.FindAll<TextButton>().Count()));
        Step(12);
        Assert.Equal((null, before + (2 * gift)), (App.Stage.Root.FindFirst<PopupWatchVideo>(), GameConstan.GetCoin() + GameConstan.GetGem()));
        Assert.Equal((videos - 1, gifts - 1), (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft));

        GameSetting.WatchAds = Table.Ads.Value.VideoAds;
        UIController.Instance.InitWatchVideo();
        Step(1);
        Assert.Single(App.Stage.Root.FindFirst<PopupWatchVideo>()!.Node.FindAll<TextButton>());
    }

    [Fact]
    public void SmallGiftsAreThoseOfTheTable()
    {
        ConnectDB.LoadDataGame();
        var known = Table.SmallGift.Value.Values.SelectMany(static row => (Prize[])[(REWARD_TYPE.Coins, row.Coins), (REWARD_TYPE.Gems, row.Gems)]).ToHashSet();
        var drawn = new HashSet<Prize>();
        for (var gift = 0; gift < 100; gift++)
        {
            var window = Templates.Create("Prefabs/PopupRewardVideo", UIController.Instance.Node)!;
            Step();
            var cell = window.FindFirst<ItemRewardPopup>()!;
            drawn.Add((cell.Type_, cell.Value));
            window.DestroyNow();
        }
        Assert.Equal(known, drawn);
    }

    /// <summary>The large ones come with the server's day, the small ones with the player's.</summary>
    [Theory]
    [InlineData(-5, 1.5)]
    [InlineData(2, 1.5)]
    [InlineData(-5, 6)]
    public void TheMapTellsWhenTheNextGiftComes(int zone, double hoursBeforeMidnight)
    {
        Time.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(zone), null, null));
        Time.Advance(TimeSpan.FromHours(12 - zone - hoursBeforeMidnight));
        ConnectDB.LoadDataGame();
        GameController.CheckLastTimeLogin();
        foreach (var _ in VideoLadder.Steps) VideoLadder.PayNext();
        while (FreeVideos.GiftsLeft > 0) FreeVideos.CountGift();
        var told = FreeVideos.Next.Text;
        var minutes = 0;
        for (; !VideoLadder.IsOpen && FreeVideos.GiftsLeft == 0; minutes++)
        {
            Time.Advance(TimeSpan.FromMinutes(1));
            GameController.CheckLastTimeLogin();
        }
        Assert.Equal(TimeText.Left(TimeSpan.FromMinutes(minutes)), told);
    }

    /// <summary>The last missing one grows back while the player looks on: he gets one more than he can have otherwise. A task of the day counts it.</summary>
    [Fact]
    public void ALifeForAVideoIsNeverInVain()
    {
        Services.Add(new SkeletonIRVExample());
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(14);
        GameConstan.AddHeart(-1, "");
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        TopBarMap.Instance!.BuyHeart();
        Step(1);
        Tap(App.Stage.Root.FindFirst<PopupHeart>()!.Node.FindAll<TileButton>().First(), 1);
        GameConstan.AddHeart(1, "");
        Step(7);
        Assert.Equal((5 + VideoOffer.Life.Reward, 1), (GameConstan.GetHeart(), Deeds.GetScore((int)Deed.WatchGiftVideo)));
    }

    [Fact]
    public void PaysWhatWasPromisedUntilTheDayIsUsedUp()
    {
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var most = Table.Ads.Value.VideoAds;
        GameSetting.WatchAds = most - 2;
        var (coins, done) = (GameConstan.GetCoin(), Deeds.GetScore((int)Deed.WatchGiftVideo));
        foreach (var answer in (AdEnd[])[AdEnd.ClosedEarly, AdEnd.Rewarded, AdEnd.Rewarded, AdEnd.Rewarded])
        {
            PracticeAds.Instance.Answer = answer;
            TopBarMap.WatchMapVideo((REWARD_TYPE.Coins, 70));
            Step(8);
        }
        Assert.Equal((coins + 140, done + 2, most), (GameConstan.GetCoin(), Deeds.GetScore((int)Deed.WatchGiftVideo), GameSetting.WatchAds));
    }

    [Fact]
    public void VideosOfTheMapPayMoreAndMoreAndNeverLess()
    {
        var coins = new List<int>();
        for (GameSetting.WatchAds = 0; GameSetting.WatchAds < 20; GameSetting.WatchAds++) coins.Add(ConnectDB.MapVideo.Coins);
        Assert.Equal(coins.Order(), coins);
        // None is left out.
        Assert.Equal(Table.RewardWatchVideo.Value.Values.Select(static row => row.Coins).Distinct(), coins.Distinct());
    }
}
