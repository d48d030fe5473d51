using System.Text.Json;

namespace Zestova.Game.Social;

/// <summary>The looks of the social screen, for pictures and tests.</summary>
public sealed partial class UISocialHandle
{
    private static readonly TeamData own = new(
        5, "Butter Crew", 101050200, "", 0, "Early birds who never burn the toast.", 18, 0, 12840, 12, "Mia", 1, "", 20, 65, 0, 25);

    private static readonly TeamData[] others =
    [
        new(11, "Golden Ladle", 710070607, member: 30, score: 48210),
        new(12, "Petits Fours", 605101415, member: 29, score: 45975),
        new(13, "Crab Crew", 202091200, member: 24, score: 41300, type: 1, require_star: 200, total_help_heart: 312, description: "Claws up!"),
        new(14, "Phở Pals", 1009190612, member: 27, score: 38640),
        new(15, "Шефы ночи", 104060200, member: 30, score: 36120),
        new(16, "Waffle Wagon", 406020107, member: 11, score: 33890),
        new(17, "طباخون", 308110909, member: 3, score: 120),
    ];

    private static readonly MemberData[] members =
    [
        new(12, "Mia", avatar_id: 1, leader: 1, heart_point: 58, score: 1240, avatar_frame: 1),
        new(13, "Leo", avatar_id: 2, heart_point: 47, score: 1185, avatar_frame: 1),
        new(1001, "Sophie", avatar_id: 4, heart_point: 45, score: 960, avatar_frame: 2),
        new(14, "Olivia", avatar_id: 5, heart_point: 27, score: 742, avatar_frame: 1),
        new(15, "<b>Hugo</b>", avatar_id: 6, heart_point: 20, score: 655, avatar_frame: 1),
        new(16, "บัวลอย", avatar_id: 1, score: 3, avatar_frame: 1),
    ];

    [State("create")]
    private static void WithoutTeam()
    {
        DataLoginUtils.SyncUserId = 1001;
        DataManager.m_DataCurrency.TotalStars = 41;
        DataManager.m_DataCurrency.Own(REWARD_TYPE.Avar_puppy_1);
        FakeServer.Answer("team_offer_join", Json(others));
        FakeServer.Answer("team_search", Json(others[5..]));
        FakeServer.Answer("team_top_global", Json(others));
        FakeServer.Answer("team_top_country", Json(others[3..]));
        FakeServer.Answer("team_get_info", form => form["team_id"] == "5" ? Answer(own, members) : Answer(others[2], members[1..]));
    }

    [State("find")]
    private static void Finding() => Then(WithoutTeam, static () => Instance?.UpdateUI(SocialTab.Find));

    [State("search")]
    private static void Searching() => Then(WithoutTeam, static () =>
    {
        var search = new FindTeamController();
        Instance?.Open(search);
        search.FindFirst<TextField>()!.Type("Waf");
        search.FindFirst<TextField>()!.Press(Key.Enter);
    });

    [State("badge")]
    private static void Designing() => Then(WithoutTeam, static () => Instance?.Open(new DesignBadgeController(new TeamBadge(4, 6, 2, 1, 7), static _ => { })));

    [State("badge picture")]
    private static void DesigningPicture()
    {
        Designing();
        App.Stage.Root.After(0.2f, static () => App.Stage.Root.FindFirst<DesignBadgeController>()?.FindFirst<Choice>()!.Children.OfType<Button>().Last().Tap());
    }

    [State("other team")]
    private static void AboutOther() => Then(WithoutTeam, static () => AboutTeam.Open(13));

    [State("asked to join")]
    private static void WaitingForATeam()
    {
        KnowTeam();
        AboutOther();
        FakeServer.Answer("team_me", static _ => Answer(others[2] with { join_status = 1 }, []));
    }

    [State("my team")]
    private static void WithMembers() => Then(WithTeam, static () => Instance?.UpdateUI(SocialTab.MyTeam));

    [State("own team")]
    private static void AboutOwn() => Then(WithTeam, AboutTeam.OpenOwn);

    [State("own team to lead")]
    private static void AboutLed() => Then(WithTeam, static () => Instance?.Open(new AboutOwnTeam(own with { owner_id = 1001 })));

    [State("change team")]
    private static void Changing()
    {
        KnowTeam();
        AboutOther();
        Then(WithTeam, static () => Question.Open("Social/ChangeTitle", "Social/ChangeAndAsk", "Social/Request", static () => { }));
    }

    [State("edit")]
    private static void Editing() => Then(WithTeam, static () => Instance?.Open(new EditTeamInfo(own)));

    [State("ranking")]
    private static void WithRanking() => Then(WithTeam, static () => Instance?.UpdateUI(SocialTab.Ranking));

    [State("chat")]
    private static void Chatting() => Then(WithTeam, static () => EventManager.RaiseGetChatCurrentMsgEvent(
    [
        Message(1, 14, "Olivia", "", 6),
        Message(2, 12, "Mia", "Level 48 done! Never put three donuts in one pan.", avatar: 1),
        Message(3, 1001, "Sophie", "Haha, thanks, chef!", avatar: 4),
        Message(4, 13, "Leo", "2", avatar: 2, sticker: 2),
        Message(5, 1001, "Sophie", "", 0, helped: 2),
        Message(6, 14, "Olivia", "", 0, avatar: 5, helped: 1),
        Message(7, 15, "Hugo", "", 5, avatar: 6),
        Message(8, 16, "Ben", "", 1, avatar: 1),
    ]));

    [State("somebody asks to join")]
    private static void Deciding()
    {
        KnowTeam();
        Chatting();
    }

    [State("news below")]
    private static void ReadingBack()
    {
        Chatting();
        App.Stage.Root.After(0.5f, static () =>
        {
            Instance!.Node.FindFirst<ScrollView>()!.Offset = 0;
            EventManager.RaiseNewMsgRecieveEvent(Message(9, 12, "Mia", "Who bakes with me tonight?"));
        });
    }

    [State("lives asked for")]
    private static void Waiting() => Then(Chatting, static () =>
    {
        var now = TimeUtils.GetStableServerTime();
        EventManager.RaiseGetTimeRequestEvent(now, now.AddMinutes(239.5), now);
    });

    [State("hostile chat")]
    private static void Insulted() => Then(WithTeam, static () => EventManager.RaiseGetChatCurrentMsgEvent(
    [
        Message(9, 12, new string('W', 24), new string('W', 299)),
        Message(10, 12, "<size=900>x", "<color=#ff0000><size=900>Big</size> {0} {[name]} (a|b) \\n"),
        Message(11, 14, "طباخون", "مرحبا بالجميع، كيف حالكم اليوم؟ abc 123"),
        Message(4, 13, "", ""),
        Message(5, 13, "x", "9", sticker: 99),
        Message(6, 13, new string('i', 24), "", 0, avatar: 77, helped: 9, helpers: "[{"),
        Message(7, -5, "y", string.Concat(Enumerable.Repeat("👨‍👩‍👧‍👦", 27))),
    ]));

    [State("letters")]
    private static void WithLives()
    {
        var lives = new[] { "Olivia", "Leo", "Mia" }.Select(static (name, i) => new EmailData(
            i + 1,
            content: $"A life for you from {name}",
            sent_by: "Social",
            expire_time: GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(1 + (80 * i))),
            email_type: EMAIL_TYPE.GIFT,
            gift: """[{"type":13,"quantity":1}]""",
            tracking_location: "help_heart"));
        GameSetting.datas = [.. lives];
        GameConstan.SetHeart(2);
        Then(WithTeam, static () => ChatController.instance?.ChangeTabChat(1));
    }

    [State("friends")]
    private static void WithFriends()
    {
        WithTeam();
        DataLoginUtils.SyncLoginType = 1;
        (DataManager.m_DataSocial.fbId, DataManager.m_DataSocial.fbToken) = ("local-1b77a04e", "K7QF3MZP2XABCDEFGHJK");
        GameSetting.lstInfoFriends = members.ToDictionary(
            static friend => $"local-{friend.id}",
            static friend => new InfoFriends(friend.id, friend.name, friend.score / 6, "4", 0, $"local-{friend.id}", friend.avatar_id));
        FakeServer.Answer("social_request_get_list",
            """[{"id":"77","data":"{\"type\":\"ask_lives\"}","from":{"id":"local-12","name":"Mia"}},"""
            + """{"id":"78","data":"{\"type\":\"send_lives\"}","from":{"id":"local-13","name":"Leo"}}]""");
        Then(static () => { }, static () => Instance?.UpdateUI(SocialTab.Friends));
    }

    [State("sign-in code")]
    private static void AtAFriends()
    {
        LocalServer.Named = "192.168.1.5";
        Then(WithFriends, static () => Instance!.Node.FindAll<WordButton>().Last().Tap());
    }

    [State("signed out")]
    private static void WithoutFriends() => Then(WithTeam, static () => Instance?.UpdateUI(SocialTab.Friends));

    [State("signed out again")]
    private static void WithoutGift()
    {
        WithoutFriends();
        DataUtils.SetString(UIPopupLoginFB.Mark, "ok");
    }

    [State("ask friends")]
    private static void AskingFriends()
    {
        WithFriends();
        App.Stage.Root.After(0.2f, static () => new AskHeartController().Open());
    }

    [State("all asked")]
    private static void HavingAsked()
    {
        AskingFriends();
        foreach (var friend in GameSetting.lstInfoFriends.Keys) DataUtils.SetString($"timeask_{friend}", $"{App.Clock.Now:yyyy/MM/dd}");
    }

    [State("help friends")]
    private static void HelpingFriends()
    {
        WithFriends();
        App.Stage.Root.After(0.2f, static () => new SendHeartController().Open());
    }

    [State("take lives")]
    private static void TakingLives()
    {
        WithFriends();
        App.Stage.Root.After(0.2f, static () => new AcceptHeartController().Open());
    }

    private static MessageData Message(
        int id, int user, string name, string text,
        int type = -1, int avatar = 1, int helped = 0, int sticker = 0, string helpers = "[]") =>
        new()
        {
            request_id = id, user_id = user, fullname = name, msg = text, request_type = type,
            avatar_id = avatar, avatar_frame = 1, accepted_number = helped,
            sticker_id = sticker, sticker_cate = sticker > 0 ? 1 : 0, object_type = 8,
            time_request = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddMinutes(-5)),
            time_expired = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(9)),
            accepted_users = helpers,
        };

    private static void WithTeam()
    {
        WithoutTeam();
        FakeServer.Answer("team_me", _ => Answer(own with { owner_id = 1001, join_status = 0 }, members));
        FakeServer.Answer("user_data_get_list_id");
        DataLoginUtils.SyncTeamId = own.id;
        (DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName) = (own.avatar_id, own.name);
    }

    // The game knows it from its start on, a screen that is opened alone does not.
    private static void KnowTeam()
    {
        if (SocialDataManager.Instance is null) Services.Add(new SocialDataManager());
    }

    private static void Then(Action prepare, Action open)
    {
        prepare();
        App.Stage.Root.After(0.1f, open);
    }

    private static string Json<T>(T what) => JsonSerializer.Serialize(what, APIResultBase.Json);

    private static string Answer(TeamData team, MemberData[] members) =>
        $$"""{"status":"0","data":{{Json(new { team_info = Json(team), mem = Json(members) })}},"msg":"","msg_params":""}""";
}
