using Zestova.Game.Tests.Server;
using Mate = Zestova.GameServer.Tests.Game;

namespace Zestova.Game.Tests.Social;

/// <summary>Base of tests in which Ann meets others in a team.</summary>
public abstract class TeamTest : ServedTest
{
    protected static TeamData? Team => SocialDataManager.GetMyTeamData();

    /// <summary>Asks the server for a new team, and then where the player stands.</summary>
    protected static void Create(string name, int price, int badge = 1010102) => APIServerManager.SendPostAPI(
        new APICreateTeam(new TeamData(name: name, avatar_id: badge, require_star: 1), price),
        static _ => SocialDataManager.Instance!.LoadTeamDatas());

    /// <summary>Opens the team screen.</summary>
    protected async Task OpenTeams()
    {
        UIController.Instance.InitPopupUISocial();
        Step(1);
        await WaitUntil(static () => UISocialHandle.Instance is not null);
    }

    /// <summary>Ann has the chat of Ben's team before her.</summary>
    protected async Task<Mate> MeetInChat()
    {
        var ben = await NewMate();
        var team = await ben.Found("Soup Stars");
        await ben.Connect();
        await Play("Ann");
        await (await NewMate(DataLoginUtils.GetDeviceID())).Ask("team_join", ("team_id", team), ("confirmed", 1));
        await OpenTeams();
        await WaitUntil(static () => ChatController.instance is not null && GameSocketManager.Instance!.IsOpen);
        return ben;
    }

    /// <summary>Another player, who writes to the server without a game.</summary>
    /// <param name="device">The player of that computer.</param>
    protected async Task<Mate> NewMate(string? device = null)
    {
        var mate = device is null ? new Mate(server.Address) : new Mate(server.Address) { Device = device };
        await mate.LogIn();
        return mate;
    }
}
