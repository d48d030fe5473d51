namespace Zestova.Game.Store;

/// <summary>Open for the first hour in a new world: the coins of the last one still buy boosters, cards and lives here.</summary>
[Template("Prefabs/ExchangeCoinShop")]
public sealed class ExchanceCoinShop : UIPopup
{
    private static readonly TimeSpan hour = TimeSpan.FromHours(1);

    private readonly Column rows = new() { Gap = 7 };
    private readonly Label txtCurrentCoin = new("", Looks.Number with { Size = 31 }, 150, 44);
    private int shown;

    /// <summary>What is left of the hour. An open shop sells on after it.</summary>
    public static TimeSpan Left => GameSetting.IDWorldMap > 1
        ? Deadline.LeftOf(DataManager.GetDataWorld(GameSetting.IDWorldMap).FIRSTPLAYMAP2, rest: hour)
        : TimeSpan.Zero;

    /// <summary>The coins that it takes.</summary>
    internal static int OldCoins => GameConstan.GetCoin(OldWorld);

    internal static int OldWorld => GameSetting.IDWorldMap - 1;

    protected override Counters Above => Counters.Coins | Counters.Lives;

    protected override Node Build()
    {
        rows.Children.Add(Table.ExchanceCoinShop.Value.OrderBy(static row => row.index).Select(static (row, i) => new ItemExchanceCoin(row, i)));
        var list = new ScrollView(rows, 674, 471) { X = -12 };
        Follow(static () => OldCoins, ShowCoins);
        return new Panel(Texts.Of("ExChanceCoinShop/Title"), Close)
        {
            Children =
            {
                new Picture("ui/card", 310, 494)
                {
                    Position = new Vector2(-370, -9),
                    Children =
                    {
                        new Picture("store/stage-teal") { Y = 111, Zoom = 0.66f },
                        new Picture("ui/exchange") { Y = 107, Zoom = 0.88f },
                        new Label(Texts.Of("ExChanceCoinShop/Content"), Looks.Body with { Size = 23 }, 280, 66) { Y = -45 },
                        PackLook.Clock(new Countdown(static () => Left)).At(Spot.Center, 0, -117),
                        new Picture("ui/field", 230, 62)
                        {
                            Y = -193,
                            Children = { new Row { Y = 1, Gap = 8, Children = { new Picture(CoinPicture.In(OldWorld), 44, 44), txtCurrentCoin } } },
                        },
                    },
                },
                new Picture("ui/card", 730, 494) { Position = new Vector2(160, -9), Children = { list, new ScrollBar(list) } },
            },
        };
    }

    protected override void Created()
    {
        base.Created();
        txtCurrentCoin.Hugs = true;
        Closed += static () => UIMapHandle.Instance?.RefreshShowPopup();
    }

    private void ShowCoins(int coins)
    {
        GameSupportUI.OnPlayCountEffect(shown, coins, shown == 0 ? 0 : 0.2f, txtCurrentCoin);
        shown = coins;
    }

    [State("many coins")]
    private static void ManyCoins() => Arrive(12450);

    [State("few coins")]
    private static void FewCoins() => Arrive(420);

    private static void Arrive(int coins)
    {
        ConnectDB.LoadDataGame();
        UIMapHandle.EnterWorld(2);
        DataManager.GetDataWorld(1).Coins = coins;
        DataManager.m_DataCurrency.Boost6 = 2;
    }
}
