namespace Zestova.Game.Progression;

/// <summary>A sight that still sleeps was tapped: what it asks for, and the way to the next key.</summary>
[Template("Prefabs/NewLandmark")]
public sealed class NewLandmark : UIPopup
{
    private Opening opening = Gates.At(1, 26)!;

    public static void Show(Opening opening) => Templates.Create<NewLandmark>("Prefabs/NewLandmark", UIController.Instance.Node, popup => popup.opening = opening);

    protected override Node Build() => new Panel(640, 560, Texts.Of("NewLandmark/Title"), Close)
    {
        Children =
        {
            new Picture("ui/icons/gift", 120, 120) { Y = 138 },
            new Label(Texts.Of("NewLandmark/Content"), Looks.Body, 500, 80) { Y = 32 },
            new KeyProgress(opening) { Y = -50 },
            new TextButton(Texts.Of("FindKey/Button"), "green", 300, 100, FindKey, "ui/icons/key") { Y = -156 },
        },
    };

    private void FindKey()
    {
        HidePopup();
        NextJob.Go();
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 18);
}
