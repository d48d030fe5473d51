using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Data;

/// <summary>What the tables say about ads and videos.</summary>
public static partial class GameSettingNames
{
    extension(GameSetting)
    {
        // The free video that was asked for with LoadFreeBoostAdsData.
        public static int FreeBoostAdsQuantity => ConnectDBNames.FreeBoostAds.Quantity;
        public static int FreeBoostAdsReward => ConnectDBNames.FreeBoostAds.Reward;
        public static int AdsShowOneGame => ConnectDBNames.FreeBoostAds.ShowOneGame;
        public static int[] FreeBoostAdsOnOff => ConnectDBNames.FreeBoostAds.OnOff;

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

        // Ads between screens, by the player's segment, and who belongs to it; the garden's videos.
        public static Dictionary<int, ItemAdsInter> dicAds => Table.RemoteAdsInter.Value;
        public static Dictionary<int, ItemTypeUser> dicTypeUser => Table.TypeUser.Value;
        public static Dictionary<int, ItemRemoteAdsReward> dicRemoteAdsReward => Table.RemoteAdsReward.Value;
        public static List<AdsDecoMission> _AdsDecoMission => Table.AdsDecoMission.Value;

        // Videos on the map: how many a day, and what the next one pays.
        public static ref int MaxWatchAds => ref Table.Ads.Value.VideoAds;
        public static ref int BtnAdsMap => ref Table.Ads.Value.BtnAdsmap;
        public static ref int RewardAdsMapMin => ref Table.Ads.Value.Reward_BtnAdsmap_min;
        public static ref int RewardAdsMapMax => ref Table.Ads.Value.Reward_BtnAdsmap_max;
        public static ref int CoinADS => ref ConnectDB.MapVideo.Coins;
        public static ref int GemADS => ref ConnectDB.MapVideo.Gems;
        public static ref int PercentGemAds => ref ConnectDB.MapVideo.percent1;

        // A guest with a surprise: how many shifts lie between two visits, and what he brings.
        public static ref int Customerads_Num => ref Table.CustomerAds[1].State;
        public static ref int Customerads_coins => ref Table.CustomerAds[1].Coins;
        public static ref int Customerads_gems => ref Table.CustomerAds[1].Gems;
        public static ref int Customerads_HeartIntinifi => ref Table.CustomerAds[1].HeartIntinifi;
        public static ref int Customerads_Boost1 => ref Table.CustomerAds[1].NoBurnt;
        public static ref int Customerads_Boost3 => ref Table.CustomerAds[1].X2Coins;
        public static ref int Customerads_Boost5 => ref Table.CustomerAds[1].Patience;
        public static ref int Customerads_Boost6 => ref Table.CustomerAds[1].FastCook;
        public static ref int Customerads_Boost7 => ref Table.CustomerAds[1].NMT;
        public static ref int Customerads_Boost8 => ref Table.CustomerAds[1].NMC;
        public static ref int Customerads_Boost10 => ref Table.CustomerAds[1].Candy;
        public static ref int Customerads_Boost11 => ref Table.CustomerAds[1].EasyCombo;
        public static ref int Customerads_Boost26 => ref Table.CustomerAds[1].HelpingHand;

        // 1 while there are such guests, and the chances of what they bring.
        public static ref int Per_customerAds_state => ref Table.CustomerAds[2].State;
        public static ref int Per_customerAds_coins => ref Table.CustomerAds[2].Coins;
        public static ref int Per_customerAds_gem => ref Table.CustomerAds[2].Gems;
        public static ref int Per_customerAds_heartIntinifi => ref Table.CustomerAds[2].HeartIntinifi;
        public static ref int Per_customerAds_boost1 => ref Table.CustomerAds[2].NoBurnt;
        public static ref int Per_customerAds_boost3 => ref Table.CustomerAds[2].X2Coins;
        public static ref int Per_customerAds_boost5 => ref Table.CustomerAds[2].Patience;
        public static ref int Per_customerAds_boost6 => ref Table.CustomerAds[2].FastCook;
        public static ref int Per_customerAds_boost7 => ref Table.CustomerAds[2].NMT;
        public static ref int Per_customerAds_boost8 => ref Table.CustomerAds[2].NMC;
        public static ref int Per_customerAds_boost10 => ref Table.CustomerAds[2].Candy;
        public static ref int Per_customerAds_boost11 => ref Table.CustomerAds[2].EasyCombo;
        public static ref int Per_customerAds_boost26 => ref Table.CustomerAds[2].HelpingHand;

        // The video for boosters before a hard level: whether and how often it is offered.
        public static ref int PlayWithAds_State => ref Table.RemotePlayWithAds.Value.State;
        public static ref int PlayWithAds_NormalLevel => ref Table.RemotePlayWithAds.Value.NormalLevel;
        public static ref int PlayWithAds_HarldLevel => ref Table.RemotePlayWithAds.Value.HarldLevel;
        public static ref int PlayWithAds_SuperHardLevel => ref Table.RemotePlayWithAds.Value.SuperHardLevel;
        public static ref int PlayWithAds_MaxAds => ref Table.RemotePlayWithAds.Value.MaxAds;

        // The one for a booster after a loss: how long it is offered, how long the booster works, and the weights of the draw.
        public static ref int RemoteWithAds_TimeCountdown => ref Table.RemoteRandomBoost.Value.TimeCountdown;
        public static ref int RemoteWithAds_TimeBoost => ref Table.RemoteRandomBoost.Value.TimeBoost;
        public static ref int RemoteWithAds_HelpingHand => ref Table.RemoteRandomBoost.Value.HelpingHand;
        public static ref int RemoteWithAds_FastCooking => ref Table.RemoteRandomBoost.Value.FastCooking;
        public static ref int RemoteWithAds_SuperCooker => ref Table.RemoteRandomBoost.Value.SuperCooker;

        // Whether each restaurant shows offers. The game never asks.
        public static ref int SP_Res1 => ref Table.SPRest[1].Status;
        public static ref int SP_Res2 => ref Table.SPRest[2].Status;
        public static ref int SP_Res3 => ref Table.SPRest[3].Status;
        public static ref int SP_Res4 => ref Table.SPRest[4].Status;
        public static ref int SP_Res5 => ref Table.SPRest[5].Status;
        public static ref int SP_Res6 => ref Table.SPRest[6].Status;
        public static ref int SP_Res7 => ref Table.SPRest[7].Status;
        public static ref int SP_Res8 => ref Table.SPRest[8].Status;
        public static ref int SP_Res9 => ref Table.SPRest[9].Status;
    }
}
