using System.Text.Json;

namespace Zestova.Game.Tests.Data;

public sealed class DataSyncUtilsTest : GameTest
{
    [Fact]
    public void AKeyIsEitherChangedOrDeleted()
    {
        DataSyncUtils.AddChangedKey("currency_i", "gems", 5);
        DataSyncUtils.AddDeletedKey("currency_i", "gems");
        DataSyncUtils.AddDeletedKey("currency_i", "gems");
        DataSyncUtils.AddDeletedKey("currency_i", "lives");
        DataSyncUtils.AddChangedKey("currency_i", "lives", 4);
        DataSyncUtils.AddChangedKey("upgr_res3", "7", new[] { 7, 2, 0, 0 });
        Assert.Equal("""{"currency_i":{"ch":{"lives":4},"del":["gems"]},"upgr_res3":{"ch":{"7":[7,2,0,0]},"del":[]}}""",
            JsonSerializer.Serialize(DataSyncUtils.dictDataSync));
    }

    [Theory]
    [InlineData("social_s", "name")]
    [InlineData("currency_s", "country")]
    [InlineData("daily_task_i", "score")]
    public void WhatBelongsToTheDeviceIsNotRecorded(string category, string key)
    {
        DataSyncUtils.AddChangedKey(category, key, "x");
        DataSyncUtils.AddDeletedKey(category, key);
        Assert.Empty(DataSyncUtils.dictDataSync);
    }
}
