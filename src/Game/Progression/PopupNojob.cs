namespace Zestova.Game.Progression;

/// <summary>A level with all its stars was tapped: there is more to do elsewhere.</summary>
[Template("Prefabs/PopupNojob")]
public sealed class PopupNojob : UIPopup
{
    protected override Node Build() => Panel.Around(
        Texts.Of("Level1", GameSetting.Num_Levels), Close,
        new Column
        {
            Gap = 14,
            Children =
            {
                new Row
                {
                    Gap = 6,
                    Children = { Enumerable.Range(0, 3).Select(static i => new Picture("ui/star-on", i == 1 ? 110 : 88, i == 1 ? 110 : 88)) },
                },
                new Label(Texts.Of("Nojob/Content"), Looks.Body, 500, 80),
            },
        },
        new TextButton(Texts.Of("Nojob/Button"), "green", 300, 100, () => NextJob.Go(this)));

    [State]
    private static void Example() => (GameSetting.IDWorldMap, GameSetting.Num_Levels) = (1, 12);
}
