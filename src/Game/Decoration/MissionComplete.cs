namespace Zestova.Game.Decoration;

/// <summary>Praises a player who has built everything there is.</summary>
[Template("Prefabs/MissionComplete")]
public sealed class MissionComplete : UIPopup
{
    protected override Counters Above => Counters.None;

    protected override Node Build() => MessagePanel.Make(
        Texts.Of("Congrat"), Texts.Of("MoreCard2"),
        new Picture($"areas/view-{AreaPlan.Of(DecorateController.Instance?.IDDecorate ?? 1).Folder}", 222, 170),
        Close, new TextButton(Texts.Of("F10"), "green", 220, 92, Close) { Sound = AudioManage.Closing });
}
