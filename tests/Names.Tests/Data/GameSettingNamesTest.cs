namespace Zestova.Game.Tests.Data;

public sealed class GameSettingNamesTest : GameTest
{
    [Fact]
    public void WhatIsSetByNameCountsInTheGame()
    {
        GameSetting.isItemFire = GameSetting.useBoost26 = true;
        (GameSetting.GemsPack3Sales, Common.Res2_PriceEgg) = (77, 78);
        Assert.True(GameSetting.BrokenRules[Goals.NoBurning] && GameSetting.ChosenBoosts[Booster.HelpingHand]);
        Assert.Equal((77, 78), (Table.Shop[3].Gems2, Common.Price(2, 6)));
    }
}
