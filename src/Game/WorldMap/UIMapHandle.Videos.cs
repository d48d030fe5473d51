namespace Zestova.Game.WorldMap;

/// <summary>The map's video button: so many videos, then a rest until the next day. The button listens to the events raised here.</summary>
public sealed partial class UIMapHandle
{
    // When the last video of the day was watched; local time.
    internal const string Rest = "WatchAds1";

    /// <summary>Says whether there is a video, and how long the rest takes.</summary>
    public void CheckTimeWatchAds()
    {
        GameSetting.isCheckTimeAdsPause = false;
        Cancel(CountDownTimeWatch);
        var isResting = GameSetting.TryParseExactFormat(DataUtils.GetString(Rest), out var since) && since.Date == App.Clock.Now.Date;
        if (isResting)
        {
            Every(1, CountDownTimeWatch, first: 0);
        }
        else
        {
            if (DataUtils.HasKey(Rest)) GameSetting.WatchAds = 0;
            DataUtils.DeleteKey(Rest);
            EventDispatcher.Instance.Dispatch(EventName.ChangeTextTimeVideo, "");
        }
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveBtnVideo, !isResting);
        ShowNumAds();
    }

    /// <summary>Says how many videos are left.</summary>
    public void ShowNumAds()
    {
        var left = GameSetting.MaxWatchAds - GameSetting.WatchAds;
        if (left < 1)
        {
            EventDispatcher.Instance.Dispatch(EventName.ChangeActiveBtnVideo, false);
            return;
        }
        EventDispatcher.Instance.Dispatch(EventName.ChangeTextNumVideo, $"{left}");
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveobjectvideo, true);
    }

    /// <summary>The popup of the videos has closed: the button comes back after a moment.</summary>
    public void deactive_btn_video()
    {
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveBtnVideo, false);
        GameSetting.isCheckTimeAdsPause = true;
        After(7, CheckTimeWatchAds);
    }

    private void CountDownTimeWatch()
    {
        var left = App.Clock.Now.Date.AddDays(1) - App.Clock.Now;
        EventDispatcher.Instance.Dispatch(EventName.ChangeTextTimeVideo, left.Hours < 1 ? $"{left:mm\\:ss}" : $"{left:hh\\:mm\\:ss}");
        if (!GameSetting.TryParseExactFormat(DataUtils.GetString(Rest), out var since) || since.Date != App.Clock.Now.Date) CheckTimeWatchAds();
    }
}
