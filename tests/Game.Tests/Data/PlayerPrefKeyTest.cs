namespace Zestova.Game.Tests.Data;

/// <summary>That each saved value has an owner is seen after every test: <see cref="GameTest"/>.</summary>
public sealed class PlayerPrefKeyTest
{
    [Theory]
    [InlineData("Order_gem3", Owner.Computer)]
    [InlineData("VersionDB1.0.0", Owner.Computer)]
    [InlineData("ADS_SPIN", Owner.Day)]
    [InlineData("ADS_SPIN_QUANTITY", Owner.Player)]
    [InlineData("RateApp", null)]
    public void AKeyStandsForThoseThatGoOnBehindIt(string key, Owner? owner) => Assert.Equal(owner, PlayerPrefKey.OwnerOf(key));
}
