namespace Zestova.Game.Tests.WorldMap;

/// <summary>What was won while the player was busy: the map shows it later.</summary>
public sealed class WonMeanwhileTest : GameTest
{
    /// <summary>
    /// A letter's gift, prizes and the goods of a slow purchase come while he cooks, or watches a video on the map. Each kind has its own box.
    /// Only from a shift he is on his way to the next level.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasWonMeanwhileIsShownOneAfterTheOther(bool isOnMap)
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = isOnMap ? (0, 0, false) : (11, 11, false);
        if (isOnMap)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(3);
            AllAdsController.ShowRewardedVideo(static _ => { }, "Test");
        }
        Mails.Arrived([(REWARD_TYPE.Coins, 70)]);
        Tournament.Won([(REWARD_TYPE.Gems, 5)]);
        ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", Packs.Mega.Product, 1, "USD"));
        Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
        Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
        Unseen.Add([(REWARD_TYPE.Gems, 5)], from: Festival.Title);
        if (!isOnMap) Scenes.Open(GameConstan.id_map1);
        var seen = new List<BoxReward2020>();
        for (var second = 0; second < 40; second++)
        {
            Step(1);
            Assert.InRange(App.Stage.Root.FindAll<UIPopup>().Count(), 0, 1);
            if (BoxReward2020.Instance is not { } box) continue;
            if (!seen.Contains(box)) seen.Add(box);
            box.Close();
        }
        Assert.Equal(
            [typeof(BoxReward2020), typeof(FoodTournamentReward), typeof(RewardIAP2020), typeof(BoxReward2020), typeof(BoxReward2020)],
            seen.Select(static box => box.GetType()));
        Assert.Equal(isOnMap, LevelScreen.instance is null);
    }

    /// <summary>He looks at the first one. What was shown once isn't shown again.</summary>
    [Fact]
    public void AGiftThatComesWhileABoxIsOpenHasItsOwn()
    {
        WorldMapScene.PlayedUpTo(12);
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        List<int> seen = [];
        for (var life = 0; life < 2; life++)
        {
            Mails.Arrived([(REWARD_TYPE.Heart, 1)]);
            Step(2);
        }
        for (; BoxReward2020.Instance is { } box; Step(3))
        {
            seen.Add(box.Node.FindAll<ItemRewardPopup>().Single().Value);
            box.Close();
        }
        Assert.Equal([1, 1], seen);
    }

    /// <summary>It comes from another version of the game, or is damaged.</summary>
    [Theory]
    [InlineData("[{")]
    [InlineData("[{}]")]
    [InlineData("""[{"Paid":[{"Kind":15,"Amount":5}],"Screen":"InitTomorrow"}]""")]
    public void AListThatCantBeReadHoldsNothingUp(string kept)
    {
        WorldMapScene.PlayedUpTo(12);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (11, 11, false);
        DataUtils.SetString(PlayerPrefKey.Unseen, kept);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.NotNull(LevelScreen.instance);
    }
}
