namespace Zestova.Game.Tests.Server;

/// <summary>Whoever signs in is who he was, whatever his code has been through.</summary>
public sealed class SigningInTest : AccountTest
{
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
    }

    /// <param name="isHasty">He taps on the team button before the server knows that he has signed out.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AnAccountOfAFormerVersionStaysThePlayers(bool isHasty)
    {
        var ann = await PlayOnFromAFormerVersion();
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
        Assert.Equal(ann, WhoIsHere());
    }

    /// <summary>She taps on "Connect" before the server has said who she is without her account.</summary>
    /// <param name="isLost">It says so only to the next login, and she has to try again.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoIsBackAtOnceAfterAFormerVersionIsTheSamePlayer(bool isLost)
    {
        var ann = await PlayOnFromAFormerVersion();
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
        Assert.Equal(ann, WhoIsHere());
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
            await PlayOnFromAFormerVersion();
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

    [Fact]
    public async Task AnAccountGoesAlongToAnotherComputerAndLeavesItsPlayerAsHeWas()
    {
        await Play("Ann");
        await SignIn();
        AddGems(7);
        var (ann, code, gems) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code, GameConstan.GetGem());
        await WaitUntil(static () => DataLoginUtils.SyncAllDatas == 0, 5);

        await Play("Ben");
        AddGems(3);
        var (ben, own) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        await SignIn(code);
        await WaitUntil(() => DataLoginUtils.SyncUserId == ann && GameConstan.GetGem() == gems);

        PlayerChange.SignOut();
        await WaitUntil(() => DataLoginUtils.SyncUserId == ben && GameConstan.GetGem() == own);
        Assert.Equal(("", ""), (DataManager.m_DataSocial.fbId, DataManager.m_DataSocial.fbToken));
    }

    private static (int Player, string Code, int Gems) WhoIsHere() => (DataLoginUtils.SyncUserId, SocialPlatformManager.Code, GameConstan.GetGem());

    /// <summary>Ann signs in, wins some gems and starts her game again. A former version has saved all that: it notes no code.</summary>
    private async Task<(int Player, string Code, int Gems)> PlayOnFromAFormerVersion()
    {
        await Play("Ann");
        if (!SocialPlatformManager.IsLoggedIn) await SignIn();
        AddGems(7);
        var ann = WhoIsHere();
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        await Play("Ann");
        return ann;
    }
}
