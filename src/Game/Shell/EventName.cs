namespace Zestova.Game.Shell;

/// <summary>
/// What features tell each other about (<see cref="EventDispatcher"/>). Ten values to a group, from 0 on;
/// the value that comes with an event is said where the event is raised.
/// </summary>
public enum EventName
{
    NONE, MoreGemIAP, PassAchievement, ClickBtnMission, ShowMission, ClickBuyHeart, HideCombo, SwitchScene, ClaimMissionItem, ReOpenMissionPop,

    ShowRewardMSB, HidePopbarCard, ShowTopbarCard, ShowLevelScreen, ShowFindKey, ShowCustomerAds, ShowAchievementNotice, ShowHelpPerPack,
    ShowUnlockLevel, ShowTuslevel7,

    ShowTusCupcakeMap, ShowTusDecorate, ShowTusDailybonus, clickbtnMenu, ClickBtnMap, ClickBtnMail, ClickBtnShop, ClickBtnSetting, ClickBtnSpin,
    ClickBtnAchievement,

    ClickBtnBackpack, clickBtnSocial, ClickClaimDailyBonus, ClickBtnCupcake, ClickBtnStarterKit, ClickBtnLogin, ClickBtnShowProfiles, ClickBtnVideo,
    ClickBtnResort, ChangeActiveBtnVideoDeActive,

    ChangeActiveBtnVideo, ChangeTextTimeVideo, ChangeTextNumVideo, ChangeActiveobjectvideo, ChangeTextNumMail, ChangeActiveObjectnumMail,
    ChangeActiveImgNoticeLoggined, ClickBtnPiggyBank, ChangeProgressRes1, ChangeProgressRes2,

    ChangeProgressRes3, ChangeProgressRes4, ChangeProgressRes5, ChangeProgressRes6, ChangeProgressRes7, ChangeProgressRes8, ChangeProgressRes9,
    clickBtnPreviousWorld, clickBtnNextWorld, RunEffectGemPiggyBank,

    UpdateTextGembtnPiggy, ClickBtnEvent, ShowRewardEventPopup, ShowReviewRewardEvent, CloseEventLevelPlay, RunEffectCoinGemWin,
    AutoclaimRewardEventMiss, WinLevel, ShowIntroEvent, ShowTutEvent1,

    ShowEventPage, ShowEventLeaderB, InitCoinTips, ClickBtnGiftEventLD, ShowNumLikeTopbar, SendCoinPriceFood, InitCoinPrice, InitDishDW,
    RunAnimBtnGiftLeaderBEvent, PlusCusEvent,

    ActionCompHideEventReward, ShowTutEvent2, ClickAdsButton, ClickTutCupcakeStep1, CompCoinFoodGamePlay, ClickTutIFStep1, FinishFlyHeart,
    EventSpineBoxReward, FlyLikeGameplay, PlusHeart,

    InitFullStar, ChangeLanguage, UseBoost12Gamepause, ChangeSizeMainCamera, ChangeActiveNoticeMenu, PlusCoin, PlusGem, DestroyPopup,
    ClickItemLockRes, ShowNavi,

    HideNavi, HideCurrentCameraCanvas, ActiveDecorate, animShowbtncloseShop, ActiveWatchAdsTopbarmapCoin, ShowGameWin, PlaySoundOpenFood,
    ClickbtnDoit, ChangeOptionItemDecorate, ChooseOptionItemDecorate,

    BackMap, CompDownBundleDecorate, ShowBupbleGemoption, EventTutDecorate, ChangeActiveNoticeSpin, AnimCoinTopbar, AnimGemTopbar,
    ChangeActiveCoomingSoon, InitButtonAds, ChangeActiveHandNewWorld,

    BuyExchanceShop, UsingBoost11, BlockClickChooseDeco, UpdateQuatinyBoost, UpdateBoostGameLost, TriggerUpgrade, ScaleIcontyleTopbar,
    ScaleIconModeTopbar, ScaleIconConditionTopbar, NoticeFF,

    LoadAdsDone, DestroyHand, ShowHand, ResetIsClick, SetHandError, DestroyHandError, AutoServe, AutoServeStorage, DisableNoAdsIcon, UpdateUI,
}
