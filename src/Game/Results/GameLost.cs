namespace Zestova.Game.Results;

/// <summary>One more try at a lost level: what it asks, boosters to take along, and for a few seconds a booster for a video.</summary>
[Template("UI/Gameplay/GameLose")]
public sealed partial class GameLost : UIPopup
{
    private readonly BoosterRow boosters;
    private readonly Node playPlace = new("Play") { Y = -210 };
    private readonly Node advice = new("Advice");
    private bool isLeaving;

    public GameLost()
    {
        BoosterRow.Clear();
        boosters = new BoosterRow(static _ => StoreDoor.Open(TAB_IAP.BOOST)) { Y = -88, Changed = SetActivePlayWithAdsGameLost };
    }

    public static GameLost? Instance => Newest<GameLost>();

    protected override void OnClose()
    {
        // While a booster is drawn, a video has paid for the next try.
        if (stage.Alive() is null) BackMap();
    }

    /// <summary>The same level again, with the boosters that were taken. It needs a life, but costs none.</summary>
    public void Replay()
    {
        if (!GameSetting.HasLife)
        {
            Templates.Create("UI/Gameplay/WarningReply", Node.Parent!);
            return;
        }
        if (isLeaving) return;
        isLeaving = true;
        LevelRecord.CountForNoAds();
        Defeat.StartAgain();
    }

    public void BackMap()
    {
        if (isLeaving) return;
        isLeaving = true;
        HidePopup();
        var level = GameSetting.Num_Levels;
        Defeat.BackMap();
        if (!SalePopup.IsOpen) GameSetting.showAdsGameWin("Gamelose", level);
    }

    protected override Node Build()
    {
        var panel = LevelScreen.MakePanel(Close, boosters, playPlace, advice);
        // First comes what can be paid, and the store may bring more coins.
        Follow(static () => (GameConstan.GetCoin(), GameConstan.GetGem()), _ => Advise());
        if (!KitchenItems.AreComplete(GameSetting.IDRestaurant))
        {
            playPlace.X = (LevelCards.Whole - Wide) / 2;
            panel.Children.Add(new Button("ui/button-blue", UIController.Instance.OnShowUpgrade, Side, 100)
            {
                Position = new Vector2((Side - LevelCards.Whole) / 2, playPlace.Y),
                Children = { new Picture("ui/upgrade") { Y = 4 } },
            });
        }
        return new Node("GameLost") { Children = { new Figure("people/host", "lose") { Position = new Vector2(-488, -90), Zoom = 1.5f }, panel } };
    }

    protected override void Created()
    {
        if (GameSetting.isCheck2Day)
            GameSetting.AttributionShiftEvent("GameLose", ("TypeLose", LevelRule.Now is { IsBroken: true } rule ? rule.Loss : IShift.GoalMissed));
        base.Created();
        RestWhenUncovered();
        SetActivePlayWithAdsGameLost();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Listen(EventName.TriggerUpgrade, Advise);
        Every(4, boosters.Wobble, first: 2);
        Every(1, CountDown);
    }

    protected override void Disabled() => CancelAll();

    protected override void Opened()
    {
        boosters.Recommend();
        if (boostWithAds is not null) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialPlayWithAds, this);
    }

    /// <summary>A better kitchen, where that would help.</summary>
    private void Advise()
    {
        advice.Children.Clear();
        if (NeededUpgrades.OfChosenLevel is { } needed) advice.Children.Add(LevelScreen.UpgradeHint(needed));
    }

    [State]
    private static void Example()
    {
        LevelScreen.Example(12, reached: 20);
        ConnectDB.LoadInfoGameplay(12, 1);
        DataManager.m_DataCurrency.Boost3 = 3;
    }

    [State("hard")]
    private static void Hard() => (GameSetting.isHardLevel, GameSetting.RewardHardLevel) = (true, 2);

    [State("with a video")]
    private static void WithVideo() => Services.Add(new SkeletonIRVExample());
}
