namespace Zestova.Game.Settings;

/// <summary>Asks for stars after a won level. Few lead to a letter to us, many to the store. The opener goes on with <see cref="PopupBase.Closed"/>.</summary>
[Template("UI/Gameplay/Rate")]
public sealed class RateScript : UIPopup
{
    private const int Good = 4;

    private readonly Row stars = new() { Gap = 12 };

    protected override Node Build()
    {
        stars.Children.Add(Enumerable.Range(1, 5).Select(count => new Button("ui/star-off", () => Choose(count), 96, 92) { Sound = AudioManage.Opening }));
        return Panel.Around(
            Texts.Of("Rate/Title"), Close,
            new Column { Gap = 22, Children = { new Label(Texts.Of("Rate/Content"), Looks.Body with { Size = 28 }, 560, 76), stars } },
            new TextButton(Texts.Of("Rate/Contact"), "blue", 300, 88, SendEmail, "ui/letter") { Sound = AudioManage.Opening });
    }

    private void Choose(int count)
    {
        for (var i = 0; i < stars.Children.Count; i++) ((Button)stars.Children[i]).Face!.Source = i < count ? "ui/star-on" : "ui/star-off";
        if (count >= Good) Rate();
        else SendEmail();
    }

    private void Rate()
    {
        if (!Links.Open(Links.Store)) return;
        MyFirebaseTracking.TrackRate45();
        Feedback.MarkGiven();
        HidePopup();
    }

    private void SendEmail()
    {
        if (!Links.Open(Feedback.Mail)) return;
        MyFirebaseTracking.TrackRate13();
        Feedback.MarkGiven();
        HidePopup();
    }
}
