using System.Text.Json;

namespace Zestova.Game.Tests.Data;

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

    /// <summary>Whoever has it is that player, and people attach the other files to their reports.</summary>
    [Fact]
    public void TheLoginIdLiesOnlyInItsOwnFile()
    {
        const string id = "Linux5d2e9c1a-7c0f-4b7e-9a53-0c1d2e3f4a5b";
        Restart(Folder);
        DataUtils.SetString("SyncDeviceId", id);
        App.Preferences.Flush();
        Restart(Folder);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
        App.Preferences.Flush();
        DataUtils.SetInt(PlayerPrefKey.Rate, 1);
        App.Preferences.Flush();
        Assert.Equal(["login"], Directory.GetFiles(Folder)
            .Where(static file => File.ReadAllText(file).Contains(id, StringComparison.Ordinal))
            .Select(Path.GetFileName));
        foreach (var file in new[] { "login", "preferences.json", "preferences.json.old" })
        {
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(Folder, file)));
        }
        Restart(Folder);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
    }

    /// <summary>Some disks give back a file full of nothing, or half of it. With that as its id a game would be refused for ever.</summary>
    [Theory]
    [InlineData("\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0")]
    [InlineData("Linux5d2e9c1a-7c0f-4b")]
    public void ADamagedLoginIdIsReplaced(string damaged)
    {
        Restart(Folder);
        File.WriteAllText(Path.Combine(Folder, "login"), damaged);
        var id = DataLoginUtils.GetDeviceID();
        Assert.NotEqual(damaged, id);
        Restart(Folder);
        Assert.Equal(id, DataLoginUtils.GetDeviceID());
    }

    /// <summary>The game ended after somebody had signed in, and before his own save had come.</summary>
    [Fact]
    public void TheNextStartStillKnowsWhoseSaveIsHere()
    {
        SaveRepairs.OnThisComputer();
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbToken, DataManager.m_DataSocial.fbId) = (1, "key", "local-7");
        SaveRepairs.OnThisComputer();
        Assert.True(DataLoginUtils.IsSaveOfAnother);
    }

    [Fact]
    public void ALoginTellsWhatThePlayerOwns()
    {
        DataManager.m_DataCurrency.Gems = 12;
        DataManager.GetDataWorld(2).Coins = 340;
        DataLoginUtils.SyncLastTime = "a mark";
        Assert.Equal("""{"pg":12,"last_time_sync":"a mark","known":"a mark","coin_map0":0,"coin_map1":340}""", DataLoginUtils.BasicDataToJson());
        var client = JsonDocument.Parse(DataLoginUtils.ClientDataToJson()).RootElement;
        Assert.Equal(("United States", GameConstan.AppVersion), (client.GetProperty("country").GetString(), client.GetProperty("app_version").GetString()));
    }
}
