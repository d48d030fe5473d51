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

    [Fact]
    public void EachWorldRestaurantAndPackHasAKeyOfItsOwn() => Assert.Distinct(((int[])[1, 2]).SelectMany(static number => (string[])
    [
        PlayerPrefKey.BonusLevelWorld(number), PlayerPrefKey.BuyStarterKitPack(number), PlayerPrefKey.FeaturePackBuy(number),
        PlayerPrefKey.TrackCompleteRes(number), PlayerPrefKey.OfRestaurant("sale", $"{number}"), PlayerPrefKey.OfRestaurant("bought", $"{number}"),
    ]));

    /// <summary>Names, lessons, purchases and prizes outlive the day.</summary>
    [Fact]
    public void OnlyVideosAndFreeGiftsBeginAnewAtMidnight()
    {
        var keys = typeof(PlayerPrefKey).GetFields().Select(static key => (string)key.GetRawConstantValue()!);
        foreach (var key in keys.Where(static key => PlayerPrefKey.OwnerOf(key) == Owner.Day))
        {
            Assert.True(
                key.Contains("ads", StringComparison.OrdinalIgnoreCase) || key.Contains("free", StringComparison.OrdinalIgnoreCase)
                || key is PlayerPrefKey.FREE_GIFTS,
                $"{key} is gone at midnight. If it has to be, name it here; if not, it belongs to Owner.Player.");
        }
    }
}
