using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zestova.Game.Tests;

/// <summary>Somebody else signs in where he has played.</summary>
public sealed partial class MonkeyTest
{
    /// <summary>What may be different from a program that was started for the next player alone, and why.</summary>
    private static readonly Dictionary<string, string> ofTheProgram = new()
    {
        ["^(ConnectDB|ContentTable|Table|StoreJson|Packs|Secrets|VideoLadder)|_Reward(Gem|Heart)"] =
            "It is read when it is first needed, and the same for everybody.",
        ["^(Common|GameSetting.UnlockFood)"] = "A kitchen's numbers are read anew before each shift there.",
        ["^(LocalTrace|DWHLog|OrvaneData)|change_key|IDResTracking|Level(Start|End)Group|IDMapBefore|SESSION_COUNT|StatusAllRes|lstLanguage"] =
            "Only statistics and other programs ask.",
        ["iap[A-Z]|hadAd|AdPlace|currentTypeAds|isWatchAds"] = "An ad that comes once in each run doesn't come again.",
        ["^FakeServer|SaveSync.(serverSave|lastPush)|PlayerChange.leaving|questions|Missed|told.Former|preference Unanswered"] =
            "What was said to the server, and what it has answered.",
        ["IDMission|positionTips|checkClaimMysteryGift|^(IAPControler.(instance.Refused|isRetry)|UiPurchaseFail.Reason|StoreDoor.firstTap)"] =
            "It is said anew before anybody asks.",
        ["^AudioManage|DeviceId|SaveStretch|LAST_TIME_LOGIN"] = "Chance, and the time.",
        ["^Until"] = "How often it has come.",
    };

    // How long a scene takes to load is up to the machine.
    [GeneratedRegex(@"(\d{4}/\d\d/\d\d )?\d\d:\d\d(:\d\d)?")]
    private static partial Regex Times();

    /// <summary>Columns: the way, the world and the level that the last player has reached, and the next one's level.</summary>
    [Theory]
    [InlineData(21, 1, 60, 14)]
    [InlineData(22, 1, 30, 60)]
    [InlineData(23, 2, 40, 14)]
    [InlineData(24, 1, 95, 40)]
    [InlineData(29, 1, 20, 1)]
    public async Task TheNextPlayerFindsNothingOfTheLast(int seed, int world, int level, int next)
    {
        Restart();
        ConnectDB.LoadDataGame();
        WorldMapScene.PlayedUpTo(next);
        MapTutorials.Skip(1, next + 1);
        var save = DataSyncUtils.ToJson();
        meet = Meet;
        Play(seed, world, level, minutes);
        meet = () =>
        {
            Meet();
            FakeServer.Answer(
                "user_login_by_cloud_username",
                $$"""{"user_id":2,"sync_last_time":"2026/05/20 11:00:00 w-2","need_pull":1,"all_data":{{JsonSerializer.Serialize(save)}}}""");
        };
        var copy = Path.Combine(Folder, "copy");
        EventManager.onAfterChooseDataEvent += Copy;
        await SignInAnother();

        // The program's start, and once more with nothing but what was on the disk when the next one's save had come.
        var now = Time.GetUtcNow();
        var here = await LookAround();
        Time.AdjustTime(now);
        Restart(copy);
        MapOffers.AreOff = false;
        meet();
        Scenes.Open(GameConstan.id_StartScene);
        var alone = await LookAround();
        var left = here.Keys.Union(alone.Keys)
            .Where(fact => here.GetValueOrDefault(fact) != alone.GetValueOrDefault(fact)
                && !ofTheProgram.Keys.Any(pattern => Regex.IsMatch(fact, pattern)))
            .Select(fact => $"{fact} is \"{here.GetValueOrDefault(fact)}\" instead of \"{alone.GetValueOrDefault(fact)}\"")
            .ToList();
        Assert.True(left.Count == 0, string.Join('\n', left));

        void Copy()
        {
            App.Preferences.Flush();
            Directory.CreateDirectory(copy);
            foreach (var file in Directory.GetFiles(Folder)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        }
    }

    /// <summary>A server with news for both.</summary>
    private static void Meet()
    {
        InternetReachabilityVerifier.Instance.Look = static () => Task.FromResult(new Reachability(ReachabilityStatus.NetVerified, HasNetwork: true));
        FakeServer.Answer("user_data_push", static form => $$"""{"status":"0","data":{"sync_last_time":"2026/05/20 11:00:00 w-{{form["user_id"]}}" } }""");
        FakeServer.Answer("user_login_by_device_id", """{"user_id":1,"sync_last_time":"2026/05/20 11:00:00 w-1"}""");
        FakeServer.Answer("event_fsc_get_event_info_this_week", """{"id":61,"status":1,"time_to":"2026/05/24 12:00:00"}""");
        FakeServer.Answer(
            "event_ft_get_current",
            """[{"id":62,"status":1,"max_user":19,"time_from":"2026/05/19 12:00:00","time_to":"2026/05/24 12:00:00","time_show_to":"2026/05/25 12:00:00"}]""");
        FakeServer.Answer("event_ft_get_leaderboard", """[{"user_id":1,"score":20},{"user_id":7,"score":310}]""");
        FakeServer.Answer("event_ft_claiming_reward", status: "1");
        FakeServer.Answer("team_me", static form => form["user_id"] == "1"
            ? """{"status":"0","data":{"team_info":"{\"id\":5,\"name\":\"Soups\",\"owner_id\":1,\"join_status\":0}","mem":"[{\"id\":1,\"leader\":1}]"} }"""
            : """{"status":"1"}""");
        FakeServer.Answer("email_user_get_list", static form => form["user_id"] == "1"
            ? """{"status":"0","data":[{"id":71,"title":"News","content":"A new dish!","email_type":1}]}"""
            : """{"status":"0","data":[]}""");
    }

    /// <summary>From wherever he is: the next player's game begins as soon as nothing of his is interrupted.</summary>
    private async Task SignInAnother()
    {
        meet!();
        Login.Network = new NextPlayer();
        Login.Begin();
        Step(5);
        PlayerChange.SignIn();
        Step(5);
        if (Scenes.CurrentIndex != GameConstan.id_StartScene) App.Stage.Input.Press(Key.Escape);
        Step(5);
        if (Scenes.CurrentIndex != GameConstan.id_StartScene) LoadingNew.Instance.LoadingData(GameConstan.id_map1);
        await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_StartScene);
    }

    /// <summary>Goes to the map, cooks a shift and comes back, always in the same way. Whatever was seen there, and what the game knows in the end.</summary>
    private async Task<Dictionary<string, string>> LookAround()
    {
        var words = new HashSet<string>();
        Pace = 20;
        App.Random = new NoChance();
        App.Stage.Input.Move(new Vector2(600, 300));
        Step(1);
        UILoadingData.Instance!.btnPlay.Tap();
        await WaitUntil(static () => Scenes.CurrentIndex != GameConstan.id_StartScene, 0.05f);
        CloseAll();
        if (Scenes.CurrentIndex != GameConstan.id_MainScene)
        {
            LevelStart.Choose(NextJob.Find());
            LevelStart.Play();
            await WaitUntil(static () => Scenes.CurrentIndex == GameConstan.id_MainScene, 0.05f);
        }
        Look(6);
        GameManage.Instance!.TestButton(1);
        await WaitUntil(static () => GameWin.Instance is not null, 0.05f);
        Look(3);
        GameWin.Instance!.Close();
        Look(3);
        App.Stage.Input.Press(Key.Escape);
        await WaitUntil(static () => Scenes.CurrentIndex != GameConstan.id_MainScene, 0.05f);
        CloseAll();
        var all = new Knowledge().Facts
            .Concat(words.Select(static word => KeyValuePair.Create($"sees {Times().Replace(word, "")}", "")))
            .DistinctBy(static fact => fact.Key);
        return all.ToDictionary(static fact => fact.Key, static fact => Times().Replace(fact.Value, ""));

        void CloseAll()
        {
            Look(8);
            for (var i = 0; i < 4; i++)
            {
                App.Stage.Input.Press(Key.Escape);
                Look(3);
            }
        }

        void Look(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                Step(1);
                if (LoadingNew.Instance.imgLoading.IsActive) continue;
                words.UnionWith(App.Stage.Root.FindAll<Node>().Where(static node => node.IsAwake)
                    .Select(static node => node switch { Label label => label.Text, Picture picture => picture.Source, _ => "" }));
            }
        }
    }

    private sealed class NextPlayer : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn) =>
            signedIn(SocialPlatformManager.AccountOf("ABCDEFGHJKLMNPQRSTUV", "Ben")! with { IsKnown = true });

        public void SignOut() { }

        public void GetFriends(Action<IReadOnlyCollection<string>> known) => known([]);
    }

    /// <summary>How often it is asked changes nothing.</summary>
    private sealed class NoChance : Random
    {
        public override int Next(int maxValue) => 0;

        public override int Next(int minValue, int maxValue) => minValue;

        public override double NextDouble() => 0.5;

        public override float NextSingle() => 0.5f;
    }
}
