namespace Zestova.Game.Shift;

/// <summary>The clock, and how the shift ends: won, lost, or with an offer to go on.</summary>
public sealed partial class GameManage
{
    // Seconds in which the player sees the last guest turn to go, before the result covers him. A counter that still runs holds it up, but not for ever.
    private const float Farewell = 0.8f, LongestFarewell = 3;

    private int countSeconds;
    private double lastLeft;
    private bool startRun;
    private WinResult? won;

    /// <summary>Somebody still waits for a dish, or is yet to come.</summary>
    private bool HasGuests =>
        CheckTypeLevel() > (GameSetting.IsTimed ? LastSeconds : 0) || GameSetting.LstCustomerCreate.Exists(static guest => guest.IsHungry);

    /// <summary>
    /// The goal is reached, or guests can still bring it nearer. If not, a broken rule doesn't stop the shift:
    /// at its end the player is offered more guests or time anyway, and with them the rule is forgiven.
    /// </summary>
    private bool CanBeSaved => GameSetting.GoalScore >= GameSetting.GOAL || HasGuests;

    /// <summary>Nine tenths of the goal are reached: three more guests may bring the rest.</summary>
    private static bool IsClose => GameSetting.GoalScore >= 0.9f * GameSetting.GOAL;

    public void StopCountTimes() => Cancel(CountDownTimer);

    /// <summary>Asks whether to go on: with more time, or with more customers.</summary>
    public void OnCheckInitBoostNM()
    {
        // The lesson makes the player take the offer, so it comes only where that can still reach the goal.
        if (IsClose && MoreTutorialBase.Begin(GameSetting.IsTimed ? TypeMoreTutorial.TutorialNeedMoreTime : TypeMoreTutorial.TutorialNeedMoreCus)) return;
        if (GameSetting.IsTimed) InitNeedBuyTimer();
        else UIGameplayManager.Instance?.onShowNMC();
    }

    public void InitNeedBuyTimer()
    {
        GameSetting.DestroyAllCus();
        CountCusInit = 0;
        UIGameplayManager.Instance?.onShowNMT();
    }

    public void InitGameLose(int typelost)
    {
        if (GameSetting.isPauseGame) return;
        LogLevel(LevelStatus.Fail);
        if (GameSetting.isPlayLevelExtra) MyFirebaseTracking.TrackingGameloseExtra(typelost);
        else MyFirebaseTracking.TrackingGamelose(typelost);
        Close();
        AudioManage.instance.Music.Stop();
        Defeat.Charge();
        UIGameplayManager.Instance?.onShowLevelFail();
    }

    /// <summary>For testers: 1 wins the shift, 2 loses it.</summary>
    public void TestButton(int ID)
    {
        // While the shift stands still, a screen is open or about to open that decides how it goes on.
        if (ID is not (1 or 2) || !IsBusy) return;
        TutorialManage.Instance?.EndAll();
        GameSetting.OnPauseGame();
        if (ID == 2)
        {
            InitGameLose(IShift.GoalMissed);
            return;
        }
        GameSetting.DestroyAllCus();
        switch (GameSetting.GoalType)
        {
            case LEVEL_TYPE.COIN:
                // The missing coins count as earned, so that the result shows them.
                GameSetting.Coin_New_DW += GameSetting.GOAL - GameSetting.Current_Coins;
                GameSetting.Current_Coins = GameSetting.GOAL;
                break;
            case LEVEL_TYPE.DISH: GameSetting.Current_Dishes = GameSetting.GOAL; break;
            case LEVEL_TYPE.LIKE: GameSetting.Current_Likes = GameSetting.GOAL; break;
        }
        startAnimGameWin();
    }

    /// <summary>Leads the shift to its end, one tick of its clock at a time.</summary>
    private void CountDownTimer()
    {
        if (!IsRunning || BoostGameplay.Instance is { IsServing: true }) return;
        // The level's row couldn't be read: nothing to play isn't a win.
        if (GameSetting.CUS_NUM < 1 && Phase == ShiftPhase.Open) return;
        if (IsBreaking)
        {
            BreakRule();
            return;
        }
        if (GameSetting.IsTimed && Phase == ShiftPhase.Open) CountSeconds();
        if (CheckTypeLevel() < 1) CheckEndGame();
    }

    private void CountSeconds()
    {
        if (++countSeconds == TicksPerSecond)
        {
            GameSetting.CUS_NUM--;
            countSeconds = 0;
        }
        TopBar.instance?.ConvertIntToTime(GameSetting.CUS_NUM);
        if (GameSetting.CUS_NUM > 0) return;
        Phase = ShiftPhase.TimeUp;
        EndgameLevelTime();
    }

    /// <summary>Time is up: whoever has everything pays, everybody else leaves or turns round on the way.</summary>
    private void EndgameLevelTime()
    {
        foreach (var customer in GameSetting.LstCustomerCreate.ToArray())
        {
            switch (customer.Phase)
            {
                case CustomerPhase.Outside: customer.Disappear(); break;
                case CustomerPhase.Coming or CustomerPhase.Waiting or CustomerPhase.Paying: customer.ExitTimeLest(); break;
                case CustomerPhase.Content: customer.PaymentEndTime(); break;
            }
        }
    }

    /// <summary>
    /// Nobody comes any more. The shift ends when all have gone, or are on their way out,
    /// the player has seen the last one turn to go, and the counters stand still.
    /// </summary>
    private void CheckEndGame()
    {
        if (!GameSetting.LstCustomerCreate.TrueForAll(static guest => guest.Phase == CustomerPhase.Leaving)) return;
        var since = App.Clock.Game - lastLeft;
        if (since >= LongestFarewell || (since >= Farewell && TopBar.instance is not { IsCounting: true })) EndGame();
    }

    /// <summary>
    /// The player leaves the window, perhaps for good: quick service arrives at once, and what he has won is his,
    /// though the last guests are still on their way out, and whatever is open over the shift.
    /// </summary>
    internal void EndIfWon()
    {
        BoostGameplay.Instance?.EndService();
        if (HasStopped || HasGuests || GameSetting.GoalScore < GameSetting.GOAL) return;
        // What the chef is about to explain he explains another time.
        TutorialManage.Instance?.EndAll();
        EndGame();
    }

    private void EndGame()
    {
        GameSetting.DestroyAllCus();
        GameSetting.OnPauseGame();
        if (GameSetting.GoalScore >= GameSetting.GOAL)
        {
            startAnimGameWin();
            return;
        }
        Phase = ShiftPhase.Missed;
        OnCheckInitBoostNM();
    }

    // What was won is the player's from here on, though the game is closed before the screen opens.
    private void startAnimGameWin()
    {
        var paid = Win();
        OnItsWay.Add(Node, (REWARD_TYPE.Coins, paid.Coins), (REWARD_TYPE.Gems, paid.Gems));
        After(0.5f, InitGameWin);
    }

    private void InitGameWin()
    {
        AudioManage.instance.Music.Stop();
        // From now on the screen shows it.
        OnItsWay.Land(Node);
        UIGameplayManager.Instance?.onShowGamewin();
    }

    private void Close()
    {
        StopCountTimes();
        GameSetting.DestroyAllCus();
        CountCusInit = 0;
        // The shift doesn't go on, so the silence of its pause ends here: the upgrades, to which a loss may lead, have a tune.
        GameSetting.PlayAllAudio();
    }

    private void LogLevel(LevelStatus status)
    {
        startRun = false;
        if (!OrvaneMain.InitComplete) return;
        DWHLog.Log.LevelLog(GameSetting.Num_Levels + GameWorld.Now.LevelsBefore, 0, timeLevel / 100, $"{GameSetting.StarPlayedFor}", status);
    }
}
