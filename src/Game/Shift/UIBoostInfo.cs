namespace Zestova.Game.Shift;

/// <summary>Explains a booster in the middle of a shift and sells three of it, or shows a video for some cupcakes.</summary>
[Template("UI/Gameplay/BoostInfo")]
public sealed class UIBoostInfo : UIPopup
{
    private const int Pack = 3;

    private int IDBoost = Booster.Cupcake;
    private bool isFromPause;

    protected override Counters Above => Counters.Gems;

    private int Price => Table.BoostShop[IDBoost].PriceBoost * Pack;

    /// <param name="isFromPause">The pause screen comes back when it is closed.</param>
    public static void Open(int number, bool isFromPause) =>
        Templates.Create<UIBoostInfo>("UI/Gameplay/BoostInfo", UIController.Instance.Node, info => (info.IDBoost, info.isFromPause) = (number, isFromPause));

    /// <summary>Whether a video may pay for cupcakes now.</summary>
    public static bool CheckShowVideoAdsBoost10() => VideoOffer.Cupcake.IsOpen && GameConstan.HasInternet();

    protected override void OnClose()
    {
        base.OnClose();
        if (isFromPause) UIGameplayManager.Instance?.onShowGamePause();
        else GameSetting.UnPauseGame();
    }

    protected override Node Build()
    {
        GameSetting.OnPauseGame();
        var hasVideo = IDBoost == Booster.Cupcake && CheckShowVideoAdsBoost10();
        return new Panel(560, 500, Texts.Of($"Boost_{IDBoost}"), Close)
        {
            Children =
            {
                new Picture("ui/rays", 250, 250) { Y = 62, Opacity = 0.8f },
                new Picture($"ui/icons/boost_{IDBoost}", 138, 138) { Y = 62 },
                new Label($"x{(hasVideo ? VideoOffer.Cupcake.Reward : Pack)}", Looks.Button) { Position = new Vector2(76, 14) },
                new Label(Texts.Of(Booster.Of(IDBoost)!.AboutInShift), Looks.Body, 440, 76) { Y = -62 },
                hasVideo
                    ? new TextButton(Texts.Of("watch"), "yellow", 260, 92, WatchAdsBoost, "ui/video") { Anchor = Spot.Bottom, Y = 94 }
                    : new TextButton($"{Price}", "green", 260, 92, BuyBoost, "ui/icons/gem") { Anchor = Spot.Bottom, Y = 94 },
            },
        };
    }

    private void BuyBoost()
    {
        if (!StoreDoor.Pay(Price, "BUY_BOOST", "Buy_boost_gameplay", $"Buy3_boost_{IDBoost}")) return;
        Get(Pack);
        SendTrack();
        Finish();
    }

    private void WatchAdsBoost() => VideoOffer.Cupcake.Watch(cupcakes =>
    {
        // What was watched is paid, whatever became of the popup meanwhile.
        Get(cupcakes);
        if (!IsDestroyed && !IsClosing) Finish();
        // The cupcake may be eaten already: there are as many as before, but no second video.
        BoostGameplay.Instance?.ResetNumBoost();
    });

    private void Get(int count) => Rewards.Grant((REWARD_TYPE)IDBoost, count, "BUY_BOOST");

    /// <summary>Back to the shift; what belongs to the middle of a shift is used at once.</summary>
    private void Finish()
    {
        Close();
        BoostGameplay.Instance?.Use(IDBoost);
    }

    private void SendTrack()
    {
        var owned = BoosterRow.Owned(IDBoost);
        MyFirebaseTracking.SpendCurrencyBoost(
            isFromPause ? "Gamepause" : "SceneGamePlay", MyFirebaseTracking.PlayedLevel(GameSetting.Num_Levels), $"{(REWARD_TYPE)IDBoost}",
            new Change(owned - Pack, Pack), new Change(GameConstan.GetGem() + Price, -Price),
            IDBoost is Booster.QuickService or Booster.DeepBreath or Booster.TurboStove or Booster.Cupcake);
    }

    [State]
    private static void Cupcakes() => ShiftRun.Load(1, 7, 1);
}
