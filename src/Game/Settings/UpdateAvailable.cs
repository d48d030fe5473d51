namespace Zestova.Game.Settings;

/// <summary>There is a newer version. Asks once each time the game was started.</summary>
[Template("Prefabs/UpdateAvailable")]
public sealed class UpdateAvailable : UIPopup
{
    public static UpdateAvailable? Instance => Newest<UpdateAvailable>();

    protected override void OnClose()
    {
        MarkAsked();
        HidePopup();
    }

    protected override Node Build() => MessagePanel.Make(Texts.Of("Update1"), Texts.Of("Update/Content"), new Picture("ui/icons/gift", 130, 130), Close,
        Links.Store.Length > 0 ? new TextButton(Texts.Of("Update/Button"), "green", 300, 96, onClickUpdate) : MakeOk());

    private static void onClickUpdate()
    {
        if (Links.Open(Links.Store)) MarkAsked();
    }

    private static void MarkAsked() => DataUtils.SetString(PlayerPrefKey.isUpdateAvailable, "ok");
}
