namespace Zestova.Game.Tables;

/// <summary>"Upgrade" + restaurant: a kitchen item at one upgrade level.</summary>
public sealed class TableUpgrade
{
    public int RanK;

    /// <summary>Seconds to cook, places on a holder, or the price of a food.</summary>
    public int Index;

    /// <summary>Coins and gems to reach this level.</summary>
    public int Price, Price2;

    public int levelUnlock;

    /// <summary>What it was called when it came. Players' marks know it by that name, so it stays, whatever the texts call it today.</summary>
    public string NameItem = "";

    /// <summary>The smallest above 0 is recommended next.</summary>
    public int Recomment;

    public float TimeBurn;

    /// <summary>Cups of a machine, pieces that it makes, pans side by side; 0 where another item's plates say how many.</summary>
    public int Slot;

    public int Type;

    /// <summary>Seconds until the level is delivered; 0 at once.</summary>
    public int TimeWait;

    public int GemSpeed;

    /// <summary>Above 0: a video shortens the wait.</summary>
    public int Double_Speed_ad;
}

/// <summary>"Revert_Upgrade": what hurries a delivery along.</summary>
public sealed class RevertUpgrade : ICheckedRow
{
    public int ID;

    /// <summary>Seconds of waiting that a gem buys.</summary>
    public int Revert_Time_Gem;

    /// <summary>What is left may be skipped by a video when it is at most this many seconds.</summary>
    public int Revet_Time_Ads;

    public bool IsOfUse => Revert_Time_Gem > 0;
}

/// <summary>"GemRestConvert": coins that a gem stands in for.</summary>
public sealed class TableConvertGem : ICheckedRow
{
    public int Rest, Value;

    public bool IsOfUse => Value > 0;
}

/// <summary>"AdsIntertitialReward": only the coins of the upgrade screen's video are used.</summary>
public sealed class TableRewardIntertitialAds
{
    public int UpgradeAdsCount, UpgradeCoin, UpgradeGem, WinAdsCount, LoseRetryAdsCount, LoseCloseAdsCount, OnAdsUpgrade, OnAdsWin, OnAdsLose;
}
