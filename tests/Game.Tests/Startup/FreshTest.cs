using System.Diagnostics;

namespace Zestova.Game.Tests.Startup;

public sealed class FreshTest : GameTest
{
    [Fact]
    public void NothingLeaksIntoTheNextGame()
    {
        (GameSetting.LevelFindKey, GameSetting.Num_Levels, GameSetting.Current_Coins) = (7, 7, 700);
        GameSetting.StatusAllRes[2] = 1;
        GameSetting.LstStar.Add(3);
        EventDispatcher.Instance.AddListener(EventName.UpdateUI, (_, _) => Assert.Fail("a listener of the old game"));

        Fresh.Start(time: Time);

        Assert.Equal((1, 0, 0), (GameSetting.LevelFindKey, GameSetting.Num_Levels, GameSetting.Current_Coins));
        Assert.Equal([0, 1, 0, 0, 0, 0, 0, 0, 0, 0], GameSetting.StatusAllRes);
        Assert.Empty(GameSetting.LstStar);
        EventDispatcher.Instance.Dispatch(EventName.UpdateUI);
    }

    [Fact]
    public void ItTakesMilliseconds()
    {
        var fastest = Enumerable.Range(0, 100).Min(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            Fresh.Start(time: Time);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
        Assert.True(fastest < 5, $"{fastest} ms");
    }

    [Theory]
    [InlineData(typeof(HoldsAnObject), "HoldsAnObject.Home begins as a Node")]
    [InlineData(typeof(HoldsAFullList), "HoldsAFullList.Names begins as a List")]
    [InlineData(typeof(HoldsAReadonlyList), "HoldsAReadonlyList.Names is an empty collection")]
    public void WhatCannotBeMadeAnewIsNamed(Type type, string message) =>
        Assert.Contains(message, Assert.Throws<InvalidOperationException>(() => Fresh.Find([type])).Message, StringComparison.Ordinal);

    private static class HoldsAnObject
    {
        public static Node Home = new();
    }

    private static class HoldsAFullList
    {
        public static List<string> Names = ["one"];
    }

    private static class HoldsAReadonlyList
    {
        public static readonly List<string> Names = [];
    }
}
