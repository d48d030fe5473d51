namespace Zestova.Game.Social;

/// <summary>
/// Signs in at the stand-in of a social network: with a name, or with the code of an account that there is already.
/// It stays until the server knows the code, so that a slip in it can be mended.
/// </summary>
[Template("Prefab/Social/SignIn")]
public sealed class SignInPopup : UIPopup
{
    private readonly TextField name = new(460, 62) { MaxLength = 12 }, code = new(460, 62) { MaxLength = 24 };
    private readonly TextButton connect;
    private Action<SocialAccount?>? signedIn;

    public SignInPopup() => connect = new TextButton(Texts.Of("Profile/Connect"), "green", 300, 92, SignIn);

    public static void Open(Action<SocialAccount?> signedIn) =>
        Templates.Create<SignInPopup>("Prefab/Social/SignIn", UIController.Instance.Node, popup => popup.signedIn = signedIn);

    protected override void OnClose()
    {
        HidePopup();
        PlayerChange.GiveUpSignIn();
        signedIn?.Invoke(null);
    }

    protected override Node Build()
    {
        name.Submitted = code.Submitted = _ => SignIn();
        Follow(static () => DataLoginUtils.SyncFullName, name.Propose);
        // He may turn away at any time, so nothing covers the window.
        Follow(static () => PlayerChange.IsSigningIn, isWaiting =>
            (connect.IsEnabled, connect.Label.Text) = (!isWaiting, Texts.Of(isWaiting ? "Purchase/Wait" : "Profile/Connect")));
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
            connect).WithHost();
    }

    protected override void Opened() => name.Focus();

    protected override void Enabled()
    {
        base.Enabled();
        EventManager.onAfterLoginEvent += OnLogin;
        Afterwards(() => EventManager.onAfterLoginEvent -= OnLogin);
    }

    private void OnLogin(bool result, bool loginCloud)
    {
        if (result && SocialPlatformManager.IsLoggedIn) HidePopup();
        else if (!result && code.Text.Length > 0) code.Focus();
    }

    private void SignIn()
    {
        if (PlayerChange.IsSigningIn) return;
        var isKnown = code.Text.Trim().Length > 0;
        if (SocialPlatformManager.AccountOf(isKnown ? code.Text : SocialPlatformManager.OwnCode(), name.Text.Trim()) is { } account)
            signedIn?.Invoke(account with { IsKnown = isKnown });
        else
            TipText.CreateSocialError("Friends/CodeWrong", code);
    }
}
