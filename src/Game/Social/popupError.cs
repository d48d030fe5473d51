namespace Zestova.Game.Social;

/// <summary>A team's name is too short.</summary>
[Template("Prefabs/PopupError")]
public sealed class popupError : UIPopup
{
    protected override Node Build() =>
        MessagePanel.Make(Texts.Of("Error/Title"), Texts.Of("Error/TeamName"), new Picture("ui/heart-tired", 176, 152), Close, MakeOk());
}
