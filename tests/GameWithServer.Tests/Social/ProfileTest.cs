using Zestova.Game.Tests.Server;

namespace Zestova.Game.Tests.Social;

/// <summary>The player's name and picture, on each server and with each account.</summary>
public sealed class ProfileTest : AccountTest
{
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

    /// <summary>The server doesn't say yet who she is, and she only chooses another frame.</summary>
    /// <param name="hasName">Otherwise she is called by her number.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task WhoIsBackAfterAGuestHasNothingOfHisFace(bool hasName)
    {
        await Play("Ben");
        SocialDataManager.ChangeProfile(2, "Ben", "");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play(hasName ? "Ann" : $"Chef{DataLoginUtils.SyncUserId + 1}", "Ann");
        var (ann, name) = (DataLoginUtils.SyncUserId, DataLoginUtils.SyncFullName);
        await SignIn(code);
        Slow(static operation => operation == "user_login_by_device_id" ? (SlowNetwork.Never, 0) : default);
        PlayerChange.SignOut();
        await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn);
        GameSetting.SendProfile(GameSetting.OwnProfile with { avatar_frame = 2 });
        Slow(static _ => default);
        await WaitUntil(() => Shown("avatar_frame") == "2");
        Assert.Equal((name, "1"), (Shown("name"), Shown("avatar_id")));

        string? Shown(string what) => server.World!.Take(turn => turn.Value<string>($"SELECT {what} FROM player WHERE id = $1", ann));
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
    public async Task NameAndPictureGoAlongToAFriendsServer()
    {
        await BeginAway();
        await Play("Ann");
        SocialDataManager.ChangeProfile(2, "Ann", "");
        await WaitUntil(static () => DataManager.m_DataSocial.avatarId == 2 && DataLoginUtils.SyncLastTime.Length > 0);
        for (var visit = 0; visit < 2; visit++)
        {
            // The second time the server says how it knows the player.
            await GoTo(away);
            Assert.Equal(("Ann", 2), (DataLoginUtils.SyncFullName, DataManager.m_DataSocial.avatarId));
            await WaitUntil(() => away.World!.Take(static turn => turn.Value<string>("SELECT name || avatar_id FROM player ORDER BY id DESC")) == "Ann2");
        }
    }
}
