namespace Zestova.Game.Results;

/// <summary>A video pays the coins for dishes once more: a few times a day, with a rest in between.</summary>
public sealed partial class GameWin
{
    private Button? btnAdsX2Coin;
    private TextButton btnTaptpContinue = null!;

    /// <summary>Coins that a video has paid on top.</summary>
    private int doubled;

    private static bool HasVideo
    {
        get
        {
            ConnectDB.LoadFreeBoostAdsData(6);
            if (GameSetting.isDoubleCoin || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN) return false;
            return DataUtils.GetInt(PlayerPrefKey.ADS_GAMEWIN) < GameSetting.AdsGameWins && !IsResting;
        }
    }

    // A time that can't be read, or that lies ahead, holds nobody up.
    private static bool IsResting =>
        GameSetting.TryParseExactFormat(DataUtils.GetString(PlayerPrefKey.ADS_GAMEWIN_TIME), out var last)
        && last <= App.Clock.Now && last.AddMinutes(GameSetting.AdsGamewinTime) >= App.Clock.Now;

    private Node Buttons()
    {
        var row = new Row { Y = -126, Gap = 18 };
        if (result.Food > 0 && HasVideo)
        {
            btnAdsX2Coin = new TextButton("x2", "yellow", 216, 100, WatchAdsGamewin, "ui/video");
            row.Children.Add(btnAdsX2Coin);
            GameSetting.ShowHandButton = false;
        }
        btnTaptpContinue = new TextButton(Texts.Of("Win/Continue"), "green", 320, 100, btnGameWin);
        btnTaptpContinue.Add(new HandController());
        row.Children.Add(btnTaptpContinue);
        return row;
    }

    public void WatchAdsGamewin() => AllAdsController.Watch("GameWin", "Reward_GameWin", RewardAds);

    private void RewardAds()
    {
        // Also when the player has gone on meanwhile: what was watched is paid, once.
        if (btnAdsX2Coin is not { IsEnabled: true } button) return;
        button.IsEnabled = false;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        DataUtils.SetString(PlayerPrefKey.ADS_GAMEWIN_TIME, GameSetting.ConvertTimeToString(App.Clock.Now));
        DataUtils.SetInt(PlayerPrefKey.ADS_GAMEWIN, DataUtils.GetInt(PlayerPrefKey.ADS_GAMEWIN) + 1);
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("Gamewin_Ads", "Win level", "win level", result.Food, refresh: true);
        doubled = result.Food;
        MyFirebaseTracking.TrackAdsDoubleCoin();
        if (IsDestroyed || CancelShow) return;
        button.IsActive = false;
        Count(CurrentCountCoin + result.Food);
        coins.PunchScale(new Vector2(1.2f), 0.4f);
    }
}
