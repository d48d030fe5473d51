namespace Zestova.Game.Tests.Shift;

/// <summary>What a level asks for, brings and lets guests order is in its rows.</summary>
public sealed class LevelTest : GameTest
{
    [Fact]
    public void ALevelIsPlayedAsItsRowSaysAndWithoutARowNothingIsLeftOfTheOneBefore()
    {
        var row = new TableGameplay
        {
            Mode = 1, Type = 2, Codition = 3, CusNum = 4, Goal = 5, TimeWait = 6, TimeInit = 7, TimeCombo = 8, ExtraTime = 9, RewardGem = 10, Boost = 11,
        };
        Assert.True(ConnectDB.SetDataGameplay(new() { [7] = row }, 7));
        IsPlayed(row);
        Assert.False(ConnectDB.SetDataGameplay(new() { [7] = row }, 8));
        IsPlayed(new TableGameplay());

        static void IsPlayed(TableGameplay row)
        {
            Assert.Equal((row.Mode, row.Type, row.Codition), (GameSetting.Mode_Level, GameSetting.Type_Level, GameSetting.Condition_Level));
            Assert.Equal((row.CusNum, row.CusNum, row.Goal), (GameSetting.CUS_NUM, GameSetting.CacheTarget, GameSetting.GOAL));
            Assert.Equal((row.TimeWait, row.TimeInit, row.TimeCombo), (GameSetting.TIME_CUS, GameSetting.TimeCreateCustomer, GameSetting.Time_Combo));
            Assert.Equal((row.ExtraTime, row.ExtraTime), (GameSetting.extraTime, GameSetting.calExtraTime));
            Assert.Equal((row.RewardGem, row.Boost), (GameSetting.Bonus3Star, GameSetting.Recommend_Boost));
        }
    }

    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(1, 1, true, false)]
    [InlineData(1, 2, false, true)]
    public void AHardLevelPaysAGemAndASuperHardOneTwo(int flag, int gems, bool isHard, bool isSuperHard)
    {
        ConnectDB.SetDataGameplay(new() { [7] = new TableGameplay { FlagHard = flag, GemRewardHard = gems } }, 7);
        Assert.Equal((isHard, isSuperHard, gems), (GameSetting.isHardLevel, GameSetting.isSuperHard, GameSetting.RewardHardLevel));
    }

    [Fact]
    public void EachStarOfALevelMayAskForSomethingElse()
    {
        Table.GamePlay(1, 3).Value[15].Type = Goals.Likes;
        Assert.Equal((LEVEL_TYPE.LIKE, LEVEL_TYPE.NONE), (ConnectDB.GoalOf(1, 15, 3), ConnectDB.GoalOf(1, 999, 3)));
    }

    [Fact]
    public void GuestsOrderWhatTheTableOfTheirLevelSays()
    {
        Assert.True(ConnectDB.LoadCusNum("Cus_Order23", 25));
        Assert.Equal(
            Table.CusOrder(2, 3)[25].Select(static order => (order.IdFood1, order.IdFood2, order.IdFood3)),
            GameSetting._infoCusLevel.Values.Select(static guest => (guest.IDFood1, guest.IDFood2, guest.IDFood3)));
        Assert.True(GameSetting.Max_Cus > 1);
        // This level belongs to another restaurant.
        Assert.False(ConnectDB.LoadCusNum("Cus_Order11", 16));
        Assert.Equal(0, GameSetting.Max_Cus);
    }
}
