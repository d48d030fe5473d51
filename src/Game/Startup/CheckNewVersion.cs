namespace Zestova.Game.Startup;

/// <summary>Before the game begins: there is a newer version. One that is too old to go on can't be used further.</summary>
[Template("Startup/Update")]
public sealed class CheckNewVersion : UIPopup
{
    private static bool IsForced => GameSetting.strForce == "YES";

    protected override void OnClose() => ClickLater();

    protected override bool IsFirm => IsForced;

    protected override Node Build()
    {
        var buttons = new List<Node>();
        if (!IsForced) buttons.Add(new TextButton(Texts.Of("Button/Later"), "blue", 270, 96, ClickLater));
        if (Links.Store.Length > 0) buttons.Add(new TextButton(Texts.Of("Update/Button"), "green", 270, 96, OnClick));
        else if (IsForced) buttons.Add(new TextButton(Texts.Of("Button/Close"), "green", 270, 96, static () => Window.Current?.IsClosing = true));
        return MessagePanel.Make(
            Texts.Of("Update1"), Texts.Of(IsForced ? "Update/Forced" : "Update/Content"),
            new Picture("ui/icons/gift", 130, 130), null, [.. buttons]);
    }

    private static void OnClick() => Links.Open(Links.Store);

    private void ClickLater()
    {
        HidePopup();
        DataController.Instance?.StartGame();
    }

    [State("forced")]
    private static void Forced() => GameSetting.strForce = "YES";
}
