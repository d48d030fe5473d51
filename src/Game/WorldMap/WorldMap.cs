namespace Zestova.Game.WorldMap;

/// <summary>The chooser: the worlds, and the four restaurants of one of them. A tap on a restaurant leads to its levels, by train if need be.</summary>
[Template("Prefabs/WorldMap")]
public sealed class WorldMap : UIPopup
{
    private readonly Node page = new("Worlds");
    private int idWorldMap = GameSetting.IDWorldMap;

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        Fill();
        return new Panel(Texts.Of("WorldMap/Title"), Close) { Children = { page } };
    }

    private void Fill()
    {
        page.Children.Clear();
        var first = (idWorldMap * 4) - 3;
        page.Children.Add(
        [
            new Row { Y = 172, Gap = 9, Children = { Enumerable.Range(1, 3).Select(world => new ItemSeparateWorld(world, world == idWorldMap, ShowWorld)) } },
            new Picture("ui/card", 1050, 346) { Y = -85, Children = { new Row { Gap = 8, Children = { Enumerable.Range(first, 4).Select(restaurant => new ItemWorldMap(restaurant, Choose)) } } } },
        ]);
    }

    private void ShowWorld(int world)
    {
        if (world > 2)
        {
            UIController.Instance.InitComingSoon();
            return;
        }
        idWorldMap = world;
        Fill();
    }

    private void Choose(ItemWorldMap item)
    {
        if (item.status == StatusRes.Lock)
        {
            Notice.Show(Texts.Of("RestaurantLocked1"), Texts.Of("RestaurantLocked2"), Texts.Of("Play"), GoOn);
            return;
        }
        HidePopup();
        if (idWorldMap != GameSetting.IDWorldMap)
        {
            if (item.status == StatusRes.Complete) GameSetting.ChooseRes = item.IDRes;
            if (ItemSeparateWorld.IsOpen(idWorldMap)) UIMapHandle.LoadingMap(idWorldMap);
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

    private void GoOn()
    {
        HidePopup();
        // Its keys are won in its own world.
        if (idWorldMap != GameSetting.IDWorldMap && ItemSeparateWorld.IsOpen(idWorldMap)) UIMapHandle.LoadingMap(idWorldMap);
        else ManageLevel.Instance?.AutoShowLevelKey();
    }

    [State]
    private static void Example() => WorldMapScene.PlayedUpTo(48);

    [State("second world")]
    private static void SecondWorld() => WorldMapScene.PlayedUpTo(75, 2);
}
