namespace Zestova.Game.Progression;

/// <summary>One life at once: for gems, or a few times a day for a video.</summary>
[Template("Prefabs/PopupHeart")]
public sealed class PopupHeart : UIPopup
{
    private readonly Label time = new("", new TextLook { Size = 62, Drop = 3 }, 252, 72);
    private readonly Label next = new("", Looks.Body, 260, 40);
    private readonly Row hearts = new() { Gap = 4 };
    private readonly Row buttons = new("Buttons") { Gap = 12 };
    private readonly Picture face = new("ui/heart-happy");
    private Panel panel = null!;

    protected override Counters Above => Counters.Gems;

    /// <summary>What <see cref="time"/> counts.</summary>
    private static string Term => ManagerHeart.isActiveinfinityHeart ? "Goods/EndlessLives" : ManagerHeart.IsFull ? "your_heart_is_full" : "Lives/Next";

    protected override Node Build()
    {
        ShowOffers();
        panel = Panel.Around(Texts.Of("Lives/Title"), Close, new Row
        {
            Gap = 56,
            Children =
            {
                face,
                new Picture("ui/card", 292, 208) { Children = { new Column { Gap = 4, Children = { next, time, hearts } } } },
            },
        }, buttons);
        ShowTime();
        return panel;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Every(1, ShowTime);
    }

    private void ShowOffers()
    {
        next.Text = Texts.Of(Term);
        buttons.Children.Clear();
        if (!ManagerHeart.isActiveBtnAddHeart)
        {
            buttons.Children.Add(new TextButton(Texts.Of("OK"), "green", 292, 110, Close));
            return;
        }
        buttons.Children.Add(TileButton.Price(Texts.Of("Lives/PlusOne"), "ui/icons/gem", $"{GameSetting.priceBuyHeart}", "green", 292, 152, BuyHeart));
        if (VideoOffer.Life.IsOpen) buttons.Children.Add(TileButton.Price(Texts.Of("watch"), "ui/video", $"+{VideoOffer.Life.Reward}", "yellow", 292, 152, WatchAds));
    }

    private void ShowTime()
    {
        // The last missing life may grow back while the player looks on, or he buys unlimited ones in the store: there is nothing to sell then.
        if (next.Text != Texts.Of(Term)) ShowOffers();
        time.Text = ManagerHeart.ShortTime;
        var lives = GameConstan.GetHeart();
        string[] icons = ManagerHeart.isActiveinfinityHeart ? ["ui/icons/heart-infinite"]
            : [.. Enumerable.Range(0, GameConstan.maxHeart).Select(i => i < lives ? "ui/icons/heart" : "ui/heart-off")];
        if (icons.SequenceEqual(hearts.Children.Select(static heart => ((Picture)heart).Source))) return;
        panel.Title!.Text = Texts.Of(GameSetting.HasLife ? "Lives/Title" : "Lives/None");
        face.Source = GameSetting.HasLife ? "ui/heart-happy" : "ui/heart-tired";
        face.Within(242, 190);
        hearts.Children.Clear();
        var size = MathF.Min(44, 260f / GameConstan.maxHeart);
        hearts.Children.Add(icons.Select(icon => new Picture(icon, size, size)));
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
        BoxReward2020.Show([(REWARD_TYPE.Heart, Rewards.Grant(REWARD_TYPE.Heart, lives, "Popup_Heart", raisesMaximum: false))]);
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
