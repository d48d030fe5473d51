namespace Zestova.Game.Decoration;

/// <summary>Tells a new player from which level on the garden is open.</summary>
[Template("Prefabs/Deco")]
public sealed class OpenDecoInfo : UIPopup
{
    protected override Node Build() => MessagePanel.Make(
        Texts.Of("Decorate/Decorate1_Name"), Texts.Of("TusDecorate19", GameSetting.LEVEL_UNLOCK_DECORATE),
        new Picture("garden/gate-2").Within(190, 170), Close, MakeOk());
}
