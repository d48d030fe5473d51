using Zestova.Workbench.Commands;

namespace Zestova.Workbench.Tests.Commands;

public sealed class SaveTest
{
    /// <summary>Teams ask for stars: a player without any finds none that takes him.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(100)]
    public void APlayerWhoHasComeSoFarOwnsTheStarsOfHisLevels(int level)
    {
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        try
        {
            Assert.Equal(0, new Save().Run([$"{level}", folder]));
            Fresh.Start(folder);
            var stars = new[] { 1, 2 }.Sum(static world => Enumerable.Range(1, GameData.TotalLevels(world)).Sum(number => DataManager.GetLevelStage(world, number)));
            Assert.InRange(stars, level - 1, 3 * level);
            Assert.Equal(stars, DataManager.m_DataCurrency.TotalStars);
        }
        finally
        {
            Fresh.Start();
            Directory.Delete(folder, recursive: true);
        }
    }
}
