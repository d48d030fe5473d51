namespace Zestova.Game.Social;

/// <summary>Asks before something that is hard to undo.</summary>
[Template("Prefab/Social/Question")]
public sealed class Question : UIPopup
{
    private string title = "Social/LeaveTitle", text = "Social/LeaveContent", button = "Social/Leave";
    private Action? agreed;

    /// <param name="button">The word on the button that does it.</param>
    public static void Open(string title, string text, string button, Action agreed) =>
        Templates.Create<Question>("Prefab/Social/Question", UIController.Instance.Node, popup => (popup.title, popup.text, popup.button, popup.agreed) = (title, text, button, agreed));

    protected override Node Build() => MessagePanel.Make(Texts.Of(title), Texts.Of(text), new Picture("social/teammates"), Close,
        new TextButton(Texts.Of("Button/No"), "blue", 220, 92, Close), new TextButton(Texts.Of(button), "red", 260, 92, Agree));

    private void Agree()
    {
        HidePopup();
        agreed?.Invoke();
    }
}
