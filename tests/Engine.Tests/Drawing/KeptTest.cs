namespace Zestova.Engine.Tests.Drawing;

public sealed class KeptTest : EngineTest
{
    /// <summary>There is room for five.</summary>
    [Fact]
    public void WhatNobodyHasAskedForTheLongestGoesWhenTheRoomIsUsedUp()
    {
        var kept = new Kept<int, byte[]>(1, static item => item.Length);
        for (var key = 0; key < 6; key++)
        {
            kept.Add(key, new byte[200_000]);
            kept.TryGet(0, out _);
        }
        GC.Collect();
        Assert.Equal([0, 4, 5], Enumerable.Range(0, 6).Where(key => kept.TryGet(key, out _)));
    }
}
