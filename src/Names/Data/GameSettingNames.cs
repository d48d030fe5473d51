using System.Globalization;
using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Data;

/// <summary>What the game asks tables, lists and other classes for. Ads, boosters, offers and upgrade levels have files of their own.</summary>
public static partial class GameSettingNames
{
    private static void SetHum(float volume)
    {
        foreach (var source in App.Stage.Root.FindAll<SoundSource>().Where(static source => source is { Group: Audio.Sounds, Clip: not "" }))
        {
            source.Volume = volume;
        }
    }

    private static readonly (Vector2 Scale, float Seconds)[] pop = [(new(1.05f), 0.08f), (new(0.99f), 0.08f), (new(1.025f), 0.08f)];

    private static int Offered(string language) => Languages.GetValueOrDefault(language);

    extension(GameSetting)
    {
        // What the complete world pays that was asked for last.
        public static int World_RewardCoin => ConnectDB._currentWorld.Coin;
        public static int World_RewardGem => ConnectDB._currentWorld.Gem;
        public static int World_RewardHeart => ConnectDB._currentWorld.Heart;
        public static int World_RewardBoost1 => ConnectDB._currentWorld.Boost1;
        public static int World_RewardBoost2 => ConnectDB._currentWorld.Boost2;
        public static int World_RewardBoost3 => ConnectDB._currentWorld.Boost3;

        // The login bonus of each of the seven days.
        public static int[] CoinDaily => [.. Enumerable.Range(1, 7).Select(static day => Table.DailyBonus[day].Coins)];
        public static int[] GemDaily => [.. Enumerable.Range(1, 7).Select(static day => Table.DailyBonus[day].Gems)];

        // For a restaurant with all its stars; what the parcels hold; for the first social login; and the price of a team, and how many it holds.
        public static ref int HeartFullStar => ref Table.RewardAllStar.Value.Heart_intiny;
        public static ref int GemFullStar => ref Table.RewardAllStar.Value.Gem;
        public static ref int CupCakeFullStar => ref Table.RewardAllStar.Value.Cupcake;
        public static ref int BoostFullStar => ref Table.RewardAllStar.Value.DoubleCoin;
        public static List<GiftboxLandmarkData> _GiftboxLandmarkData => Table.GiftboxLandmark.Value;
        public static ref int FB_RewardGem => ref Table.FBLogin.Value.RewardGem;
        public static ref int FB_RewardHeart => ref Table.FBLogin.Value.RewardHeart;
        public static ref int _gemCreateTeam => ref Table.CreateTeam.Value.GemCreate;
        public static ref int _maxMember => ref Table.CreateTeam.Value.Member;

        // Thanks for an update, and what combos pay.
        public static ref int coinThanks => ref Table.ThanksUpdate.Value.CoinReward;
        public static ref int gemThanks => ref Table.ThanksUpdate.Value.GemReward;
        public static ref int heartThanks => ref Table.ThanksUpdate.Value.HeartReward;
        public static ref int CoinCombo3 => ref Table.CoinCombo.Value.Combo3;
        public static ref int CoinCombo4 => ref Table.CoinCombo.Value.Combo4;
        public static ref int CoinCombo5 => ref Table.CoinCombo.Value.Combo5;
        public static ref int CoinCombo6 => ref Table.CoinCombo.Value.Combo6;
        public static ref int CoinCombo7 => ref Table.CoinCombo.Value.Combo7;
        public static ref int CoinCombo8 => ref Table.CoinCombo.Value.Combo8;

        // The player's switches.
        public static bool isEnableMusic => AudioManage.isPlayMusic;
        public static bool isEnableSound => AudioManage.isPlaySound;

        /// <summary>Silences what hums in a kitchen, or lets it be heard again. In a shift it waits with the food by itself.</summary>
        public static void StopSoundClock() => SetHum(0);
        public static void PlaySoundClock() => SetHum(1);

        /// <summary>Whether a text has nothing but digits.</summary>
        public static bool IsNumber(string text) => text.All(char.IsAsciiDigit);

        /// <summary>Shows the coin of the current world.</summary>
        public static void ChangeUICoin(Picture imgCoin) => imgCoin.Source = CoinPicture.Icon;

        public static void showNoInternetPopup() => UIController.Instance.InitUINoInternetEvent();

        /// <summary>A level's number for statistics.</summary>
        public static string GetLevelTrackingFormat(int level) => level.ToString(CultureInfo.InvariantCulture);

        // What has happened that a level can forbid.
        public static ref bool isHungry => ref BrokenRules[Goals.NobodyLeaves];
        public static ref bool isItemFire => ref BrokenRules[Goals.NoBurning];
        public static ref bool isItemRecebin => ref BrokenRules[Goals.NoBin];

        // The current world's levels, and those of the worlds before it.
        public static int maxLevelWorld => GameWorld.Now.Levels;
        public static int MaxlevelPass() => GameWorld.Now.LevelsBefore;

        // The map and the level screen.
        public static ref int idLevelEffectGroup => ref Values.idLevelEffectGroup;

        public static ref bool isEffectKeyCard => ref Values.isEffectKeyCard;

        /// <summary>How the level screen marks its tags. The game never asks.</summary>
        public static ref int ShowTagSelectLevel => ref Values.ShowTagSelectLevel;

        /// <summary>The chosen level, as its screen and the lesson about playing again call it.</summary>
        public static ref int NumLastLevelShow => ref Num_Levels;
        public static ref int NumLevelClick => ref Num_Levels;

        public static ref bool isUnlockAll => ref Values.isUnlockAll;

        // Switches and counters that outlast the program.
        public static bool isNewUser { get => PlayerPrefsX.GetBool(PlayerPrefKey.newUser_2); set => PlayerPrefsX.SetBool(PlayerPrefKey.newUser_2, value); }

        public static int WatchAds_BtnMap
        {
            get => DataUtils.GetInt(PlayerPrefKey.WatchAds_BtnMap);
            set => DataUtils.SetInt(PlayerPrefKey.WatchAds_BtnMap, value);
        }

        public static int Count_Ads { get => DataUtils.GetInt(PlayerPrefKey.Count_ads); set => DataUtils.SetInt(PlayerPrefKey.Count_ads, value); }

        /// <summary>Starts the day's videos for gems anew when it was last called on another day.</summary>
        public static void CheckCurrentDay()
        {
            if (DaysSince(DataUtils.GetString(PlayerPrefKey.CurentDay)) == 0) return;
            if (DataUtils.HasKey(PlayerPrefKey.CurentDay)) DataUtils.SetInt(PlayerPrefKey.Num_IAPAds, 0);
            DataUtils.SetString(PlayerPrefKey.CurentDay, ConvertTimeToString(App.Clock.Now));
        }

        // Ads, and videos on the map.
        public static ref int typeRewardAds => ref Values.typeRewardAds;
        public static ref int rewardAdsGem1 => ref Values.rewardAdsGem1;
        public static ref int rewardAdsGem2 => ref Values.rewardAdsGem2;
        public static ref int rewardAdsGem3 => ref Values.rewardAdsGem3;
        public static ref int rewardAdsCoin1 => ref Values.rewardAdsCoin1;
        public static ref int rewardAdsCoin2 => ref Values.rewardAdsCoin2;
        public static ref int raterewardAds1 => ref Values.raterewardAds1;
        public static ref int Customerads_State => ref Values.Customerads_State;

        // The level of the first world from which a feature shows.
        public static int LEVEL_UNLOCK_MAIL => 1;
        public static int LEVEL_UNLOCK_RATE => 0;
        public static int LEVEL_UNLOCK_WORLD_MAP => 1;

        /// <summary>For an upgrade screen that opens by itself: the game has none.</summary>
        public static int LEVEL_AUTOSHOW_UPGRADE => 11;

        // Friends.
        public static ref List<string> lstfbidRequest => ref Values.lstfbidRequest;
        public static ref List<string> LstIDSendHeart => ref Values.LstIDSendHeart;
        public static ref List<string> LstIDRequestSendHeart => ref Values.LstIDRequestSendHeart;
        public static ref List<string> LstIDFriends => ref Values.LstIDFriends;
        public static ref List<string> LstNameFriends => ref Values.LstNameFriends;

        /// <summary>A short pop.</summary>
        public static void ScaleFood(Node food)
        {
            var size = food.Scale;
            Scale(food, [.. pop.Select(step => (step.Scale * size, step.Seconds)), (size, 0.08f)], null);
        }

        public static ref bool USERICHTEXT => ref Values.USERICHTEXT;

        // 1 where a language is offered.
        public static int Language_English => Offered("English");
        public static int Language_Vietnamese => Offered("Vietnamese");
        public static int Language_French => Offered("French");
        public static int Language_Japanese => Offered("Japanese");
        public static int Language_German => Offered("German");
        public static int Language_Spanish => Offered("Spanish");
        public static int Language_Italian => Offered("Italian");
        public static int Language_Korean => Offered("Korean");
        public static int Language_Russian => Offered("Russian");
        public static int Language_Thai => Offered("Thai");
        public static int Language_Chinese => Offered("Chinese");
        public static int Language_Indonesian => Offered("Indonesian");

        // The level from which each food of the restaurant is served.
        public static ref int UnlockFood1 => ref UnlockFood[1];
        public static ref int UnlockFood2 => ref UnlockFood[2];
        public static ref int UnlockFood3 => ref UnlockFood[3];
        public static ref int UnlockFood4 => ref UnlockFood[4];
        public static ref int UnlockFood5 => ref UnlockFood[5];
        public static ref int UnlockFood6 => ref UnlockFood[6];
        public static ref int UnlockFood7 => ref UnlockFood[7];
        public static ref int UnlockFood8 => ref UnlockFood[8];
        public static ref int UnlockFood9 => ref UnlockFood[9];
        public static ref int UnlockFood10 => ref UnlockFood[10];
        public static ref int UnlockFood11 => ref UnlockFood[11];
        public static ref int UnlockFood12 => ref UnlockFood[12];
        public static ref int UnlockFood13 => ref UnlockFood[13];
        public static ref int UnlockFood14 => ref UnlockFood[14];
        public static ref int UnlockFood15 => ref UnlockFood[15];
        public static ref int UnlockFood16 => ref UnlockFood[16];
        public static ref int UnlockFood17 => ref UnlockFood[17];
        public static ref int UnlockFood18 => ref UnlockFood[18];
        public static ref int UnlockFood19 => ref UnlockFood[19];
    }

    /// <summary>What the game has no use for. It stays as it is when the game starts anew.</summary>
    private static class Values
    {
        public static bool isEffectKeyCard, isUnlockAll, isAdsStaterPack, USERICHTEXT = true;

        public static int idLevelEffectGroup, ShowTagSelectLevel = 2, HP_TypeBoost, GemPiggy,
            typeRewardAds, rewardAdsGem1, rewardAdsGem2, rewardAdsGem3, rewardAdsCoin1, rewardAdsCoin2, raterewardAds1, Customerads_State;

        public static List<string> lstfbidRequest = [], LstIDSendHeart = [], LstIDRequestSendHeart = [], LstIDFriends = [], LstNameFriends = [],
            LstUsingBoost = [];
    }
}
