namespace Zestova.Game.Shift;

/// <summary>
/// The bar at the top of a shift: what is left of the level, the goal, the rule that must not be broken, and the pause button.
/// Combos, boosters and what happens to the rule stand in files of their own.
/// </summary>
public sealed partial class TopBar : Component, IUpdate
{
    private const int WarnAt = 10;

    // From the right edge to what hangs there.
    private const float Aside = 48;

    private static TopBar? service;
    private readonly Picture progressBar = new("kitchen1/hud/goal-fill") { FillAmount = 0 };
    private readonly Label txtCoins = new("", Looks.Number, 150, 40) { X = 12 };
    private readonly Label txtCUS_NUM = new("", Looks.Number, 90, 40) { X = 10 };
    private readonly Label txtEvent = new("0", Looks.Counter) { Y = -30 };
    private readonly SoundSource ticking = new() { Clip = "snd_TimeClock" };
    private int _totalValue, shownScore, shownTime = -1;

    public static TopBar? instance => service.Alive();

    /// <summary>The clock, or the customers who haven't left yet. Like the next two it comes with the goal banner.</summary>
    public Picture IconTypeLevel { get; } = new(ModePicture) { Opacity = 0 };

    /// <summary>What the goal counts.</summary>
    public Picture iconCoins { get; } = new(LevelCards.GoalPicture) { Opacity = 0 };

    /// <summary>The rule of the level, if it has one.</summary>
    public Picture iconFinish { get; } = new(LevelRule.Now?.Picture ?? "") { Zoom = 0.92f, Opacity = 0 };

    /// <summary>Where everything flies that counts for the goal.</summary>
    public Node posEffect => iconCoins;

    /// <summary>The player was warned of the last ten seconds.</summary>
    public bool under5s { get; private set; }

    /// <summary>Something that counts for the goal is still seen on its way: nothing may cover that.</summary>
    internal bool IsCounting => _totalValue < GameSetting.GoalScore;

    internal static string ModePicture => GameSetting.IsTimed ? "kitchen1/hud/clock" : "kitchen1/hud/customers";

    /// <summary>Hard levels have bars of their own colour: so their pictures' names end.</summary>
    internal static string Hardness => GameSetting.isSuperHard ? "-superhard" : GameSetting.isHardLevel ? "-hard" : "";

    public void Update(float seconds)
    {
        if (shownScore != GameSetting.ScorePlus)
        {
            shownScore = GameSetting.ScorePlus;
            txtEvent.Text = $"{shownScore}";
        }
        if (!GameManage.IsRunning || seconds == 0)
        {
            // It waits with the seconds that it counts.
            ticking.Pause();
            return;
        }
        ticking.Resume();
        if (GameSetting.HasBoost(Booster.HelpingHand)) EventDispatcher.Instance.Dispatch(EventName.AutoServe);
        CountCombo(seconds);
        GameSetting.ducation += seconds;
        CheckTimeBoostReward();
    }

    /// <summary>Shows how many customers or seconds are left.</summary>
    public void ShowBudget(int left) => txtCUS_NUM.Text = $"{Math.Max(0, left)}";

    /// <summary>Shows the seconds that are left; the last ones can be heard.</summary>
    public void ConvertIntToTime(int time)
    {
        if (shownTime == time) return;
        shownTime = time;
        ShowBudget(time);
        if (time == 0) ShowCloseCus(true);
        if (time > WarnAt) under5s = false;
        var isWarning = time == WarnAt && !under5s;
        IconTypeLevel.Get<EffectClock>()!.IsOn = time is > 0 and <= WarnAt;
        if (!isWarning) return;
        under5s = true;
        ticking.Play();
    }

    /// <summary>The last seconds are over before their time.</summary>
    public void StopTicking() => ticking.Stop();

    /// <summary>Opens the pause screen.</summary>
    public void PauseGame()
    {
        // The button may have been held down while the shift stopped by itself.
        if (!GameManage.CanPause) return;
        GameSetting.showAdsInterOnce(ref GameSetting.iapGamePause, "Ads inter gamePause");
        UIGameplayManager.Instance?.onShowGamePause();
    }

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        Node.Add(ticking);
        // Without a rule the bar is shorter, and the rest moves to its middle.
        var rule = LevelRule.Now;
        var shift = rule is null ? 89 : 0;
        IconTypeLevel.Add(new EffectClock { IsOn = false });
        Node.Children.Add(
        [
            ObjClose,
            new Picture($"kitchen1/hud/top{(rule is null ? "-small" : "")}{Hardness}") { Corner = Spot.Top },
            Well(-213 + shift, 142, GameSetting.IsTimed ? "TargetMode2" : "TargetMode1", IconTypeLevel.At(Spot.Left, 0, 0), txtCUS_NUM),
            Well(9 + shift, 214, $"Info{GameSetting.GoalType}", progressBar, iconCoins.At(Spot.Left, 0, 0), txtCoins, goalDone.At(Spot.Right, 0, -4)),
            new Button("kitchen1/hud/pause", PauseGame) { Anchor = Spot.TopRight, Position = new Vector2(-Aside, -46), Sound = AudioManage.Opening },
            MakeCombo(),
            MakeBoosters(),
            new Button(() => ShowInfo("EventInfo", new Vector2((Node.Width / 2) - Aside, 66)))
            {
                Anchor = Spot.TopRight, Position = new Vector2(-Aside, -200), Size = new Vector2(64, 84), IsActive = Tournament.Counts,
                Children = { new Picture("ui/icons/star", 56, 56), txtEvent },
            },
        ]);
        if (rule is not null) Node.Children.Add(Well(227, 134, rule.Term, iconFinish));
        txtCoins.Text = $"0/{GameSetting.GOAL}";
        ShowBudget(GameSetting.CUS_NUM);
    }

    protected override void Enabled()
    {
        service = this;
        UseBoost11();
        Window.Current?.Suspended += OnApplicationPause;
        this.Listen(EventName.CompCoinFoodGamePlay, AnimationTarget);
        this.Listen(EventName.ScaleIcontyleTopbar, ScaleIconTyleAfterGoal);
        this.Listen(EventName.ScaleIconModeTopbar, ScaleIconModeAfterGoal);
        this.Listen(EventName.ScaleIconConditionTopbar, scaleIconConditionAfterGoal);
    }

    protected override void Disabled()
    {
        Window.Current?.Suspended -= OnApplicationPause;
        service = null;
    }

    private Button Well(float x, float width, string info, params Node[] shown) => new(() => ShowInfo(info, new Vector2(x, 222)))
    {
        Anchor = Spot.Top, Position = new Vector2(x, -34), Size = new Vector2(width, 44), Children = { shown },
    };

    /// <summary>Explains something in a bubble below it.</summary>
    private void ShowInfo(string term, Vector2 place) =>
        UIGameplayManager.Instance?.initPopUpWarning(2, Node, Texts.Of(term, GameSetting.GOAL), place);

    /// <summary>Something has flown into the bar, which shows it from now on. It has counted since it was earned.</summary>
    private void AnimationTarget(EventName name, object? data)
    {
        iconCoins.StopMotion();
        iconCoins.ScaleThrough((1.2f, 0.1f), (1, 0.1f));
        updateProgress(data is int value ? value : 0);
    }

    private void updateProgress(int value)
    {
        _totalValue += value;
        // Coins are shown when they land; dishes and likes are few enough to be shown at once.
        var reached = GameSetting.GoalType == LEVEL_TYPE.COIN ? _totalValue : GameSetting.GoalScore;
        progressBar.FillAmount = GameSetting.GOAL > 0 ? (float)reached / GameSetting.GOAL : 1;
        txtCoins.Text = $"{reached}/{GameSetting.GOAL}";
        if (reached >= GameSetting.GOAL) ShowReachedGoal();
    }
}
