namespace Zestova.Game.Progression;

/// <summary>A closed gate was tapped: how many keys are there, and the way to the next one.</summary>
[Template("Prefabs/FindKey")]
public sealed class FindKey : UIPopup
{
    public FindKey() => Priority = 4;

    public override NamePopups GetNamePopup() => NamePopups.FindKey;

    protected override Node Build() => new Panel(640, 470, Texts.Of("FindKey/Title"), Close)
    {
        Children =
        {
            new Label(Texts.Of("FindKey/Content"), Looks.Body, 500, 80) { Y = 96 },
            new KeyProgress(DataManager.GetWorldMapKeys(GameSetting.IDWorldMap), GameSetting.GetKeyUnlock() - 1) { Y = 14 },
            new TextButton(Texts.Of("FindKey/Button"), "green", 300, 100, ClickFindKey, "ui/icons/key") { Y = -110 },
        },
    };

    private void ClickFindKey()
    {
        HidePopup();
        NextJob.Go();
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 12);
}
