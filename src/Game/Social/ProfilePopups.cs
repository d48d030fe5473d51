namespace Zestova.Game.Social;

/// <summary>Asks for a name before the player meets others. Nothing opens it by itself.</summary>
[Template("Prefabs/UIProfile")]
public sealed class UIProfile : UIPopup
{
    private readonly TextField txtName = new(420, 66, $"Chef{DataLoginUtils.SyncUserId}") { MaxLength = 12 };

    public override NamePopups GetNamePopup() => NamePopups.UIProfile;

    protected override Node Build() => Panel.Around(
        Texts.Of("Profile/Title"), Close, new Column { Gap = 16, Children = { new Label(Texts.Of("Profile/Welcome"), Looks.Body with { Size = 28 }, 520, 44), txtName } },
        new TextButton(Texts.Of("Button/Continue"), "green", 300, 92, Confirm)).WithHost();

    private void Confirm()
    {
        var name = txtName.Text.Trim() is { Length: > 0 } typed ? typed : $"Chef{DataLoginUtils.SyncUserId}";
        SocialDataManager.ChangeProfile(Math.Max(1, DataManager.m_DataSocial.avatarId), name, "", HidePopup);
    }
}

/// <summary>The friends by themselves. Nothing opens it: the social screen has them on a tab.</summary>
[Template("Prefabs/MyFriends")]
public sealed class MyFriends : UIPopup
{
    public override NamePopups GetNamePopup() => NamePopups.MyFriends;

    protected override Node Build()
    {
        var friends = SocialFriends.Make();
        friends.Y = -24;
        return new Panel(1000, 640, Texts.Of("Friends/Title"), Close) { Y = -30, Children = { friends } };
    }
}
