namespace Zestova.Game.Data;

/// <summary>Rows of the content tables by their own names, and short names for what many screens do.</summary>
public static partial class GameSetting
{
    // The free video that was asked for with LoadFreeBoostAdsData.
    public static int FreeBoostAdsQuantity => ConnectDB.FreeBoostAds.Quantity;
    public static int FreeBoostAdsReward => ConnectDB.FreeBoostAds.Reward;
    public static int AdsShowOneGame => ConnectDB.FreeBoostAds.ShowOneGame;
    public static int[] FreeBoostAdsOnOff => ConnectDB.FreeBoostAds.OnOff;

    // Videos that have a row of their own.
    public static int CusRewardNMC => ConnectDB.FreeVideo(1).Reward;
    public static int TimeRewardNMT => ConnectDB.FreeVideo(2).Reward;
    public static int AdsFreeCoinsQuantity => ConnectDB.FreeVideo(5).Quantity;
    public static int AdsFreeCoinsTime => ConnectDB.FreeVideo(5).Time;
    public static int AdsGameWins => ConnectDB.FreeVideo(6).Quantity;
    public static int AdsGamewinTime => ConnectDB.FreeVideo(6).Time;
    public static int AdsHeartQuantity => ConnectDB.FreeVideo(7).Quantity;
    public static int AdsHeartTime => ConnectDB.FreeVideo(7).Time;
    public static int AdsCardQuantity => ConnectDB.FreeVideo(8).Quantity;
    public static int AdsCardTime => ConnectDB.FreeVideo(8).Time;
    public static int RewardAdsCard => ConnectDB.FreeVideo(8).Reward;
    public static int IAPAds_State => ConnectDB.FreeVideo(9).Quantity;
    public static int IAPAds_Gem => ConnectDB.FreeVideo(9).Reward;
    public static int RewardCandy => ConnectDB.FreeVideo(10).Reward;

    // What the complete world pays that was asked for last.
    public static int World_RewardCoin => ConnectDB._currentWorld.Coin;
    public static int World_RewardGem => ConnectDB._currentWorld.Gem;
    public static int World_RewardHeart => ConnectDB._currentWorld.Heart;
    public static int World_RewardBoost1 => ConnectDB._currentWorld.Boost1;
    public static int World_RewardBoost2 => ConnectDB._currentWorld.Boost2;
    public static int World_RewardBoost3 => ConnectDB._currentWorld.Boost3;

    /// <summary>Whether a text has nothing but digits.</summary>
    public static bool IsNumber(string text) => text.All(char.IsAsciiDigit);

    /// <summary>Shows the coin of the current world.</summary>
    public static void ChangeUICoin(Picture imgCoin) => imgCoin.Source = CoinPicture.Icon;

    public static void showNoInternetPopup() => UIController.Instance.InitUINoInternetEvent();
}
