using System.Text.Json;

namespace Zestova.Game.Tests.Server;

public sealed class DataLoginUtilsTest : GameTest
{
    [Fact]
    public void TheLoginIdIsMadeOnceAndIsNotTheIdOfStatistics()
    {
        var id = DataLoginUtils.GetDeviceID();
        Assert.Matches("^(Windows|Mac|Linux)[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", id);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
        Assert.DoesNotContain(Device.Id, id, StringComparison.Ordinal);
        Assert.Equal(id, DataLoginUtils.GetUserName());
        DataLoginUtils.CreateNewDeviceID();
        Assert.NotEqual(id, DataLoginUtils.GetDeviceID());
    }

    [Fact]
    public void ALoginTellsWhatThePlayerOwns()
    {
        DataManager.m_DataCurrency.Gems = 12;
        DataManager.GetDataWorld(2).Coins = 340;
        DataLoginUtils.SyncLastTime = "";
        Assert.Equal("""{"pg":12,"last_time_sync":"","coin_map0":0,"coin_map1":340}""", DataLoginUtils.BasicDataToJson());
        Assert.Equal("United States", JsonDocument.Parse(DataLoginUtils.ClientDataToJson()).RootElement.GetProperty("country").GetString());
    }
}
