namespace Zestova.Game.Social;

/// <summary>Asks before the player leaves his team.</summary>
[Template("Prefab/Social/Question")]
public sealed class Question : UIPopup
{
    private string title = "Social/LeaveTitle", text = "Social/LeaveContent", button = "Social/Leave";
    private Action? agreed;

    /// <param name="button">The word on the button that does it.</param>
    public static void Open(string title, string text, string button, Action agreed) =>
        Templates.Create<Question>("Prefab/Social/Question", UIController.Instance.Node, popup =>
            (popup.title, popup.text, popup.button, popup.agreed) = (title, text, button, agreed));

    // Whoever leads a team can't take it back, and founding one isn't free.
    private string Words => SocialDataManager.IsLeader && text != "Social/LoseTeam" ? $"{Texts.Of(text)}\n{Texts.Of("Social/LoseTeam")}" : Texts.Of(text);

    protected override Node Build() => MessagePanel.Make(Texts.Of(title), Words, new Picture("social/teammates"), Close,
        new TextButton(Texts.Of("Button/No"), "blue", 220, 92, Close), new TextButton(Texts.Of(button), "red", 260, 92, Agree));

    private void Agree()
    {
        HidePopup();
        agreed?.Invoke();
    }
}
