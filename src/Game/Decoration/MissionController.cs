namespace Zestova.Game.Decoration;

/// <summary>
/// The to-do list of a decoration area: what can be built next, how far the big mission has come, and in its second tab a gift for a video,
/// a letter to the people who make the game, and news of the next version.
/// </summary>
[Template("Prefabs/MissionNew")]
public sealed class MissionController : UIPopup
{
    private const float PageWidth = 1018;

    /// <summary>So many things stand on the list at a time.</summary>
    private const int MostOpen = 3;

    private readonly CurrencyBar cards = new("card") { Position = new Vector2(64, 216) };
    private readonly AreaState state = DecorateController.Instance?.State ?? new AreaState(1);
    private readonly AreaPlan plan = AreaPlan.Of(Area);

    private static int Area => DecorateController.Instance?.IDDecorate ?? 1;

    /// <summary>The one on the screen, or null.</summary>
    public static MissionController? Instance => Newest<MissionController>();

    /// <summary>What can be built, at most three.</summary>
    public IReadOnlyList<ItemMission> lstItemmissionClone { get; private set; } = [];

    protected override Counters Above => Counters.None;

    /// <summary>Begins to build: a card flies there, the list closes, and the player chooses a look. Whoever has too few is told where to get more.</summary>
    internal void Begin(ItemMission mission)
    {
        if (CardFlight.IsFlying) return;
        if (DataManager.m_DataCurrency.TotalCard < state.Price(mission.ID).Card)
        {
            UIController.Instance.InitMoreTicket();
            HidePopup();
            return;
        }
        CardFlight.Start(cards.Icon, mission.btnDoit, () => Take(mission));
        Afterwards(CardFlight.End);
        cards.Count(DataManager.m_DataCurrency.TotalCard - state.Price(mission.ID).Card);
    }

    // What is built leaves the list first, unless the inbox has taken the list's place.
    private void Take(ItemMission mission)
    {
        if (mission.IsDestroyed)
        {
            Pick();
            return;
        }
        Node.AddChild(new Blocker { Stretch = Edges.None });
        mission.Order = 1;
        mission.MoveXTo(mission.X + 1000, 0.5f).Ease(Ease.InQuad).Then(Pick);

        void Pick()
        {
            // Whoever has closed the list meanwhile has thought better of it.
            if (IsClosing) return;
            HidePopup();
            DecorateController.Instance?.Pick(mission.ID);
        }
    }

    protected override Node Build()
    {
        return new Panel(Texts.Of($"Decorate/Decorate{Area}_Name"), Close)
        {
            Children =
            {
                new TabCard(1050, 440, [(Texts.Of("Decorate/ToDo"), "areas/todo"), (Texts.Of("Decorate/Inbox"), "ui/letter")], MakePage) { Y = -44 }, cards,
                // A photo. Where all is built, the list shows it large.
                new Picture("ui/field", 106, 78)
                {
                    Position = new Vector2(322, 208),
                    Rotation = 4,
                    IsActive = state.Open.Count > 0,
                    Children = { new Picture($"areas/view-{plan.Folder}").Within(92, 62) },
                },
            },
        };
    }

    private Node MakePage(int tab) => tab == 0 ? MakeToDo() : MakeInbox();

    private Node MakeToDo()
    {
        var page = new Node("ToDo") { Children = { new BigMissionBar(state, this) { Y = 158 } } };
        var open = state.Open;
        lstItemmissionClone = [.. open.Take(MostOpen).Select(mission => new ItemMission(plan, mission))];
        lstItemmissionClone.FirstOrDefault()?.btnDoit.Add(new TutorialTarget(PosTarget.btnDoItMission));
        var row = new Row { Gap = 11, Y = -57, Children = { lstItemmissionClone } };
        // Beside the last thing of a phase there is room for a gift.
        if (open.Count == 1 && GardenGift.IsThere) row.Children.Add(GardenGift.MakeCard());
        if (open.Count == 0)
        {
            row.Children.Add(
            [
                new Picture($"areas/view-{plan.Folder}") { Zoom = 0.84f },
                new Label(Texts.Of("Decorate/AreaDone"), Looks.Body with { Size = 34 }, 380, 180),
            ]);
        }
        page.Children.Add(row);
        return page;
    }

    private Node MakeInbox()
    {
        var isNewer = GameConstan.compareString(GameConstan.AppVersion, GameSetting.strVersion);
        var news = isNewer ? "Decorate/update_version" : state.Open.Count > 0 ? "Decorate/MissionPage12" : "MoreCard2";
        // Nobody is asked to write while the game has no address.
        var contact = new InfoRow(
            "ui/letter", Texts.Of("Decorate/Contact"), PageWidth, 128,
            new TextButton(Texts.Of("Button/Write"), "blue", 204, 80, static () => Links.Open(Feedback.Mail)))
        {
            IsActive = Feedback.Mail.Length > 0,
        };
        return new Column
        {
            Gap = 11,
            Children =
            {
                GardenGift.MakeRow(PageWidth),
                contact,
                new InfoRow(
                    "areas/todo", Texts.Of(news), PageWidth, 128,
                    isNewer ? new TextButton(Texts.Of("Update/Button"), "blue", 204, 80, ClickBtnUpdate) : null),
            },
        };
    }

    // Without a store page the player reads where the newer version is.
    private static void ClickBtnUpdate()
    {
        if (Links.Store.Length > 0) Links.Open(Links.Store);
        else UIController.Instance.InitUpdateAvailable();
    }

    [State("almost done")]
    private static void AlmostDone() => Fill(7);

    [State("big mission done")]
    private static void BigMissionDone() => Fill(3);

    [State("all built")]
    private static void AllBuilt() => Fill(24);

    [State("inbox")]
    private static void Inbox() => App.Stage.Root.After(0.1f, static () => Instance?.Node.FindFirst<TabCard>()?.Show(1));

    [State("inbox of an older game")]
    private static void InboxOfAnOlderGame()
    {
        GameSetting.strVersion = "99.0";
        Inbox();
    }

    private static void Fill(int things)
    {
        DataManager.m_DataCurrency.TotalCard = 1000;
        var state = new AreaState(1);
        for (var thing = 1; thing <= things; thing++) state.Choose(thing, AreaState.UsualLook);
        DataManager.m_DataCurrency.TotalCard = 23;
    }
}
