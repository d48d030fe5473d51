namespace Zestova.Game.Tests.Data;

public sealed class StoresTest : GameTest
{
    private static DataCurrency Currency => DataManager.m_DataCurrency;

    [Fact]
    public void ANewPlayerGetsHisFirstBoostersAndCardsOnce()
    {
        Restart(Folder);
        Assert.True(Currency is { TotalCard: > 0, Boost7: > 0 });
        Assert.Equal((1, 0), (DataManager.GetItemUpgradeData(3, 2), DataManager.GetLevelStage(1, 1)));
        // Who has spent them all finds none after the next start.
        (Currency.TotalCard, Currency.Boost7) = (0, 0);
        Restart(Folder);
        Assert.Equal((0, 0), (Currency.TotalCard, Currency.Boost7));
    }

    [Fact]
    public void EverythingSurvivesARestart()
    {
        Restart(Folder);
        Currency.Gems = 12;
        Currency.TotalPurchases = 9.99f;
        DataManager.m_DataSocial.teamName = "Žofie & \"Sons\" 🍩";
        DataManager.SetLevelStage(2, 130, 3);
        DataManager.GetDataRes(3).dataUpgrade.SetData(new ModelUpgradeData { id = 5, lvl = 2 });
        DataManager.GetDataAchievement().AddScoreAchiment(DataAchievement.Gems, 250);
        // The achievement's reward is taken after its gems were saved.
        App.Preferences.Flush();
        DataManager.GetDataAchievement().SetLevelDoneAchiment(DataAchievement.Gems, 2);
        GameSetting.SetTutorial("TUTORIAL_TIPS", 1);
        Assert.False(GameData.isSubscriber);
        GameData.isSubscriber = true;

        Restart(Folder);
        Assert.Equal((12, 9.99f), (Currency.Gems, Currency.TotalPurchases));
        Assert.Equal("Žofie & \"Sons\" 🍩", DataManager.m_DataSocial.teamName);
        // Nobody gets the gift for subscribing again.
        Assert.True(GameData.isSubscriber);
        Assert.Equal((3, 0), (DataManager.GetLevelStage(2, 130), DataManager.GetLevelStage(1, 130)));
        Assert.Equal((2, true), (DataManager.GetItemUpgradeData(3, 5), GameSetting.HasTutorial("TUTORIAL_TIPS")));
        Assert.Equal(250, DataManager.GetDataAchievement().GetScoreAchiment(DataAchievement.Gems));
        Assert.Equal(2, DataManager.GetDataAchievement().GetLevelDoneAchiment(DataAchievement.Gems));
        Assert.Equal("""{"total_purchase":9.99}""", App.Preferences.GetString("cr_f"));
        Assert.Equal("""{"5":{"id":5,"lvl":2,"eff":0,"effgp":0}}""", App.Preferences.GetString("upgr_res3"));
    }

    [Fact]
    public void NobodyReadsThePlayersKeysInHisSave()
    {
        Restart(Folder);
        var social = DataManager.m_DataSocial;
        (social.fbToken, social.ownToken, social.Left) = ("secret", "another secret", ("secret too", "7f3ac2d1-1001"));
        Restart(Folder);
        social = DataManager.m_DataSocial;
        Assert.Equal(("secret", "another secret", ("secret too", "7f3ac2d1-1001")), (social.fbToken, social.ownToken, social.Left));
        Assert.DoesNotContain("secret", File.ReadAllText(Path.Combine(Folder, "preferences.json")), StringComparison.Ordinal);
        // Nor does he see that two are the same.
        Assert.NotEqual(Secrets.Close("secret"), Secrets.Close("secret"));
    }

    /// <summary>A virus scanner has opened its file: here a folder stands in its place.</summary>
    [Fact]
    public void TheKeyIsReadOnceForTheWholeGame()
    {
        Restart(Folder);
        DataManager.m_DataSocial.fbToken = "secret";
        Restart(Folder);
        DataLoginUtils.FindPlayer();
        File.Delete(Path.Combine(Folder, "key"));
        Directory.CreateDirectory(Path.Combine(Folder, "key"));
        Assert.Equal("secret", DataManager.m_DataSocial.fbToken);
    }

    /// <summary>Somebody has copied his save, but not the file with the key.</summary>
    [Fact]
    public void WithoutItsKeyOnlyASecretIsLost()
    {
        Restart(Folder);
        (Currency.Gems, DataManager.m_DataSocial.fbToken) = (12, "secret");
        App.Preferences.Flush();
        File.Delete(Path.Combine(Folder, "key"));
        Restart(Folder);
        Assert.Equal((12, ""), (Currency.Gems, DataManager.m_DataSocial.fbToken));
        // An older version of the game has kept it in the clear.
        DataManager.m_DataSocial.SetString("fbToken", "old");
        Assert.Equal("old", DataManager.m_DataSocial.fbToken);

        DataManager.m_DataSocial.fbToken = "new";
        Restart(Folder);
        Assert.Equal("new", DataManager.m_DataSocial.fbToken);
    }

    [Fact]
    public void AnUnreadableTextIsSetAsideAndTheRestStillLoads()
    {
        Restart(Folder);
        Currency.Gems = 12;
        Currency.TypeUser = "VIP";
        App.Preferences.SetString("cr_i", "{\"pg\":12,");
        Restart(Folder);
        Assert.Equal((0, "VIP"), (Currency.Gems, Currency.TypeUser));
        Currency.Gems = 3;
        Restart(Folder);
        Assert.Equal(3, Currency.Gems);
        // The next one takes nothing from whoever wants to repair the first by hand.
        App.Preferences.SetString("cr_i", "{\"pg\":3,");
        Restart(Folder);
        Assert.Equal(0, Currency.Gems);
        Assert.Equal(("{\"pg\":12,", "{\"pg\":3,"), (App.Preferences.GetString("cr_i.bad1"), App.Preferences.GetString("cr_i.bad2")));
    }

    [Fact]
    public void OnlyChangesAreReportedAndADefaultIsOne()
    {
        DataSyncUtils.ClearSyncDatas();
        DataLoginUtils.SyncAllDatas = 0;
        _ = Currency.Gems;
        Assert.Empty(DataSyncUtils.dictDataSync);
        var played = DataSyncUtils.Stretch;
        _ = Currency.TotalCard;
        // An old computer where the game is only opened is no further than before.
        Assert.Equal(played, DataSyncUtils.Stretch);
        DataManager.GetDataRes(3).dataUpgrade.SetData(new ModelUpgradeData { id = 5, lvl = 2 });
        DataManager.m_DataSocial.teamName = "stays here";
        Assert.Equal(played + 1, DataSyncUtils.Stretch);
        Assert.Equal(["cr_i", "upgr_res3"], DataSyncUtils.dictDataSync.Keys);
        Assert.Equal(Currency.TotalCard, DataSyncUtils.dictDataSync["cr_i"].Changed["total_card"]);
        Assert.Equal([5, 2, 0, 0], Assert.IsType<int[]>(DataSyncUtils.dictDataSync["upgr_res3"].Changed["5"]));
        Assert.Equal(1, DataLoginUtils.SyncAllDatas);
        // What is changed after the save was sent counts as further play.
        DataSyncUtils.ClearSyncDatas();
        (Currency.Gems, Currency.TotalStars) = (1, 1);
        Assert.Equal(played + 2, DataSyncUtils.Stretch);
        Assert.Equal(["cr_i"], DataSyncUtils.dictDataSync.Keys);
    }

    [Fact]
    public void ASaveFromOutsideTakesThePlaceOfTheOldOne()
    {
        Currency.Gems = 12;
        DataManager.GetDataWorld(2).Coins = 70;
        DataManager.GetDataAchievement().AddScoreAchiment(1, 1);
        foreach (var key in App.Preferences.Keys.ToArray()) App.Preferences.Delete(key);
        App.Preferences.SetString("cr_i", """{"pg":40}""");
        App.Preferences.SetString("cr_s", """{"TypeUser":null}""");
        App.Preferences.SetString("world2_i", """{"map_coin":900}""");
        DataManager.GetDataModel().LoadAllDatas();
        Assert.Equal("KM", Currency.TypeUser);
        Assert.Equal((40, 900, 0), (Currency.Gems, DataManager.GetDataWorld(2).Coins, DataManager.GetDataAchievement().GetScoreAchiment(1)));
    }

    [Fact]
    public void ALevelNeverLosesStars()
    {
        DataManager.SetLevelStage(1, 7, 2);
        DataManager.SetLevelStage(1, 7, 1);
        Assert.Equal(2, DataManager.GetLevelStage(1, 7));
    }

    [Fact]
    public void AGuestShowsHimselfAsHeLikesAndTheComputersOwnPlayerStaysAsHeIs()
    {
        var social = DataManager.m_DataSocial;
        (ChangeProfileParam, long) own = (new(1, "own.png", "Zoë", 3), 10), guests = (new(2, "guest.png", "Max", 4), 20);
        (social.Chosen, social.ChosenKnownBy) = (own, "a server");
        (DataLoginUtils.SyncLoginType, social.fbId, social.fbToken) = (1, "1002", "a guest's");
        Assert.Equal((new(0, "", "Chef0", 0), 0), social.Chosen);
        social.Chosen = guests;
        Assert.Equal((guests, ""), (social.Chosen, social.ChosenKnownBy));

        // The computer's own player may sign in with his code, too.
        social.fbToken = social.ownToken = "his own";
        Assert.Equal((own, "a server"), (social.Chosen, social.ChosenKnownBy));
        // No server knows his next choice yet.
        social.Chosen = guests;
        Assert.Equal("", social.ChosenKnownBy);
    }

    [Fact]
    public void APlayerWithoutANameOfHisOwnIsCalledByHisNumberOnEachServer()
    {
        DataManager.m_DataSocial.Chosen = (new(1, "", "Chef0", 0), 40);
        DataLoginUtils.SyncUserId = 7;
        Assert.Equal("Chef7", DataManager.m_DataSocial.Chosen.Profile.fullname);
    }

    [Theory]
    [InlineData(0, 1)] // everybody has a frame
    [InlineData(3, 3)]
    public void UntilTheServerAnswersAPlayerLooksAsThisComputerKnowsHim(int chosenFrame, int frame)
    {
        var social = DataManager.m_DataSocial;
        (social.Chosen, social.ChosenKnownBy) = ((new(1, "", "", chosenFrame), 30), "a server");
        (social.avatarId, social.avatarUrl, DataLoginUtils.SyncFullName) = (2, "known.png", "Zoë K.");
        Assert.Equal(new(2, "known.png", "Zoë K.", frame), GameSetting.OwnProfile);
    }
}
