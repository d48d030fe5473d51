namespace Zestova.Game.Tests.Settings;

public sealed class SettingControlerTest : GameTest
{
    /// <summary>Many people tap twice where once is enough. Whoever changes his mind takes a moment longer.</summary>
    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.5f, true)]
    public void TwoQuickTapsOnASwitchAreOne(float pause, bool isOn)
    {
        UIController.Instance.InitSetting();
        Step(1);
        for (var tap = 0; tap < 2; tap++) Tap(App.Stage.Root.FindFirst<Toggle>(), pause);
        Assert.Equal(isOn, AudioManage.isPlaySound);
    }

    /// <summary>He may have won it on another computer: it stays his, for all others.</summary>
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 1)]
    public void APictureThatWasNotWonHereGivesWayToTheFirst(bool isWon, int shown)
    {
        DataManager.m_DataSocial.avatarId = 5;
        if (isWon) Rewards.Grant(REWARD_TYPE.Avar_puppy_2, 1, "test");
        UIController.Instance.InitSetting();
        Step();
        Assert.Equal(5, DataManager.m_DataSocial.avatarId);
        Assert.Equal(System.IO.Path.GetFileName(Avatar.PictureOf(shown)), App.Stage.Root.FindFirst<Avatar>()!.Children[0].Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AProfileThatIsKeptLeadsBackToTheSettings(bool isKept)
    {
        UIController.Instance.InitChangeProfile();
        Step(1);
        var screen = App.Stage.Root.FindFirst<ChangeProfile>()!;
        if (isKept) screen.Node.FindAll<TextButton>().Single().Tap();
        else screen.Close();
        Step(1);
        Assert.Equal(isKept, App.Stage.Root.FindFirst<SettingControler>() is not null);
    }

    [Fact]
    public void WhoLooksThroughThePicturesStaysThereWhenTheServerTellsHisProfile()
    {
        UIController.Instance.InitChangeProfile();
        Step(1);
        var screen = App.Stage.Root.FindFirst<ChangeProfile>()!.Node;
        screen.FindAll<Button>().Single(static button => button.FindFirst<Label>()?.Text == Texts.Of("Profile/Picture")).Tap();
        GameSetting.DicProfile[DataLoginUtils.SyncUserId] = new(2, "", "Ann", 1);
        Step();
        Assert.Contains(screen.FindAll<Picture>(), static picture => picture.Source == "ui/avatars/1");
    }

    /// <summary>How many buttons there are beside it depends on the game's addresses.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("https://zestova.example")]
    public void WhoHasNoAccountYetReadsItAboveTheButton(string store)
    {
        DataUtils.SetString(PlayerPrefKey.StorePage, store);
        UIController.Instance.InitSetting();
        Step(1);
        var account = App.Stage.Root.FindAll<TileButton>().Single(static tile => tile.FindFirst<Label>()!.Text == Texts.Of("Setting/Account"));
        Tap(account);
        Assert.Equal(account.StagePosition.X, App.Stage.Root.FindFirst<TipText>()!.Node.StagePosition.X, 1f);
    }

    /// <summary>Its address was written without "https://".</summary>
    [Fact]
    public void AStoreThatCannotBeOpenedWasNotVisited()
    {
        DataUtils.SetString(PlayerPrefKey.StorePage, "zestova.example");
        InternetReachabilityVerifier.HasBegun = true;
        UIController.Instance.InitSetting();
        Step(1);
        Tap(App.Stage.Root.FindAll<TileButton>().Single(static tile => tile.Name == "RateUs"), 1);
        Assert.Equal((false, true), (Feedback.IsGiven, UIController.Instance.Newest is Notice));
    }

    /// <summary>Whoever only looks stands before the settings again; whoever has signed in finds the way out there.</summary>
    [Fact]
    public void TheSettingsStayWhileThePlayerSignsIn()
    {
        UIController.Instance.InitSetting();
        Step(1);
        var settings = App.Stage.Root.FindFirst<SettingControler>()!;
        Tap(Word("Setting/Login"), 1);
        Assert.NotSame(settings, UIController.Instance.Newest);
        ((UIPopup)UIController.Instance.Newest!).Close();
        Step(1);
        Assert.Same(settings, UIController.Instance.Newest);
        DataLoginUtils.SyncLoginType = 1;
        Step();
        Assert.NotNull(Word("Setting/Logout"));

        WordButton? Word(string term) => settings.Node.FindAll<WordButton>().FirstOrDefault(word => word.FindFirst<Label>()!.Text == Texts.Of(term));
    }
}
