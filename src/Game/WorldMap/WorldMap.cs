namespace Zestova.Game.WorldMap;

/// <summary>
/// The chooser: all restaurants on one strip, those of a later world behind its sign. Arrows turn from one world to the other. A tap on a restaurant
/// leads to its levels, by train if need be.
/// </summary>
[Template("Prefabs/WorldMap")]
public sealed class WorldMap : UIPopup
{
    private const float Wide = 1040;

    private ScrollView viewPort = null!;

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        var content = new Row
        {
            Gap = 8,
            Children = { Restaurants(1), new ItemSeparateWorld(2, ShowWorld), Restaurants(2), new ItemSeparateWorld(3, ShowWorld) },
        };
        content.Arrange();
        viewPort = new ScrollView(content, Wide, 412, isHorizontal: true) { Y = -46 };
        viewPort.Offset = StartOf(GameSetting.IDWorldMap);
        var txtIDWorld = new Label("", Looks.Body with { Size = 28 }, 600, 40) { Y = 198 };
        var (btnBack, btnNext) = (Arrow(1, -1), Arrow(2, 1));
        Follow(() => viewPort.Part > 0.5f ? 2 : 1, world =>
        {
            txtIDWorld.Text = Texts.Of("WorldMap/WorldName", ("number", world), ("name", Texts.Of($"Mapname_{world}")));
            (btnBack.IsActive, btnNext.IsActive) = (world == 2, world == 1);
        });
        return new Panel(Texts.Of("WorldMap/Title"), Close) { Children = { txtIDWorld, viewPort, btnBack, btnNext } };
    }

    private IEnumerable<Node> Restaurants(int world) => Restaurant.In(world).Select(at => new ItemWorldMap(at.Number, Choose));

    private Button Arrow(int world, int side)
    {
        var arrow = new Button("ui/arrow", () => ShowWorld(world)) { Position = new Vector2(side * 562, -46) };
        arrow.Face!.Scale = new Vector2(side, 1);
        return arrow;
    }

    private void ShowWorld(int world)
    {
        if (world > 2) UIController.Instance.InitComingSoon();
        else viewPort.ScrollTo(StartOf(world));
    }

    // Its first restaurant is the first card that is seen.
    private float StartOf(int world)
    {
        var cards = viewPort.Content.Children;
        return cards.OfType<ItemWorldMap>().First(card => GameSetting.CheckWoldMap(card.IDRes) == world).X - cards[0].X;
    }

    private void Choose(ItemWorldMap item)
    {
        if (item.status == StatusRes.Lock)
        {
            Notice.Show(Texts.Of("RestaurantLocked1"), Texts.Of("RestaurantLocked2"), Texts.Of("Play"), () => GoOn(GameSetting.CheckWoldMap(item.IDRes)));
            return;
        }
        HidePopup();
        var world = GameSetting.CheckWoldMap(item.IDRes);
        if (world != GameSetting.IDWorldMap)
        {
            if (item.status == StatusRes.Complete) GameSetting.ChooseRes = item.IDRes;
            if (ItemSeparateWorld.IsOpen(world)) UIMapHandle.LoadingMap(world);
            else UIController.Instance.InitPopupUnlockNewWorld();
        }
        else if (item.status == StatusRes.Complete)
        {
            ManageLevel.Instance?.ScrollToRestaurant(item.IDRes);
        }
        else
        {
            ManageLevel.Instance?.AutoShowLevelKey();
        }
    }

    private void GoOn(int world)
    {
        HidePopup();
        // Its keys are won in its own world.
        if (world != GameSetting.IDWorldMap && ItemSeparateWorld.IsOpen(world)) UIMapHandle.LoadingMap(world);
        else ManageLevel.Instance?.AutoShowLevelKey();
    }

    [State]
    private static void Example() => WorldMapScene.PlayedUpTo(48);

    [State("second world")]
    private static void SecondWorld() => WorldMapScene.PlayedUpTo(75, 2);
}
