namespace Zestova.Game.Social;

/// <summary>Shows the player's code, large enough to be copied by hand or with a tap, and tells how to carry on with it on another computer.</summary>
[Template("Prefab/Social/SignInCode")]
public sealed class SignInCode : UIPopup
{
    private const float Room = 640;

    // The code looks chosen once it is copied.
    private readonly Block chosen = new(0x70FFB52E, Room - 40, 56, 6) { IsActive = false };

    public static void Open() => Templates.Create("Prefab/Social/SignInCode", UIController.Instance.Node);

    protected override Node Build() => Panel.Around(
        Texts.Of("Friends/Code"), Close, new Column
        {
            Gap = 16,
            Children =
            {
                new Label(Texts.Of("Friends/CodeText", LocalServer.Meeting ?? "", Texts.Of("Server/Title")), Looks.Body with { Size = 24 }, Room, 96),
                new Button("ui/field", Copy, Room, 84)
                {
                    Children = { chosen, new Label(SocialPlatformManager.Code, Looks.Body with { Size = 36 }, Room - 40, 56) },
                },
                new Label(Texts.Of("Friends/CodeRule"), Looks.Small with { Size = 20 }, Room, 56),
            },
        },
        MakeOk());

    protected override void Enabled()
    {
        base.Enabled();
        HearKeys(key =>
        {
            if (key == Key.Copy) Copy();
            return key == Key.Copy;
        });
    }

    private void Copy()
    {
        App.Stage.Input.Copied = SocialPlatformManager.Code;
        chosen.IsActive = true;
    }

    [State]
    private static void AtAFriends() => (LocalServer.Named, DataManager.m_DataSocial.fbToken) = ("192.168.1.5", "K7QF3MZP2XABCDEFGHJK");
}
