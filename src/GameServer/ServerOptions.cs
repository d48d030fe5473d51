using System.Net;

namespace Zestova.GameServer;

public sealed record ServerOptions
{
    /// <summary>Where the world is kept; without one it lives in memory and is gone afterwards.</summary>
    public string? Folder { get; init; }

    /// <summary>A folder that another program serves is refused, instead of using that one's server.</summary>
    public bool IsAlone { get; init; }

    /// <summary>The world's clock. How long a request takes, or may take, is real time.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Anything but loopback lets the network in.</summary>
    public IPAddress Listen { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes any free one.</summary>
    public int Port { get; init; }

    /// <summary>Simulated cooks: rivals in tournaments, teams with members who write, ask and help.</summary>
    public bool Simulated { get; init; } = true;

    /// <summary>How much one game may ask in a while; only tests and measurements do without.</summary>
    public bool Limits { get; init; } = true;

    /// <summary>How many connections there may be at once.</summary>
    public int Places { get; init; } = Entrance.Places;

    /// <summary>The dice of a new world; drawn when there is none.</summary>
    public long? Seed { get; init; }

    /// <summary>As the game has it in its table "CreateTeam".</summary>
    public int TeamSize { get; init; } = 30;

    /// <summary>The newest version of the game there is, for those who play an older one.</summary>
    public string? NewestVersion { get; init; }

    /// <summary>Hosts whose pictures players may show as their own; every other address is dropped.</summary>
    public string[] PictureHosts { get; init; } = [];

    /// <summary>Told one line for each operation that is asked for and each fault, without names, texts or secrets.</summary>
    public Action<string>? Log { get; init; }

    /// <summary>It is told of faults alone.</summary>
    public bool IsQuiet { get; init; }
}
