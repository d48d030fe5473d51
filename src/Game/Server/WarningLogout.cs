namespace Zestova.Game.Server;

/// <summary>Asks before the player leaves the account.</summary>
[Template("Prefabs/WarningLogout")]
public sealed class WarningLogout : UIPopup
{
    // Without the code, whoever signs in again here comes to this computer's own account.
    private static string Content => DataLoginUtils.Guest.Length == 0 ? Texts.Of("Logout/Content") : Texts.Of("Logout/Code", SocialPlatformManager.Code);

    protected override Node Build() => MessagePanel.Make(Texts.Of("Logout/Title"), Content, new Picture("ui/door"), Close,
        new TextButton(Texts.Of("Button/No"), "blue", 220, 92, Close), new TextButton(Texts.Of("Setting/Logout"), "red", 260, 92, btnYes));

    private void btnYes()
    {
        HidePopup();
        PlayerChange.SignOut();
    }

    [State]
    private static void Own() { }

    [State("account of another computer")]
    private static void OfAnotherComputer()
    {
        DataLoginUtils.SyncLoginType = 1;
        (DataManager.m_DataSocial.fbId, DataManager.m_DataSocial.fbToken) = ("local-1b77a04e", "MWQGHJKLMNPQRSTUVWXW");
    }
}
