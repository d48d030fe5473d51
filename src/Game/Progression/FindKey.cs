namespace Zestova.Game.Progression;

/// <summary>A closed gate was tapped: how many keys are there, and the way to the next one.</summary>
[Template("Prefabs/FindKey")]
public sealed class FindKey : UIPopup
{
    protected override Node Build() => Panel.Around(
        Texts.Of("FindKey/Title"), Close,
        new Column
        {
            Gap = 10,
            Children =
            {
                new Label(Texts.Of("FindKey/Content"), Looks.Body, 500, 80),
                new KeyProgress(DataManager.GetWorldMapKeys(GameSetting.IDWorldMap), GameSetting.GetKeyUnlock() - 1),
            },
        },
        NextJob.MakeKeyButton(this));

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 12);
}
