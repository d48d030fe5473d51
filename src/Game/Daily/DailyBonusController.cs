namespace Zestova.Game.Daily;

/// <summary>The calendar with the seven presents. Today's is doubled by a video. The map opens it when there is one.</summary>
[Template("Prefabs/DailyBonus")]
public sealed class DailyBonusController : UIPopup
{
    private const float TimeToSeeIt = 0.9f;

    // So long nothing is taken by a finger that taps on and on. Nobody should think that the game hangs.
    private const float TimeToNotice = 3;

    private readonly int idToday = LoginBonus.Day;
    private readonly TextButton btnX2, btnClaim;
    private readonly ItemDailyBonus[] itemDailyBonus;
    private IReadOnlyList<Prize>? Rewards;
    private bool isNew = true;

    public DailyBonusController()
    {
        itemDailyBonus = [.. Enumerable.Range(1, LoginBonus.Days).Select(day => new ItemDailyBonus(day, idToday))];
        btnX2 = new TextButton("x2", "yellow", 270, 98, WatchAds, "ui/video");
        if (LoginBonus.PrizesOf(idToday) is [var today]) btnX2.Children.Insert(0, Doubled(today));
        btnClaim = new TextButton(Texts.Of("Clam"), "green", 346, 98, OnclickBtnClaim) { Components = { new HandController() } };
    }

    public static DailyBonusController? Instance => Newest<DailyBonusController>();

    protected override Counters Above => MiniTopbar.For(LoginBonus.PrizesOf(idToday));

    /// <summary>Today's present: the large one is unpacked, the others fly to where they are counted.</summary>
    public void OnclickBtnClaim()
    {
        // Whoever takes it gives the doubled one up. Only a finger that taps on and on needn't stop for it, after a while.
        if (!btnClaim.IsActive || App.Stage.Input.IsUnseen || (App.Stage.Input.IsHammering ? isNew : StoreDoor.IgnoresTap())) return;
        btnX2.IsActive = btnClaim.IsActive = false;
        Pay(1);
        if (idToday == LoginBonus.Days)
        {
            HidePopup();
            // From now on the box shows it.
            OnItsWay.Land(Node);
            BoxReward2020.Show(Rewards!, package: "festive/box-3");
            return;
        }
        itemDailyBonus[idToday - 1].Fly();
        this.InvokeSafe(HidePopup, TimeToSeeIt);
    }

    protected override void Opened()
    {
        itemDailyBonus[idToday - 1].Greet();
        this.InvokeSafe(() => isNew = false, TimeToNotice);
        // New players are shown where to tap.
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 1f);
    }

    protected override Node Build()
    {
        var page = new Node("Calendar") { Y = 32, Children = { itemDailyBonus } };
        for (var day = 0; day < LoginBonus.Days - 1; day++) itemDailyBonus[day].Position = new Vector2(-396 + (220 * (day % 3)), day < 3 ? 114 : -84);
        itemDailyBonus[^1].Position = new Vector2(332, 15);
        page.Children.Add(new Row { Y = -246, Gap = 14, Children = { btnX2, btnClaim } });
        return new Panel(Texts.Of("DailyBonus/Title"), Close) { Children = { page } };
    }

    // What the video makes of it looks out from behind its button now and then.
    private static Node Doubled(Prize prize) => new("Doubled")
    {
        X = -188,
        Children =
        {
            new Picture("ui/row", 140, 66)
            {
                Components = { new AnimationDailyBonus() },
                Children =
                {
                    new Row
                    {
                        X = -14,
                        Gap = 2,
                        Children =
                        {
                            new Picture(RewardCell.Icon(prize.Kind)).Within(38, 38),
                            new Label(RewardCell.Amount(prize.Kind, prize.Amount * 2), Looks.Number with { Size = 24 }, 56, 34) { Hugs = true },
                        },
                    },
                },
            },
        },
    };

    private void WatchAds()
    {
        var began = App.Clock.Now;
        AllAdsController.Watch("Daily Bonus", "reward_DailyBonus", () =>
        {
            // Paid at once: whoever watches a video gets it, whatever happens to this screen.
            Pay(2, App.Clock.Now - began);
            if (IsDestroyed) return;
            btnX2.IsActive = false;
            itemDailyBonus[idToday - 1].Double();
        }, () => btnX2.IsActive = false);
    }

    private void Pay(int times, TimeSpan ago = default)
    {
        if (Rewards is not null) return;
        Rewards = LoginBonus.Claim(idToday, times, ago);
        OnItsWay.Add(Node, Rewards);
    }

    [State]
    private static void Example() => Fill(2);

    [State("first day")]
    private static void FirstDay() => Fill(1);

    [State("last day")]
    private static void LastDay() => Fill(LoginBonus.Days);

    private static void Fill(int day)
    {
        GameSetting.IDWorldMap = 1;
        DataManager.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(App.Clock.Now.AddDays(-1));
        DataManager.m_DataCurrency.DayLoginGame = day;
    }
}
