namespace Zestova.Game.Tests.Tutorials;

/// <summary>What the chef shows on the map, to a player who has come so far.</summary>
public sealed class MapTutorialTest : TutorialTest
{
    // The level that was reached, the booster that lies there, and whether it is for the level screen.
    [Theory]
    [InlineData(7, 10, false)]
    [InlineData(9, 5, false)]
    [InlineData(10, 3, true)]
    [InlineData(14, 6, true)]
    public void ThreeOfEachNewBoosterAreAGift(int level, int booster, bool isTaken)
    {
        Arrive(level);
        Assert.True(Tutorial.isTutorial);
        var before = BoosterRow.Owned(booster);
        // Whoever taps it has it, even if the game ends now.
        while (BoosterRow.Owned(booster) == before)
        {
            TapWhatIsAsked();
            Step(0.05f);
        }
        Assert.True(GameSetting.HasTutorial($"TUTORIAL_BOOST_{booster}"));
        Follow();
        Assert.Equal((before + 3, isTaken, level), (BoosterRow.Owned(booster), GameSetting.ChosenBoosts[booster], GameSetting.Num_Levels));
        Assert.NotNull(LevelScreen.instance);

        Arrive(level);
        Assert.False(Tutorial.isTutorial);
    }

    [Fact]
    public void HalfAnHourOfLivesIsAGift()
    {
        Arrive(4);
        Follow();
        Assert.True(GameSetting.CheckImmortalHeart());
        Assert.Equal(30, DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART));
    }

    [Fact]
    public void WhoHasNoLifeLeftIsNotLockedUp()
    {
        DataUtils.SetInt("PlayerHeart", 0);
        Arrive(10);
        Follow();
        Assert.Equal(3, BoosterRow.Owned(3));
    }

    /// <summary>A new player who does nothing but what the chef says comes from the first dish into the second level.</summary>
    [Fact]
    public void TheFirstShiftLeadsIntoTheSecond()
    {
        Open(1, isKnown: false);
        Follow();
        GameManage.Instance!.TestButton(1);
        for (var i = 0; i < 20 && GameWin.Instance is null; i++) Step(0.5f);
        Step(3);
        GameWin.Instance!.Close();

        for (var i = 0; i < 120 && !GameSetting.HasTutorial("Tutorial12"); i++)
        {
            if (TutorialManage.Instance?.AskedFor is { } place) App.Stage.Input.Tap(place);
            Step(0.5f);
        }
        Step(0.5f);
        Assert.Equal((2, 1, false), (GameSetting.Num_Levels, GameSetting.Current_Dishes, Tutorial.isTutorial));
    }

    /// <summary>Two that no level brings: they can be played all the same.</summary>
    [Theory]
    [InlineData(TypeMoreTutorial.TutorialLevel11, "TUTORIAL_LEVEL11")]
    [InlineData(TypeMoreTutorial.TutorialBoot4, "TUTORIAL_BOOST_4")]
    public void TutorialsThatWaitForTheirLevel(TypeMoreTutorial type, string key)
    {
        Arrive(11);
        ManageLevel.Instance!.Drag_Level[10].Tap();
        Step(1);
        Assert.True(MoreTutorialBase.Begin(type));
        Follow();
        Assert.True(GameSetting.HasTutorial(key));
        Assert.Empty(Complaints);
    }

    private void Arrive(int level)
    {
        if (GameData.OnGetLevel(1) < level) WorldMapScene.PlayedUpTo(level);
        GameSetting.isFirstTimeLoginGame = true;
        Scenes.Open(1);
        Step(4);
    }
}
