namespace Zestova.Game.Results;

/// <summary>A video pays the coins for dishes once more: a few times a day, with a rest in between.</summary>
public sealed partial class GameWin
{
    private Button? btnAdsX2Coin;
    private TextButton btnTaptpContinue = null!;

    /// <summary>Coins that a video has paid on top.</summary>
    private int doubled;

    private static bool HasVideo =>
        !GameSetting.isDoubleCoin
        && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN
        && VideoOffer.DoubleWin.IsOpen;

    private Node Buttons()
    {
        var row = new Row { Y = -122, Gap = 18 };
        if (result.Food > 0 && HasVideo)
        {
            btnAdsX2Coin = new TextButton($"+{result.Food}", "yellow", 216, 100, WatchAdsGamewin, "ui/video");
            row.Children.Add(btnAdsX2Coin);
            GameSetting.ShowHandButton = false;
        }
        btnTaptpContinue = new TextButton(Texts.Of("Win/Continue"), "green", 320, 100, btnGameWin) { Zoom = 0 };
        btnTaptpContinue.Add(new HandController());
        row.Children.Add(btnTaptpContinue);
        return row;
    }

    public void WatchAdsGamewin() => VideoOffer.DoubleWin.Watch(_ => RewardAds());

    private void RewardAds()
    {
        // Also when the player has gone on meanwhile: what was watched is paid, once.
        if (btnAdsX2Coin is not { IsEnabled: true } button) return;
        button.IsEnabled = false;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("Gamewin_Ads", "Win level", "win level", result.Food);
        doubled = result.Food;
        MyFirebaseTracking.TrackAdsDoubleCoin();
        if (IsDestroyed || CancelShow) return;
        OnItsWay.Add(Node, (REWARD_TYPE.Coins, result.Food));
        button.IsActive = false;
        Count(CurrentCountCoin + result.Food);
        coins.PunchScale(new Vector2(1.2f), 0.4f);
    }
}
