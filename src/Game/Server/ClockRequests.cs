namespace Zestova.Game.Server;

public sealed class APIUserGetTimeServer() : APIBase<APIUserGetTimeResult>("config_get_time_server", Identity.Device);

public sealed class APIUserGetTimeResult : APIResultBase
{
    public TimeServerGet? datas { get; private set; }

    protected override void Read() => datas = Get<TimeServerGet>();
}

/// <param name="time_server">UTC.</param>
public sealed record TimeServerGet(string time_server = "");

/// <summary>Asks for the newest version of the game.</summary>
public sealed class APIUserGetUpdateAvailable() : APIBase<APIUserUpdateResult>("user_get_update_version", Identity.Device);

public sealed class APIUserUpdateResult : APIResultBase
{
    public UpdateAvailableData? datas { get; private set; }

    protected override void Read() => datas = Get<UpdateAvailableData>();
}

/// <param name="status">"yes" when the server names a version, which may be the player's own.</param>
public sealed record UpdateAvailableData(string status = "", string version = "");
