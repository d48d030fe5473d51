namespace Zestova.Game.Social;

/// <summary>Asks for a name before the player meets others. Nothing opens it by itself.</summary>
[Template("Prefabs/UIProfile")]
public sealed class UIProfile : UIPopup
{
    private readonly TextField txtName = new(420, 66, $"Chef{DataLoginUtils.SyncUserId}") { MaxLength = 12 };

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Title"), Close, new Column { Gap = 16, Children = { new Label(Texts.Of("Profile/Welcome"), Looks.Body with { Size = 28 }, 520, 44), txtName } },
        new TextButton(Texts.Of("Button/Continue"), "green", 300, 92, Confirm)).WithHost();

    private void Confirm() =>
        SocialDataManager.ChangeProfile(Math.Max(1, DataManager.m_DataSocial.avatarId), ChangeProfile.NameIn(txtName), "", HidePopup);
}

/// <summary>Asks for a name that stays on this computer. Nothing opens it by itself.</summary>
[Template("Prefabs/NamePopup")]
public sealed class NamePopup : UIPopup
{
    private readonly TextField NameIput = new(420, 66, $"Chef{DataLoginUtils.SyncUserId}") { MaxLength = 12 };

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Name"), Close, new Column { Gap = 16, Children = { new Label(Texts.Of("Profile/Welcome"), Looks.Body with { Size = 28 }, 520, 44), NameIput } },
        new TextButton(Texts.Of("OK"), "green", 240, 92, clickConfirm));

    private void clickConfirm()
    {
        DataUtils.SetString("NamePlayer", ChangeProfile.NameIn(NameIput));
        HidePopup();
    }
}

/// <summary>Changes the name alone; picture and frame stay. Nothing opens it by itself.</summary>
[Template("Prefabs/EnterYourName")]
public sealed class EnterYourName : UIPopup
{
    private readonly TextField InputField = new(420, 66, DataLoginUtils.SyncFullName) { MaxLength = 12 };

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Name"), Close, InputField,
        new TextButton(Texts.Of("Profile/Connect"), "blue", 240, 92, UIController.Instance.InitPopupFaceBook), new TextButton(Texts.Of("OK"), "green", 240, 92, Confirm));

    private void Confirm() => GameSetting.SendProfile(GameSetting.OwnProfile with { fullname = ChangeProfile.NameIn(InputField) }, HidePopup);
}

/// <summary>The friends by themselves. Nothing opens it: the social screen has them on a tab.</summary>
[Template("Prefabs/MyFriends")]
public sealed class MyFriends : UIPopup
{
    protected override Node Build()
    {
        var friends = SocialFriends.Make();
        friends.Y = -24;
        return new Panel(1000, 640, Texts.Of("Friends/Title"), Close) { Y = -30, Children = { friends } };
    }
}
