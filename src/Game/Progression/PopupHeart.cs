namespace Zestova.Game.Progression;

/// <summary>One life at once: for gems, or a few times a day for a video.</summary>
[Template("Prefabs/PopupHeart")]
public sealed class PopupHeart : UIPopup
{
    private readonly Label time = new("", new TextLook { Size = 62, Drop = 3 }, 252, 72);
    private readonly Label next = new("", Looks.Body, 260, 40), advice = new("", Looks.Body, 596, 56);
    private readonly Row hearts = new() { Gap = 4 };
    private readonly Row buttons = new("Buttons") { Gap = 12 };
    private readonly Picture face = new("ui/heart-happy");
    private Panel panel = null!;

    protected override Counters Above => Counters.Gems | Counters.Lives;

    /// <summary>What <see cref="time"/> counts, and what the player can do now.</summary>
    private static (string Time, string Advice) Terms => ManagerHeart.isActiveinfinityHeart ? ("Goods/EndlessLives", "") : ManagerHeart.IsFull ? ("", "F14") : ("Lives/Next", "PopupHeart2");

    protected override Node Build()
    {
        // The last missing life may grow back while the player looks on, or he buys unlimited ones in the store: there is nothing to sell then.
        Follow(static () => (Terms, VideoOffer.Life.IsOpen), ShowOffers);
        var state = new Row { Gap = 56, Children = { face, new Picture("ui/card", 292, 208) { Children = { new Column { Gap = 4, Children = { next, time, hearts } } } } } };
        panel = Panel.Around(Texts.Of("Lives/Title"), Close, new Column { Gap = 8, Children = { state, advice } }, buttons);
        Follow(static () => ManagerHeart.strTimeHeart, left => time.Text = left);
        Follow(static () => (ManagerHeart.isActiveinfinityHeart, GameConstan.GetHeart(), GameConstan.maxHeart), ShowHearts);
        return panel;
    }

    private void ShowOffers(((string Time, string Advice) Terms, bool HasVideo) now)
    {
        Say(next, now.Terms.Time);
        Say(advice, now.Terms.Advice);
        buttons.Children.Clear();
        if (!ManagerHeart.isActiveBtnAddHeart)
        {
            buttons.Children.Add(MakeOk());
            return;
        }
        buttons.Children.Add(TileButton.Price(Texts.Of("Lives/PlusOne"), "ui/icons/gem", $"{GameSetting.priceBuyHeart}", "green", 292, 152, BuyHeart));
        if (now.HasVideo) buttons.Children.Add(TileButton.Price(Texts.Of("watch"), "ui/video", $"+{VideoOffer.Life.Reward}", "yellow", 292, 152, WatchAds));
    }

    private static void Say(Label label, string term)
    {
        label.IsActive = term.Length > 0;
        if (label.IsActive) label.Text = Texts.Of(term);
    }

    private void ShowHearts((bool IsInfinite, int Lives, int Most) now)
    {
        panel.Title!.Text = Texts.Of(GameSetting.HasLife ? "Lives/Title" : "Lives/None");
        face.Source = GameSetting.HasLife ? "ui/heart-happy" : "ui/heart-tired";
        face.Within(242, 190);
        hearts.Children.Clear();
        var size = MathF.Min(44, ((260 + hearts.Gap) / now.Most) - hearts.Gap);
        if (now.IsInfinite) hearts.Children.Add(new Picture("ui/icons/heart-infinite", size, size));
        else hearts.Children.Add(Enumerable.Range(0, now.Most).Select(i => new Picture(i < now.Lives ? "ui/icons/heart" : "ui/heart-off", size, size)));
    }

    private void BuyHeart()
    {
        if (!ManagerHeart.isActiveBtnAddHeart || !StoreDoor.Pay(GameSetting.priceBuyHeart, "BuyHeart", "Popup_Heart", "Popup_Heart")) return;
        GameConstan.AddHeart(1, "Popup_Heart");
        EventDispatcher.Instance.Dispatch(EventName.PlusHeart);
        HidePopup();
    }

    private void WatchAds() => VideoOffer.Life.Watch(lives =>
    {
        DailyTasks.Count(Deed.WatchGiftVideo);
        HidePopup();
        // The last missing one may have grown back during the video.
        var isFull = ManagerHeart.IsFull;
        BoxReward2020.Show([(REWARD_TYPE.Heart, Rewards.Grant(REWARD_TYPE.Heart, lives, "Popup_Heart", raisesMaximum: isFull))]);
    });

    [State]
    private static void Example()
    {
        ConnectDB.LoadInfoBosster();
        DataManager.m_DataCurrency.TimeHeartInfinity = "";
        GameConstan.AddHeart(-5, "");
    }

    [State("two left")]
    private static void TwoLeft() => GameConstan.AddHeart(2, "");

    [State("full")]
    private static void Full() => GameConstan.AddHeart(5, "");

    [State("unlimited")]
    private static void Unlimited() => GameConstan.AddInfinityHeart(330);
}
