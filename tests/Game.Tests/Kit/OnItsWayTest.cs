namespace Zestova.Game.Tests.Kit;

public sealed class OnItsWayTest : GameTest
{
    /// <summary>They fly when the map is there again; in the garden the card is simply counted.</summary>
    [Fact]
    public void WhatTheLastShiftHasBroughtIsntCountedBeforeItFlies()
    {
        (GameSetting.isShowCard, GameSetting.GemCollectPiggy) = (true, 7);
        Assert.Equal((1, 0), (OnItsWay.Of(REWARD_TYPE.Card), OnItsWay.PiggyGems));
        (GameSetting.STATUSGAME, GameSetting.CollectPiggy) = (STATUSGAME.SceneDecorate, true);
        Assert.Equal((0, 7), (OnItsWay.Of(REWARD_TYPE.Card), OnItsWay.PiggyGems));
    }
}
