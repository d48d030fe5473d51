using Zestova.GameServer;
using Zestova.Tests;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server.Travel;

/// <summary>
/// A robot travels: it changes account, server and computer at random and plays in between, while an <see cref="Accountant"/> looks on.
/// TRAVEL_JOURNEYS and TRAVEL_SEED say how many journeys and which; a failing one prints its seed and its shortest list of deeds,
/// and TRAVEL_DEEDS="signin friend win …" goes that way again and tells each step.
/// </summary>
public sealed class TravelTest : ServedTest
{
    private const int Length = 25;

    // Of game time, between two looks whether everything is settled: the save goes once a minute.
    private const float Look = 15;

    // What comes next doesn't wait until this is settled.
    private const char Hurry = '!';

    // Meanwhile some answers come late or never: the number behind it draws which.
    private const char Slowly = '~';

    // Twenty letters that nobody has.
    private const string Nobody = "NNNNNNNNNNNNNNNNNNNN";

    private readonly Dictionary<string, OwnServer> servers = [];
    private readonly List<string> story = [];

    // Where each computer is: at home, or at the friend's.
    private readonly Dictionary<string, string> places = [];

    // Computers where the game was left open.
    private readonly HashSet<string> open = [];

    private readonly Dictionary<string, string> codes = [];
    private Accountant accountant = null!;
    private Faces faces = null!;
    private Random? weather;
    private string folder = "", computer = "A";
    private int deeds;

    private string Place => places[computer];

    private string Other => computer == "A" ? "B" : "A";

    private string Person => SocialPlatformManager.IsLoggedIn && codes.GetValueOrDefault(Other) == DataManager.m_DataSocial.fbToken ? Other : computer;

    private string Who => SocialPlatformManager.IsLoggedIn ? Person + " signed in" : computer;

    public TravelTest()
    {
        (Pace, Pause) = (2, 1);
        // A Friday: the tournament runs.
        Time.Advance(TimeSpan.FromDays(2));
        Slow(OnTheWay);
    }

    /// <summary>Ways on which something was lost once.</summary>
    [Theory]
    [InlineData("signin friend other friend win code home signout friend")]
    [InlineData("friend signin home other friend code win win win signout other friend")]
    [InlineData("win signin! signout! signin! signout! signin! signout! signin! signout")]
    [InlineData("friend signin win letterlost other friend code win other win restart")]
    [InlineData("friend signin win letterlost! leaveopen friend code win leaveopen")]
    [InlineData("friend letter! lastweek other signin friend leaveopen code! pointslost~161 kill! signout! leaveopen! week! day")]
    [InlineData("signin friend home other friend code leaveopen daily friend")]
    [InlineData("friend signin points home week letterlost other friend code leaveopen! friend")]
    [InlineData("signin friend home leaveopen friend code daily other friend home")]
    [InlineData("daily face friend")]
    [InlineData("friend face! home")]
    [InlineData("signinas signout friend")]
    [InlineData("face! signin")]
    [InlineData("friend signin other friend win code held! signout! code")]
    [InlineData("friend signin other friend held! code! home")]
    public async Task NothingIsLostHere(string deeds) => Assert.Null(await Travel(deeds.Split(' '), null));

    [Fact]
    public async Task NothingIsLostOnTheWay()
    {
        if (Environment.GetEnvironmentVariable("TRAVEL_DEEDS") is { Length: > 0 } list)
        {
            var fault = await Travel(list.Split(' '), null);
            Log.Output(string.Join('\n', story));
            Assert.Null(fault);
            return;
        }
        var seed = Number("TRAVEL_SEED", 1);
        for (var last = seed + Number("TRAVEL_JOURNEYS", 10); seed < last; seed++)
        {
            PatienceAttribute.Renew();
            var way = new string[Length];
            if (await Travel(way, new Random(seed)) is not { } fault) continue;
            var shortest = await Shortest([.. way.TakeWhile(static deed => deed is not null)], fault);
            Assert.Fail($"seed {seed}: {fault}\nTRAVEL_DEEDS=\"{string.Join(' ', shortest)}\"\n{string.Join('\n', story)}");
        }
    }

    private static int Number(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out var number) ? number : otherwise;

    /// <summary>Leaves out what isn't needed for the same kind of fault.</summary>
    private async Task<List<string>> Shortest(List<string> way, string fault)
    {
        var kind = fault.Split(':')[0];
        for (var size = way.Count / 2; size > 0; size /= 2)
        {
            for (var at = 0; at + size <= way.Count;)
            {
                List<string> shorter = [.. way[..at], .. way[(at + size)..]];
                if ((await Travel(shorter, null))?.Split(':')[0] == kind) way = shorter;
                else at += size;
            }
        }
        await Travel(way, null);
        return way;
    }

    /// <param name="way">What to do; with chance it is drawn on the way, and noted here.</param>
    /// <returns>What was wrong, or null.</returns>
    private async Task<string?> Travel(IList<string> way, Random? chance)
    {
        codes.Clear();
        open.Clear();
        story.Clear();
        (folder, computer, deeds) = (Directory.CreateTempSubdirectory("journey").FullName, "A", 0);
        (places["A"], places["B"]) = ("A", "B");
        foreach (var place in new[] { "A", "B", "F" }) servers[place] = await Serve(place);
        (accountant, faces) = (new Accountant(servers), new Faces(servers));
        try
        {
            await Begin();
            await Settle();
            for (var i = 0; i < way.Count; i++)
            {
                if (chance is not null)
                {
                    string[] possible = [.. Possible()];
                    way[i] = possible[chance.Next(possible.Length)]
                        + (chance.Next(5) == 0 ? Hurry : "")
                        + (chance.Next(20) == 0 ? $"{Slowly}{chance.Next(1000)}" : "");
                }
                story.Add(way[i]);
                var deed = way[i].Split(Slowly);
                weather = deed.Length > 1 ? new Random(int.Parse(deed[1])) : null;
                await Do(deed[0].TrimEnd(Hurry));
                if (deed[0].EndsWith(Hurry)) continue;
                await Settle();
                weather = null;
                accountant.Check(computer, Place, Who, Person);
                await LookAtFace();
                await LookForPrizes();
                story[^1] = $"{way[i],-11} {Who} on {computer} at {Place} is player {DataLoginUtils.SyncUserId}"
                    + $" with {Progress.Here}, {GameConstan.GetGem()} gems";
            }
            return null;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            return error switch
            {
                Wrong => error.Message,
                Xunit.Sdk.XunitException => $"it never ends: {story.LastOrDefault()}{error.StackTrace}",
                _ => $"{error.GetType().Name}: {error}",
            };
        }
        finally
        {
            Fresh.Start();
            foreach (var server in servers.Values) await server.DisposeAsync();
            Directory.Delete(folder, recursive: true);
        }
    }

    private (double There, double Back) OnTheWay(string operation)
    {
        // The map asks for the tournament again and again.
        if (weather is not { } chance || operation == "event_ft_get_current") return default;
        lock (chance)
        {
            return chance.Next(10) switch
            {
                0 => (SlowNetwork.Never, 0),
                1 => (0, SlowNetwork.Broken),
                2 => (chance.Next(1, 60), 0),
                3 or 4 => (0, chance.Next(1, 80)),
                _ => default,
            };
        }
    }

    /// <summary>What has failed is tried again.</summary>
    protected override void Stepped()
    {
        if (UINoInternetHandle.Instance is { IsClosing: false }) ButtonOf("Button/Retry")?.Tapped?.Invoke();
    }

    /// <summary>What can be done now, and how often: mostly changing account, server and computer, and best where both computers meet.</summary>
    private IEnumerable<string> Possible()
    {
        var isOther = accountant.Knows(Place, $"{Other} signed in");
        (string Deed, int Times)[] deeds =
        [
            ("win", 5), ("buy", 1), ("daily", 1), ("letter", 1), ("letterlost", 1), ("points", 1), ("pointslost", 2), ("team", 1), ("savelost", 1), ("face", 3),
            ("other", 4), ("leaveopen", 3), ("restart", 1), ("kill", 1), ("day", 2), ("week", 1), ("lastweek", 1), ("gone", 1), ("held!", 3),
            .. Place == "F" ? [("home", 2)] : ((string, int)[])[("friend", 8)],
            .. SocialPlatformManager.IsLoggedIn
                ? [("signout", 3), ("life", 1)]
                : ((string, int)[])[("signin", 2), ("signinas", 1), ("code", isOther ? 8 : 1), ("turnaway", 1)],
        ];
        return deeds.SelectMany(static deed => Enumerable.Repeat(deed.Deed, deed.Times));
    }

    private async Task Do(string deed)
    {
        // Nobody can play while the game starts anew.
        if (deed is "win" or "buy" or "daily" or "letter" or "letterlost" or "points" or "pointslost" or "team" or "life" or "face") await Settle();
        switch (deed)
        {
            case "win":
                AddGems(2);
                GameConstan.AddCoin("t", "t", "t", 100, world: 1);
                GameData.OnSetLevelUnlock(1, DataManager.GetWorldmapLevels(1) + 1);
                DataManager.m_DataCurrency.TotalStars++;
                Note(2, 100, 1);
                break;
            case "buy" when GameConstan.GetGem() >= 3:
                AddGems(-3);
                GameConstan.AddCoin("t", "t", "t", 70, world: 1);
                Note(-3, 70, 0);
                break;
            case "daily":
                TakeDailyGift();
                break;
            case "letter" or "letterlost":
                await TakeLetter(deed == "letterlost");
                break;
            case "points" or "pointslost":
                await WinPoints(deed == "pointslost");
                break;
            case "team":
                await FoundOrLeaveTeam();
                break;
            case "face":
                var face = new ChangeProfileParam(4 + (++deeds % 3), "", $"{Person} {deeds}", 1 + (deeds % 2));
                faces.Choose(computer, Person, face);
                GameSetting.SendProfile(face);
                break;
            case "life":
                await SendAndTakeLives();
                break;
            case "savelost":
                // The server keeps it, and the game never hears so.
                await Post(new APIUserDataPush());
                break;
            case "signin" or "signinas" when !SocialPlatformManager.IsLoggedIn:
                await SignIn(SocialPlatformManager.OwnCode(), isTyped: false, deed == "signinas" ? $"{Person} {++deeds}" : null);
                break;
            // Whose save is still on its way there begins anew.
            case "code" when !SocialPlatformManager.IsLoggedIn && accountant.HasArrived(Place, $"{Other} signed in"):
                await SignIn(codes.GetValueOrDefault(Other, Nobody), isTyped: true, null);
                break;
            case "turnaway" when !SocialPlatformManager.IsLoggedIn:
                await TurnAway(codes.GetValueOrDefault(Other, Nobody));
                break;
            case "signout" when SocialPlatformManager.IsLoggedIn:
                PlayerChange.SignOut();
                await WaitUntil(static () => !SocialPlatformManager.IsLoggedIn);
                break;
            case "friend" or "home":
                places[computer] = deed == "friend" ? "F" : computer;
                await Begin();
                break;
            case "other" or "leaveopen":
                if (deed == "leaveopen")
                {
                    open.Add(computer);
                    IsLoggedIn = false;
                }
                computer = Other;
                await Begin();
                break;
            case "restart" or "kill":
                IsLoggedIn &= deed == "restart";
                await Begin();
                break;
            case "day" or "week":
                // The game ends before its server does.
                End();
                await CopyRecords();
                Time.Advance(TimeSpan.FromDays(deed == "day" ? 1 : 7));
                await Begin();
                await Settle();
                TakeDailyGift();
                break;
            case "lastweek" or "gone":
                End();
                await Spoil(deed == "gone");
                await Begin();
                break;
            case "held":
                // Until all is settled the disk doesn't let one player's progress make room for another's.
                foreach (var file in SetAsideFiles()) Directory.CreateDirectory(file);
                break;
        }
    }

    private void Note(int gems, int coins, int wins) => Progress.Note($"{++deeds:000}", gems, coins, wins);

    /// <summary>Each player has his own row of seven days.</summary>
    private void TakeDailyGift()
    {
        const string taken = "daily";
        var last = DataUtils.GetString(taken).Split(' ');
        var (isDue, day) = (last[0] != Date(0), last[0] == Date(-1) ? (int.Parse(last[1]) % 7) + 1 : 1);
        if (isDue != LoginBonus.IsDue) throw new Wrong($"the daily gift is {(isDue ? "not there" : "there again")}");
        if (!isDue) return;
        if (day != LoginBonus.Day) throw new Wrong($"somebody else's daily gift: that of day {LoginBonus.Day}, not {day}");
        var (gems, coins) = (GameConstan.GetGem(), GameConstan.GetCoin(1));
        LoginBonus.Claim(day, 1);
        DataUtils.SetString(taken, $"{Date(0)} {day}");
        Note(GameConstan.GetGem() - gems, GameConstan.GetCoin(1) - coins, 0);

        static string Date(int days) => $"{App.Clock.Now.AddDays(days):yyyyMMdd}";
    }

    // Without an answer the next login tells the server what the player has chosen.
    private async Task LookAtFace()
    {
        for (var tries = 0; faces.Look(computer, Place, Person) is { } fault; tries++)
        {
            if (tries == 20) throw new Wrong(fault);
            if (tries % 10 == 9) Login.Begin();
            await Ask(new APIEmailGetList());
            Step(5);
            await Settle();
        }
    }

    private async Task LookForPrizes()
    {
        if (accountant.PrizesDue(Place, Person) is not (> 0 and var due)) return;
        for (var tries = 0; accountant.PrizesDue(Place, Person) == due; tries++)
        {
            if (tries == 50) throw new Wrong("a prize is never paid");
            Tournament.Load();
            await Ask(new APIEmailGetList());
        }
        await Settle();
    }

    private async Task TakeLetter(bool isLost)
    {
        if (await Ask(new APIEmailGetList()) is not { } letters
            || letters.datas.Find(static letter => letter.ParseRewards() is [{ type: (int)REWARD_TYPE.Gems }]) is not { } letter)
        {
            return;
        }
        await Ask(new APIUserClaimGift(letter.id, letter.ParseRewards()!), isLost, letter.ParseRewards()![0].quantity);
    }

    private async Task WinPoints(bool isLost)
    {
        if (!GameSetting.CheckTimeEvent() || GameSetting.EventInfo.id == 0) return;
        accountant.Won(GameSetting.EventInfo.id, Person, 5);
        var (bank, address) = (PlayerPrefKey.ScoreEvent + GameSetting.EventInfo.id, GameSetting.SERVER_API_BASE_URL);
        DataUtils.SetInt(bank, DataUtils.GetInt(bank) + 5);
        if (isLost) GameSetting.SERVER_API_BASE_URL = "http://127.0.0.1:9/";
        PushScoreEvent.PushScore();
        await Ask(new APIEmailGetList());
        GameSetting.SERVER_API_BASE_URL = address;
    }

    private async Task FoundOrLeaveTeam()
    {
        if (SocialDataManager.Instance!.IsJoinTeam())
        {
            await Ask(new APITeamLeave());
        }
        else if (GameConstan.GetGem() >= 2)
        {
            await Ask(new APICreateTeam(new TeamData(name: $"Team {++deeds}", avatar_id: 1010102, require_star: 1), price: 2), price: -2);
        }
        SocialDataManager.Instance.LoadTeamDatas();
    }

    private async Task SendAndTakeLives()
    {
        if (await Ask(new APISocialFriends()) is { friends: [var friend, ..] }) await Ask(new APISocialRequestSend(SocialRequest.Send, [friend.id]));
        if ((await Ask(new APISocialRequests()))?.requests.Find(static request => request.Is(SocialRequest.Send)) is not { } life) return;
        GameConstan.AddHeart(-1, "t");
        var lives = GameConstan.GetHeart();
        if (await Ask(new APISocialLifeTake(life.id)) is not null && GameConstan.GetHeart() != lives + 1)
        {
            throw new Wrong($"a friend's life didn't come: {GameConstan.GetHeart()}, not {lives + 1}");
        }
    }

    /// <summary>Asks the server, which may do it without the game ever hearing so.</summary>
    /// <param name="price">The gems that it brings or costs, if the server says yes.</param>
    private async Task<T?> Ask<T>(APIBase<T> question, bool isLost = false, int price = 0) where T : APIResultBase, new()
    {
        var (reply, isOver) = ((T?)null, false);
        question.Prepare();
        if (price != 0) accountant.Promise(question.GetPostData()[^1].Value, price, computer, Person);
        if (isLost) reply = await Post(question);
        else APIServerManager.SendPostAPI(question, answer => (reply, isOver) = (answer, true), () => isOver = true);
        await WaitUntil(() => isOver || isLost);
        return reply;
    }

    // Past the game.
    private static async Task<T> Post<T>(APIBase<T> question) where T : APIResultBase, new()
    {
        using var form = new FormUrlEncodedContent(question.GetPostData());
        using var web = new HttpClient();
        using var answer = await web.PostAsync(new Uri(GameSetting.SERVER_API_BASE_URL + question.protocol), form, TestContext.Current.CancellationToken);
        var reply = new T();
        reply.Parse(await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        return reply;
    }

    /// <param name="name">What he calls himself from now on; null to leave the name that the window proposes.</param>
    private async Task SignIn(string code, bool isTyped, string? name)
    {
        var (isOver, isKnown) = (false, !isTyped || accountant.Knows(Place, $"{Other} signed in"));
        var who = isKnown ? $"{(isTyped ? Other : computer)} signed in" : Who;
        Login.Network = new TypedCode(code, isTyped, name);
        EventManager.onAfterLoginEvent += Over;
        PlayerChange.SignIn();
        await WaitUntil(() => isOver);
        EventManager.onAfterLoginEvent -= Over;
        if (!isTyped) codes[computer] = code;
        if (name is not null) faces.Rename(computer, Person, name);
        if (Who != who) throw new Wrong($"signing in went wrong: he is {Who}, not {who}");
        if (SocialPlatformManager.IsLoggedIn) accountant.Meet(Place, Who);

        // Another login may have been under way.
        void Over(bool isIn, bool isCloud) => isOver = !isIn || SocialPlatformManager.IsLoggedIn;
    }

    private async Task TurnAway(string code)
    {
        var (isAsked, logins, who) = (false, 0, Who);
        Login.Network = new TypedCode(code, isTyped: true);
        EventManager.onBeforeLoginEvent += Asked;
        PlayerChange.SignIn();
        await WaitUntil(() => isAsked, 0.02f);
        EventManager.onBeforeLoginEvent -= Asked;
        EventManager.onAfterLoginEvent += Answered;
        PlayerChange.GiveUpSignIn();
        await WaitUntil(() => logins > 0);
        EventManager.onAfterLoginEvent -= Answered;
        if (Who != who) throw new Wrong($"another player: {who} has turned away and is {Who}");

        void Asked() => isAsked = true;
        void Answered(bool isIn, bool isCloud) => logins++;
    }

    // Only whoever is logged in sends his save when the game ends.
    private static bool IsLoggedIn
    {
        get => SaveSync.Phase != SavePhase.Unknown;
        set => SaveSync.Phase = !value ? SavePhase.Unknown : IsLoggedIn ? SaveSync.Phase : SavePhase.Here;
    }

    /// <summary>The game ends, and doesn't wait for the network.</summary>
    private void End()
    {
        (var now, weather) = (weather, null);
        Fresh.Start();
        weather = now;
    }

    private async Task Begin()
    {
        End();
        Fresh.Start(Path.Combine(folder, computer), Time);
        MapOffers.AreOff = true;
        Step();
        (GameSetting.IDWorldMap, GameSetting.OpenFoodTournament) = (1, 1);
        NameNewGame();
        DataUtils.SetString("GameServer", $"127.0.0.1:{servers[Place].Address.Port}");
        GameServices.Start();
        if (open.Remove(computer))
        {
            // It is still logged in, and knows nothing of what has happened elsewhere.
            await WaitUntil(static () => GameSetting.SERVER_API_BASE_URL.Length > 0);
            IsLoggedIn = true;
            // What it hadn't sent yet nobody else has heard of: that is a fork.
            if (DataLoginUtils.SyncAllDatas != 0) Note(0, 0, 0);
            Touch();
            Tournament.Load();
            SaveSync.CatchUp();
            await Ask(new APIEmailGetList());
            return;
        }
        Login.Begin();
        await WaitUntil(static () => SaveSync.Phase != SavePhase.Unknown);
        accountant.Meet(Place, Who);
        Tournament.Load();
        await WaitUntil(static () => GameSetting.EventInfo.id > 0);
    }

    /// <summary>Until the server has everything, and the other way round.</summary>
    private async Task Settle()
    {
        foreach (var file in SetAsideFiles().Where(Directory.Exists)) Directory.Delete(file);
        Step(1);
        PushScoreEvent.PushScore();
        await WaitUntil(static () => SaveSync.IsSettled && DataLoginUtils.SyncUserId > 0 && !LoadingNew.Instance.isStartLoading, Look);
        if (NameNewGame()) await Settle();
    }

    private IEnumerable<string> SetAsideFiles() => codes.Values
        .Select(static code => $"save-{SocialPlatformManager.AccountOf(code, "")!.Id}.json")
        .Append("save.json")
        .Select(name => Path.Combine(folder, computer, name + ".new"));

    private bool NameNewGame()
    {
        if (Progress.Here.Purse.Length > 0) return false;
        Progress.Begin($"{Person}'s purse {++deeds}");
        Touch();
        return true;
    }

    // Only what changes a store is sent soon.
    private static void Touch() => AddGems(0);

    private Task<OwnServer> Serve(string place) =>
        OwnServer.Start(new ServerOptions { Folder = Records(place), Time = Time, Simulated = false, Limits = false });

    private string Records(string place) => Path.Combine(folder, "server " + place);

    private async Task CopyRecords()
    {
        foreach (var place in servers.Keys.ToList())
        {
            await servers[place].DisposeAsync();
            File.Copy(Path.Combine(Records(place), "world.db"), Path.Combine(folder, "copy " + place), overwrite: true);
            servers[place] = await Serve(place);
        }
        accountant.Copied();
    }

    /// <summary>Somebody deletes the server's records, or puts back the last copy.</summary>
    private async Task Spoil(bool isGone)
    {
        accountant.ReadPrizes(Place);
        await servers[Place].DisposeAsync();
        Directory.Delete(Records(Place), recursive: true);
        var copy = Path.Combine(folder, "copy " + Place);
        isGone |= !File.Exists(copy);
        if (!isGone) File.Copy(copy, Path.Combine(Directory.CreateDirectory(Records(Place)).FullName, "world.db"));
        servers[Place] = await Serve(Place);
        accountant.Spoiled(Place, isGone);
        faces.Spoiled(Place);
    }

    /// <summary>The practice network without its window.</summary>
    private sealed class TypedCode(string code, bool isTyped, string? name = null) : ISocialNetwork
    {
        public void SignIn(Action<SocialAccount?> signedIn) =>
            signedIn(SocialPlatformManager.AccountOf(code, name ?? DataLoginUtils.SyncFullName)! with { IsKnown = isTyped });

        public void SignOut() { }

        public void GetFriends(Action<IReadOnlyCollection<string>> known) => known([]);
    }
}
