namespace Zestova.Game.Tests.Data;

public sealed class GameSettingTest : GameTest
{
    /// <summary>However often food is touched, it ends as it began.</summary>
    [Fact]
    public void SquashedFoodSpringsBack()
    {
        var food = App.Stage.Root.AddChild(new Node { Position = new Vector2(30, 40), Size = new Vector2(80, 60) });
        GameSetting.AnimFood(food);
        Step(0.1f);
        Assert.Equal(new Vector2(30, 10), food.Position);
        Assert.NotEqual(Vector2.One, food.Scale);
        GameSetting.AnimFood(food);
        Step(0.6f);
        Assert.Equal((new Vector2(30, 40), Vector2.One, new Vector2(0.5f)), (food.Position, food.Scale, food.Pivot));
    }

    [Fact]
    public void APackThatCannotBeOpenedKeepsNobodyOut()
    {
        Fresh.Start(Folder, Time);
        ContentPack.Res6.Version = "1";
        ContentPack.Res6.MarkInstalled();
        File.WriteAllText(Path.Combine(Folder, "res6"), "half a download");
        (GameSetting.IDWorldMap, GameSetting.isFirstTimeLoginGame) = (2, true);
        Assert.True(LevelStart.Choose(31));
        Assert.False(File.Exists(Path.Combine(Folder, "res6")) || ContentPack.Res6.IsCurrent);
    }

    [Fact]
    public void OnlyBoostersThatNoVideoPaidAreTaken()
    {
        var currency = DataManager.m_DataCurrency;
        (currency.Boost1, currency.Boost3, currency.Boost26) = (2, 2, 2);
        GameSetting.isNofire = GameSetting.isDoubleCoin = GameSetting.ChosenBoosts[Booster.HelpingHand] = true;
        GameSetting.FreeBoosts[Booster.DoubleCoins] = true;
        GameSetting.OnUseBoostLevelscreen();
        Assert.Equal((1, 2, 1), (currency.Boost1, currency.Boost3, currency.Boost26));
        BoosterRow.Clear();
        GameSetting.isDoubleCoin = true;
        GameSetting.OnUseBoostLevelscreen();
        Assert.Equal(1, currency.Boost3);
    }

    [Theory]
    [InlineData(LEVEL_TYPE.COIN, "Levscreen5")]
    [InlineData(LEVEL_TYPE.LIKE, "Levscreen3")]
    [InlineData(LEVEL_TYPE.DISH, "Levscreen6")]
    public void ALevelSaysWhatItAsksFor(LEVEL_TYPE goal, string term) => Assert.Equal(term, GameSetting.OnGetGoalDescription(goal));

    [Fact]
    public void FastCookingEndsWithItsBooster()
    {
        GameSetting.IDRestaurant = 5;
        GameSetting.valueBoost_6 = 0.5f;
        var usual = Common.Cook(5, 2);
        GameSetting.UsingBoostCook();
        Assert.Equal(0.5f, Common.Cook(5, 2));
        GameSetting.NoUsingBoostCook();
        Assert.Equal(usual, Common.Cook(5, 2));
        Assert.NotEqual(0.5f, usual);
    }

    [Theory]
    [InlineData("1.3.0", "1.3.1", true)]
    [InlineData("1.3.1", "1.3.0", false)]
    [InlineData("1.3", "1.3.0", true)]
    [InlineData("1.3.0", "1.3", false)]
    [InlineData("1.10", "1.9", false)]
    [InlineData("1.3", "1.3", false)]
    [InlineData("1.3", "soon", false)]
    public void VersionsAreComparedPartByPart(string old, string @new, bool isNewer) => Assert.Equal(isNewer, GameConstan.compareString(old, @new));

    /// <summary>His map would open with the last one's bonus level.</summary>
    [Fact]
    public void TheNextPlayerHasChosenNoLevel()
    {
        (GameSetting.Num_Levels, GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel) = (12, true, true);
        Game.Data.Until.NextPlayer.Comes();
        Assert.Equal((0, false, false), (GameSetting.Num_Levels, GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel));
    }
}
