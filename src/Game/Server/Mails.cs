namespace Zestova.Game.Server;

/// <summary>The player's letters.</summary>
public static class Mails
{
    /// <summary>Fetches them; open screens hear <see cref="EventManager.onMailEvent"/>.</summary>
    public static void Load(Action? failed = null) => APIServerManager.SendPostAPI(new APIEmailGetList(), static reply =>
    {
        if (!reply.IsSucessRequest()) return;
        GameSetting.datas = reply.datas;
        EventManager.RaiseMailEvent();
    }, failed);
}
