namespace Zestova.Game.Social;

/// <summary>Says from which level on there are teams.</summary>
[Template("Prefabs/PopupUnlockSocial")]
public sealed class popupUnlockSocial : UIPopup
{
    protected override Node Build() => MessagePanel.Make(
        Texts.Of("Social/Title"), Texts.Of("ContentUnlockSocial", GameSetting.LEVEL_UNLOCK_SOCIAL), new Picture("social/teammates"), Close, MakeOk());
}
