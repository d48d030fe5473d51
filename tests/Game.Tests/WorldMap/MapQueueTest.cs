namespace Zestova.Game.Tests.WorldMap;

public sealed class MapQueueTest : GameTest
{
    [Fact]
    public void WhatOpensByItselfGivesWayToTheNext()
    {
        Templates.Register(typeof(Bonus).Assembly);
        MapOffers.AreOff = false;
        Array.ForEach(Enum.GetValues<TypeMoreTutorial>(), MoreTutorialBase.Skip);
        WorldMapScene.PlayedUpTo(13);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 12;
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(1);
        Step(10);
        var bonus = App.Stage.Root.FindFirst<Bonus>();
        Assert.NotNull(bonus);
        Assert.Null(LevelScreen.instance);
        bonus.Close();
        Step(5);
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>Stands in for the login bonus.</summary>
    [Template("Prefabs/DailyBonus")]
    public sealed class Bonus : UIPopup
    {
        public override void Close()
        {
            DataManager.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(App.Clock.Now);
            HidePopup();
        }

        protected override Node Build() => Panel.Around("Bonus", Close, RewardRow.Make([(REWARD_TYPE.Coins, 100)]));
    }
}
