using System.Collections;

namespace Zestova.Game.Results;

/// <summary>The shift is won: stars, coins and whatever else it brought. Everything was paid before; here it is shown.</summary>
[Template("UI/Gameplay/GameWin")]
public sealed partial class GameWin : UIPopup
{
    /// <summary>The board of a shift's result stands so far from the middle, beside the cook.</summary>
    internal const float Aside = 150;

    private const float CountTime = 0.2f;

    private readonly Label txtLevel = new("", Looks.Body with { Size = 24 }, 580, 32) { Y = -50 };
    private readonly Label tips = Number(), combos = Number();
    private readonly Label coins = new("0", Looks.Number with { Size = 58, Color = 0xFFFFE27A, Drop = 3 }, 180, 70) { Align = 0 };
    private readonly ControlStar stars = new() { Position = new Vector2(Aside, 236) };
    private readonly Node boostx2 = new Picture("ui/icons/star", 68, 68)
    {
        Position = new Vector2(48, 132),
        Zoom = 0,
        Children = { new Label("x2", Looks.Number with { Size = 24 }) },
    };
    private readonly Figure host = MakeHost("win");
    private WinItems items = null!;
    private WinResult result = null!;
    private int CurrentCountCoin;
    private bool CancelShow;

    public static GameWin? Instance => Newest<GameWin>();

    protected override void OnClose() => btnGameWin();

    /// <summary>The cook, who is proud of a win and despairs of a loss.</summary>
    internal static Figure MakeHost(string clip) => new("people/host", clip) { Position = new Vector2(-420, -40), Zoom = 1.86f };

    protected override float Shield => ContinueOffer.QuickHands;

    protected override void Created()
    {
        result = IShift.Now?.Win() ?? WinResult.Pay();
        OnItsWay.Add(Node, (REWARD_TYPE.Coins, result.Coins), (REWARD_TYPE.Gems, result.Gems));
        base.Created();
        RestWhenUncovered();
    }

    protected override Node Build()
    {
        const float Whole = 578, Gap = 12, High = 73;
        items = new WinItems(result) { Position = new Vector2((Whole - WinItems.CardWidth) / 2, High) };
        // As wide as it can grow: then the sum stands in the middle.
        coins.Width = new Label($"{result.Coins + (HasVideo ? result.Food : 0)}", coins.Look).Width;
        var width = items.IsEmpty ? Whole : Whole - Gap - WinItems.CardWidth;
        txtLevel.Text = Texts.Of("Level1", GameSetting.isPlayLevelExtra
            ? $"{GameSetting.Num_Levels}"
            : $"{GameSetting.Num_Levels}-{result.Stage}").ToUpperInvariant();
        return new Node("GameWin")
        {
            Children =
            {
                new Rays { Position = new Vector2(Aside, 190), Zoom = 1.3f },
                host,
                Confetti.Shot().At(Spot.Center, Aside, 120),
                new Panel(660, 454)
                {
                    Position = new Vector2(Aside, -116),
                    Children =
                    {
                        new Picture("ui/card", width, WinItems.CardHeight)
                        {
                            Position = new Vector2((width - Whole) / 2, High),
                            Children = { Earned(width - 40) },
                        },
                        boostx2,
                        items,
                        txtLevel,
                        Buttons(),
                    },
                },
                new WinRibbon(Texts.Of("Win/Title")) { Position = new Vector2(Aside, 120) },
                stars,
            },
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        ManageRestarant.Instance?.StopSound();
        AudioManage.instance.PlayGameWin();
        // What was earned comes with the window, not after the video that could double it.
        Run(Reveal());
    }

    protected override void Opened() => stars.Show(result.Stage, result.HasStar);

    private static Label Number() => new("0", Looks.Number with { Size = 29 }, 130, 40) { Align = 1 };

    /// <summary>The coins of the shift, and below them what combos and tips have brought.</summary>
    private Column Earned(float width) => new()
    {
        Gap = 5,
        Children =
        {
            new Row { Gap = 14, Zoom = 0, Children = { new Picture(CoinPicture.Icon).Within(70, 70), coins } },
            new Picture("ui/sum-line", width, 8),
            Line("ui/icons/boost_11", "Combos", combos, width), Line(CoinPicture.Tips, "Tips", tips, width),
        },
    };

    private static Node Line(string icon, string term, Label number, float width) => new("Line")
    {
        Size = new Vector2(width, number.Height),
        Zoom = 0,
        Children =
        {
            new Picture(icon).Within(34, 34).At(Spot.Left, 18, 0),
            new Label(Texts.Of(term), Looks.Body, width - number.Width - 54, 40) { Align = 0, Corner = Spot.Left, X = 46 },
            number.At(Spot.Right, -number.Width / 2, 0),
        },
    };

    /// <summary>Everything comes in its turn, and the button that leads on last.</summary>
    private IEnumerator Reveal()
    {
        yield return 0.14f;
        yield return PopIn(coins.Parent!);
        EffectController.Instance.RunEffect(coins.Parent!.Children[0], EffectName.EffectPointDishDW);
        Run(ShowItems());
        if (GameSetting.isDoubleCoin)
        {
            // First what the dishes cost, then the booster doubles it.
            yield return Count(result.Food / 2);
            yield return boostx2.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
            yield return 0.6f;
            // Beside the doubled sum it would double that.
            yield return boostx2.ScaleTo(0, 0.1f);
        }
        yield return Count(result.Food);
        yield return ShowLine(combos);
        // The tips' line comes while the combos are counted.
        var next = ShowLine(tips);
        yield return Add(combos, result.Combo);
        yield return next;
        yield return Add(tips, result.Tips);
        yield return PopIn(btnTaptpContinue);
        EventDispatcher.Instance.Dispatch(EventName.ShowHand, 0.5f);
    }

    private IEnumerator ShowItems()
    {
        foreach (var item in items.Hidden)
        {
            EffectController.Instance.RunEffect(item, EffectName.EffectPointDishDW);
            yield return PopIn(item);
        }
    }

    private static Tween PopIn(Node item, float largest = 1.1f) => item.ScaleThrough((largest, 0.25f), (1, 0.1f));

    // A line is almost as wide as its card.
    private static Tween ShowLine(Label number) => PopIn(number.Parent!, 1.03f);

    private IEnumerator Add(Label number, int amount)
    {
        if (amount == 0) yield break;
        GameSupportUI.OnPlayCountEffect(0, amount, CountTime, number, "+");
        yield return Wait.Real(CountTime);
        yield return Count(CurrentCountCoin + amount);
    }

    private Wait Count(int target)
    {
        GameSupportUI.OnPlayCountEffect(CurrentCountCoin, target, CountTime, coins);
        CurrentCountCoin = target;
        return Wait.Real(CountTime + 0.05f);
    }

    [State]
    private static void Example()
    {
        LevelScreen.Example(12, reached: 16);
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW, GameSetting.Coins_Tip, GameSetting.Coins_Combo) = (547, 452, 60, 35);
    }

    [State("three stars")]
    private static void ThreeStars()
    {
        DataManager.SetLevelStage(1, 12, 2);
        (GameSetting.Bonus3Star, GameSetting.ScorePlus) = (2, 0);
    }

    [State("everything")]
    private static void Everything()
    {
        (GameSetting.Bonus3Star, GameSetting.ScorePlus, GameSetting.isDoubleCoin) = (2, 18, true);
        EventDispatcher.Instance.AddListener(EventName.WinLevel, static (_, result) => ((WinResult)result!).More.Add((PointSeasonPass.Icon, 4)));
    }

    [State("second world")]
    private static void SecondWorld()
    {
        (GameSetting.IDWorldMap, GameSetting.IDRestaurant) = (2, 5);
        DataManager.GetDataWorld(2).UnlockState = 16;
    }

    [State("nothing new")]
    private static void NothingNew() => DataManager.SetLevelStage(1, 12, 3);
}
