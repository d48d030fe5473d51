namespace Zestova.GameServer.Players;

/// <summary>What anybody may ask: the time, the newest version, the name of a country.</summary>
internal static class Bulletin
{
    public static readonly Operation[] Operations =
    [
        new("config_get_time_server", static (turn, _) => new { TimeServer = Times.Text(turn.Now) }, Asker.Anybody),
        new("user_get_update_version", static (turn, _) => turn.Options.NewestVersion is { } version
            ? new { Status = "yes", Version = version }
            : new { Status = "no", Version = "" }, Asker.Anybody),
        new("country", Country, Asker.Anybody) { Bare = true },
    ];

    private static object Country(Turn turn, Form form)
    {
        var code = form.Find("countryCode") is { } asked && Countries.Names.ContainsKey(asked) ? asked : "US";
        return new Dictionary<string, string> { ["country"] = Countries.Names[code], ["countryCode"] = code };
    }
}
