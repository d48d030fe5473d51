namespace Zestova.Game.Progression;

/// <summary>Cards are missing for a decoration: they are won on the map, and a few times a day a video brings some.</summary>
[Template("Prefabs/MoreTicket")]
public sealed class MoreTicket : UIPopup
{
    public override NamePopups GetNamePopup() => NamePopups.MoreTicket;

    internal static bool HasVideo()
    {
        if (DataUtils.GetInt(PlayerPrefKey.ADS_CARD) >= GameSetting.AdsCardQuantity) return false;
        var isKnown = GameSetting.TryParseExactFormat(DataUtils.GetString(PlayerPrefKey.TIME_CARD_WATCH_ADS), out var last);
        return !isKnown || last > App.Clock.UtcNow || last.AddMinutes(GameSetting.AdsCardTime) <= App.Clock.UtcNow;
    }

    protected override Node Build()
    {
        ConnectDB.LoadFreeBoostAdsData(8);
        var buttons = new Row { Y = -120, Gap = 16, Children = { new TextButton(Texts.Of("Play"), "green", 260, 100, BackMap) } };
        if (HasVideo()) buttons.Children.Add(new TextButton($"+{GameSetting.RewardAdsCard}", "yellow", 220, 100, WatchAds, "ui/video"));
        return new Panel(680, 480, Texts.Of("MoreCard0"), Close)
        {
            Children =
            {
                new Picture("ui/icons/card", 120, 120) { Y = 100 },
                new Label(Texts.Of("MoreCard1"), Looks.Body, 540, 80) { Y = -4 },
                buttons,
            },
        };
    }

    private void BackMap()
    {
        HidePopup();
        if (GameSetting.STATUSGAME == STATUSGAME.SceneDecorate) LoadingNew.Instance.LoadingData(GameSetting.IDWorldMap == 2 ? GameConstan.id_map2 : GameConstan.id_map1);
    }

    private void WatchAds() => AllAdsController.Watch("SpinWheel", "Reward_MoreTicket", () =>
    {
        Rewards.Grant(REWARD_TYPE.Card, GameSetting.RewardAdsCard, "Reward_MoreTicket");
        DataUtils.SetString(PlayerPrefKey.TIME_CARD_WATCH_ADS, GameSetting.ConvertTimeToString(App.Clock.UtcNow));
        DataUtils.SetInt(PlayerPrefKey.ADS_CARD, DataUtils.GetInt(PlayerPrefKey.ADS_CARD) + 1);
        DailyTasks.Count(Deed.WinFromSpinOrVideo);
        TopBarMap.Instance?.PlayAnimationCard();
        if (!IsDestroyed) HidePopup();
    });
}
