namespace Zestova.Engine.Tests.Drawing;

public sealed class KeptTest : EngineTest
{
    /// <summary>There is room for five, and for more in a larger window, most of all with a graphics card.</summary>
    [Theory]
    [InlineData(0.5f, "0, 4, 5")]
    [InlineData(1, "0, 4, 5")]
    [InlineData(1.1f, "0, 3, 4, 5")]
    [InlineData(1.1f, "0, 1, 2, 3, 4, 5", true)]
    [InlineData(2, "0, 1, 2, 3, 4, 5")]
    public void WhatNobodyHasAskedForTheLongestGoesWhenTheRoomIsUsedUp(float size, string left, bool hasCard = false)
    {
        App.Stage.View = new View((int)(1280 * size), (int)(720 * size), hasCard);
        var kept = new Kept<int, byte[]>(1, static item => item.Length);
        for (var key = 0; key < 6; key++)
        {
            kept.Add(key, new byte[200_000]);
            kept.TryGet(0, out _);
        }
        GC.Collect();
        Assert.Equal(left, string.Join(", ", Enumerable.Range(0, 6).Where(key => kept.TryGet(key, out _))));
    }

    /// <summary>Else a long evening would fill the memory, or what is there would be made again and again.</summary>
    [Fact]
    public void WhatAWholeSceneHasNotAskedForMakesRoomForOthers()
    {
        App.Stage.View = new View(1280, 720);
        var kept = new Kept<int, byte[]>(1, static item => item.Length);
        Add(0);
        foreach (var scene in (int[])[10, 20, 30])
        {
            // Two things of its own, and one that all scenes show.
            Add(scene);
            Add(scene + 1);
            kept.TryGet(0, out _);
            kept.NextScene();
        }
        GC.Collect();
        Assert.Equal([0, 30, 31], Enumerable.Range(0, 40).Where(key => kept.TryGet(key, out _)));

        // On its own, or this method would still hold what it has added.
        void Add(int key) => kept.Add(key, new byte[200_000]);
    }
}
