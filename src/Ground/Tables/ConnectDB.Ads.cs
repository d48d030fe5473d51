namespace Zestova.Game.Tables;

/// <summary>Videos and ads: where they are offered, how often, and what they pay.</summary>
public static partial class ConnectDB
{
    internal static TableFreeBoostAds FreeBoostAds { get => field ??= new(); private set; }

    /// <summary>
    /// The rules of a free video (<c>VideoOffer</c>): 1 more customers, 2 more time, 3 second chance, 4 coins for an upgrade,
    /// 5 free coins, 6 double coins, 7 a life, 8 a card, 9 gems, 10 cupcakes. Whoever has bought something has a table of his own.
    /// </summary>
    public static TableFreeBoostAds FreeVideo(int id) =>
        (DataManager.m_DataCurrency.TotalPurchases > 0 ? Table.FreeBoostAdsIAP : GameSetting.CountryAds ? Table.FreeBoostAdsCountry : Table.FreeBoostAds)[id];

    /// <summary>Loads what the map's next video pays; after the last row it stays at that.</summary>
    public static void LoadRewardWatchAdsRate()
    {
        var rows = Table.RewardWatchVideo.Value;
        var row = rows.GetValueOrDefault(GameSetting.WatchAds + 1) ?? rows[rows.Keys.Max()];
        (GameSetting.CoinADS, GameSetting.GemADS, GameSetting.PercentGemAds) = (row.Coins, row.Gems, row.percent1);
    }

    public static void LoadMaxAds()
    {
        var row = Table.Ads.Load();
        (GameSetting.MaxWatchAds, GameSetting.BtnAdsMap) = (row.VideoAds, row.BtnAdsmap);
        (GameSetting.RewardAdsMapMin, GameSetting.RewardAdsMapMax) = (row.Reward_BtnAdsmap_min, row.Reward_BtnAdsmap_max);
    }

    public static void LoadRateAds()
    {
        var row = Table.RateAds.Load();
        (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.State_AdsWin, GameSetting.Ads_On) = (row.Rate_Num, row.Ads_Num, row.Ads_Gamewin, row.Ads_On);
        (GameSetting.SP_Num, GameSetting.SP_On, GameSetting.TimeCallAds) = (row.SP_Num, row.SP_On, row.TimeLoadAds);
    }

    public static void LoadShowSPRest()
    {
        static int Status(int restaurant) => Table.SPRest[restaurant].Status;
        (GameSetting.SP_Res1, GameSetting.SP_Res2, GameSetting.SP_Res3) = (Status(1), Status(2), Status(3));
        (GameSetting.SP_Res4, GameSetting.SP_Res5, GameSetting.SP_Res6) = (Status(4), Status(5), Status(6));
        (GameSetting.SP_Res7, GameSetting.SP_Res8, GameSetting.SP_Res9) = (Status(7), Status(8), Status(9));
    }

    public static void LoadDataCustomverAds()
    {
        var (gift, chance) = (Table.CustomerAds[1], Table.CustomerAds[2]);
        (GameSetting.Customerads_coins, GameSetting.Customerads_gems, GameSetting.Customerads_HeartIntinifi) = (gift.Coins, gift.Gems, gift.HeartIntinifi);
        (GameSetting.Customerads_Boost10, GameSetting.Customerads_Boost1, GameSetting.Customerads_Boost11) = (gift.Candy, gift.NoBurnt, gift.EasyCombo);
        (GameSetting.Customerads_Boost3, GameSetting.Customerads_Boost26, GameSetting.Customerads_Boost5) = (gift.X2Coins, gift.HelpingHand, gift.Patience);
        (GameSetting.Customerads_Boost6, GameSetting.Customerads_Boost7, GameSetting.Customerads_Boost8) = (gift.FastCook, gift.NMT, gift.NMC);
        GameSetting.Customerads_Num = gift.State;
        (GameSetting.Per_customerAds_coins, GameSetting.Per_customerAds_gem, GameSetting.Per_customerAds_heartIntinifi) = (chance.Coins, chance.Gems, chance.HeartIntinifi);
        (GameSetting.Per_customerAds_boost10, GameSetting.Per_customerAds_boost1, GameSetting.Per_customerAds_boost11) = (chance.Candy, chance.NoBurnt, chance.EasyCombo);
        (GameSetting.Per_customerAds_boost3, GameSetting.Per_customerAds_boost26, GameSetting.Per_customerAds_boost5) = (chance.X2Coins, chance.HelpingHand, chance.Patience);
        (GameSetting.Per_customerAds_boost6, GameSetting.Per_customerAds_boost7, GameSetting.Per_customerAds_boost8) = (chance.FastCook, chance.NMT, chance.NMC);
        GameSetting.Per_customerAds_state = chance.State;
    }

    public static void LoadDataPlayWithAds()
    {
        var row = Table.RemotePlayWithAds.Load();
        (GameSetting.PlayWithAds_State, GameSetting.PlayWithAds_MaxAds) = (row.State, row.MaxAds);
        (GameSetting.PlayWithAds_NormalLevel, GameSetting.PlayWithAds_HarldLevel, GameSetting.PlayWithAds_SuperHardLevel) = (row.NormalLevel, row.HarldLevel, row.SuperHardLevel);
    }

    public static void LoadRemotPlayWithAds()
    {
        var row = Table.RemoteRandomBoost.Load();
        (GameSetting.RemoteWithAds_TimeCountdown, GameSetting.RemoteWithAds_TimeBoost) = (row.TimeCountdown, row.TimeBoost);
        (GameSetting.RemoteWithAds_HelpingHand, GameSetting.RemoteWithAds_FastCooking, GameSetting.RemoteWithAds_SuperCooker) = (row.HelpingHand, row.FastCooking, row.SuperCooker);
    }

    /// <summary>Takes over what an experiment says about ads between screens; without one the game's own limit holds.</summary>
    public static void LoadABTest()
    {
        if (RealConfigADS.RemoteLevelABtest > 0) GameSetting.AB_Test_Lv_Ads = RealConfigADS.RemoteLevelABtest;
    }
}
