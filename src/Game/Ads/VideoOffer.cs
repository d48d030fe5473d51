namespace Zestova.Game.Ads;

/// <summary>
/// A video that pays something, so many times a day and in one shift, with a rest in between: <c>if (VideoOffer.Life.IsOpen) …</c>.
/// <see cref="ConnectDB.FreeVideo"/> says how often and how much. Each place that offers one has its line here.
/// </summary>
/// <param name="Row">Its number there.</param>
/// <param name="Counter">The preference that counts today's videos. It starts anew with each day.</param>
/// <param name="Place">The name of the place for the ads service.</param>
/// <param name="Logged">The name of the place in the publisher's log.</param>
public sealed record VideoOffer(int Row, string Counter, string Place, string Logged)
{
    public static readonly VideoOffer MoreGuests = new(1, PlayerPrefKey.FREE_NMC_ADS_QUANTITY, "NeedMoreCus", "Reward_NeedMoreCus") { IsInShift = true };
    public static readonly VideoOffer MoreTime = new(2, PlayerPrefKey.FREE_NMT_ADS_QUANTITY, "NeedMoreTime", "Reward_NeedMoreTime") { IsInShift = true };
    public static readonly VideoOffer Coins = new(4, PlayerPrefKey.CONVERT_ADS_QUANTITY, "Convert", "Reward_Convert");
    public static readonly VideoOffer FreeCoins = new(5, PlayerPrefKey.ADS_FREECOINS, "Free_Coins", "Reward_Free_Coins_Topbar")
    {
        LastWatched = PlayerPrefKey.ADS_FREECOINS_TIME,
        Clock = TimeOf.Utc,
    };
    public static readonly VideoOffer DoubleWin = new(6, PlayerPrefKey.ADS_GAMEWIN, "GameWin", "Reward_GameWin")
    {
        LastWatched = PlayerPrefKey.ADS_GAMEWIN_TIME,
    };
    public static readonly VideoOffer Life = new(7, PlayerPrefKey.ADS_HEART, "Popup Heart", "Reward_PopupHeart")
    {
        LastWatched = PlayerPrefKey.ADS_HEART_TIME,
    };
    public static readonly VideoOffer Card = new(8, PlayerPrefKey.ADS_CARD, "SpinWheel", "Reward_MoreTicket")
    {
        LastWatched = PlayerPrefKey.TIME_CARD_WATCH_ADS,
    };
    public static readonly VideoOffer FreeGems = new(9, PlayerPrefKey.Num_IAPAds, "IAPAds", "Reward_IAP_Ads");
    public static readonly VideoOffer Cupcake = new(10, PlayerPrefKey.FREE_CANDY_ADS_QUANTITY, "RewardAds_Canndy", "RewardAds_Canndy") { IsInShift = true };

    /// <summary>A second chance, which counts the videos for each rule apart.</summary>
    public static VideoOffer SecondChance(string counter) => new(3, counter, "2ndChance", "Reward_2ndChance") { IsInShift = true };

    /// <summary>It is offered in a shift: there the table says how often, and 0 is never.</summary>
    public bool IsInShift { get; init; }

    /// <summary>The preference that keeps when the last one was watched, where there is a rest between two.</summary>
    public string? LastWatched { get; init; }

    /// <summary>The clock of <see cref="LastWatched"/>.</summary>
    public TimeOf Clock { get; init; } = TimeOf.Local;

    /// <summary>What the next one pays.</summary>
    public int Reward => Rules.Reward;

    /// <summary>How long the rest still takes. It ends with the day.</summary>
    public TimeSpan RestLeft => Rest is { } rest && GameSetting.DaysSince(DataUtils.GetString(rest.Key), Clock) == 0 ? rest.Left : TimeSpan.Zero;

    /// <summary>Whether a video may be offered now.</summary>
    public bool IsOpen
    {
        get
        {
            var rules = Rules;
            return DataUtils.GetInt(Counter) < rules.Quantity && rules.IsOnIn(GameSetting.IDRestaurant)
                && ((rules.ShowOneGame == 0 && !IsInShift) || GameSetting.OfferVideos[Row] < rules.ShowOneGame) && RestLeft == TimeSpan.Zero;
        }
    }

    private TableFreeBoostAds Rules => ConnectDB.FreeVideo(Row);

    private Deadline? Rest => LastWatched is { } key ? new(key, Clock, TimeSpan.FromMinutes(Rules.Time)) : null;

    /// <summary>Shows the video. Once it was watched to its end, it is counted, and then paid by the caller.</summary>
    /// <param name="paid">Gets what was promised when the video began.</param>
    public void Watch(Action<int> paid)
    {
        var reward = Reward;
        AllAdsController.Watch(Place, Logged, () =>
        {
            DataUtils.SetInt(Counter, DataUtils.GetInt(Counter) + 1);
            GameSetting.OfferVideos[Row]++;
            Rest?.Start();
            paid(reward);
        });
    }
}
