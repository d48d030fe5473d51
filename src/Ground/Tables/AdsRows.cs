namespace Zestova.Game.Tables;

/// <summary>"FreeBoostAds", "FreeBoostAdsCountry", "FreeBoostAdsIAP": one place that offers a video.</summary>
public sealed class TableFreeBoostAds
{
    /// <summary>Videos a day and in one shift, minutes between two where there is a rest, what one pays.</summary>
    public int ID, Quantity, ShowOneGame, Time, Reward;

    /// <summary>1 where the offer is made, by restaurant.</summary>
    public int Res1, Res2, Res3, Res4, Res5, Res6, Res7, Res8, Res9;

    public int[] OnOff => [Res1, Res2, Res3, Res4, Res5, Res6, Res7, Res8, Res9];

    /// <summary>Whether it is offered in a restaurant; 0 is outside of all.</summary>
    public bool IsOnIn(int restaurant) => restaurant == 0 || OnOff.ElementAtOrDefault(restaurant - 1) == 1;
}

/// <summary>"RewardWatchVideo": what the map's next video pays.</summary>
public sealed class TableRewardVideo
{
    public int ID, Coins, Gems, percent1;
}

/// <summary>"SmallGift": what the map's small gift may hold, coins or gems, and in how many of a hundred.</summary>
public sealed class TableSmallGift
{
    public int ID, Percent, Coins, Gems;
}

/// <summary>"Ads".</summary>
public sealed class TableAds
{
    public int ID, VideoAds, BtnAdsmap, Reward_BtnAdsmap_min, Reward_BtnAdsmap_max;
}

/// <summary>"RateAds".</summary>
public sealed class TableRateAds
{
    public int ID, StateRate, Rate_Num, Ads_Num, Ads_On, Ads_Gamewin, Ads_Gamepause, AdsPause, SP_Num, SP_On;
    public float TimeLoadAds;
}

/// <summary>"SPRest".</summary>
public sealed class TableSPRest
{
    public int ID;
    public string Name = "";
    public int Status;
}

/// <summary>"CustomerAds": row 1 amounts, row 2 their chances. Here "NMT" is More Guests and "NMC" Extra Time: elsewhere it is the other way round.</summary>
public sealed class TableCustomerAds
{
    public int ID, Coins, Gems, HeartIntinifi, Candy, NoBurnt, EasyCombo, X2Coins, HelpingHand, Patience, FastCook, NMT, NMC;

    /// <summary>In row 1 how many shifts lie between two visits of such a guest, in row 2 1 while there are any.</summary>
    public int State;
}

/// <summary>"RemotePlayWithAds".</summary>
public sealed class TablePlayWithAds
{
    public int ID, State, NormalLevel, HarldLevel, SuperHardLevel, MaxAds;
}

/// <summary>"RemoteRandomBoost": the booster of a replay with a video.</summary>
public sealed class RemoteRadomBoost
{
    public int ID, TimeCountdown, TimeBoost, HelpingHand, FastCooking, SuperCooker;
}

/// <summary>"RewardAdsMap".</summary>
public sealed class ItemRewardAdsMap
{
    public int ID;
    public string Type = "";
    public int NumStep;
    public string LstIDReward = "", LstNumReward = "";
    public int TimeRest;
}

/// <summary>"RemoteAdsInter".</summary>
public sealed class ItemAdsInter
{
    public int ID;
    public string Type = "";
    public int LevelUnlock, CountWin, CountLose, CountPause, NumAds, Delayshow, DelayshowWinLose, DelayshowPause;
}

/// <summary>"TypeUser".</summary>
public sealed class ItemTypeUser
{
    public int ID;
    public string Type = "";
    public int Keys, Price;
}

/// <summary>"RemoteAdsReward": which places offer a video. Nothing in the game asks: "FreeBoostAds" decides.</summary>
public sealed class ItemRemoteAdsReward
{
    public int ID;
    public string Type = "";
    public int MoreCoins, Heart, PopupBoost, MoreGems, X2Win, X2DailyBonus, X2Gem, ExchanceCoin, DailyTaskChange, SpinWhell;
    public int DecorateReward, ChangeDecor, Card, NoadsInter, DailyWeekly, X2SpeedUpgrade, DelayShow;
}

/// <summary>"UnlockButton".</summary>
public sealed class UnlockButton
{
    public int ID, Open_Button_AdsMap, Open_Button_AdsBalloon, StarterKit;
}

/// <summary>"AdsDecoMission".</summary>
public sealed class AdsDecoMission
{
    public int ID { get; set; }
    public int NumAds { get; set; }
    public int Type1 { get; set; }
    public int NumType1 { get; set; }
    public int Type2 { get; set; }
    public int NumType2 { get; set; }
    public int Type3 { get; set; }
    public int NumType3 { get; set; }
    public int TimeDelay { get; set; }

    public Prize[] Prizes => Prize.List([(int)REWARD_TYPE.Coins, (int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny], [NumType1, NumType2, NumType3]);
}
