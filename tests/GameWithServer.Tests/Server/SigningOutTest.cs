namespace Zestova.Game.Tests.Server;

/// <summary>Whoever signs out is out, takes everything along and leaves nothing to see.</summary>
public sealed class SigningOutTest : AccountTest
{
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

    [Fact]
    public async Task LoggingOutLosesNothing()
    {
        await Play("Ann");
        AddGems(7);
        var gems = GameConstan.GetGem();
        var address = GameSetting.SERVER_API_BASE_URL;

        GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";
        PlayerChange.SignOut();
        await WaitUntil(static () => UINoInternetHandle.Instance is not null);
        Assert.Equal(gems, GameConstan.GetGem());

        GameSetting.SERVER_API_BASE_URL = address;
        var isOut = false;
        EventManager.onLogoutEvent += () => isOut = true;
        PlayerChange.SignOut();
        await WaitUntil(() => isOut && Scenes.CurrentIndex == GameConstan.id_StartScene && !LoadingNew.Instance.isStartLoading);
        Assert.Equal(gems, GameConstan.GetGem());
    }
}
