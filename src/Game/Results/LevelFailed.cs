namespace Zestova.Game.Results;

/// <summary>The shift is lost: what was missing, what it cost, and the ways on.</summary>
[Template("Prefab/LevelFailed")]
public sealed class LevelFailed : UIPopup
{
    // The radius on which its title bends; below 0 the middle hangs lowest.
    private const float Sagging = -2080;

    private static readonly TextLook number = new() { Size = 44, Drop = 3 };

    private bool hasLostLife;

    public static LevelFailed? Instance => Newest<LevelFailed>();

    protected override void OnClose() => BackMap();

    protected override float Shield => Glance;

    public void BackMap()
    {
        HidePopup();
        Defeat.BackMap();
        AskForAd("Gamelose_Cancel", "Gamelose_Cancel");
    }

    protected override void Created()
    {
        // The shift has taken the life already, unless this window was opened by itself.
        hasLostLife = Defeat.Charge();
        base.Created();
    }

    protected override void Enabled()
    {
        base.Enabled();
        ManageRestarant.Instance?.StopSound();
        AudioManage.instance.PlayLoseSound();
    }

    protected override Node Build() => new Node("LevelFailed")
    {
        Children =
        {
            GameWin.MakeHost("lose"),
            new Panel(700, 520, board: LevelScreen.Board)
            {
                Position = new Vector2(GameWin.Aside, -64),
                Children =
                {
                    new Row
                    {
                        Y = 65, Gap = 10,
                        Children =
                        {
                            new Picture("ui/card", 380, 258) { Children = { GoalContent() } },
                            new Picture("ui/card", 210, 258) { Children = { LifeContent() } },
                        },
                    },
                    new Row
                    {
                        Y = -142, Gap = 12,
                        Children =
                        {
                            new TextButton(Texts.Of("Lose/Map"), "blue", 214, 108, BackMap),
                            new Button("ui/button-blue", Upgrade, 104, 108) { Children = { new Picture("ui/upgrade") { Y = 4 } } },
                            new TextButton(Texts.Of("Lose/TryAgain"), "green", 258, 108, Retry),
                        },
                    },
                },
            },
            new Picture($"ui/ribbon-lose{Panel.LookOf(LevelScreen.Board)}")
            {
                Position = new Vector2(GameWin.Aside, 194),
                Children = { new Label(Texts.Of("Lose/Title"), Looks.OnRibbon(300, Sagging), 300, 70) { X = -20, Y = 4 } },
            },
        },
    };

    protected override void Opened() => BG.FindFirst<Crack>()?.Break();

    /// <summary>What was reached of the goal, and whether the level's rule was kept.</summary>
    private static Node GoalContent()
    {
        var rule = LevelRule.Now;
        return new Node("Goal")
        {
            Children =
            {
                new Row { Y = 94, Gap = 22, Children = { new Label(LevelScreen.Title(), Looks.Body, 220, 34) { Hugs = true }, Earned() } },
                new Row
                {
                    Y = rule is null ? -16 : 18, Gap = 12,
                    Children =
                    {
                        new Picture(LevelCards.GoalPicture, 60, 60),
                        new Label(
                            $"{GameSetting.GoalScore}",
                            number with { Color = GameSetting.GoalScore >= GameSetting.GOAL ? 0xFFC8F58A : 0xFFFF6A55 }, 120, 60)
                        {
                            Hugs = true,
                        },
                        new Label($"/ {GameSetting.GOAL}", number, 130, 60) { Hugs = true },
                    },
                },
                new Row { Y = -68, Gap = 6, Children = { Kept(rule) } },
            },
        };
    }

    /// <summary>The coins of the shift, where the goal doesn't count them.</summary>
    private static IEnumerable<Node> Earned()
    {
        if (GameSetting.GoalType != LEVEL_TYPE.COIN)
        {
            yield return new Row
            {
                Gap = 6,
                Children =
                {
                    new Picture(CoinPicture.Icon).Within(32, 32),
                    new Label($"{GameSetting.Current_Coins}", Looks.Number with { Size = 26 }),
                },
            };
        }
    }

    private static IEnumerable<Node> Kept(LevelRule? rule) =>
        rule is null ? [] : [new Picture(rule.Picture, 64, 64), new Picture(rule.IsBroken ? "ui/cross" : "ui/check").Within(48, 48)];

    private Node LifeContent() => hasLostLife
        ? new Node("Life") { Children = { new Crack { Y = 28 }, new Label("-1", number) { Y = -78 } } }
        : new Node("Life")
        {
            Children =
            {
                new Picture(GameSetting.CheckImmortalHeart() ? "ui/icons/heart-infinite" : "ui/heart-tired", 150, GameSetting.CheckImmortalHeart() ? 150 : 130),
            },
        };

    private void Retry()
    {
        AskForAd("Gamelose_Retry", "GamePlay_Gamelose_Retry");
        TryAgain();
    }

    /// <summary>Opens the window for the next try. The upgrades lead there, too, when they close.</summary>
    internal void TryAgain()
    {
        Templates.Create("UI/Gameplay/GameLose", Node.Parent!);
        HidePopup();
    }

    private void Upgrade()
    {
        AskForAd("Gamelose_Upgrade", "GamePlay_Gamelose_Upgrade");
        UIController.Instance.OnShowUpgrade();
    }

    // One ad at most until the next map or win.
    private static void AskForAd(string place, string logged)
    {
        if (!GameConstan.HasInternet() || GameSetting.AB_Test_Ads == 0 || GameSetting.ShowAdsLose != 0 || DataManager.m_DataCurrency.IsFreeOfAds) return;
        AllAdsController.ShowInterstitial(place);
        GameSetting.OnLogEvent(logged, 1);
        GameSetting.ShowAdsLose = 1;
    }

    [State]
    private static void Example()
    {
        LevelScreen.Example(12, reached: 16);
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (Goals.Coins, 500, 475);
    }

    [State("burnt")]
    private static void Burnt() =>
        (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBurning], GameSetting.Current_Coins) = (Goals.NoBurning, true, 520);

    [State("rule kept")]
    private static void RuleKept() => GameSetting.Condition_Level = Goals.NoBin;

    [State("infinite lives")]
    private static void Infinite() => GameConstan.AddInfinityHeart(30);

    [State("hard, likes")]
    private static void Hard() => (GameSetting.isHardLevel, GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Likes) = (true, Goals.Likes, 12, 9);
}

/// <summary>A heart that breaks in two.</summary>
internal sealed class Crack : Node
{
    private readonly Picture whole = new("ui/icons/heart", 130, 130), broken = new("ui/heart-broken") { Zoom = 0.9f, IsActive = false };

    public Crack() : base("Crack") => Children.Add([whole, broken]);

    public void Break()
    {
        whole.PunchScale(new Vector2(1.2f), 0.5f).Then(() =>
        {
            whole.IsActive = false;
            broken.IsActive = true;
            broken.PunchScale(new Vector2(1.1f), 0.5f);
        });
    }
}
