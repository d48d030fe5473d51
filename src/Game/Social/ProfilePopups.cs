namespace Zestova.Game.Social;

/// <summary>Asks for a name and a picture before the player meets others, and leads on to them. Nothing opens it by itself.</summary>
[Template("Prefabs/UIProfile")]
public sealed class UIProfile : UIPopup
{
    private const int Shortest = 3;

    private readonly TextField txtName = new(420, 66) { MaxLength = 12 };
    private readonly int[] pictures = [.. ChangeProfile.Pictures().Where(static id => id != ChangeProfile.SocialPicture)];
    private readonly Choice lstCheck;
    private readonly TextButton btnContinue;
    private int idAvatar;

    public UIProfile()
    {
        idAvatar = pictures[0];
        lstCheck = new Choice(new Vector2(118), 5, pictures.Select(static id => new Picture(Avatar.PictureOf(id), 92, 92)), OnSelectAvatar);
        btnContinue = new TextButton(Texts.Of("Button/Continue"), "green", 270, 92, Confirm);
        txtName.Follow(static () => DataLoginUtils.UsualName, name => txtName.Hint = name);
        txtName.Changed = name => btnContinue.IsPale = name.Length is > 0 and < Shortest;
    }

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Title"), Close,
        new Column { Gap = 14, Children = { new Label(Texts.Of("Profile/Welcome"), Looks.Body with { Size = 28 }, 520, 44), txtName, lstCheck } },
        GameSetting.OpenLoginFb == 0
            ? null
            : new TextButton(Texts.Of("Profile/Connect"), "blue", 230, 92, UIController.Instance.InitPopupFaceBook),
        btnContinue).WithHost();

    protected override void Opened() => txtName.Focus();

    private void OnSelectAvatar(int place)
    {
        lstCheck.Chosen = place;
        idAvatar = pictures[place];
    }

    // Without internet it is kept here.
    private void Confirm()
    {
        var name = ChangeProfile.NameIn(txtName);
        if (GameConstan.HasInternet())
        {
            SocialDataManager.ChangeProfile(idAvatar, name, "", () =>
            {
                HidePopup();
                UIController.Instance.InitPopupUISocial();
            });
            return;
        }
        DataManager.m_DataSocial.avatarId = idAvatar;
        DataLoginUtils.SyncFullName = name;
        DataUtils.SetString(PlayerPrefKey.fullName, name);
        HidePopup();
    }
}

/// <summary>Asks for a name that stays on this computer. Nothing opens it by itself.</summary>
[Template("Prefabs/NamePopup")]
public sealed class NamePopup : UIPopup
{
    private readonly TextField NameIput = new(420, 66) { MaxLength = 12 };

    protected override Node Build()
    {
        Follow(static () => DataLoginUtils.UsualName, name => NameIput.Hint = name);
        return Panel.Around(
            Texts.Of("Profile/Name"), Close,
            new Column { Gap = 16, Children = { new Label(Texts.Of("Profile/Welcome"), Looks.Body with { Size = 28 }, 520, 44), NameIput } },
            new TextButton(Texts.Of("OK"), "green", 240, 92, clickConfirm));
    }

    private void clickConfirm()
    {
        DataUtils.SetString(PlayerPrefKey.NamePlayer, ChangeProfile.NameIn(NameIput));
        HidePopup();
    }
}

/// <summary>Changes the name alone; picture and frame stay. Nothing opens it by itself.</summary>
[Template("Prefabs/EnterYourName")]
public sealed class EnterYourName : UIPopup
{
    private readonly TextField InputField = new(420, 66) { MaxLength = 12 };

    protected override Node Build()
    {
        Follow(static () => DataLoginUtils.SyncFullName, InputField.Propose);
        return Panel.Around(
            Texts.Of("Profile/Name"), Close, InputField,
            new TextButton(Texts.Of("Profile/Connect"), "blue", 240, 92, UIController.Instance.InitPopupFaceBook),
            new TextButton(Texts.Of("OK"), "green", 240, 92, Confirm));
    }

    private void Confirm() => GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = ChangeProfile.NameIn(InputField) }, HidePopup);
}
