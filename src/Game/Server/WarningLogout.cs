namespace Zestova.Game.Server;

/// <summary>Asks before the player leaves the account.</summary>
[Template("Prefabs/WarningLogout")]
public sealed class WarningLogout : UIPopup
{
    protected override Node Build() => MessagePanel.Make(Texts.Of("Logout/Title"), Texts.Of("Logout/Content"), new Picture("ui/door"), Close,
        new TextButton(Texts.Of("Button/No"), "blue", 220, 92, Close), new TextButton(Texts.Of("Setting/Logout"), "red", 260, 92, btnYes));

    private void btnYes()
    {
        HidePopup();
        APIServerManager.Instance.DoLogOut();
    }
}
