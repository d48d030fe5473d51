namespace Zestova.Game.Progression;

/// <summary>Tells that the next ten levels can be opened, and goes to their gate. The map goes there by itself; testers can call this one.</summary>
[Template("Prefabs/UnlockLevel")]
public sealed class UnlockLevel : UIPopup
{
    protected override void OnClose()
    {
        ManageLevel.Instance?.isAutoShowLevel = false;
        HidePopup();
    }

    protected override Node Build() => new Panel(640, 440, Texts.Of("UnlockLevel/Title"), Close)
    {
        Children =
        {
            new KeyProgress(DataManager.GetWorldMapKeys(GameSetting.IDWorldMap), GameSetting.GetKeyUnlock() - 1) { Y = 50 },
            new TextButton(Texts.Of("Unlock"), "green", 300, 100, ClickUnlock) { Y = -80 },
        },
    };

    private void ClickUnlock()
    {
        HidePopup();
        if (Gates.Due(GameSetting.IDWorldMap) is not { } opening) return;
        UIMapHandle.Instance?.GoToGate(opening);
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 15);
}
