namespace Zestova.Game.Progression;

/// <summary>Lives that friends have sent were to be taken, and there is no room for them.</summary>
[Template("Prefabs/WarningFullHeart")]
public sealed class UIWarningFullHeart : UIPopup
{
    public static void Open() => Templates.Create("Prefabs/WarningFullHeart", UIController.Instance.Node);

    protected override Node Build() => MessagePanel.Make(
        Texts.Of("Lives/Title"), Texts.Of("F14"), new Picture("ui/heart-happy").Within(170, 140), Close, MakeOk());
}
