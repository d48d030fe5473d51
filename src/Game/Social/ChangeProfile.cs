namespace Zestova.Game.Social;

/// <summary>The player's name, picture and frame, as others see them. What has to be won shows up once it is the player's.</summary>
[Template("Prefabs/ChangeProfile")]
public sealed class ChangeProfile : UIPopup
{
    /// <summary>The one from a social network.</summary>
    internal const int SocialPicture = 3;

    private const int LongestName = 12;

    private readonly TextField name = new(268, 60, sign: "social/edit") { MaxLength = LongestName };
    private readonly Node preview = new("Preview") { Position = new Vector2(0, 119) }, page = new("Page") { Y = -36 };
    private readonly Label source = new("", Looks.Small with { Size = 19 }, 268, 26) { Y = 4 };
    private ChangeProfileParam profile = new(1, "", "", 1);
    private Choice tabs = null!;
    private int open;
    private bool hasChosen;

    protected override Node Build()
    {
        name.Submitted = _ => ClickBtnOK();
        var cell = new Vector2(281, 60);
        tabs = new Choice(cell, 2,
        [
            Choice.Word("ui/icons/frame", Texts.Of("Profile/Frame"), cell.X),
            Choice.Word("ui/account", Texts.Of("Profile/Picture"), cell.X),
        ], Open)
        {
            Y = 195,
        };
        Follow(static () => GameSetting.OwnProfile, Know);
        return new Panel(1000, 600, Texts.Of("Profile/Title"), Close)
        {
            Y = -26,
            Children =
            {
                new Picture("ui/card", 300, 478)
                {
                    Position = new Vector2(-308, -13),
                    Children =
                    {
                        preview, source,
                        new Label(Texts.Of("Profile/Name"), Looks.Body with { Size = 20 }, 260, 30) { Y = -30 }, name.At(Spot.Center, 0, -74),
                        new TextButton(Texts.Of("OK"), "green", 268, 100, ClickBtnOK) { Y = -173 },
                    },
                },
                new Picture("ui/card", 602, 478) { Position = new Vector2(157, -13), Children = { tabs, page } },
            },
        };
    }

    protected override void Opened() => name.Focus();

    /// <summary>What was typed, or the usual name.</summary>
    internal static string NameIn(TextField field) => field.Text.Trim() is { Length: > 0 } typed ? typed : DataLoginUtils.UsualName;

    /// <summary>Those that the player can choose.</summary>
    internal static IEnumerable<int> Pictures() => Enumerable.Range(1, 6)
        .Where(static id => id == SocialPicture ? DataManager.m_DataSocial.avatarUrl.Length > 0 : GameSetting.OwnsAvatar(id));

    private static IEnumerable<int> Frames() => DataManager.m_DataCurrency.Frame_puppy == "owned" ? [1, 2] : [1];

    // The server may tell it after this has opened: what the player has typed or chosen by then stays, and so does the tab that he looks at.
    private void Know(ChangeProfileParam known)
    {
        name.Propose(known.fullname);
        if (hasChosen) return;
        profile = GameSetting.OwnsAvatar(known.avatar_id) ? known : known with { avatar_id = 1 };
        Open(open);
    }

    private void Open(int tab)
    {
        tabs.Chosen = open = tab;
        page.Children.Clear();
        var ids = (tab == 0 ? Frames() : Pictures()).ToList();
        var looks = ids.Select(id => Look(tab, id));
        Choice choice = null!;
        choice = new Choice(new Vector2(185, 184), 3, looks, i =>
        {
            (choice.Chosen, hasChosen) = (i, true);
            profile = tab == 0 ? profile with { avatar_frame = ids[i] } : profile with { avatar_id = ids[i] };
            ShowPreview();
        }, PlaceOf(profile));
        // What he shows now stays ticked while he tries something else.
        if (PlaceOf(GameSetting.OwnProfile) is >= 0 and var now)
            choice.Children[now].AddChild(new Picture("ui/check") { Corner = Spot.TopRight, Position = new Vector2(5, 5) }.Within(46, 46));
        page.Children.Add(choice);
        ShowPreview();

        int PlaceOf(ChangeProfileParam known) => ids.IndexOf(tab == 0 ? Math.Max(1, known.avatar_frame) : known.avatar_id);
    }

    private Node Look(int tab, int id) =>
        tab == 0 ? Avatar.Frame(id, 144)
        : id == SocialPicture ? new Avatar(profile with { avatar_id = id }, 150)
        : Avatar.Face(id, 144);

    private void ShowPreview()
    {
        preview.Children.Clear();
        preview.Children.Add(new PreviewProfile(profile));
        source.Text = Texts.Of(profile.avatar_id switch
        {
            1 or 2 => "Profile/PictureDefault",
            SocialPicture => "Profile/PictureSocial",
            _ => "Profile/PicturePuppy",
        });
    }

    // The settings show what has become of it.
    private void ClickBtnOK()
    {
        GameSetting.SendProfile(profile with { fullname = NameIn(name) }, isAwaited: true);
        HidePopup();
        UIController.Instance.InitSetting();
    }

    [State("everything won")]
    private static void WithAll()
    {
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName) = (1001, "Sophie");
        foreach (var kind in new[] { REWARD_TYPE.Frame_puppy, REWARD_TYPE.Avar_puppy_1, REWARD_TYPE.Avar_puppy_2, REWARD_TYPE.Avar_puppy_3 })
            DataManager.m_DataCurrency.Own(kind);
        GameSetting.DicProfile[1001] = new(4, "", "Sophie", 2);
    }
}
