using System.Globalization;
using System.Runtime.CompilerServices;

namespace Zestova.Game.Data;

/// <summary>Rows of the content tables by their own names, and short names for what many screens do.</summary>
public static partial class GameSetting
{
    /// <summary>Whether the chosen tier is the one that gives the level's key.</summary>
    public static bool isAddKey => Tier_Level == ConnectDB.GetKeyLevel(Num_Levels, IDWorldMap);

    /// <summary>Whether the chosen tier is the one that gives the level's card.</summary>
    public static bool isAddCard => Tier_Level == ConnectDB.GetCardLevel(Num_Levels, IDWorldMap);

    /// <inheritdoc cref="_priceDictionary"/>
    public static Dictionary<string, float> priceDictionary => _priceDictionary;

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

    // 1 where a language is offered.
    public static int Language_English => Offered();
    public static int Language_Vietnamese => Offered();
    public static int Language_French => Offered();
    public static int Language_Japanese => Offered();
    public static int Language_German => Offered();
    public static int Language_Spanish => Offered();
    public static int Language_Italian => Offered();
    public static int Language_Korean => Offered();
    public static int Language_Russian => Offered();
    public static int Language_Thai => Offered();
    public static int Language_Chinese => Offered();
    public static int Language_Indonesian => Offered();

    /// <summary>A level's number for statistics.</summary>
    public static string GetLevelTrackingFormat(int level) => level.ToString(CultureInfo.InvariantCulture);

    /// <summary>Whether a text has nothing but digits.</summary>
    public static bool IsNumber(string text) => text.All(char.IsAsciiDigit);

    /// <summary>Shows a product's price, or another text while the store hasn't told it.</summary>
    public static void setIAPPriceText(Label label, string id, string other) => label.Text = localPriceDictionary.GetValueOrDefault(id, other);

    /// <summary>Shows the coin of the current world.</summary>
    public static void ChangeUICoin(Picture imgCoin) => imgCoin.Source = CoinPicture.Icon;

    public static void showNoInternetPopup() => UIController.Instance.InitUINoInternetEvent();

    private static int Offered([CallerMemberName] string name = "") => Languages.GetValueOrDefault(name[(name.IndexOf('_', StringComparison.Ordinal) + 1)..]);
}
