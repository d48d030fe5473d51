namespace Zestova.Game.Startup;

/// <summary>What must go on while scenes come and go: the new day, and the coins that fly.</summary>
public sealed partial class GameController : Singleton<GameController>, IUpdate
{
    /// <summary>Starts the day's counters anew when they last began on an earlier day.</summary>
    public static void CheckLastTimeLogin()
    {
        var last = DataUtils.GetString(PlayerPrefKey.LAST_TIME_LOGIN);
        if (GameSetting.DaysSince(last) == 0) return;
        DataUtils.SetString(PlayerPrefKey.LAST_TIME_LOGIN, GameSetting.ConvertTimeToString(App.Clock.Now));
        if (GameSetting.TryParseExactFormat(last, out _)) GameSetting.ResetVariableNewDay();
    }

    /// <summary>Nobody else starts them: a day may begin at any time while the game is open, and with a save that another computer has brought.</summary>
    void IUpdate.Update(float seconds) => CheckLastTimeLogin();

    protected override void Created()
    {
        this.Listen(EventName.InitCoinTips, InitCoinTips);
        this.Listen(EventName.InitCoinPrice, InitCoinPriceFood);
        this.Listen(EventName.InitDishDW, InitDishDW);
        this.Listen(EventName.ActionCompHideEventReward, ActionCompHideEventReward);
        this.Listen(EventName.FlyLikeGameplay, InitLikeFly);
        this.Listen(EventName.ChangeSizeMainCamera, ChangeSizeMainCamera);
        DataUtils.DeleteKey("CurentItemSpecial");
    }

    // A reward of the event was taken: its leaderboard closes, or opens again.
    private void ActionCompHideEventReward(EventName name, object? isLeaderboardDone) => After(1, () =>
    {
        if (UIMapHandle.Instance is null) return;
        if (isLeaderboardDone is true && EventLeaderboard.Instance is { } board) board.Hide();
        else Tournament.Open();
    });

    // Anything but the normal view says that something is celebrated.
    private static void ChangeSizeMainCamera(EventName name, object? size) => GameSetting.isMinSizeCamera = Equals(size, GameSetting.MinSizeCamera);
}
