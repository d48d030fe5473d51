namespace Zestova.Game.Tests.Kit;

public sealed class OnItsWayTest : GameTest
{
    [Fact]
    public void WhatTheLastShiftHasBroughtCountsWhenItHasFlownOnTheMap()
    {
        (GameSetting.isShowCard, GameSetting.CollectPiggy, GameSetting.GemCollectPiggy) = (true, true, 7);
        Assert.Equal((1, 7), (OnItsWay.Of(REWARD_TYPE.Card), OnItsWay.PiggyGems));
        GameSetting.CollectPiggy = false;
        Assert.Equal(0, OnItsWay.PiggyGems);
        // In the garden no card flies.
        GameSetting.STATUSGAME = STATUSGAME.SceneDecorate;
        Assert.Equal(0, OnItsWay.Of(REWARD_TYPE.Card));
    }
}
