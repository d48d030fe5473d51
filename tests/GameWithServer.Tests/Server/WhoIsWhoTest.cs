using Zestova.GameServer;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server;

/// <summary>Accounts, computers and servers change under the player: he stays who he is, and nobody gets what is another one's.</summary>
public sealed class WhoIsWhoTest : ServedTest
{
    private OwnServer home = null!, away = null!;

    protected override ServerOptions Options => new() { Folder = Path.Combine(Folder, "world"), Time = Time, Simulated = false };

    /// <summary>Signs out on one server and in on the other: both know him again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task WhoSignsInOnTwoServersIsOnePlayerOnEach(bool isOutFirst)
    {
        await BeginAway();
        await Play("Ann");
        var ann = DataLoginUtils.SyncUserId;
        await SignIn();
        if (isOutFirst) await SignOut();

        await GoTo(away);
        await WaitUntil(static () => DataLoginUtils.SyncFullName == "Ann");
        var there = DataLoginUtils.SyncUserId;
        if (isOutFirst) await SignIn();
        else await SignOut();
        Assert.Equal(there, DataLoginUtils.SyncUserId);

        await GoTo(home);
        if (!isOutFirst) await SignIn();
        Assert.Equal((ann, true), (DataLoginUtils.SyncUserId, SocialPlatformManager.IsLoggedIn));
        await away.DisposeAsync();
    }

    /// <param name="isHasty">He taps on the team button before the server knows that he has signed out.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AnAccountOfAFormerVersionStaysThePlayers(bool isHasty)
    {
        await Play("Ann");
        await SignIn();
        var (ann, code) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        AddGems(7);
        var gems = GameConstan.GetGem();
        await Play("Ann");
        if (isHasty)
        {
            Slow(static operation => operation == "user_login_by_device_id" ? (0, 9) : default);
            EventManager.onLogoutEvent += static () => APIServerManager.Instance.After(1, static () =>
            {
                // From there on everybody may have a team.
                GameSetting.IDWorldMap = 2;
                UIMapHandle.OnShowUISocial();
            });
        }
        await SignOut();
        await SignIn();
        Assert.Equal((ann, code, gems), (DataLoginUtils.SyncUserId, SocialPlatformManager.Code, GameConstan.GetGem()));
    }

    /// <summary>She taps on "Connect" before the server has said who she is without her account.</summary>
    /// <param name="isLost">It says so only to the next login, and she has to try again.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoIsBackAtOnceAfterAFormerVersionIsTheSamePlayer(bool isLost)
    {
        await Play("Ann");
        await SignIn();
        var (ann, code) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        AddGems(7);
        var gems = GameConstan.GetGem();
        await Play("Ann");
        Slow(operation => operation == "user_login_by_device_id" ? (isLost ? SlowNetwork.Never : 0, 9) : default);
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn);
        Login.Network = new Typed("");
        PlayerChange.SignIn();
        if (isLost)
        {
            await WaitUntil(static () => UINoInternetHandle.Instance is not null);
            var again = UINoInternetHandle.Instance!.Retry!;
            Slow(static _ => default);
            await WaitUntil(static () => DataLoginUtils.SyncUserId > 0, 1);
            again();
        }
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
        await Settle();
        // With another code, her second computer would be a stranger's.
        Assert.Equal((ann, code, gems), (DataLoginUtils.SyncUserId, SocialPlatformManager.Code, GameConstan.GetGem()));
    }

    /// <summary>
    /// The game ends before the server has said who plays here without the account.
    /// A former version has noted no code for Ann, or she never had one.
    /// </summary>
    /// <param name="isGuest">It was Ben who has signed out on her computer.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoSignsOutAndEndsTheGameAtOnceKeepsHisOwnCode(bool isGuest)
    {
        await Play(isGuest ? "Ben" : "Ann");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        if (isGuest)
        {
            await SignIn(code);
        }
        else
        {
            DataManager.m_DataSocial.ownToken = "";
            DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
            await Play("Ann");
        }
        Slow(static operation => operation == "user_login_by_device_id" ? (SlowNetwork.Never, 0) : default);
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn);
        App.Stage.Clear();
        App.Preferences.Flush();
        Slow(static _ => default);
        await Play("Ann");
        await SignIn();
        Assert.Equal(!isGuest, SocialPlatformManager.Code == code);
    }

    /// <summary>A former version has forgotten it at signing out, or he has signed out at a friend's.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task WhoHasLostHisCodeStaysTheSamePlayer(bool isAtHome)
    {
        await BeginAway();
        await Play("Ann");
        await SignIn();
        AddGems(7);
        var (ann, gems) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        await Settle();
        if (isAtHome) await SignOut();
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        await Play("Ann");
        if (!isAtHome)
        {
            await GoTo(away);
            await SignOut();
        }
        await SignIn();
        await GoTo(home);
        Assert.Equal((ann, gems), (DataLoginUtils.SyncUserId, GameConstan.GetGem()));
        await away.DisposeAsync();
    }

    /// <summary>He has signed in there, and a former version doesn't note whose progress is here.</summary>
    /// <param name="isElsewhere">He comes back at a friend's.</param>
    /// <param name="isSeen">On his own computer such a version had sent that note along with his progress: it says "mine" here, too.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public async Task WhoComesBackFromAFormerVersionKeepsWhatHeHas(bool isElsewhere, bool isSeen)
    {
        await BeginAway();
        await Play("Ben");
        await SignIn();
        AddGems(7);
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Settle();
        await Play("Ann");
        await SignIn(code);
        DataLoginUtils.SaveOwner = "";
        if (!isSeen) DataUtils.SetString(PlayerPrefKey.SaveSeenBy, "");
        if (isElsewhere) server = away;
        await Play("Ann");
        await Settle();
        Assert.Equal(gems, GameConstan.GetGem());
        server = home;
        await away.DisposeAsync();
    }

    /// <summary>Her gift was paid, but the map had no room for it before a guest began to play.</summary>
    [Fact]
    public async Task NobodyIsShownWhatAnotherPlayerHasWon()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        Mails.Arrived([(REWARD_TYPE.Gems, 10)]);
        await SignIn(code);
        Assert.False(Unseen.ShowNext());
        await SignOut();
        Assert.True(Unseen.ShowNext());
    }

    /// <summary>She looks at it, ends the game and goes over to her other computer.</summary>
    [Fact]
    public async Task AGiftThatWasSeenDoesntComeAgainOnAnotherComputer()
    {
        await Play("Ann");
        Mails.Arrived(Rewards.Grant([(REWARD_TYPE.Gems, 10)], "test"));
        await Settle();
        Assert.True(Unseen.ShowNext());
        BoxReward2020.Instance!.Hide();
        SaveSync.SendLast(TimeSpan.FromSeconds(10));
        BringOtherComputer();
        await Play("Ann", "other");
        await Settle();
        Assert.False(Unseen.ShowNext());
    }

    /// <summary>The window is closed while the loading screen comes.</summary>
    [Fact]
    public async Task WhoSignsOutAndEndsTheGameAtOnceIsOut()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await SignIn(code);
        PlayerChange.SignOut();
        await WaitUntil(static () => SaveSync.IsStartingAgain, 1f / 60);
        App.Stage.Clear();
        App.Preferences.Flush();
        await Play("Ann");
        Assert.Equal((false, gems), (SocialPlatformManager.IsLoggedIn, GameConstan.GetGem()));
    }

    /// <summary>A backup has just opened the file in which the next player's progress waits.</summary>
    [Fact]
    public async Task WhoComesBackHasHisProgressAsSoonAsItsFileCanBeOpened()
    {
        await Play("Ben");
        await SignIn();
        var (code, ben) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        AddGems(7);
        var ann = GameConstan.GetGem();
        await SignIn(code);
        await Hold("save.json", PlayerChange.SignOut, ann);
        await Hold("save-*.json", static () => PlayerChange.SignIn(), ben);

        async Task Hold(string name, Action change, int gems)
        {
            var file = Directory.GetFiles(Path.Combine(Folder, "Ann"), name).Single();
            File.Move(file, file + ".held");
            Directory.CreateDirectory(file);
            change();
            await WaitUntil(static () => SaveSync.IsStartingAgain);
            await WaitUntil(static () => !LoadingNew.Instance.isStartLoading && SaveSync.Phase == SavePhase.There);
            Step(2);
            Assert.False(SaveSync.IsStartingAgain);
            Directory.Delete(file);
            File.Move(file + ".held", file);
            await WaitUntil(() => GameConstan.GetGem() == gems);
            await Settle();
        }
    }

    /// <summary>The disk doesn't let Ann's progress make room for his yet, but he has his letters already.</summary>
    [Fact]
    public async Task AGuestsGiftWaitsForHisProgress()
    {
        await Play("Ben");
        await SignIn();
        var (code, ben) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        await Settle();
        var (ann, hers) = (GameConstan.GetGem(), GameSetting.datas);
        var held = Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(() => SocialPlatformManager.IsLoggedIn && GameSetting.datas is { Count: 1 } his && his != hers);
        var (letter, isOver) = (GameSetting.datas!.Single(), false);
        Claim();
        await WaitUntil(() => isOver);
        Assert.Equal(ann, GameConstan.GetGem());
        held.Delete();
        await Settle();
        Claim();
        await WaitUntil(() => GameConstan.GetGem() == ben + 10);

        void Claim() => APIServerManager.SendPostAPI(new APIUserClaimGift(letter.id, letter.ParseRewards()!), _ => isOver = true, () => isOver = true);
    }

    /// <summary>Somebody deletes the server's records while the disk doesn't let Ann's progress make room for his, and is slow to say who she is.</summary>
    [Fact]
    public async Task AGuestWhomNobodyKnowsAnyMoreLeavesHerProgressAlone()
    {
        await Play("Ben");
        await SignIn();
        for (var i = 0; i < 3; i++)
        {
            AddGems(7);
            await Settle();
        }
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        var (ann, port) = (GameConstan.GetGem(), server.Address.Port);
        await Settle();
        Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn && !LoadingNew.Instance.isStartLoading);
        await server.DisposeAsync();
        Directory.Delete(Options.Folder!, recursive: true);
        server = await OwnServer.Start(Options with { Port = port });
        Slow(static operation => operation == "user_login_by_device_id" ? (0, 9) : default);
        Login.Begin();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn && Login.Phase == LoginPhase.Asked);
        await Settle();
        Assert.Equal((ann, "Ann"), (GameConstan.GetGem(), DataLoginUtils.SyncFullName));
    }

    /// <summary>Her store is slow, and a guest begins to play on her computer meanwhile.</summary>
    [Fact]
    public async Task APurchaseIsPaidToWhoeverHasMadeIt()
    {
        await Play("Ben");
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        ConnectDB.LoadDataGame();
        var before = GameConstan.GetGem();
        Buy();
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => !IAPControler.IsBuying && !DataLoginUtils.IsSaveOfAnother);
        await Settle();
        IAPControler.Instance.PayMissing();
        var ben = GameConstan.GetGem();
        await SignOut();
        IAPControler.Instance.PayMissing();
        Assert.Equal((gems, before + 500), (ben, GameConstan.GetGem()));
    }

    /// <summary>
    /// A guest buys twice and signs out before the second payment arrives.
    /// When he comes back, that of the computer's own player is under way, and her progress still here.
    /// </summary>
    [Fact]
    public async Task APurchaseWaitsForItsBuyer()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        var before = GameConstan.GetGem();
        await SignIn(code);
        ConnectDB.LoadDataGame();
        var ben = GameConstan.GetGem();
        Buy();
        await WaitUntil(static () => !IAPControler.IsBuying);
        Buy();
        await SignOut();
        await WaitUntil(static () => !IAPControler.IsBuying);
        Assert.Equal(before, GameConstan.GetGem());

        Buy();
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
        IAPControler.Instance.PayMissing();
        await WaitUntil(static () => !IAPControler.IsBuying && !DataLoginUtils.IsSaveOfAnother);
        await Settle();
        IAPControler.Instance.PayMissing();
        ben = GameConstan.GetGem() - ben;
        await SignOut();
        IAPControler.Instance.PayMissing();
        Assert.Equal((1000, before + 500), (ben, GameConstan.GetGem()));
    }

    /// <summary>A former version has signed Ann in with a code that it didn't keep: until she has signed out, the account seems to be a guest's.</summary>
    /// <param name="isLate">The payment arrives at the next start.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task APurchaseIsHersWhoseAccountWasTakenForAGuests(bool isLate)
    {
        await Play("Ann");
        await SignIn();
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        await Play("Ann");
        ConnectDB.LoadDataGame();
        var (pack, gems) = (Packs.Mega, GameConstan.GetGem());
        Order.Of(pack, pack.Product).Keep(pack.Product);
        await SignOut();
        if (!isLate) Paid();
        await Play("Ann");
        if (isLate) Paid();
        IAPControler.Instance.PayMissing();
        IAPControler.Instance.PayMissing();
        Assert.Equal(gems + 500, GameConstan.GetGem());

        void Paid() => ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", pack.Product, 1, "USD"));
    }

    /// <summary>The answer to it was lost, and it is asked for once more in the moment in which a guest is let in.</summary>
    [Fact]
    public async Task NobodyAsksForTheGiftOfAnother()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        var (letter, gems, isOver) = (GameSetting.datas![0], GameConstan.GetGem(), false);
        Slow(static operation => operation == "email_user_claim_gift" ? (0, SlowNetwork.Broken) : default);
        APIServerManager.SendPostAPI(new APIUserClaimGift(letter.id, letter.ParseRewards()!), null, () => isOver = true);
        await WaitUntil(() => isOver);
        // His progress comes after the video.
        AllAdsController.ShowRewardedVideo(static _ => { }, "test");
        EventManager.onLogoutEvent += AskAgain;
        await SignIn(code);
        await SignOut();
        await WaitUntil(() => GameConstan.GetGem() == gems + 10);

        void AskAgain()
        {
            EventManager.onLogoutEvent -= AskAgain;
            Slow(static _ => default);
            // It waits until everything is saved.
            DataUtils.SetString(PlayerPrefKey.NamePlayer, "unsaved");
            Unanswered.AskAgain();
        }
    }

    [Fact]
    public async Task AGuestKeepsHisNameOnOtherServers()
    {
        await BeginAway();
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        await SignIn(code);
        await GoTo(away);
        Assert.Equal("Ben", DataLoginUtils.SyncFullName);
        await home.DisposeAsync();
    }

    [Fact]
    public async Task ANameChosenAtAFriendsIsTakenHome()
    {
        await BeginAway();
        await Play("Ann");
        await GoTo(away);
        SocialDataManager.ChangeProfile(2, "Anna", "");
        await WaitUntil(static () => DataLoginUtils.SyncFullName == "Anna");
        for (var i = 0; i < 2; i++)
        {
            await GoTo(home);
            Assert.Equal(("Anna", 2), (DataLoginUtils.SyncFullName, GameSetting.OwnProfile.avatar_id));
        }

        // Meanwhile she calls herself something else at home, on another computer.
        await GoTo(away);
        server = home;
        BringOtherComputer();
        await Play("Annie", "other");
        await GoTo(home);
        Assert.Equal("Annie", DataLoginUtils.SyncFullName);
        await away.DisposeAsync();
    }

    /// <summary>She has only chosen a picture. The friend whose server it is has her number from home.</summary>
    [Fact]
    public async Task WhoHasNoNameIsCalledByHerNumberThere()
    {
        await BeginAway();
        await Play("Chef1001", "Ann");
        SocialDataManager.ChangeProfile(2, "Chef1001", "");
        await GoTo(away);
        Assert.Equal(("Chef1002", 2), (DataLoginUtils.SyncFullName, GameSetting.OwnProfile.avatar_id));
        await GoTo(home);
        Assert.Equal("Chef1001", DataLoginUtils.SyncFullName);
        await away.DisposeAsync();
    }

    [Fact]
    public async Task WhoSignsInAgainByAnotherNameHasIt()
    {
        await Play("Zoe");
        await SignIn();
        await SignOut();
        Login.Network = new Typed("", "Bob");
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn && DataLoginUtils.SyncFullName == "Bob");
        await Settle();
        Login.Begin();
        await WaitUntil(static () => Login.Phase == LoginPhase.Asked);
        Assert.Equal("Bob", DataLoginUtils.SyncFullName);
    }

    [Fact]
    public async Task AProfileThatNeverReachedTheServerIsToldWithTheNextLogin()
    {
        await Play("Ann");
        await Settle();
        Slow(static operation => operation == "user_change_profile" ? (SlowNetwork.Never, 0) : default);
        var end = App.Clock.Real + 35;
        SocialDataManager.ChangeProfile(2, "Anna", "");
        await WaitUntil(() => App.Clock.Real > end, 1);
        // The chat tells how others see her.
        var isTold = false;
        EventManager.onGetChatCurrentMsgEvent += _ => isTold = true;
        EventManager.RaiseGetChatCurrentMsgEvent([new() { user_id = DataLoginUtils.SyncUserId }]);
        await WaitUntil(() => isTold);
        Assert.Equal(("Ann", 2), (DataLoginUtils.SyncFullName, GameSetting.OwnProfile.avatar_id));
        // As after a start without the server.
        GameSetting.DicProfile.Clear();
        Assert.Equal(("Anna", 2), (GameSetting.OwnProfile.fullname, GameSetting.OwnProfile.avatar_id));
        Slow(static _ => default);
        Login.Begin();
        await WaitUntil(() => server.World!.Take(static turn => turn.Value<string>("SELECT name || avatar_id FROM player")) == "Anna2");
        Assert.Equal(("Anna", 2), (DataLoginUtils.SyncFullName, GameSetting.OwnProfile.avatar_id));
    }

    /// <summary>The server is slow to confirm it, and somebody else plays here by then.</summary>
    [Fact]
    public async Task ANewNameIsNobodyElses()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        Slow(static operation => operation == "user_change_profile" ? (0, 25) : default);
        SocialDataManager.ChangeProfile(2, "Anna", "");
        var end = App.Clock.Real + 30;
        await SignIn(code);
        await WaitUntil(() => App.Clock.Real > end, 1);
        Assert.Equal("Ben", DataLoginUtils.SyncFullName);
    }

    [Fact]
    public async Task APrizeWaitsWhileThePlayerVisitsAnotherServer()
    {
        await BeginAway();
        // A Friday: the tournament runs.
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        var id = await TakePart();
        await WaitUntil(() => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id));
        await Settle();

        Time.Advance(TimeSpan.FromDays(7));
        await GoTo(away);
        Tournament.Load();
        await WaitUntil(() => Tournament.IsSettled(id));
        await GoTo(home);
        var gems = GameConstan.GetGem();
        Tournament.Load();
        await WaitUntil(() => GameConstan.GetGem() == gems + 30);
        await away.DisposeAsync();
    }

    /// <summary>Elsewhere the tournament invites him, and its board promises him nothing.</summary>
    [Fact]
    public async Task PointsCountWhereTheyWereWon()
    {
        await BeginAway();
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        await TakePart();
        await WaitUntil(static () => Tournament.HasScore);
        await Settle();
        foreach (var (place, hasScore) in new[] { (away, false), (home, true) })
        {
            await GoTo(place);
            await LoadTournament();
            await WaitUntil(static () => GameSetting.ItemsLeaderB.Count > 0);
            Assert.Equal(hasScore, Tournament.HasScore);
        }
        await away.DisposeAsync();
    }

    /// <summary>The server has given a letter's gift, but the game never heard so, and asks again: there, not elsewhere.</summary>
    [Fact]
    public async Task AGiftWhoseAnswerWasLostWaitsWhileThePlayerVisitsAnotherServer()
    {
        await BeginAway();
        await Play("Ann");
        await WaitUntil(static () => GameSetting.datas is { Count: 1 });
        await Settle();
        var (gems, letter) = (GameConstan.GetGem(), GameSetting.datas!.Single());
        var claim = new APIUserClaimGift(letter.id, Mails.GiftOf(letter));
        claim.Prepare();
        using var form = new FormUrlEncodedContent(claim.GetPostData());
        using var web = new HttpClient();
        await web.PostAsync(new Uri(GameSetting.SERVER_API_BASE_URL + claim.protocol), form, TestContext.Current.CancellationToken);

        await GoTo(away);
        await GoTo(home);
        await WaitUntil(() => GameConstan.GetGem() == gems + 10);
        await away.DisposeAsync();
    }

    [Fact]
    public async Task WhatIsOnesOwnStaysSoOnAComputerOfTwo()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        DataManager.m_DataCurrency.DayLoginGame = 3;
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        DataManager.m_DataCurrency.DayLoginGame = 7;
        await SignIn(code);
        Assert.Equal(3, DataManager.m_DataCurrency.DayLoginGame);

        // Her points are on their way when she signs out: they aren't his.
        var port = server.Address.Port;
        var id = await TakePart(server.DisposeAsync);
        await WaitUntil(static () => !GameSocketManager.Instance!.IsOpen, 1);
        server = await OwnServer.Start(Options with { Port = port });
        await SignOut();
        Assert.Equal(7, DataManager.m_DataCurrency.DayLoginGame);
        for (var i = 0; i < 40; i++)
        {
            PushScoreEvent.PushScore();
            Step(1);
            await Listen(1);
        }
        Tournament.LoadRanking();
        await WaitUntil(static () => GameSetting.ItemsLeaderB.Count > 0);
        Assert.DoesNotContain(GameSetting.ItemsLeaderB, static row => row.user_id == DataLoginUtils.SyncUserId && row.score > 0);
        Assert.False(DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id));
    }

    /// <summary>They wait to be sent when the save goes to another computer, and both play on.</summary>
    [Fact]
    public async Task PointsThatTwoComputersHoldCountOnce()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        var id = await LoadTournament();
        Slow(static operation => operation == "event_ft_add_multi" ? (SlowNetwork.Never, 0) : default);
        foreach (var points in new[] { 20, 14 })
        {
            DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, points);
            PushScoreEvent.PushScore();
        }
        AddGems(7);
        await Settle();
        Fresh.Start();
        Slow(static _ => default);
        BringOtherComputer();
        foreach (var computer in new[] { "other", "Ann" })
        {
            Fresh.Start(Path.Combine(Folder, computer), Time);
            if (computer == "Ann") DataManager.m_DataCurrency.TotalStars = 5;
            await Play("Ann", computer);
            await Settle();
            await LoadTournament();
            for (var i = 0; i < 3; i++)
            {
                PushScoreEvent.PushScore();
                await WaitUntil(() => DataUtils.GetInt(PlayerPrefKey.ScoreEvent + id) == 0 && !Unanswered.Own().Any());
            }
        }
        Assert.Equal(34, server.World!.Take(static turn => turn.Value<int>("SELECT score FROM score")));
    }

    /// <summary>The login after signing out gets lost: the server still takes this computer for the account that was left.</summary>
    [Fact]
    public async Task WhatIsWonAfterSigningOutIsntWonForTheAccountThatWasLeft()
    {
        Time.Advance(TimeSpan.FromDays(2));
        await Play("Ann");
        await SignIn();
        var (ann, code) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        await Play("Ben");
        await SignIn(code);
        var id = await LoadTournament();
        var logins = 0;
        Slow(operation => operation == "user_login_by_device_id" && ++logins == 1 ? (SlowNetwork.Never, 0) : default);
        PlayerChange.SignOut();
        await WaitUntil(() => logins == 1);
        DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, 34);
        PushScoreEvent.PushScore();
        await WaitUntil(() => DataUtils.HasKey(PlayerPrefKey.HaveScoreEvent + id), 1);
        Tournament.LoadRanking();
        await WaitUntil(static () => GameSetting.ItemsLeaderB.Exists(static row => row.score == 34));
        Assert.DoesNotContain(GameSetting.ItemsLeaderB, row => row.user_id == ann);
    }

    /// <summary>Another login is under way, which asks for the country first. Nothing can be begun meanwhile that signing out would end.</summary>
    [Fact]
    public async Task WhoSignsOutWaitsAsLongAsItTakes()
    {
        await Play("Ann");
        await SignIn();
        Slow(static operation => operation is "country" or "user_login_by_cloud_username" ? (0, 20) : default);
        GameSetting.COUNTRY_NAME = "";
        Login.Begin();
        PlayerChange.SignOut();
        await WaitUntil(static () =>
        {
            if (!SocialPlatformManager.IsLoggedIn) return true;
            Assert.True(LoadAds.Open is not null || LoadingNew.Instance.isStartLoading);
            return false;
        }, 0.5f);
    }

    /// <summary>The server hasn't taken the save yet, or another login is under way: it isn't done later, out of the blue.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoTurnsAwayFromSigningOutStaysIn(bool isAnotherLoginUnderWay)
    {
        await Play("Ann");
        await SignIn();
        Slow(static operation => operation is "user_data_push" or "user_login_by_cloud_username" ? (0, 9) : default);
        if (isAnotherLoginUnderWay) Login.Begin();
        PlayerChange.SignOut();
        Step(1);
        App.Stage.Input.Press(Key.Escape);
        Step(0.2f);
        Assert.Null(LoadAds.Open);
        var began = App.Clock.Real;
        await WaitUntil(() => App.Clock.Real > began + 40, 0.5f);
        Assert.Equal((true, null, null), (SocialPlatformManager.IsLoggedIn, LoadAds.Open, UINoInternetHandle.Instance));
    }

    /// <summary>
    /// She has turned away once and played on.
    /// The answer to her save of then comes while another login is under way, and says nothing of the rest.
    /// </summary>
    [Fact]
    public async Task WhoSignsOutAfterAllTakesEverythingAlong()
    {
        await Play("Ann");
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ben");
        await SignIn(code);
        Slow(static operation => operation switch { "user_data_push" => (0, 20), "user_login_by_cloud_username" => (0, 25), _ => default });
        PlayerChange.SignOut();
        Step(1);
        App.Stage.Input.Press(Key.Escape);
        Step(0.2f);
        AddGems(50);
        Login.Begin();
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn, 0.5f);
        Slow(static _ => default);
        await Play("Ann");
        await WaitUntil(() => GameConstan.GetGem() == gems + 50);
    }

    /// <summary>His save is on its way, and its answer alone decides: neither is he told that there was none, nor is a second one sent.</summary>
    [Theory]
    [InlineData(SlowNetwork.Broken)]
    [InlineData(5)]
    public async Task WhoSignsOutDoesntMindAnotherLogin(double login)
    {
        await Play("Ann");
        await SignIn();
        var saves = 0;
        Slow(operation => operation switch { "user_data_push" => (0, ++saves * 20), "user_login_by_cloud_username" => (0, login), _ => default });
        PlayerChange.SignOut();
        Login.Begin();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn || UINoInternetHandle.Instance is not null, 0.5f);
        Assert.Equal((false, 1), (SocialPlatformManager.IsLoggedIn, saves));
    }

    /// <summary>The server falls silent as soon as she has signed out.</summary>
    [Fact]
    public async Task WhoComesNextSeesNothingThatTheFormerPlayerWasTold()
    {
        await Play("Ann");
        await SignIn();
        await WaitUntil(static () => GameSetting.datas is { Count: > 0 } && GameSocketManager.Instance!.IsOpen);
        GameSetting.lstInfoFriends["local-1"] = new InfoFriends(name: "Olivia");
        APIServerManager.SendPostAPI(
            new APICreateTeam(new TeamData(name: "Soup Stars", avatar_id: 1010102, require_star: 1), price: 0),
            static _ => SocialDataManager.Instance!.LoadTeamDatas());
        await WaitUntil(static () => DataManager.m_DataSocial.teamName == "Soup Stars");
        EventManager.onLogoutEvent += static () => GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn);
        Assert.Empty(GameSetting.lstInfoFriends);
        Assert.Equal((0, ""), (DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName));
        Assert.Equal((null, null, false), (GameSetting.datas, SocialDataManager.GetMyTeamData(), GameSocketManager.Instance!.IsOpen));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public async Task WhoTurnsAwayFromSigningInStaysWhoHeIs(bool isAnotherLoginUnderWay, bool hasAnAccount)
    {
        await Play("Ann");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        if (hasAnAccount) await SignIn();
        var ben = DataLoginUtils.SyncUserId;
        var isAsked = false;
        EventManager.onBeforeLoginEvent += () => isAsked = true;
        Login.Network = new Typed(code);
        if (isAnotherLoginUnderWay) Login.Begin();
        PlayerChange.SignIn();
        await WaitUntil(() => isAsked || isAnotherLoginUnderWay, 0.02f);
        if (isAnotherLoginUnderWay) Assert.NotNull(LoadAds.Open);
        PlayerChange.GiveUpSignIn();
        var logins = 0;
        EventManager.onAfterLoginEvent += (_, _) => logins++;
        await WaitUntil(() => logins > 0);
        await Listen();
        await Settle();
        Assert.Equal((ben, hasAnAccount), (DataLoginUtils.SyncUserId, SocialPlatformManager.IsLoggedIn));
    }

    /// <summary>A guest has tried to sign in once more, and the answer is lost or comes late.</summary>
    [Theory]
    [InlineData(SlowNetwork.Broken)]
    [InlineData(5)]
    public async Task WhoSignsOutDoesntComeBackByHimself(double answer)
    {
        await Play("Ann");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        AddGems(7);
        var (ben, gems) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        await SignIn(code);
        Slow(operation => operation == "user_login_by_cloud_username" ? (0, answer) : default);
        PlayerChange.SignIn();
        await WaitUntil(() => PlayerChange.IsSigningIn && (answer > 0 || Login.Phase == LoginPhase.Asked), 0.02f);
        Slow(static _ => default);
        await SignOut();
        Assert.Equal((ben, gems, false), (DataLoginUtils.SyncUserId, GameConstan.GetGem(), SocialPlatformManager.IsLoggedIn));
    }

    /// <summary>The game was left open here, while the player has played on elsewhere.</summary>
    [Fact]
    public async Task AGameThatWasLeftOpenTakesTheNewerSave()
    {
        await Play("Ann");
        await Settle();
        var gems = GameConstan.GetGem();
        await WinElsewhere(50);

        Time.Advance(TimeSpan.FromHours(2));
        AddGems(1);
        await WaitUntil(() => GameConstan.GetGem() == gems + 50, 1);
    }

    /// <summary>Ann has played on elsewhere, and here her progress waits until she leaves the garden. She signs out there.</summary>
    [Fact]
    public async Task AGuestsProgressThatStillWaitsIsNobodyElses()
    {
        await Play("Ann");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ben");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await SignIn(code);
        await WinElsewhere(50);
        GameSetting.STATUSGAME = STATUSGAME.SceneDecorate;
        Login.Begin();
        await WaitUntil(static () => SaveSync.Phase == SavePhase.There);
        await SignOut();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    [Fact]
    public async Task AnOlderCopyOfTheServersRecordsTakesNothingBack()
    {
        await Play("Ann");
        await Settle();
        await server.DisposeAsync();
        var records = Path.Combine(Options.Folder!, "world.db");
        var copy = await File.ReadAllBytesAsync(records, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        await Settle();

        await server.DisposeAsync();
        foreach (var file in Directory.GetFiles(Options.Folder!)) File.Delete(file);
        await File.WriteAllBytesAsync(records, copy, TestContext.Current.CancellationToken);
        server = await OwnServer.Start(Options);
        await Play("Ann");
        await Settle();
        Assert.Equal(gems, GameConstan.GetGem());
    }

    /// <summary>The player has played on there from another computer, and this one comes back from its own server with less.</summary>
    [Fact]
    public async Task WhoComesBackFromHomeTakesNothingFromWhatOthersHavePlayedOn()
    {
        await BeginAway();
        await Play("Ann");
        await GoTo(away);
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await GoTo(home);

        server = away;
        await Play("Ben");
        await SignIn(code);
        await Win();
        await SignOut();
        await GoTo(away);
        Assert.Equal(gems + 50, GameConstan.GetGem());
        await home.DisposeAsync();
    }

    /// <summary>Somebody else's account was played here for a while, also at home.</summary>
    /// <param name="isHeld">A virus scanner has just opened the file in which her progress is to wait.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhatAGuestPlaysLeavesTheComputersOwnPlayerAlone(bool isHeld)
    {
        await BeginAway();
        server = away;
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        server = home;
        await Play("Ann");
        await GoTo(away);
        await Win();
        var gems = GameConstan.GetGem();

        if (isHeld)
        {
            var held = Directory.CreateDirectory(Path.Combine(Folder, "Ann", "save.json.new"));
            EventManager.onAfterLoginEvent += (_, _) => APIServerManager.Instance.After(2, () => { if (Directory.Exists(held.FullName)) held.Delete(); });
        }
        await SignIn(code);
        await GoTo(home);
        await SignOut();
        Assert.Equal(gems, GameConstan.GetGem());
        await GoTo(away);
        Assert.Equal((gems, "Ann"), (GameConstan.GetGem(), DataLoginUtils.SyncFullName));
        await home.DisposeAsync();
    }

    // The store is slow, and the player goes on.
    private void Buy()
    {
        PracticeStore.Instance.Delay = 20;
        IAPControler.Instance.BuyProductID(Packs.Mega, Packs.Mega.Product);
        Step(1);
        Pay(8);
    }

    /// <summary>Ann's second computer: it logs in as she does, and has nothing else of hers.</summary>
    private void BringOtherComputer() => File.Copy(
        Path.Combine(Folder, "Ann", "login"),
        Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "other")).FullName, "login"));

    private async Task Win()
    {
        DataManager.GetDataAchievement().AddScoreAchiment(16, 1);
        AddGems(50);
        await Settle();
    }

    // Somebody is there already, so the player has another number.
    private async Task BeginAway()
    {
        (home, away) = (server, await OwnServer.Start(new ServerOptions { Time = Time, Simulated = false }));
        server = away;
        await Play("Friend");
        server = home;
    }

    private async Task GoTo(OwnServer place)
    {
        await Settle();
        server = place;
        Fresh.Start(Path.Combine(Folder, "Ann"), Time);
        Step();
        DataUtils.SetString("GameServer", $"127.0.0.1:{place.Address.Port}");
        GameServices.Start();
        Login.Begin();
        await WaitUntil(static () => SocialDataManager.Instance!.teamData is not null);
        await Settle();
    }

    // Until the server has everything.
    private async Task Settle()
    {
        Step(2);
        await WaitUntil(static () => !LoadingNew.Instance.isStartLoading && DataLoginUtils.SyncAllDatas == 0 && DataSyncUtils.dictDataSync.Count == 0, 5);
    }

    private async Task<int> TakePart(Func<ValueTask>? before = null)
    {
        var id = await LoadTournament();
        await Settle();
        if (before is not null) await before();
        DataUtils.SetInt(PlayerPrefKey.ScoreEvent + id, 34);
        PushScoreEvent.PushScore();
        return id;
    }

    /// <summary>Its number.</summary>
    private async Task<int> LoadTournament()
    {
        GameSetting.OpenFoodTournament = 1;
        Tournament.Load();
        await WaitUntil(static () => GameSetting.EventInfo.id > 0);
        return GameSetting.EventInfo.id;
    }

    private async Task SignIn(string code = "")
    {
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
        await Settle();
    }

    private async Task SignOut()
    {
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn && DataLoginUtils.SyncUserId > 0);
        await Settle();
    }

    /// <summary>The practice network without its window.</summary>
    private sealed class Typed(string code, string? name = null) : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn)
        {
            var account = SocialPlatformManager.AccountOf(code.Length > 0 ? code : SocialPlatformManager.OwnCode(), name ?? DataLoginUtils.SyncFullName)!;
            signedIn(account with { IsKnown = code.Length > 0 });
        }

        public void SignOut() => new SocialPlatformManager().SignOut();

        public void GetFriends(Action<IReadOnlyCollection<string>> known) => known([]);
    }
}
