using System.Reflection;

namespace Zestova.Game.Tests.Data;

/// <summary>That each saved value has an owner is seen after every test: <see cref="GameTest"/>.</summary>
public sealed class PlayerPrefKeyTest
{
    [Theory]
    [InlineData("Order_gem3", Owner.Computer)]
    [InlineData("VersionDB1.0.0", Owner.Computer)]
    [InlineData("RateApp", null)]
    public void AKeyStandsForThoseThatGoOnBehindIt(string key, Owner? owner) => Assert.Equal(owner, PlayerPrefKey.OwnerOf(key));

    /// <summary>A counter of the day would never begin anew, or something that was bought be lost at another computer.</summary>
    [Fact]
    public void NoKeyBelongsToTheOwnerOfAShorterOne() => Assert.All(
        typeof(PlayerPrefKey).GetFields(),
        static key => Assert.Equal(key.GetCustomAttribute<OfAttribute>()!.Owner, PlayerPrefKey.OwnerOf((string)key.GetRawConstantValue()!)));

    /// <summary>The second world's bonus levels would go on where those of the first have stopped.</summary>
    [Fact]
    public void EachWorldRestaurantAndPackHasAKeyOfItsOwn() => Assert.Distinct(
    [
        .. typeof(PlayerPrefKey).GetMethods().Where(static key => key.GetParameters() is [{ ParameterType: var type }] && type == typeof(int))
            .SelectMany(static key => (int[])[1, 2, 3], static (key, number) => key.Invoke(null, [number])),
        PlayerPrefKey.OfRestaurant("sale", "1"), PlayerPrefKey.OfRestaurant("sale", "2"), PlayerPrefKey.OfRestaurant("bought", "1"),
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
