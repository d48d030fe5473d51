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

    /// <summary>The second world's bonus levels would go on where those of the first have stopped.</summary>
    [Fact]
    public void EachWorldRestaurantAndPackHasAKeyOfItsOwn() => Assert.Distinct(
    [
        .. typeof(PlayerPrefKey).GetMethods().Where(static key => key.GetParameters() is [{ ParameterType: var type }] && type == typeof(int))
            .SelectMany(static key => (int[])[1, 2, 3], static (key, number) => key.Invoke(null, [number])),
    ]);

    /// <summary>Names, lessons, purchases and prizes outlive the day.</summary>
    [Fact]
    public void OnlyVideosAndFreeGiftsBeginAnewAtMidnight()
    {
        var keys = typeof(PlayerPrefKey).GetFields().Select(static key => (string)key.GetRawConstantValue()!);
        Assert.All(
            keys.Where(static key => PlayerPrefKey.OwnerOf(key) == Owner.Day),
            static key => Assert.Matches("(?i)ads|free|gifts", key));
    }
}
