namespace Zestova.Game.Startup;

/// <summary>The chosen save goes on in the second world, which can't be fetched without a connection. Nothing opens it by itself.</summary>
[Template("Prefabs/NoticeErrorChooseData")]
public sealed class NoticeErrorChooseData : UIPopup
{
    /// <summary>It stays until the world can be fetched.</summary>
    protected override bool IsFirm => true;

    protected override Node Build() => MessagePanel.Make(Texts.Of("NoInternet/Title"), Texts.Of("NoInternet/Map"), new Picture("ui/offline"), null,
        new TextButton(Texts.Of("Download/Reload"), "green", 270, 96, ClickbtnReload));

    private void ClickbtnReload()
    {
        if (!GameConstan.HasInternet()) return;
        UIController.Instance.LoadingMap(GameConstan.id_map2);
        HidePopup();
    }
}
