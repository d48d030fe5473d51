namespace Zestova.Game.Tutorials;

/// <summary>The tutorials of features, as the table "MoreTutorialGP" names them.</summary>
public enum TypeMoreTutorial
{
    NONE, TutorialBurn, TutorialTips, TutorialMaxCombo, TutorialCondition, TutorialNeedMoreTime, TutorialNeedMoreCus, TutorialLevel2,
    TutorialInfinityHeart, TutorialShop, TutorialUpgrade, TutorialCupcake, TutorialBoot3, TutorialBootPatience, TutorialReplay, TutorialBoot1,
    TutorialFastCooking, TutorialNSC, TutorialSocial, TutorialAskHeartSocial, TutorialDecorate, TutorialDailyTask, TutorialNewCoin, TutorialBoot11,
    TutorialBoot4, TutorialDailyWeeklyGift, TutorialLevel11, TutorialSSP, TutorialBoot26, TutorialPlayWithAds, TutorialPopupAds, TutorialUpgradeDone,
}
