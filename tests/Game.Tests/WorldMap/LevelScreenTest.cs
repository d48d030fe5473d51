namespace Zestova.Game.Tests.WorldMap;

/// <summary>The window from which a level begins.</summary>
public sealed class LevelScreenTest : MapTest
{
    [Fact]
    public void PlaysTheNextTierWithTheBoostersThatWereTaken()
    {
        DataManager.m_DataCurrency.Boost3 = 1;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        var slot = LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static s => s.Number == Booster.DoubleCoins);
        slot.Tap();
        slot.Tap();
        slot.Tap();
        LevelScreen.instance.ClickButton();
        Step(5);
        Assert.True(GameSetting.isDoubleCoin);
        Assert.Equal((6, 12, 1), (Scenes.CurrentIndex, GameSetting.Num_Levels, GameSetting.Tier_Level));
        Assert.Equal(0, DataManager.m_DataCurrency.Boost3);
    }

    /// <summary>
    /// It waits while the player looks for boosters in the store, and whoever says no to it has none any more.
    /// On the way into its kitchen Escape comes too late, and it can be begun again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABonusLevelIsOneUntilItsScreenIsClosed(bool isPlayed)
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.True(LevelStart.Choose(12, isBonus: true));
        UIController.Instance.InitLevelScreen();
        Step(1);
        Tap(LevelScreen.instance!.Node.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins), 1);
        ShopController.Instance!.Close();
        Step(2);
        if (isPlayed) LevelScreen.instance!.ClickButton();
        App.Stage.Input.Press(Key.Escape);
        Step(5);
        if (isPlayed) Defeat.StartAgain();
        Assert.Equal((isPlayed ? 6 : 1, isPlayed), (Scenes.CurrentIndex, GameSetting.IsBonusLevel));
    }

    [Fact]
    public void ACardOfTheLevelTellsMoreThanItShows()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        foreach (var card in App.Stage.Root.FindFirst<LevelCards>()!.Children)
        {
            Tap(card, 1);
            Assert.DoesNotContain(App.Stage.Root.FindFirst<UIWarningHandle>()!.Text, card.FindAll<Label>().Select(static label => label.Text));
        }
    }

    /// <summary>Cool Pans are taken along, and the player has looked at the upgrades. Whoever takes all of them is offered none.</summary>
    [Fact]
    public void TheVideoOfAHardLevelShowsABoosterThatItCanBring()
    {
        foreach (var number in BoosterRow.Numbers) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 1);
        Scenes.Open(GameConstan.id_map1);
        GameSetting.isHardLevel = true;
        UIController.Instance.InitLevelScreen();
        Step(1);
        var slots = LevelScreen.instance!.Node.FindAll<BoosterSlot>().ToLookup(static slot => slot.Number == Booster.CoolPans);
        slots[true].Single().Tap();
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade);
        var video = LevelScreen.instance.Node.FindAll<Button>().Single(static button => button is { IsAwake: true, Face.Source: "ui/button-yellow" });
        Assert.DoesNotContain(video.FindAll<Picture>(), static picture => picture.Source == "ui/icons/boost_1");
        foreach (var slot in slots[false]) slot.Tap();
        Assert.False(video.IsActive);
    }

    /// <summary>This was the last video for now.</summary>
    [Fact]
    public void ABoosterForAVideoCostsNoneOfThePlayersOwn()
    {
        Table.RemotePlayWithAds.Value.MaxAds = 1;
        Services.Add(new SkeletonIRVExample());
        foreach (var number in BoosterRow.Numbers) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 1);
        OpenHardLevel();
        // The chef explains it the first time.
        Assert.True(TutorialManage.IsRunning);
        Tap(PositionTarget.Find(PosTarget.buttonPlayWithAds), 8);
        Assert.Equal(6, Scenes.CurrentIndex);
        Assert.Single(BoosterRow.Numbers, GameSetting.HasBoost);
        Assert.All(BoosterRow.Numbers, static number => Assert.Equal(1, BoosterRow.Owned(number)));
        OpenHardLevel();
        Assert.Null(PositionTarget.Find(PosTarget.buttonPlayWithAds));

        void OpenHardLevel()
        {
            Scenes.Open(GameConstan.id_map1);
            Assert.True(LevelStart.Choose(12));
            GameSetting.isHardLevel = true;
            UIController.Instance.InitLevelScreen();
            Step(1);
        }
    }

    [Fact]
    public void WhoSignsInBeforeALevelComesBackToItAndIsInvitedNoMore()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        var invitation = LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Name == "SignIn");
        Tap(invitation, 1);
        var popup = Assert.IsType<UIPopupLoginFB>(UIController.Instance.Newest);
        Assert.True(invitation.IsActive);
        (DataLoginUtils.SyncLoginType, DataManager.m_DataSocial.fbId) = (1, "local-1");
        popup.Close();
        Step(1);
        Assert.Equal((LevelScreen.instance, false), (UIController.Instance.Newest, invitation.IsActive));
    }
}
