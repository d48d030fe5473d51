namespace Zestova.Game.Progression;

/// <summary>One life at once: for gems, or a few times a day for a video.</summary>
[Template("Prefabs/PopupHeart")]
public sealed class PopupHeart : UIPopup
{
    private readonly Label time = new("", new TextLook { Size = 62, Drop = 3 });
    private readonly Row hearts = new() { Gap = 4 };
    private readonly Node buttons = new("Buttons") { Y = -128 };

    public PopupHeart() => Priority = 10;

    public override NamePopups GetNamePopup() => NamePopups.Heart;

    /// <summary>Whether a video may pay for a life now: so many a day, with a rest in between.</summary>
    internal static bool HasVideo()
    {
        if (DataUtils.HasKey(PlayerPrefKey.ADS_HEART_TIME))
        {
            var isKnown = GameSetting.TryParseExactFormat(DataUtils.GetString(PlayerPrefKey.ADS_HEART_TIME), out var last);
            if (isKnown && last <= App.Clock.Now && last.AddMinutes(GameSetting.AdsHeartTime) > App.Clock.Now) return false;
            DataUtils.DeleteKey(PlayerPrefKey.ADS_HEART_TIME);
        }
        return DataUtils.GetInt(PlayerPrefKey.ADS_HEART) < GameSetting.AdsHeartQuantity;
    }

    protected override Node Build()
    {
        ConnectDB.LoadFreeBoostAdsData(7);
        var isOut = GameConstan.GetHeart() == 0;
        return new Panel(700, 570, Texts.Of(isOut ? "Lives/None" : "Lives/Title"), Close)
        {
            Y = -36,
            Children =
            {
                new Picture(isOut ? "ui/heart-tired" : "ui/icons/heart", isOut ? 242 : 190, isOut ? 209 : 190) { Position = new Vector2(-152, 90) },
                new Picture("ui/card", 292, 208)
                {
                    Position = new Vector2(152, 90),
                    Children = { new Label(Texts.Of(ManagerHeart.IsFull ? "your_heart_is_full" : "Lives/Next"), Looks.Body, 260, 40) { Y = 62 }, time.At(Spot.Center, 0, 4), hearts.At(Spot.Center, 0, -66) },
                },
                buttons,
            },
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        EventDispatcher.Instance.Dispatch(EventName.HideNavi);
        MiniTopbar.Ask(coins: false, gems: true, lives: false);
        UpdateUI();
        Every(1, ShowTime);
    }

    protected override void Disabled()
    {
        base.Disabled();
        MiniTopbar.Instance?.onHide();
    }

    private void UpdateUI()
    {
        ShowTime();
        buttons.Children.Clear();
        if (ManagerHeart.IsFull)
        {
            buttons.Children.Add(new TextButton(Texts.Of("OK"), "green", 292, 110, Close));
            return;
        }
        var hasVideo = HasVideo();
        buttons.Children.Add(TileButton.Price(Texts.Of("Lives/PlusOne"), "ui/icons/gem", $"{GameSetting.priceBuyHeart}", "green", 292, 152, BuyHeart).At(Spot.Center, hasVideo ? -152 : 0, 0));
        if (hasVideo) buttons.Children.Add(TileButton.Price(Texts.Of("watch"), "ui/video", "+1", "yellow", 292, 152, WatchAds).At(Spot.Center, 152, 0));
    }

    private void ShowTime()
    {
        var lives = GameConstan.GetHeart();
        time.Text = ManagerHeart.IsFull ? Texts.Of("Full") : ManagerHeart.strTimeHeart;
        if (hearts.Children.Count == GameConstan.maxHeart && hearts.Children.Count(h => ((Picture)h).Source == "ui/icons/heart") == lives) return;
        hearts.Children.Clear();
        var size = MathF.Min(44, 260f / GameConstan.maxHeart);
        hearts.Children.Add(Enumerable.Range(0, GameConstan.maxHeart).Select(i => new Picture(i < lives ? "ui/icons/heart" : "ui/heart-off", size, size)));
    }

    private void BuyHeart()
    {
        var missing = GameSetting.priceBuyHeart - GameConstan.GetGem();
        if (missing > 0)
        {
            StoreDoor.OfferGems(missing);
            return;
        }
        GameConstan.AddGem("BuyHeart", "Popup_Heart", "Popup_Heart", -GameSetting.priceBuyHeart, refresh: true);
        Give();
    }

    private void WatchAds() => AllAdsController.Watch("Popup Heart", "Reward_PopupHeart", () =>
    {
        MyFirebaseTracking.CoundAds();
        DailyTasks.Count(Deed.WatchGiftVideo);
        DataUtils.SetString(PlayerPrefKey.ADS_HEART_TIME, GameSetting.ConvertTimeToString(App.Clock.Now));
        DataUtils.SetInt(PlayerPrefKey.ADS_HEART, DataUtils.GetInt(PlayerPrefKey.ADS_HEART) + 1);
        Give();
    });

    private void Give()
    {
        GameConstan.AddHeart(1, "Popup_Heart");
        EventDispatcher.Instance.Dispatch(EventName.PlusHeart);
        if (!IsDestroyed) HidePopup();
    }

    [State]
    private static void Example()
    {
        ConnectDB.LoadInfoBosster();
        GameConstan.AddHeart(-5, "");
    }

    [State("two left")]
    private static void TwoLeft() => GameConstan.AddHeart(2, "");

    [State("full")]
    private static void Full() => GameConstan.AddHeart(5, "");
}
