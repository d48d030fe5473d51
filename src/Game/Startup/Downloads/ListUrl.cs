namespace Zestova.Game.Startup.Downloads;

/// <summary>The content server: settings for all players, newer content tables and packs.</summary>
public static class ListUrl
{
    /// <summary>A web address, or a folder of this computer with the same paths in it. Empty for none: then the game has what it brought along.</summary>
    public static string Server { get => DataUtils.GetString(PlayerPrefKey.ContentServer); set => DataUtils.SetString(PlayerPrefKey.ContentServer, value); }

    /// <summary>Whether it makes sense to ask.</summary>
    public static bool IsReachable => Server.Length > 0 && (!IsWeb || GameConstan.HasInternet());

    private static bool IsWeb =>
        Server.StartsWith("http://", StringComparison.OrdinalIgnoreCase) || Server.StartsWith("https://", StringComparison.OrdinalIgnoreCase);

    /// <summary>The full address of a path on the server.</summary>
    public static string Address(string path) => IsWeb
        ? $"{Server.TrimEnd('/')}{path}?time="
        : new Uri(Path.GetFullPath(Server.TrimEnd('/', '\\') + path)).AbsoluteUri;
}
