using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>What is brought up to date each time the player comes to the map.</summary>
public sealed partial class UIMapHandle
{
    private DateTime today;

    protected override void Started()
    {
        if (Gates.Next(GameSetting.IDWorldMap) is { Keys: 0 } first) Run(OpenFirst(first));
        BeginDay();
        Every(1, WatchDay);
        Achievements.CountProgress();
        Every(1, OfferTimes.Update, first: 0);
        MapEvents.Arrive(this);
        // Also hands out what was paid for just before the game ended.
        IAPControler.Instance.PayMissing();
        Every(1, ShowArrived);
        if (UpdateNotices.IsDue) Run(Thank());
        WelcomeBack.Check();
        // A beginner hears of the first purchase's gift only after a later start.
        if (!GameData.HasReached(FirstPurchaseController.FirstLevel)) DataUtils.SetInt(PlayerPrefKey.OPEN_OFFER, 1);
        After(1, LoadAndShowAds);
        RefreshShowPopup();
    }

    // Not while the loading screen is there: a tap or an Escape that was meant for that would close the thanks unseen.
    private static IEnumerator Thank()
    {
        yield return Wait.Until(static () => !LoadingNew.IsHiding);
        UIController.Instance.InitThankUpdateVersion();
    }

    private void BeginDay()
    {
        today = App.Clock.Now.Date;
        DailyTasks.CheckDay();
        Achievements.CountDay();
    }

    // The map may stay open over midnight, and for days where the computer sleeps: new tasks are drawn, and the day's present comes.
    private void WatchDay()
    {
        if (today == App.Clock.Now.Date) return;
        BeginDay();
        WelcomeBack.Check();
        MapOffers.Begin();
        RefreshShowPopup();
    }
}
