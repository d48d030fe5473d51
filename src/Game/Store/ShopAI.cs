namespace Zestova.Game.Store;

/// <summary>For somebody who lacks gems: the smallest heap that is enough, and the next larger one.</summary>
[Template("Prefabs/ShopAI")]
public sealed class ShopAI : UIPopup, IShopAI
{
    private static int example;

    private int missing = example;

    protected override Counters Above => MiniTopbar.Beside(Counters.Gems);

    public void CheckShowPack(int gems) => missing = gems;

    protected override Node Build()
    {
        var heaps = Packs.GemsOnSale.ToArray();
        var enough = heaps.Where(heap => heap == heaps[^1] || Prize.Total(heap.Prizes, REWARD_TYPE.Gems) >= missing);
        var hasMore = GameSetting.STATUSGAME == STATUSGAME.SceneMap && ShopController.Instance is null && DailyTaskController.Instance is null;
        var board = Panel.Around(
            Texts.Of("ShopAI/Title"), Close,
            new Column
            {
                Gap = 12,
                Children =
                {
                    new Label(Texts.Of("ShopAI/Content", missing), Looks.Body with { Size = 25 }, 760, 34),
                    new Row { Gap = 16, Children = { enough.Take(2).Select(Offer) } },
                    new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 760, 24),
                },
            },
            hasMore ? new TextButton(Texts.Of("Shop/More"), "blue", 320, 68, () => ShowMore(TAB_IAP.GEM)) : null);
        board.Add(new MakesWay());
        return board;
    }

    private Node Offer(Pack pack, int index)
    {
        var row = Packs.RowOf(pack);
        var amount = new Row
        {
            Gap = 10, Y = -34,
            Children = { new Picture("ui/icons/gem").Within(46, 46), new Label($"{row.Gems2}", Looks.Number with { Size = 40 }) },
        };
        if (row.Bonus > 0) amount.Children.Add(new Label(Texts.Of("Save", Texts.Of("Percent", row.Bonus)), ItemShopGem.Saving, 130, 28) { Hugs = true });
        // Large heaps bring endless lives, too.
        var more = new Row
        {
            Gap = 6,
            Children =
            {
                pack.Prizes.Where(static prize => prize.Kind != REWARD_TYPE.Gems)
                    .Select(static prize => PrizeIcon.Framed(prize, 84, 100)),
            },
        };
        var card = new Picture("ui/row", 408, 304)
        {
            Children =
            {
                new Picture($"store/stage-{(index == 0 ? "blue" : "gold")}-low", 360, 154) { Y = 66 },
                new Picture(pack.Picture).Within(180, 150).At(Spot.Center, more.Children.Count > 0 ? -44 : 0, 72),
                more.At(Spot.Center, 118, 56),
                amount,
                IAPItem.Make(pack, 320, 72, HidePopup).At(Spot.Bottom, 0, 49),
            },
        };
        if (Packs.Praise(pack) is { } praise) card.Children.Add(new Tag(praise) { Anchor = Spot.TopRight, Position = new Vector2(-84, -4) });
        return card;
    }

    public void ShowMore(TAB_IAP tab)
    {
        StoreDoor.Open(tab, Closed);
        Closed = null;
        HidePopup();
    }

    [State]
    private static void Example()
    {
        ConnectDB.LoadDataGame();
        GameSetting.STATUSGAME = STATUSGAME.SceneMap;
        DataManager.m_DataCurrency.Gems = 5;
        example = 7;
    }

    [State("many")]
    private static void Many() => example = 300;
}
