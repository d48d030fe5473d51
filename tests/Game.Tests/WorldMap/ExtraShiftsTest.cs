namespace Zestova.Game.Tests.WorldMap;

/// <summary>The shifts that a restaurant offers when all its stars are won.</summary>
public sealed class ExtraShiftsTest : MapTest
{
    [Fact]
    public void ARestaurantWithAllItsStarsOffersAnExtraShift()
    {
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level.Single(static level => level.isLevelExtra).ClickButton();
        Step(1);
        Assert.Equal(4, GameSetting.Tier_Level);
        Assert.NotNull(LevelScreen.instance);

        // Somebody else signs in, who still lacks stars there.
        Assert.True(DataSyncUtils.ChangeOwner("guest"));
        Scenes.Open(GameConstan.id_map1);
        Assert.DoesNotContain(ManageLevel.Instance!.Drag_Level, static level => level.isLevelExtra);
    }

    /// <summary>The third star has filled a restaurant, and this very level is played once more.</summary>
    [Fact]
    public void AnExtraShiftIsOfferedWithoutStars()
    {
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        ManageLevelExtras._idlevelExtraRes[1] = 12;
        (GameSetting.Num_Levels, GameSetting.isEffect3star) = (12, true);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.DoesNotContain(ManageLevel.Instance!.Drag_Level[11].FindAll<Picture>(), static picture => picture is { Source: "map/superstar", IsAwake: true });
    }

    /// <summary>Never, once the whole game has all its stars, or restaurant by restaurant: the first one has them.</summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, false, 0)]
    [InlineData(1, true, 4)]
    [InlineData(2, false, 1)]
    [InlineData(3, true, 0)]
    public void TheContentServerSaysWhenExtraShiftsCome(int mode, bool isGameComplete, int offered)
    {
        ManageLevelExtras.idModeExtra = mode;
        for (var level = 1; level <= 15; level++) DataManager.SetLevelStage(1, level, 3);
        foreach (var world in isGameComplete ? GameWorld.All : [])
        {
            for (var level = 1; level <= world.Levels; level++) DataManager.SetLevelStage(world.Number, level, 3);
        }
        Scenes.Open(GameConstan.id_map1);
        Step();
        Assert.Equal(offered, ManageLevel.Instance!.Drag_Level.Count(static level => level.isLevelExtra));
    }

    [Fact]
    public void NoExtraShiftComesTwiceBeforeAllHadTheirTurn()
    {
        var drawn = Enumerable.Range(0, 30).Select(static _ => ManageLevelExtras.Draw(1)).ToArray();
        Assert.All(drawn.Chunk(10), static round => Assert.Equal(10, round.Distinct().Count()));
    }

    /// <summary>
    /// No level opens by itself then, but each that the player asks for:
    /// here by the "Go" of a restaurant, or on the way back from the store.
    /// </summary>
    [Fact]
    public void AfterAnExtraShiftTheMapStillLeadsToLevels()
    {
        WorldMapScene.PlayedUpTo(20);
        for (var level = 1; level < 16; level++) DataManager.SetLevelStage(1, level, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isPlayLevelExtra, GameSetting.isFirstTimeLoginGame) = (12, 12, true, false);
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Null(LevelScreen.instance);
        ManageLevel.Instance!.AutoShowLevelKey();
        Step(1);
        Assert.Equal(20, GameSetting.Num_Levels);
        Tap(LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins), 1);
        Assert.Null(LevelScreen.instance);
        ShopController.Instance!.Close();
        Step(2);
        Assert.NotNull(LevelScreen.instance);
    }
}
