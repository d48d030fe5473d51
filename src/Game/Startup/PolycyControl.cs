namespace Zestova.Game.Startup;

/// <summary>Asks once, before the first game, whether play data may be used for ads. The game begins with either answer.</summary>
[Template("Startup/Privacy")]
public sealed class PolycyControl : UIPopup
{
    /// <summary>There is no way around an answer.</summary>
    protected override bool IsFirm => true;

    /// <param name="acept">1 for yes, 0 for no.</param>
    public void clickButtonPolycy(int acept)
    {
        if (acept is 0 or 1) DataUtils.SetInt(PlayerPrefKey.GDPR, acept);
        AllAdsController.Instance?.DoStart();
        DataUtils.SetInt(PlayerPrefKey.FirstInteraction, 1);
        HidePopup();
        DataController.Instance?.StartGame();
    }

    protected override Node Build() => new Panel(760, 500, Texts.Of("Privacy/Title"))
    {
        Children =
        {
            new Row
            {
                Y = 58,
                Gap = 26,
                Children = { new Picture("title/icon", 150, 150), new Label(Texts.Of("Privacy/Content"), Looks.Body with { Size = 28 }, 460, 170) },
            },
            new Row
            {
                Anchor = Spot.Bottom,
                Y = 150,
                Gap = 24,
                Children =
                {
                    new TextButton(Texts.Of("Privacy/Decline"), "blue", 270, 96, () => clickButtonPolycy(0)) { Sound = AudioManage.Closing },
                    new TextButton(Texts.Of("Privacy/Accept"), "green", 270, 96, () => clickButtonPolycy(1)) { Sound = AudioManage.Closing },
                },
            },
            new Row
            {
                Anchor = Spot.Bottom,
                Y = 62,
                Gap = 40,
                Children =
                {
                    new WordButton(Texts.Of("Privacy/Policy"), Links.Privacy, 310),
                    new WordButton(Texts.Of("Privacy/Terms"), Links.Terms, 310),
                },
            },
        },
    };

    protected override void Started() => MyFirebase.TrackEvent("terms_dialog_displayed", ("terms_dialog_displayed", 1));
}
