namespace Zestova.Game.Shell;

/// <summary>Which popup it is: other features find an open one by this name.</summary>
public enum NamePopups
{
    Setting, Language, WatchVideo, Heart, OpenDecoInfo, MiniTopbar, Upgrade, NameUser, Fashion, UIWarningHandle, ConvertCoinToGem, UIAchievement,
    LimitedOffer, HelperPack, WelcomePack, SuperWelcomePack, GroupRewardIAP, UIGiftCodeHandle, RewardFB, loadingOut, DailyBonus_IAPShopSmall,
    SpinWheel, CustomerAds, FindKey, UnlockLevel, UICupcakePupup, WorldMap, Tutkey, IAPStarterKit, UnlockNewWorld, DeletePrefs, Tutcard,
    UIPopupLoginFB, MyFriends, UIMailbox, UISocial, UIProfile, AchievementNotice, ParentAchieItems, ShopController, ParentEffect, ProcessLoading,
    MissionComplete, MoreTicket, Mission, DecoPanel, PiggyBankManage, EventPage, EventLeaderboard, EventRewardPopup, EventReviewReward,
    EventLevelPlay, PopupTutPiggy, EventIntro, PopupIAPAds, ShopAI, EventTutContent, NewRestaurant, UINoInternetEvent, DailyBonus, PopupTutBonusLevel,
    TutorialReplayPopup, RewardIAP2020, BoxReward2020, UiPurchaseFail, LevelScreen, FullStar, Nojob, MegaPack, DailyTask, Help, LoadingBlack,
    FreeCoins, MissionNew, SelectOption, ReviewRewardMSB, PopupError, PopupUnlockSocial, Backpack, CongratDecorate, ComingSoon, MysteryGift,
    RewardedInterstitialAds, RewaredInterAdsError, FirstPurchaseController, DownLoadBundleMap, ExchanceCoinShop, ErrorChance, DownLoadBundleDecorate,
    ChooseDecorate, DownloadBundleRestaurant, NoticeErrorChooseData, WhatNew, WelcomeBack, SeasonPassControl, RewardPopupSSP, BoxRewardSSP,
    DontGiveUp, ChangeProfile, MerryChristMas,
}
