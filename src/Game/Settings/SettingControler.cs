namespace Zestova.Game.Settings;

/// <summary>Switches for sound and the like, the language, and the ways to help, account and support.</summary>
[Template("Prefabs/Setting")]
public sealed class SettingControler : UIPopup
{
    private const float Wide = 802, Half = 396, RowHeight = 86, TileHeight = 126, Gap = 10;
    internal const string Notifications = PlayerPrefKey.OpenNotifi;

    private readonly Row tiles = new() { Gap = Gap + 1 };
    private readonly Node player = new("Player") { Corner = Spot.Left };
    private readonly Column words = new() { Corner = Spot.Right, Align = Spot.Right, Gap = -14 };
    private readonly Toggle fullScreen = new(isOn: false, static isOn => Window.Current?.IsFullScreen = isOn);

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        ShowTiles();
        // The server may tell the player's name and picture after this has opened.
        Follow(static () => (GameSetting.OwnProfile, DataLoginUtils.SyncUserId), _ => ShowPlayer());
        // Whoever signs in comes back here.
        Follow(static () => (SocialPlatformManager.IsLoggedIn, DataLoginUtils.SyncLoginType), _ => ShowWords());
        // F11 works here, too.
        Follow(static () => Window.Current?.IsFullScreen == true, isOn => fullScreen.IsOn = isOn);
        return new Panel(920, 590, Texts.Of("Setting/Title"), Close)
        {
            Y = -22,
            Children =
            {
                new Column
                {
                    Y = 18,
                    Gap = Gap,
                    Children =
                    {
                        new Row
                        {
                            Gap = Gap,
                            Children =
                            {
                                Switch("ui/sound", "Sound", AudioManage.isPlaySound, AudioManage.instance.SettingSound),
                                Switch("ui/music", "Music", AudioManage.isPlayMusic, AudioManage.instance.SettingMusic),
                            },
                        },
                        new Row
                        {
                            Gap = Gap,
                            Children =
                            {
                                Switch("ui/bell", "Notifications", PlayerPrefsX.GetBool(Notifications, true),
                                    static isOn => PlayerPrefsX.SetBool(Notifications, isOn)),
                                new InfoRow("ui/fullscreen", Texts.Of("Setting/FullScreen"), Half, RowHeight, fullScreen),
                            },
                        },
                        new InfoRow("ui/globe", Texts.Of("Setting/Language"), Wide, RowHeight, Language()),
                        tiles,
                    },
                },
                Footer(),
            },
        };
    }

    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapSetting, "Ads inter Setting");
    }

    private static InfoRow Switch(string icon, string name, bool isOn, Action<bool> changed) =>
        new(icon, Texts.Of($"Setting/{name}"), Half, RowHeight, new Toggle(isOn, changed));

    private Button Language() => new("ui/field", OnSelectLanguage, 320, 60)
    {
        Children =
        {
            new Label(Texts.Of($"Language/{Texts.Language}"), Looks.Body with { Size = 27 }, 240, 44) { X = -12 },
            new Picture("ui/arrow") { X = 130, Zoom = 0.4f, Rotation = -90 },
        },
    };

    // Large are those that lead somewhere. Whoever has rated the game isn't asked again.
    private void ShowTiles()
    {
        var all = new List<(string Icon, string Name, Action Tapped, string? Sound)>
        {
            ("ui/help", "Help", UIController.Instance.InitPopupHelp, null),
            ("ui/account", "Account", ClickbtnChangeprofile, null),
        };
        if (Feedback.Mail.Length > 0) all.Add(("ui/letter", "Contact", SendEmail, AudioManage.Opening));
        if (Links.Store.Length > 0 && !Feedback.IsGiven) all.Add(("ui/star-on", "RateUs", RateUs, AudioManage.Opening));
        tiles.Children.Clear();
        tiles.Children.Add(all.Select(tile => new TileButton(
            tile.Icon, Texts.Of($"Setting/{tile.Name}"), "blue",
            (Wide - (tiles.Gap * (all.Count - 1))) / all.Count, TileHeight, tile.Tapped)
        {
            Name = tile.Name,
            Sound = tile.Sound,
        }));
    }

    private Node Footer() => new("Footer")
    {
        Size = new Vector2(Wide - 20, 30),
        Anchor = Spot.Bottom,
        Y = 71,
        Children =
        {
            player, words,
        },
    };

    // What few look for, two in a row: in some languages three would reach the player's number.
    private void ShowWords()
    {
        var all = new List<WordButton> { new(Texts.Of("Setting/Privacy"), Links.Privacy) { Sound = AudioManage.Opening } };
        if (GameSetting.OpenLoginFb == 1 && !SocialPlatformManager.IsLoggedIn) all.Add(new(Texts.Of("Setting/Login"), UIController.Instance.InitPopupFaceBook));
        if (DataLoginUtils.SyncLoginType == 1) all.Add(new(Texts.Of("Setting/Logout"), UIController.Instance.InitWarningLogout));
        all.Add(new(Texts.Of("Server/Title"), PlayTogether.Open, 190));
        words.Children.Clear();
        words.Children.Add(all.Chunk(2).Select(static row => new Row { Gap = 22, Children = { row } }));
    }

    private void ShowPlayer()
    {
        var profile = GameSetting.OwnProfile;
        // A picture that was never won, or none yet.
        if (!GameSetting.OwnsAvatar(profile.avatar_id)) profile = profile with { avatar_id = 1 };
        var lines = new Column
        {
            Align = Spot.Left,
            Children = { new Label(Texts.Of("Setting/Player", ("id", $"{DataLoginUtils.SyncUserId}")), Looks.Small, 200, 24) { Align = 0 } },
        };
        if (profile.fullname.Length > 0) lines.Children.Insert(0, new Label(profile.fullname, Looks.Body with { Size = 20 }, 200, 26) { Align = 0 });
        player.Children.Clear();
        player.Children.Add(new Row { Corner = Spot.Left, Gap = 8, Children = { new Avatar(profile, 56), lines } });
    }

    [State("with a name")]
    private static void WithName()
    {
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName) = (40218773, "Anna Bell");
        DataManager.m_DataSocial.avatarId = 5;
        DataManager.m_DataCurrency.Own(REWARD_TYPE.Avar_puppy_2);
    }

    [State("signed in, with guests")]
    private static void SignedIn()
    {
        WithName();
        DataLoginUtils.SyncLoginType = 1;
        (DataManager.m_DataSocial.fbId, DataManager.m_DataSocial.fbToken) = ("local-1b77a04e", "K7QF3MZP2XABCDEFGHJK");
        (LocalServer.IsOpen, GameSetting.SERVER_API_BASE_URL) = (true, "http://127.0.0.1:9/apix/");
    }

    private void OnSelectLanguage()
    {
        HidePopup();
        UIController.Instance.InitLanguage();
    }

    private void ClickbtnChangeprofile()
    {
        if (DataLoginUtils.SyncUserId == 0)
        {
            TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG", tiles.Find("Account"));
        }
        else if (GameConstan.HasInternet())
        {
            Close();
            UIController.Instance.InitChangeProfile();
        }
        else
        {
            UIController.Instance.InitUINoInternetEvent();
        }
    }

    private static void SendEmail() => Links.Open(Feedback.Mail);

    private void RateUs()
    {
        if (!Links.Open(Links.Store)) return;
        Feedback.MarkGiven();
        ShowTiles();
    }
}
