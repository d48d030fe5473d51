namespace Zestova.Game.Events;

/// <summary>What season points are, in one sentence.</summary>
[Template("SeasonPass/TutSeasonpoint")]
public sealed class TutSeasonpoint : SeasonGuide
{
    public static void Open() => Templates.Create("SeasonPass/TutSeasonpoint", UIController.Instance.Node);

    protected override Node Build()
    {
        var panel = MessagePanel.Make(
            Texts.Of("SSP/Points"),
            Texts.Of("SSP/PointsInfo", ("first", Season.PointsOf(isFirstTry: true)), ("second", Season.PointsOf(isFirstTry: false)))
                + (Season.IsTriple ? "\n" + Texts.Of("SSP/Triple") : ""),
            new Picture("festive/season-point"), close: null);
        panel.Children.Add(MakeWords(panel));
        return MakePage(panel);
    }
}
