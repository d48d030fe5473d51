namespace Zestova.Game.Tests.Progression;

/// <summary>The videos that the map pays for.</summary>
public sealed class MapVideoTest : GameTest
{
    /// <summary>A bubble that pays more would be gone for it.</summary>
    [Fact]
    public void ASmallGiftCostsNoVideo()
    {
        ConnectDB.LoadDataGame();
        while (VideoLadder.IsOpen) VideoLadder.PayNext();
        var (videos, gifts) = (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft);
        FreeVideos.Open();
        Step(1);
        App.Stage.Root.FindFirst<PopupWatchVideo>()!.Close();
        Step(1);
        Assert.Equal((videos, gifts - 1), (FreeVideos.MapVideosLeft, FreeVideos.GiftsLeft));
    }

    [Fact]
    public void PaysWhatWasPromisedUntilTheDayIsUsedUp()
    {
        Fresh.Register();
        Services.Add(new SkeletonIRVExample());
        WorldMapScene.PlayedUpTo(14);
        Scenes.Open(1);
        Step(1);
        GameSetting.WatchAds = GameSetting.MaxWatchAds - 2;
        var (coins, done) = (GameConstan.GetCoin(), DailyTasks.GetScore((int)Deed.WatchGiftVideo));
        foreach (var answer in (AdEnd[])[AdEnd.ClosedEarly, AdEnd.Rewarded, AdEnd.Rewarded, AdEnd.Rewarded])
        {
            PracticeAds.Instance.Answer = answer;
            TopBarMap.WatchMapVideo((REWARD_TYPE.Coins, 70));
            Step(8);
        }
        Assert.Equal((coins + 140, done + 2, GameSetting.MaxWatchAds), (GameConstan.GetCoin(), DailyTasks.GetScore((int)Deed.WatchGiftVideo), GameSetting.WatchAds));
    }
}
