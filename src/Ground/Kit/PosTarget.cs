namespace Zestova.Game.Kit;

/// <summary>
/// Everything that tutorials point at, numbered as in the tables: from 1 the places for dishes, from 7 the guests at the bar, from 11 pans
/// and other stations of the kitchen (as in <c>TypeMovePos</c>), then buttons and levels (see <see cref="TutorialTarget"/>).
/// </summary>
public enum PosTarget
{
    NONE, STORAGE1, STORAGE2, STORAGE3, STORAGE4, STORAGE5, STORAGE6, BAR1, BAR2, BAR3, BAR4, PAN1, PAN2, PAN3, PAN4, PAN5, PAN6, POINT1, POINT2, POINT3,
    POINT4, POINT5, POINT6, POINT7, POINT8, POINT9, POINT10, POINT11, POINT12, POINT13, POINT14, POINT15, POINT16, POINT17, POINT18, POINT19, POINT20,
    RECYCLE, SNACK, BANHKEM1, SOUP, TRAYSOUP, COFFEE1, COFFEE2, COFFEE3, CONCHAS, MACHINECONCHAS, SAUSAGE, PAYMENT, COCNUOC, modeTopBar, typeTopBar,
    coditionTopbar, ComboTopbar, coinTips, timeWait, cupCakeGamePlay, comboMax, ButtonNeedMore, TxtCoinTopBar, Level2, Level4, ButtonPlay, TextHeart,
    TextTimeHeart, ButtonShop, ButtonBoot, ButtonBuyBoot, ButtonTapGem, ButtonUpgradeLS, ItemUpgrade, ClickUpgrade, LevelCupcake, LevelX2, LevelPatience,
    ButtonDecorate, BoostX2, cusPatience, btnPatience, LevelReplay, LevelFastCooking, LevelNofire, BoostNofire, BoostFastCooking, LevelBootDouble,
    BoostDouble, ButtonNSC, tabCarrot, ButtonCloseUpgrade, ButtonSocial, BtnJoinTeam, BtnRankSocial, btnTopPlayers, btnAskHeartSocial, btnMissionDecorate,
    btnDoItMission, btnChoose, btnBackMapDecorate, FirstMission, GiftDaily1, imgCoinTopbar, btnExchangeCoin, LevelBoost4, LevelBoost11, LevelBoost12,
    Boost11, Boost12, Boost4, weeklyGift, dailyGift, btnDaily, freeSSP, lockSSP, QuestionSSP, PanRes1, LevelBoost26, Boost26, combogameWin,
    buttonPlayWithAds, RewardAds, DiamondAvailable, LastGiftPopupAds, ImgOto, HandImgOto, BtnGetNow, HandBtnGetNow, BtnItemDelivered, ItemDelivery,
}
