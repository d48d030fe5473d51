using Zestova.Game.Tests.Server;
using Zestova.GameServer;

namespace Zestova.Game.Tests.Social;

/// <summary>The practice network from the first sign-in to a life that a friend has sent.</summary>
public sealed class FriendsTest : ServedTest
{
    protected override ServerOptions Options => new() { Time = Time };

    [Fact]
    public async Task SigningInPaysOnceAndFriendsSendLives()
    {
        await Play("Ann");
        var gems = GameConstan.GetGem();
        UIController.Instance.InitPopupUISocial();
        Step(1);
        UISocialHandle.Instance!.UpdateUI(SocialTab.Friends);
        await SignIn("");
        await WaitUntil(() => GameConstan.GetGem() == gems + Table.FBLogin.Value.RewardGem && GameSetting.lstInfoFriends.Count > 0);
        Assert.NotEmpty(App.Stage.Root.FindAll<SocialItemFriends>());
        Assert.Null(ButtonOf("Profile/Connect"));
        SignInCode.Open();
        App.Stage.Input.Press(Key.Copy);
        Step(1);
        App.Stage.Root.FindFirst<SignInCode>()!.Close();
        var (ann, code) = (DataLoginUtils.SyncUserId, App.Stage.Input.Copied!);

        var ask = new AskHeartController();
        UISocialHandle.Instance.Open(ask);
        var friends = ask.FindAll<FriendRow>().Count;
        Assert.Equal(friends, ask.FindAll<Picture>().Count(static picture => picture.Source == "ui/icons/star"));
        ask.FindFirst<FriendRow>()!.Tap();
        ButtonOf("Friends/Ask", ask)!.Tap();
        // Once a day is enough for a friend.
        await WaitUntil(() => ask.FindAll<FriendRow>().Count == friends - 1);

        GameConstan.AddHeart(-2, "test");
        // The answer comes within an hour; lives that refill meanwhile don't count.
        Time.Advance(TimeSpan.FromHours(1));
        var take = new AcceptHeartController();
        UISocialHandle.Instance.Open(take);
        await WaitUntil(() => take.FindFirst<FriendRow>() is not null);
        var lives = GameConstan.GetHeart();
        GameConstan.AddHeart(-1, "test");
        ButtonOf("F29", take)!.Tap();
        ButtonOf("F29", take)!.Tap();
        await WaitUntil(() => take.FindFirst<FriendRow>() is null);
        Assert.Contains(EffectController.Instance.ParentEffect.Children, static flying => flying is Picture { Source: "ui/icons/heart" });
        Step(1);
        Assert.Equal(lives, GameConstan.GetHeart());

        // The code opens the same account on another computer.
        await Play("Ben");
        UIController.Instance.InitPopupFaceBook();
        Step(1);
        var (ben, mark) = (DataLoginUtils.SyncUserId, GameConstan.GetGem());
        // With a slip in it, it is nobody's code: nothing is made, nothing paid, and he may mend it.
        var slip = (code[0] == 'A' ? 'B' : 'A') + code[1..];
        Type(slip);
        await WaitUntil(static () => App.Stage.Root.FindAll<Label>().Any(static label => label.Text == Texts.Of("Friends/CodeUnknown")));
        Step(5);
        Assert.Equal((false, ben, mark), (SocialPlatformManager.IsLoggedIn, DataLoginUtils.SyncUserId, GameConstan.GetGem()));
        Assert.Equal(slip, App.Stage.Root.FindFirst<SignInPopup>()!.Node.FindAll<TextField>()[1].Text);
        // Whoever closes it before the answer stays who he is.
        var (isAsked, isAnswered) = (false, false);
        EventManager.onBeforeLoginEvent += () => isAsked = true;
        Type(code);
        await WaitUntil(() => isAsked, 0.02f);
        App.Stage.Root.FindFirst<SignInPopup>()!.Close();
        EventManager.onAfterLoginEvent += (_, _) => isAnswered = true;
        await WaitUntil(() => isAnswered);
        Assert.Equal((null, false, ben), (App.Stage.Root.FindFirst<SignInPopup>(), SocialPlatformManager.IsLoggedIn, DataLoginUtils.SyncUserId));
        await SignIn(code.ToLowerInvariant());
        await WaitUntil(() => DataLoginUtils.SyncUserId == ann);
    }

    /// <summary>Signing out and in again without a code is coming back: team, friends and letters belong to the player on the server.</summary>
    [Fact]
    public async Task WhoSignsInAgainIsTheSamePlayer()
    {
        var ben = await Visit("Ben", "");
        var ann = await Visit("Ann", "");
        // A friend plays on her computer in between.
        foreach (var player in new[] { ben, ann })
        {
            PlayerChange.SignOut();
            await WaitUntil(() => !SocialPlatformManager.IsLoggedIn
                && DataLoginUtils.SyncUserId == ann.Player
                && Scenes.CurrentIndex == GameConstan.id_StartScene
                && !LoadingNew.Instance.isStartLoading);
            // She has had the gift, and isn't promised another.
            await WaitUntil(static () => UIPopupLoginFB.Invitation == Texts.Of("Friends/LoginAgain"));
            var gems = GameConstan.GetGem();
            Assert.Equal(player, await Visit("Ann", player == ben ? ben.Code : ""));
            if (player == ben) continue;
            await WaitUntil(static () => App.Stage.Root.FindFirst<UIPopupLoginFB>() is null);
            Assert.Equal(gems, GameConstan.GetGem());
        }

        async Task<(int Player, string Code)> Visit(string computer, string code)
        {
            await Play(computer);
            UIController.Instance.InitPopupFaceBook();
            await SignIn(code);
            return (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        }
    }

    /// <summary>The game was left open here while its own player has played on elsewhere. Her newer progress comes when he has gone.</summary>
    [Fact]
    public async Task AGuestIsLetInAlsoWhenANewerSaveIsJustComing()
    {
        await Play("Ben");
        UIController.Instance.InitPopupFaceBook();
        await SignIn("");
        var (ben, code) = (DataLoginUtils.SyncUserId, SocialPlatformManager.Code);
        await Play("Ann");
        var gems = GameConstan.GetGem();
        await WinElsewhere(50);
        UIController.Instance.InitPopupFaceBook();
        await SignIn(code);
        Assert.Equal(ben, DataLoginUtils.SyncUserId);
        PlayerChange.SignOut();
        await WaitUntil(() => GameConstan.GetGem() == gems + 50);
    }

    /// <summary>The server has let him in, and the loading screen comes already.</summary>
    [Fact]
    public async Task WhoPressesEnterOnceMoreIsStillLetInOnce()
    {
        await Play("Ben");
        UIController.Instance.InitPopupFaceBook();
        await SignIn("");
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        UIController.Instance.InitPopupFaceBook();
        Type(code);
        await WaitUntil(static () => SaveSync.IsStartingAgain, 1f / 60);
        App.Stage.Input.Press(Key.Enter);
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn || UINoInternetHandle.Instance is not null, 1f / 60);
        Assert.Null(UINoInternetHandle.Instance);
    }

    [Fact]
    public void FriendsByThemselvesSendAskAndAreRankedByLevel()
    {
        Templates.Prepare("Prefabs/MyFriends", "signed in");
        Templates.Create("Prefabs/MyFriends", UIController.Instance.Node);
        Step(1);
        var tabs = App.Stage.Root.FindFirst<TabCard>()!;
        Assert.All([0, 1, 2], tab =>
        {
            tabs.Show(tab);
            Step(0.2f);
            Assert.NotNull(tabs.Page!.FindFirst<FriendRow>());
        });
        // Whoever was sent a life needs none any more, also while the server still says so.
        FakeServer.Answer("social_request_send", """{"to":"local-12"}""");
        tabs.Show(0);
        Step(0.2f);
        tabs.Page!.FindFirst<FriendRow>()!.Tap();
        Tap(ButtonOf("F15", tabs.Page), 0.2f);
        Assert.Null(tabs.Page!.FindFirst<FriendRow>());
        GameSetting.lstInfoFriends["local-14"] = new InfoFriends(14, "Olivia", level: $"{GameData.TotalLevels(1) + 2}");
        tabs.Show(3);
        var rows = tabs.Page!.FindAll<FriendsItem>();
        Assert.Contains(rows[0].FindAll<Label>(), static label => label.Text == $"{Texts.Of("Mapname_2")} 2");
        Assert.Contains(rows[^1].FindAll<Label>(), static label => label.Text == "Chef Bruno");
    }

    [Fact]
    public void AnOpenWindowHearsOfAFriendWhoAsks()
    {
        FakeServer.Answer("social_request_get_list", "[]");
        var help = App.Stage.Root.AddChild(new SendHeartController());
        Step(1);
        Assert.Null(help.FindFirst<FriendRow>());
        FakeServer.Answer("social_request_get_list", """[{"id":"77","data":"{\"type\":\"ask_lives\"}","from":{"id":"local-12","name":"Mia"}}]""");
        Step(11);
        Tap(help.FindFirst<FriendRow>(), 11);
        Assert.True(help.FindFirst<FriendRow>()!.IsTicked);
    }

    [Fact]
    public void TwoQuickTapsOnAFriendLeaveHisNameShut()
    {
        var friend = new LoadAvata();
        App.Stage.Root.AddChild(new Node("Friend") { Components = { friend } });
        Step();
        var name = friend.Node.FindFirst<Picture>()!;
        friend.ShowName();
        Step(0.05f);
        friend.ShowName();
        Step(1);
        Assert.Equal(0, name.Scale.X);
    }

    /// <summary>The server was away for a moment, and the player has gone on to something else.</summary>
    [Fact]
    public void AWindowThatWasGivenUpOpensNoMore()
    {
        Templates.Prepare("Prefabs/UISocial", "friends");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        FakeServer.Forget("social_request_get_list");
        Tap(ButtonOf("F29", UISocialHandle.Instance!.Node), 1);
        UINoInternetHandle.Instance!.Close();
        FakeServer.Answer("social_request_get_list", "[]");
        Step(11);
        Assert.Null(App.Stage.Root.FindFirst<FriendPanel>());
    }

    /// <summary>The answer comes when he has turned away and ticks somebody else: that is done all the same, and he goes on where he is.</summary>
    [Theory]
    [InlineData("Friends/Ask")]
    [InlineData("F15")]
    public void WhoeverDoesNotWaitHasDoneItAllTheSame(string button)
    {
        Step();
        GameSetting.lstInfoFriends = new()
        {
            ["local-12"] = new InfoFriends(12, "Mia", username: "local-12"),
            ["local-14"] = new InfoFriends(14, "Leo", username: "local-14"),
        };
        FakeServer.Answer(
            "social_request_get_list",
            """[{"id":"77","data":"{\"type\":\"ask_lives\"}","from":{"id":"local-12","name":"Mia"}},"""
            + """{"id":"78","data":"{\"type\":\"ask_lives\"}","from":{"id":"local-14","name":"Leo"}}]""");
        FakeServer.Answer("social_request_send", """{"to":"local-12"}""");
        FakeServer.Answer("social_request_delete");
        var panel = App.Stage.Root.AddChild<FriendPanel>(button == "F15" ? new SendHeartController() : new AskHeartController());
        Step(1);
        panel.FindAll<FriendRow>()[0].Tap();
        ButtonOf(button, panel)!.Tap();
        App.Stage.Input.Press(Key.Escape);
        panel.FindAll<FriendRow>()[1].Tap();
        Step(0.2f);
        Assert.Equal(("Leo", true, null), (panel.FindAll<FriendRow>().Single().Friend.name, panel.FindFirst<FriendRow>()!.IsTicked, LoadAds.Open));
        // Whoever was helped asks no more.
        Assert.Equal(
            button == "F15" ? ["77"] : [],
            FakeServer.Asked.Where(static asked => asked.Operation == "social_request_delete").Select(static asked => asked.Form["request_id"]));
    }

    /// <summary>Four were sent, and there is room for two.</summary>
    [Theory]
    [InlineData("F29", 4, 3)]
    [InlineData("Friends/CollectAll", 5, 2)]
    public void LivesAreTakenOneByOneOrAllThatThereIsRoomFor(string button, int lives, int left)
    {
        Step();
        GameConstan.SetHeart(3);
        var requests = Enumerable.Range(1, 4).Select(static id =>
            $$$"""{"id":"{{{id}}}","data":"{\"type\":\"send_lives\"}","from":{"id":"{{{id}}}","name":"Mia"}}""");
        FakeServer.Answer("social_request_get_list", $"[{string.Join(',', requests)}]");
        FakeServer.Answer("social_request_delete");
        var panel = App.Stage.Root.AddChild(new AcceptHeartController());
        Step(1);
        Tap(ButtonOf(button, panel), 0.2f);
        Assert.Equal((lives, left), (GameConstan.GetHeart(), panel.FindAll<FriendRow>().Count()));
    }

    /// <summary>The server says "no": not now, or because the life isn't there any more.</summary>
    [Theory]
    [InlineData("1", 1)]
    [InlineData("4", 0)]
    public void ALifeThatCantBeTakenNowStays(string status, int left)
    {
        Step();
        GameConstan.SetHeart(3);
        FakeServer.Answer("social_request_get_list", """[{"id":"77","data":"{\"type\":\"send_lives\"}","from":{"id":"12","name":"Mia"}}]""");
        FakeServer.Answer("social_request_delete", status: status);
        var panel = App.Stage.Root.AddChild(new AcceptHeartController());
        Step(1);
        Tap(ButtonOf("F29", panel), 1);
        Assert.Equal((3, left), (GameConstan.GetHeart(), panel.FindAll<FriendRow>().Count()));
    }

    /// <summary>He has gone on before the answer, and his own have grown back.</summary>
    [Fact]
    public void LivesThatComeLateAreNotLost()
    {
        Step();
        GameConstan.SetHeart(3);
        FakeServer.Answer(
            "social_request_get_list",
            """[{"id":"77","data":"{\"type\":\"send_lives\"}","from":{"id":"12","name":"Mia"}},"""
            + """{"id":"78","data":"{\"type\":\"send_lives\"}","from":{"id":"14","name":"Leo"}}]""");
        FakeServer.Answer("social_request_delete");
        var panel = App.Stage.Root.AddChild(new AcceptHeartController());
        Step(1);
        ButtonOf("Friends/CollectAll", panel)!.Tap();
        panel.Destroy();
        GameConstan.SetHeart(5);
        Step(1);
        Assert.Equal(7, GameConstan.GetHeart());
        Assert.Equal([(REWARD_TYPE.Heart, 2)], Unseen.Newest(nameof(UIController.InitBoxReward))!.Paid);
    }

    /// <summary>The server has heard him, the answer got lost, and he has gone on. The next login asks for it again.</summary>
    [Fact]
    public void ALifeWhoseAnswerWasLostIsShownOnTheMap()
    {
        Step();
        GameConstan.SetHeart(3);
        FakeServer.Forget("social_request_delete");
        APIServerManager.SendPostAPI(new APISocialLifeTake("77"));
        Step(1);
        FakeServer.Answer("social_request_delete");
        Unanswered.AskAgain();
        Step(1);
        Assert.Equal((4, false), (GameConstan.GetHeart(), Unanswered.Own().Any()));
        Assert.Equal([(REWARD_TYPE.Heart, 1)], Unseen.Newest(nameof(UIController.InitBoxReward))!.Paid);
    }

    [Theory]
    [InlineData("F29", false)]
    [InlineData("Friends/CollectAll", true)]
    public void LivesThatHaveNoRoomAreLeftWhereTheyAre(string button, bool hasWindow)
    {
        Step();
        FakeServer.Answer("social_request_get_list", """[{"id":"77","data":"{\"type\":\"send_lives\"}","from":{"id":"12","name":"Mia"}}]""");
        var panel = App.Stage.Root.AddChild(new AcceptHeartController());
        Step(1);
        Tap(ButtonOf(button, panel), 1);
        Assert.Equal(
            (hasWindow, !hasWindow, GameConstan.maxHeart),
            (UIController.Instance.Newest is UIWarningFullHeart, App.Stage.Root.FindFirst<TipText>() is not null, GameConstan.GetHeart()));
        Assert.Single(panel.FindAll<FriendRow>());
    }

    [Theory]
    [InlineData("ABCDE-FGHJK-LMNPQ-RSTUV", true)]
    [InlineData("abcde fghjk lmnpq rstuv", true)]
    [InlineData("ABCDE", false)]
    [InlineData("", false)]
    public void OnlyWholeCodesAreAccounts(string code, bool isOne) => Assert.Equal(isOne, SocialPlatformManager.AccountOf(code, "Ann") is not null);

    [Fact]
    public void WhoeverMissesSomeLettersOfHisCodeMayMendIt()
    {
        var isIn = false;
        SignInPopup.Open(_ => isIn = true);
        Step(1);
        var popup = App.Stage.Root.FindFirst<SignInPopup>()!.Node;
        popup.FindAll<TextField>()[1].Text = "ABCDE";
        Tap(ButtonOf("Profile/Connect", popup), 1);
        Assert.Equal((false, false), (isIn, popup.IsDestroyed));
        Assert.Equal(Texts.Of("Friends/CodeWrong"), App.Stage.Root.FindFirst<TipText>()!.Node.FindFirst<Label>()!.Text);
    }

    /// <summary>Nobody fills in a form for nothing.</summary>
    [Fact]
    public void WhoeverIsOfflineHearsItBeforeTheFormOpens()
    {
        Login.Network = new SocialPlatformManager();
        UIController.Instance.InitPopupFaceBook();
        Step(1);
        Tap(ButtonOf("Profile/Connect", App.Stage.Root.FindFirst<UIPopupLoginFB>()!.Node), 1);
        Assert.NotNull(UINoInternetHandle.Instance);
        Assert.Null(App.Stage.Root.FindFirst<SignInPopup>());
    }

    private async Task SignIn(string code)
    {
        Type(code);
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
    }

    private void Type(string code)
    {
        if (App.Stage.Root.FindFirst<UIPopupLoginFB>() is null) ButtonOf("Profile/Connect", UISocialHandle.Instance!.Node)!.Tap();
        Step(1);
        if (App.Stage.Root.FindFirst<SignInPopup>() is null) ButtonOf("Profile/Connect", App.Stage.Root.FindFirst<UIPopupLoginFB>()!.Node)!.Tap();
        Step(1);
        var popup = App.Stage.Root.FindFirst<SignInPopup>()!.Node;
        popup.FindAll<TextField>()[1].Text = code;
        ButtonOf("Profile/Connect", popup)!.Tap();
    }
}
