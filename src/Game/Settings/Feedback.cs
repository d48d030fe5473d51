namespace Zestova.Game.Settings;

/// <summary>A mail to the people who make the game, begun with what they need to know.</summary>
public static class Feedback
{
    public const string buildCode = "10101";

    /// <summary>The player has rated the game or written: nobody asks again.</summary>
    public static bool IsGiven => DataUtils.HasKey(PlayerPrefKey.Rate);

    /// <summary>Whatever a player answers can go somewhere: many stars to the store, few to us.</summary>
    public static bool HasAddresses => Links.Store.Length > 0 && GameConstan.MailSupport.Length > 0;

    public static string Mail => To("Zestova_Feedback.", Body);

    private static string Body =>
        $"""
        {string.Concat(Enumerable.Repeat(" \n", 9))} 
        Please tell us what we can improve in the game
        {new string('-', 81)}
        Please keep this user information: 
        [UserID:]{DataLoginUtils.SyncUserId} -- {DataLoginUtils.SyncUserName} -- {DataLoginUtils.SyncFullName}
        [User:]{DataManager.m_DataCurrency.TypeUser}
        [Current Level:]{(GameSetting.Num_Levels >= 1 ? GameSetting.Num_Levels : GameData.OnGetLevel(GameSetting.IDWorldMap))}
        [Current World:]{GameSetting.IDWorldMap}
        [Version:]{GameConstan.AppVersion}
        [Build code:]{buildCode}
        [Platform:]{Device.Platform} Version {Device.SystemName}
        [DeviceID:] {Device.Id}
        {new string('-', 82)}
        """ + "\n\n\n\n\n";

    /// <summary>The link that begins a mail; empty while the game has no address.</summary>
    public static string To(string subject, string body) => GameConstan.MailSupport.Length == 0
        ? ""
        : $"mailto:{GameConstan.MailSupport}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";

    public static void MarkGiven() => DataUtils.SetString(PlayerPrefKey.Rate, "OK");
}
