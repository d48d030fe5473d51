namespace Zestova.Engine.Tests.Platform;

/// <summary>Screens of all kinds show frames evenly, and about as many as are wanted.</summary>
public sealed class RefreshesTest
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(30, 1)]
    [InlineData(59.94, 1)]
    [InlineData(75, 1)]
    [InlineData(90, 1)]
    [InlineData(100, 2)]
    [InlineData(119.88, 2)]
    [InlineData(144, 2)]
    [InlineData(165, 3)]
    [InlineData(240, 4)]
    public void AFrameStaysForAsManyAsLeaveAboutSixtyASecondAndNeverFarFewer(double screen, int refreshes) =>
        Assert.Equal(refreshes, Window.Refreshes(screen, 60));

    [Fact]
    public void AWeakComputerHasHalfAsMuchToDraw() => Assert.Equal(2, Window.Refreshes(60, 30));
}
