namespace Zestova.Game.Kit;

/// <summary>A few words and a button.</summary>
[Template("Kit/Notice")]
public sealed class Notice : UIPopup
{
    private string title = Texts.Of("Coming soon"), text = Texts.Of("ContentComingsoon"), button = Texts.Of("OK");
    private Action? tapped;

    /// <param name="button">The word on its button, if it isn't "OK".</param>
    /// <param name="tapped">What the button does as the notice goes.</param>
    public static void Show(string title, string text, string? button = null, Action? tapped = null) => Templates.Create<Notice>(
        "Kit/Notice", UIController.Instance.Node,
        notice => (notice.title, notice.text, notice.button, notice.tapped) = (title, text, button ?? notice.button, tapped));

    /// <summary>For kitchens, screens and worlds that are still being built.</summary>
    public static void ComingSoon() => UIController.Instance.InitComingSoon();

    protected override Node Build() => MessagePanel.Make(
        title, text, new Picture("title/icon", 150, 150), Close,
        new TextButton(button, "green", 220, 92, Leave) { Sound = tapped is null ? AudioManage.Closing : null });

    private void Leave()
    {
        HidePopup();
        tapped?.Invoke();
    }
}
