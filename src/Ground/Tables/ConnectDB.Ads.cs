namespace Zestova.Game.Tables;

/// <summary>Videos and ads: where they are offered, how often, and what they pay.</summary>
public static partial class ConnectDB
{
    /// <summary>
    /// The rules of a free video (<c>VideoOffer</c>): 1 more customers, 2 more time, 3 second chance, 4 coins for an upgrade,
    /// 5 free coins, 6 double coins, 7 a life, 8 a card, 9 gems, 10 cupcakes. Whoever has bought something has a table of his own.
    /// </summary>
    public static TableFreeBoostAds FreeVideo(int id) =>
        (DataManager.m_DataCurrency.TotalPurchases > 0 ? Table.FreeBoostAdsIAP : GameSetting.CountryAds ? Table.FreeBoostAdsCountry : Table.FreeBoostAds)[id];

    /// <summary>What the map's next video pays; after the last row it stays at that.</summary>
    public static TableRewardVideo MapVideo
    {
        get
        {
            var rows = Table.RewardWatchVideo.Value;
            return rows.GetValueOrDefault(GameSetting.WatchAds + 1) ?? rows[rows.Keys.Max()];
        }
    }

    public static void LoadRateAds()
    {
        var row = Table.RateAds.Load();
        (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.State_AdsWin, GameSetting.Ads_On) = (row.Rate_Num, row.Ads_Num, row.Ads_Gamewin, row.Ads_On);
        (GameSetting.SP_Num, GameSetting.SP_On, GameSetting.TimeCallAds) = (row.SP_Num, row.SP_On, row.TimeLoadAds);
        MyFirebase.SetAdsAndOffers();
    }

    /// <summary>Takes over what an experiment says about ads between screens; without one the game's own limit holds.</summary>
    public static void LoadABTest()
    {
        if (RealConfigADS.RemoteLevelABtest > 0) GameSetting.AB_Test_Lv_Ads = RealConfigADS.RemoteLevelABtest;
    }
}
