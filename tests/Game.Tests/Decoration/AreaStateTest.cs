namespace Zestova.Game.Tests.Decoration;

public sealed class AreaStateTest : GameTest
{
    /// <summary>The thing takes 3 cards, and 5 gems for each further look.</summary>
    [Theory]
    [InlineData("built with exactly its cards", false, 2, 3, 9, false, true, 0, 9)]
    [InlineData("cards are short, but gems do as well", false, 2, 2, 5, false, true, 2, 0)]
    [InlineData("short of both", false, 2, 2, 4, false, false, 2, 4)]
    [InlineData("a look that is owned costs nothing", true, 1, 7, 9, false, true, 7, 9)]
    [InlineData("another one costs gems", true, 3, 7, 9, false, true, 7, 4)]
    [InlineData("which may be short", true, 3, 7, 4, false, false, 7, 4)]
    [InlineData("or a video pays", true, 3, 7, 4, true, true, 7, 4)]
    public void EachLookHasItsPrice(string why, bool isBuilt, int look, int cards, int gems, bool isPaid, bool isDone, int cardsLeft, int gemsLeft)
    {
        (Table.Mission.Value[5].Card, Table.Mission.Value[5].Gem) = (3, 5);
        var currency = DataManager.m_DataCurrency;
        if (isBuilt) Assert.True(new AreaState(1).Choose(5, 1));
        (currency.TotalCard, currency.Gems) = (cards, gems);
        var before = isBuilt ? 1 : AreaState.UsualLook;
        Assert.Equal(isDone, new AreaState(1).Choose(5, look, isPaid));
        // As it was saved, and the other area knows nothing of it.
        var saved = new AreaState(1);
        Assert.Equal((why, cardsLeft, gemsLeft, isDone, isDone || isBuilt, isDone ? look : before, 0),
            (why, currency.TotalCard, currency.Gems, saved.Owns(5, look), saved.IsBuilt(5), saved.Look(5), new AreaState(2).Built));
    }

    /// <summary>Newer tables were here, the newer harbour wasn't: its list of things to build didn't open.</summary>
    [Fact]
    public void WhatAnAreaHasNoPlaceForIsLeftOut()
    {
        Table.Mission2.Value[37] = new MisionData { ID = 37, Phase = 1 };
        var area = new AreaState(2);
        Assert.Equal((36, 4), (area.Things, area.Open.Count));
    }

    /// <summary>Newer tables were here, and the player built by them: in the save is more than in the tables.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(4)]
    public void WhatTheTablesNoLongerHaveStaysInTheSave(int claimed)
    {
        var store = DataManager.m_DataDecorate;
        store.SetString("MissionDecorateProcess", "[{\"ID\":99,\"Builted\":true}]");
        var full = ConnectDB.BigMissions(1).Values.Select((row, i) => $"{{\"process\":{row.CountNeed},\"Rewarded\":{(i < claimed ? "true" : "false")}}}");
        store.SetString("Processmsb", $"[{string.Join(',', full)},{{\"process\":1}}]");
        var area = new AreaState(1);
        Assert.Equal((0, claimed < 5, true), (area.Built, area.Big is not null, area.Choose(1, 1, isPaid: true)));
        Assert.EndsWith(",{\"process\":1}]", store.GetString("Processmsb"), StringComparison.Ordinal);
    }

    [Fact]
    public void BigMissionsFillOneAfterTheOtherAndPayOnce()
    {
        DataManager.m_DataCurrency.TotalCard = 999;
        var area = new AreaState(1);
        int[] needs = [.. ConnectDB.BigMissions(1).OrderBy(static row => row.Key).Select(static row => row.Value.CountNeed)];
        Assert.Empty(area.Claim());
        for (var thing = 1; thing <= needs[0]; thing++) area.Choose(thing, 2);
        Assert.True(area.HasGrown());
        // The first one is full, but not claimed: the next one counts.
        area.Choose(needs[0] + 1, 2);
        Assert.Equal((needs[0], false), (area.Big!.Count, area.HasGrown()));
        var gems = GameConstan.GetGem();
        Assert.Equal(3, area.Claim().Count(static reward => reward.Amount > 0));
        Assert.True(GameConstan.GetGem() > gems);
        Assert.Empty(area.Claim());
        area = new AreaState(1);
        Assert.Equal(1, area.Big!.Count);
        for (var thing = needs[0] + 2; thing <= area.Things; thing++) area.Choose(thing, 2);
        foreach (var _ in needs.Skip(1)) Assert.NotEmpty(area.Claim());
        Assert.Null(area.Big);
    }

    [Fact]
    public void WhoHasBuiltTheWholeGardenIsAskedToBuildAgainAtTheHarbour()
    {
        DataManager.m_DataCurrency.TotalCard = 999;
        var garden = new AreaState(1);
        for (var thing = 1; thing <= garden.Things; thing++) garden.Choose(thing, 1);
        // Another look is no building.
        garden.Choose(1, 3, isPaid: true);
        Assert.Equal(garden.Things, Deeds.GetScore((int)Deed.BuildDecoration));
        // The second world opens the harbour.
        DataManager.GetDataWorld(1).UnlockState = GameSetting.LEVEL_UNLOCK_DECORATE;
        foreach (var world in new[] { 1, 2 })
        {
            GameSetting.IDWorldMap = world;
            Assert.Equal(world == 2, DeedRule.Of((int)Deed.BuildDecoration).IsPossible(1));
        }
    }

    [Fact]
    public void WhatCannotBeReadIsKeptAndWhatIsMissingBeginsAnew()
    {
        var store = DataManager.m_DataDecorate;
        store.SetString("DecorateData", "[{\"decorate_id\":1,\"option\":3,\"active\":true}]");
        // An earlier table had thing 2 in another phase.
        store.SetString("MissionDecorateProcess", "[{\"ID\":1,\"Builted\":true,\"Phase\":1,\"BuyOtion3\":true},{\"ID\":2,\"Phase\":9}]");
        store.SetString("Processmsb", "[{\"Level\":1,");
        var area = new AreaState(1);
        Assert.Equal((1, 3, true), (area.Built, area.Look(1), area.Owns(1, 3)));
        Assert.Equal([2, 3, 4], area.Open.Select(static open => open.ID));
        Assert.True(area.Choose(2, 1));
        Assert.Equal("[{\"Level\":1,", store.GetString("Processmsb.bad1"));
        Assert.Equal(1, new AreaState(1).Big!.Count);
        store.SetString("DecorateData", "[null]");
        Assert.Equal(AreaState.UsualLook, new AreaState(1).Look(1));
    }

    [Fact]
    public void EveryPlayerCanBuildTheWholeGardenAnew()
    {
        // The one before him on this computer has built everything.
        for (var area = 1; area <= 2; area++)
        {
            foreach (var thing in ConnectDB.FirstMissionProgress(area)) thing.Builted = true;
            foreach (var gift in ConnectDB.FirstBigMissionProgress(area)) gift.Rewarded = true;
        }
        // What newer tables have added may lack a row here.
        Table.ProcessMission.Value.RemoveAt(3);
        Table.ProcessMissionBig2.Value.RemoveAt(Table.ProcessMissionBig2.Value.Count - 1);
        for (var area = 1; area <= 2; area++)
        {
            var things = ConnectDB.FirstMissionProgress(area);
            Assert.Equal(
                ConnectDB.Missions(area).Values.Select(static thing => (thing.ID, thing.Phase)),
                things.Select(static thing => (thing.ID, thing.Phase)).Order());
            Assert.DoesNotContain(things, static thing => thing.Builted);
            var gifts = ConnectDB.FirstBigMissionProgress(area);
            Assert.Equal(ConnectDB.BigMissions(area).Values.Select(static gift => gift.Level), gifts.Select(static gift => gift.Level));
            Assert.DoesNotContain(gifts, static gift => gift.Rewarded);
        }
    }
}
