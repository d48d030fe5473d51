using System.Net;
using System.Net.Sockets;

namespace Zestova.Game.Tests.Server;

/// <summary>A friend's server that takes every connection and never answers. Nobody has to wait for it.</summary>
public sealed class TurningAwayTest : GameTest
{
    private readonly TcpListener silent = new(IPAddress.Loopback, 0);

    public TurningAwayTest()
    {
        Services.Add(new SkeletonIRVExample());
        Services.Add(new SocialDataManager());
        Step();
        silent.Start();
        GameSetting.SERVER_API_BASE_URL = $"http://{silent.LocalEndpoint}/apix/";
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncLoginType, DataLoginUtils.SyncTeamId) = (1001, 0, 5);
        AddGems(100);
    }

    /// <summary>
    /// Escape takes the sign away and nothing else, and a few words say why; before all of it is there, also the screen that has asked.
    /// Nobody hears later that there was no answer.
    /// </summary>
    [Theory]
    [InlineData("letters")]
    [InlineData("letters", false)]
    [InlineData("gift")]
    [InlineData("gift", false)]
    [InlineData("team")]
    [InlineData("team", false)]
    [InlineData("new team")]
    [InlineData("search")]
    [InlineData("lives")]
    [InlineData("lives", false)]
    [InlineData("prize")]
    [InlineData("prize", false)]
    public async Task WhoeverTurnsAwayTakesTheSignAlong(string question, bool isSeen = true)
    {
        Ask(question);
        var screens = Screens();
        Until(static () => LoadAds.Open is not null);
        var sign = LoadAds.Open!.Node.FindAll<Node>().Single(static part => part.Name == "Sign");
        Until(() => isSeen ? sign.Opacity == 1 : sign.Opacity > 0.5f && UIPopup.InFront is not { IsResting: true });
        App.Stage.Input.Press(Key.Escape);
        Step(0.3f);
        Assert.Null(LoadAds.Open);
        Assert.Equal(isSeen, screens == Screens());
        Assert.Equal(isSeen, App.Stage.Root.FindFirst<TipText>() is not null);
        // It ends, and with it every question.
        silent.Stop();
        var isOver = false;
        APIServerManager.SendPostAPI(new APITeamMe(), onFailed: () => isOver = true);
        await WaitUntil(() => isOver);
        var end = App.Clock.Real + 2;
        await WaitUntil(() => App.Clock.Real > end);
        Assert.Equal((null, null), (LoadAds.Open, UINoInternetHandle.Instance));
    }

    public override void Dispose()
    {
        silent.Dispose();
        base.Dispose();
    }

    // The titles of all that is open.
    private static string Screens() => string.Join(", ", App.Stage.Root.FindAll<UIPopup>().Where(static popup => !popup.IsClosing)
        .SelectMany(static popup => popup.Node.FindAll<Panel>()).Where(static panel => panel.IsAwake).Select(static panel => panel.Title?.Text));

    private void Ask(string question)
    {
        switch (question)
        {
            case "letters":
                UIController.Instance.InitUIMailbox();
                break;
            case "gift":
                GameSetting.datas = [new EmailData(1, email_type: EMAIL_TYPE.GIFT, gift: """[{"type":15,"quantity":10}]""")];
                UIController.Instance.InitUIMailbox();
                Step(1);
                Tap(App.Stage.Root.FindFirst<EmailItem>());
                Tap(ButtonOf("Clam"));
                break;
            case "prize":
                Templates.Prepare("Prefab/EventLeaderBoard", "prize");
                Templates.Create("Prefab/EventLeaderBoard", UIController.Instance.Node);
                Step(1);
                Tap(EventLeaderboard.Instance!.Node.FindAll<ItemLeaderboard>()
                    .First(static row => row is { IsOwn: true, IsAwake: true })
                    .FindAll<Button>()[^1]);
                break;
            default:
                UIController.Instance.InitPopupUISocial();
                Step(1);
                Ask(question, UISocialHandle.Instance!);
                break;
        }
    }

    private void Ask(string question, UISocialHandle social)
    {
        switch (question)
        {
            case "team":
                social.UpdateUI(SocialTab.MyTeam);
                break;
            case "new team":
                social.UpdateUI(SocialTab.Create);
                social.Node.FindFirst<TextField>()!.Text = "Soups";
                Step(1);
                Tap(ButtonOf("Social/Create"));
                break;
            case "search":
                social.Open(new FindTeamController());
                Step();
                App.Stage.Input.Type("soup");
                App.Stage.Input.Press(Key.Enter);
                Step();
                break;
            case "lives":
                new AcceptHeartController().Open();
                break;
        }
    }
}
