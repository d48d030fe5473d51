namespace Zestova.Game.Progression;

/// <summary>One life at once: for gems, or a few times a day for a video.</summary>
[Template("Prefabs/PopupHeart")]
public sealed class PopupHeart : UIPopup
{
    private const float Wide = 356, High = 136;

    private readonly Label advice = new("", Looks.Body with { Size = 28 }, 340, 150);
    private readonly Row buttons = new("Buttons") { Gap = 12 };
    private readonly Picture face = new Picture("ui/heart-happy").Within(242, 180);

    protected override Counters Above => Counters.Gems | Counters.Lives;

    /// <summary>What the player can do now.</summary>
    private static string Advice => ManagerHeart.isActiveinfinityHeart ? "Goods/EndlessLives" : ManagerHeart.IsFull ? "F14" : "PopupHeart2";

    protected override Node Build()
    {
        // The last missing life may grow back while the player looks on, or he buys unlimited ones in the store: there is nothing to sell then.
        Follow(static () => (Advice, VideoOffer.Life.IsOpen), ShowOffers);
        var words = new Row { Gap = 24, Children = { face, new Picture("ui/card", 370, 180) { Children = { advice } } } };
        var panel = Panel.Around(Texts.Of("Lives/Title"), Close, words, buttons);
        Follow(static () => GameSetting.HasLife, hasLife =>
        {
            panel.Title!.Text = Texts.Of(hasLife ? "Lives/Title" : "Lives/None");
            face.Source = hasLife ? "ui/heart-happy" : "ui/heart-tired";
        });
        return panel;
    }

    private void ShowOffers((string Advice, bool HasVideo) now)
    {
        advice.Text = Texts.Of(now.Advice);
        buttons.Children.Clear();
        if (!ManagerHeart.isActiveBtnAddHeart)
        {
            buttons.Children.Add(MakeOk());
            return;
        }
        buttons.Children.Add(now.HasVideo
            ? MakeTile("watch", "ui/video", $"+{VideoOffer.Life.Reward}", "yellow", Wide, WatchAds)
            : new Picture("ui/card", Wide, High) { Children = { new NextLife { Y = -6, Zoom = 0.85f } } });
        buttons.Children.Add(MakeTile("Lives/PlusOne", "ui/icons/gem", $"{GameSetting.priceBuyHeart}", "green", 228, BuyHeart));
    }

    // The price lies above the place of "Play", and on the right of "Leave" and "Map": whoever taps there without a look buys nothing.
    private static TileButton MakeTile(string term, string icon, string amount, string color, float width, Action tapped) =>
        TileButton.Price(Texts.Of(term), icon, amount, color, width, High, tapped);

    private void BuyHeart()
    {
        if (!ManagerHeart.isActiveBtnAddHeart || !StoreDoor.Pay(GameSetting.priceBuyHeart, "BuyHeart", "Popup_Heart", "Popup_Heart")) return;
        GameConstan.AddHeart(1, "Popup_Heart");
        EventDispatcher.Instance.Dispatch(EventName.PlusHeart);
        HidePopup();
    }

    private void WatchAds() => VideoOffer.Life.Watch(lives =>
    {
        Deeds.Count(Deed.WatchGiftVideo);
        HidePopup();
        // The last missing one may have grown back during the video.
        var isFull = ManagerHeart.IsFull;
        BoxReward2020.Show([(REWARD_TYPE.Heart, Rewards.Grant(REWARD_TYPE.Heart, lives, "Popup_Heart", raisesMaximum: isFull))]);
    });

    [State]
    private static void Example()
    {
        DataManager.m_DataCurrency.TimeHeartInfinity = "";
        GameConstan.AddHeart(-GameConstan.maxHeart, "");
    }

    [State("two left")]
    private static void TwoLeft() => GameConstan.AddHeart(2, "");

    [State("no more videos")]
    private static void NoMoreVideos() => DataUtils.SetInt(PlayerPrefKey.ADS_HEART, 99);

    [State("full")]
    private static void Full() => GameConstan.AddHeart(GameConstan.maxHeart, "");

    [State("unlimited")]
    private static void Unlimited() => GameConstan.AddInfinityHeart(330);
}
