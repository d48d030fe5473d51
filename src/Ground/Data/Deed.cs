namespace Zestova.Game.Data;

/// <summary>What players do that daily tasks can ask for. The numbers are those of the tasks in the table "DailyTask".</summary>
public enum Deed
{
    UseDifferentBoosters = 1,
    UseDeepBreath = 2,
    UseDoubleCoins = 3,
    GiveCupcake = 4,
    SpendCoinsOnUpgrades = 5,
    BuyUpgrade = 6,
    SpendGems = 7,
    WinWithoutBurning = 8,
    WatchGiftVideo = 9,
    SpinWheel = 11,
    WinFromSpinOrVideo = 12,
    MakeGuestHappy = 13,
    ServeDish = 14,
    WinCard = 16,
    WinKey = 18,
    WinLevel = 19,
    GetGems = 20,
    EarnTips = 21,
    CollectLikes = 22,
    LoseLife = 23,
    KeepGuestWaiting = 24,
    ReachLongestCombo = 26,
    WinThirdStar = 27,
    BuildDecoration = 29,
    OpenRestaurant = 31,
    OpenPlace = 32,
}
