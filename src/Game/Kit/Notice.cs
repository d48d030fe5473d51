namespace Zestova.Game.Kit;

/// <summary>A few words and an OK: for what can't be done yet.</summary>
[Template("Kit/Notice")]
public sealed class Notice : UIPopup
{
    private string title = Texts.Of("Coming soon"), text = Texts.Of("ContentComingsoon");

    public static void Show(string title, string text) =>
        Templates.Create<Notice>("Kit/Notice", UIController.Instance.Node, notice => (notice.title, notice.text) = (title, text));

    /// <summary>For kitchens, screens and worlds that are still being built.</summary>
    public static void ComingSoon() => UIController.Instance.InitComingSoon();

    protected override Node Build() => MessagePanel.Make(title, text, new Picture("title/icon", 150, 150), Close, new TextButton(Texts.Of("OK"), "green", 220, 92, Close));
}
