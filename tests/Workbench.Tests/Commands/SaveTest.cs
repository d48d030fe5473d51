using Zestova.Workbench.Commands;

namespace Zestova.Workbench.Tests.Commands;

public sealed class SaveTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    /// <summary>Teams ask for stars: a player without any finds none that takes him.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(100)]
    public void APlayerWhoHasComeSoFarOwnsTheStarsOfHisLevels(int level)
    {
        Save(level);
        var stars = new[] { 1, 2 }.Sum(static world =>
            Enumerable.Range(1, GameData.TotalLevels(world)).Sum(number => DataManager.GetLevelStage(world, number)));
        Assert.InRange(stars, level - 1, 3 * level);
        Assert.Equal(stars, DataManager.m_DataCurrency.TotalStars);
    }

    /// <summary>He knows it from the first world.</summary>
    [Fact]
    public void WinsInTheSecondWorldFillThePiggyBank()
    {
        Save(100);
        GameSetting.IDWorldMap = 2;
        Services.Add(new AddScorePiggy());
        App.Step(0);
        OfferTimes.Update();
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, new WinResult(1, 0, 0, 0, 0, 0, HasKey: false, HasCard: false, HasStar: true));
        Assert.InRange(DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT), 1, 10);
    }

    /// <summary>Level 66 has a lesson of its own, level 16 with its second star a rule.</summary>
    [Theory]
    [InlineData(4, 66, 1)]
    [InlineData(2, 16, 2)]
    public void TheChefHasSaidWhatBelongsToTheLevelsOnTheWay(int restaurant, int level, int star)
    {
        Save(94);
        ShiftRun.Start(restaurant, level, star, hasTutorials: true);
        Assert.False(TutorialManage.IsRunning);
        Assert.False(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialTips));
    }

    public void Dispose()
    {
        Fresh.Start();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Makes the player, and starts the game with him.</summary>
    private void Save(int level)
    {
        Assert.Equal(0, new Save().Run([$"{level}", folder]));
        Fresh.Start(folder);
    }
}
