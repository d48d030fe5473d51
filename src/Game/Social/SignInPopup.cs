namespace Zestova.Game.Social;

/// <summary>Signs in at the stand-in of a social network: with a name, or with the code of an account that there is already.</summary>
[Template("Prefab/Social/SignIn")]
public sealed class SignInPopup : UIPopup
{
    private readonly TextField name = new(460, 62) { MaxLength = 12, Text = DataLoginUtils.SyncFullName }, code = new(460, 62) { MaxLength = 24 };
    private Action<SocialAccount?>? signedIn;

    public static void Open(Action<SocialAccount?> signedIn) => Templates.Create<SignInPopup>("Prefab/Social/SignIn", UIController.Instance.Node, popup => popup.signedIn = signedIn);

    public override void Close() => Finish(null);

    protected override Node Build()
    {
        name.Submitted = code.Submitted = _ => SignIn();
        return Panel.Around(
            Texts.Of("Profile/Connect"), Close, new Column
            {
                Gap = 12,
                Children =
                {
                    new Label(Texts.Of("Friends/StandIn"), Looks.Body with { Size = 20 }, 520, 60),
                    new Label(Texts.Of("Profile/Name"), Looks.Small with { Size = 20 }, 460, 26), name,
                    new Label(Texts.Of("Friends/CodeHint"), Looks.Small with { Size = 20 }, 460, 26), code,
                },
            },
            new TextButton(Texts.Of("Profile/Connect"), "green", 300, 92, SignIn)).WithHost();
    }

    protected override void Opened() => name.Focus();

    private void SignIn()
    {
        if (IsClosing) return;
        var own = name.Text.Trim() is { Length: > 0 } typed ? typed : "Chef";
        var isKnown = code.Text.Trim().Length > 0;
        if (SocialPlatformManager.AccountOf(isKnown ? code.Text : SocialPlatformManager.OwnCode(), own) is { } account) Finish(account with { IsKnown = isKnown });
        else TipText.CreateSocialError("Friends/CodeWrong", code);
    }

    private void Finish(SocialAccount? account)
    {
        if (IsClosing) return;
        HidePopup();
        signedIn?.Invoke(account);
    }
}
