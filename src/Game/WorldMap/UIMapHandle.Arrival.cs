using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>What is brought up to date each time the player comes to the map, and what a new group of levels looks like.</summary>
public sealed partial class UIMapHandle
{
    private DateTime today;

    /// <summary>The levels of a new group are dropping in.</summary>
    public bool effectUnlock { get; private set; }

    /// <summary>A restaurant or sight has opened and its popup was closed: unpacks the gift if there is one, then shows the new levels.</summary>
    public void UnpackGift()
    {
        if (Gates.GiftsWaiting > 0) UIController.Instance.InitMysteryGift();
        else EffectUnlock();
    }

    /// <summary>Lets the levels that a gate has opened drop onto the path, one after the other, or after a tap all at once; then the map goes on by itself.</summary>
    public void EffectUnlock()
    {
        if (!effectUnlock) Run(DropLevels());
    }

    protected override void Started()
    {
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

    // Behind the loading screen a tap or an Escape that was meant for that would take it.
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

    private IEnumerator DropLevels()
    {
        var path = ManageLevel.Instance!;
        var hidden = path.Drag_Level.Where(level => !level.IsActive).ToArray();
        effectUnlock = path.imgOvelay.IsActive = true;
        path.IsHurried = false;
        GameSetting.SetlevelKey();
        path.ScrollMap(GameSetting.LevelFindKey + 3);
        yield return 0.4f;
        path.UpdateLevels();
        var fresh = hidden.Where(level => level.IsActive).ToArray();
        foreach (var level in fresh) level.Opacity = 0;
        if (GameSetting.LevelFindKey > 1 && TopBarMap.Instance is { } bar) path.Drag_Level[GameSetting.LevelFindKey - 1].TakeKey(bar.imgKey.StagePosition);
        foreach (var level in fresh)
        {
            level.DropIn();
            if (!path.IsHurried) yield return 0.1f;
        }
        yield return path.IsHurried ? 0.4f : 0.8f;
        effectUnlock = path.imgOvelay.IsActive = false;
        ObjectMap.Instance?.Refresh();
        ObjectMap.Instance?.Restaurants.ForEach(static restaurant => restaurant.Celebrated());
        RefreshShowPopup();
    }
}
