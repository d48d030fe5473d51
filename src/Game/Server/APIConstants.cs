namespace Zestova.Game.Server;

public static class APIConstants
{
    /// <summary>Where the chat is; empty until the server has started.</summary>
    public static string API_SOCKET_URL = "";

    /// <summary>Seconds between attempts to log in; the last one repeats.</summary>
    public static int[] DEFAULT_TIME_RETRY = [5, 7, 10, 14];
}
