namespace Zestova.Game.Decoration;

/// <summary>
/// A recipe book with the three looks of a thing. The player tries them on, out there in the area, and takes one: <c>SelectOptionController.Open(5)</c>.
/// Until then nothing is paid or changed.
/// </summary>
[Template("Prefabs/SelectOptionController")]
public sealed class SelectOptionController : PopupBase
{
    /// <summary>How much of the window it covers, from below.</summary>
    public const float Height = 288;

    private static SelectOptionController? instance;

    private readonly DecorateController? area = DecorateController.Instance;
    private readonly AreaState state = DecorateController.Instance?.State ?? new AreaState(1);
    private readonly AreaPlan plan = AreaPlan.Of(DecorateController.Instance?.IDDecorate ?? 1);
    private readonly Picture book = new("areas/recipe-book") { Anchor = Spot.Bottom, Y = 138 };
    private readonly Node buttons = new("Buttons") { Stretch = Edges.None };
    private LookPage[] pages = [];

    /// <summary>The one on the screen, or null.</summary>
    public static SelectOptionController? Instance => instance.Alive();

    /// <summary>The thing that a look is chosen for.</summary>
    public static int IDMission { get; set; } = 1;

    /// <summary>The look that is tried on, 1 to 3.</summary>
    public int Option { get; private set; }

    /// <summary>Opens it for a thing. One that is open for another makes room.</summary>
    public static void Open(int thing)
    {
        Instance?.Hide();
        IDMission = thing;
        UIController.Instance.InitSelectOptionController();
    }

    /// <summary>Tries a look on.</summary>
    public void SetOption(int look)
    {
        var isFirst = Option == 0;
        Option = look;
        foreach (var page in pages) page.IsChosen = page.Look == look;
        area?.Preview(IDMission, look);
        if (!TutorialManage.IsRunning) return;
        // The chef wants another one to be tried on first.
        buttons.Opacity = isFirst ? 0 : 1;
        if (!isFirst) EventDispatcher.Instance.Dispatch(EventName.EventTutDecorate);
    }

    /// <summary>Takes the look that is shown.</summary>
    public void ChooseOption()
    {
        // Cards are a price, too.
        if (StoreDoor.IgnoresTap()) return;
        // As its page says: the connection may have gone since.
        var offer = pages[Option - 1].Offer;
        var (thing, look) = (IDMission, Option);
        // What was tried on is taken back first; then the area shows what was really bought.
        Hide();
        if (offer == OfferKind.Video)
        {
            AllAdsController.Watch("Decorate Mission", "Decorate_Mission", () =>
            {
                LookOffer.VideosUsed++;
                Take(isPaid: true);
                MyFirebaseTracking.TrackChangeMission("Ads");
            });
        }
        else if (Take(isPaid: offer == OfferKind.None) && offer == OfferKind.Gems)
        {
            MyFirebaseTracking.TrackChangeMission("Gem");
        }

        bool Take(bool isPaid) => area.Alive() is { } open ? open.Choose(thing, look, isPaid) : state.Choose(thing, look, isPaid);
    }

    /// <summary>Closes the book: what was only tried on is taken back.</summary>
    public override void Hide()
    {
        if (instance != this || IsDestroyed) return;
        instance = null;
        area.Alive()?.UpdateItemDecorate();
        Node.Dismiss();
        buttons.FadeTo(0, 0.1f);
        book.MoveYTo(-170, 0.2f).Ease(Ease.InQuad).Then(base.Hide);
    }

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        pages =
        [
            .. Enumerable.Range(1, 3).Select(look =>
                new LookPage(plan.Things[IDMission - 1], look, LookOffer.Of(state, IDMission, look), () => SetOption(look))
                {
                    X = (look - 2) * 314,
                    Y = -14,
                }),
        ];
        buttons.Children.Add(
        [
            new Button("areas/button-no", Hide)
            {
                Anchor = Spot.Bottom,
                Position = new Vector2(-574, 76),
                Sound = AudioManage.Closing,
            },
            new Button("areas/button-yes", ChooseOption)
            {
                Name = "Choose",
                Anchor = Spot.Bottom,
                Position = new Vector2(574, 76),
                Components = { new TutorialTarget(PosTarget.btnChoose) },
            },
        ]);
        book.Children.Add([new Label(plan.Things[IDMission - 1].Title, Looks.Number with { Size = 30 }, 280, 44) { Y = 123 }, .. pages]);
        Node.Children.Add([new Blocker { Anchor = Spot.Bottom, Pivot = Spot.Bottom, Size = new Vector2(1010, Height - 20) }, book, buttons]);
        SetOption(state.Look(IDMission));
    }

    protected override void Enabled()
    {
        HearKeys(OnKey);
        // The gem counter hides a corner of the area: it comes only where a look costs gems.
        var costsGems = pages.Any(static page => page.Offer == OfferKind.Gems);
        MiniTopbar.Ask(this, costsGems ? Counters.Gems : Counters.None);
        book.Y = -170;
        book.MoveYTo(138, 0.3f);
        pages[2].Unfold(0, 0.2f);
        pages[0].Unfold(0.15f, 0.2f);
        foreach (var button in buttons.Children)
        {
            (button.Opacity, button.Zoom) = (0, 0.85f);
            button.FadeTo(1, 0.2f).Delay(0.8f).Ease(Ease.Linear);
            button.ScaleThrough((1.08f, 0.15f), (1.05f, 0.1f), (1.06f, 0.1f)).Delay(0.8f);
        }
    }

    [State("another look")]
    private static void AnotherLook()
    {
        DataManager.m_DataCurrency.TotalCard = 10;
        new AreaState(1).Choose(IDMission = 1, AreaState.UsualLook);
        App.Stage.Root.After(0.1f, static () => Instance?.SetOption(3));
    }

    [State("another look for gems")]
    private static void AnotherLookForGems()
    {
        AnotherLook();
        (LookOffer.VideosUsed, DataManager.m_DataCurrency.Gems) = (Table.AdsDecoMission.Value[1].NumAds, 20);
    }

    private bool OnKey(Key key)
    {
        if (key != Key.Escape) return false;
        if (buttons.Opacity == 0) return true;
        AudioManage.instance.PlayButtonClose();
        Hide();
        return true;
    }
}
