namespace Zestova.Game.Tests.WorldMap;

/// <summary>The levels on the map: what a tap leads to, and what is shown at them.</summary>
public sealed class LevelButtonTest : MapTest
{
    [Theory]
    [InlineData(4, 5, "LevelScreen")]
    [InlineData(5, 5, "PopupNojob")]
    [InlineData(16, 5, "FindKey")]
    [InlineData(4, 0, "PopupHeart")]
    [InlineData(5, 0, "PopupNojob")]
    [InlineData(4, 5, "TutorialReplayPopup", true)]
    [InlineData(5, 5, "PopupNojob", true)]
    public void OpensWhatTheLevelCallsFor(int level, int lives, string popup, bool isFirst = false)
    {
        if (isFirst) DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 0);
        GameConstan.AddHeart(lives - 5, "");
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[level - 1].ClickButton();
        Step(1);
        Assert.Equal([popup], App.Stage.Root.FindAll<PopupBase>().Where(static p => p is not MiniTopbar).Select(static p => p.GetType().Name));
    }

    /// <summary>One star is won, and the second one brings the key, or the card.</summary>
    [Theory]
    [InlineData(2, 1, "map/marker-key")]
    [InlineData(1, 2, "map/marker-card")]
    public void ALevelShowsWhatIsStillToBeWonThere(int keyTier, int cardTier, string marker)
    {
        var level = Enumerable.Range(1, 15).First(level => (ConnectDB.GetKeyLevel(level, 1), ConnectDB.GetCardLevel(level, 1)) == (keyTier, cardTier));
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var button = ManageLevel.Instance!.Drag_Level[level - 1];
        Assert.Equal(marker, button.FindAll<Picture>()
            .Single(static picture => picture.IsAwake && picture.Source.StartsWith("map/marker-", StringComparison.Ordinal)).Source);
        button.ClickButton();
        Step(1);
        var prize = marker.Replace("map/marker-", "ui/icons/", StringComparison.Ordinal);
        Assert.Contains(App.Stage.Root.FindFirst<TierStars>()!.FindAll<Picture>(), picture => picture.Source == prize);
    }

    /// <summary>The last level of a complete world went on calling, and a tap said that there was no job.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void ALevelCallsAsLongAsItHasAStarLeft(int stars, bool calls)
    {
        var last = GameData.TotalLevels(1);
        WorldMapScene.PlayedUpTo(last);
        DataManager.SetLevelStage(1, last, stars);
        DataManager.GetDataWorld(1).TotalKeys = last;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.Equal(calls, ManageLevel.Instance!.Drag_Level[last - 1].FindFirst<Picture>()!.Zoom > 1);
    }

    [Fact]
    public void ALockedLevelLooksAsBeforeHoweverOftenItWasTapped()
    {
        DataManager.GetDataWorld(1).UnlockState = 9;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var level = ManageLevel.Instance!.Drag_Level[11];
        for (var tap = 0; tap < 5; tap++)
        {
            level.ClickButton();
            Step(0.15f);
        }
        Step(2);
        Assert.Equal((false, Vector2.One), (level.unlock, level.FindFirst<Picture>()!.Scale));
    }

    /// <summary>Whoever is quick begins his next shift before the star has flared up.</summary>
    [Fact]
    public void AThirdStarFlaresUpOverItsOwnLevelAlone()
    {
        (GameSetting.Num_Levels, GameSetting.isEffect3star) = (5, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        GameSetting.Num_Levels = 12;
        Scenes.Open(GameConstan.id_map1);
        Step(3);
        Assert.Contains(ManageLevel.Instance!.Drag_Level[11].FindAll<Picture>(), static picture => picture is { Source: "map/star-1", IsAwake: true });
        Assert.Contains(ManageLevel.Instance.Drag_Level[4].FindAll<Picture>(), static picture => picture is { Source: "map/superstar", IsAwake: true });
    }
}
