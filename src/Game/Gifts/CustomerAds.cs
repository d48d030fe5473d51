namespace Zestova.Game.Gifts;

/// <summary>A guest visits the map and has a surprise for whoever watches a video. It is drawn before, and only what the player can use.</summary>
[Template("Prefabs/CustomerAds")]
public sealed class CustomerAds : UIPopup
{
    private const int Tries = 50, EndlessMinutes = 30;

    private static readonly string[] guests = ["tourist", "grandma", "student", "girl", "rocker"];

    // What he may bring, by its column of the table: that has a row of amounts and a row of weights.
    private static readonly (REWARD_TYPE Kind, Func<TableCustomerAds, int> In)[] columns =
    [
        (REWARD_TYPE.Coins, static row => row.Coins), (REWARD_TYPE.Gems, static row => row.Gems), (REWARD_TYPE.Cupcake, static row => row.Candy),
        (REWARD_TYPE.SupperCook, static row => row.NoBurnt), (REWARD_TYPE.EasyCombo, static row => row.EasyCombo),
        (REWARD_TYPE.DoubleCoins, static row => row.X2Coins), (REWARD_TYPE.HelpingHand, static row => row.HelpingHand),
        (REWARD_TYPE.Patiance, static row => row.Patience), (REWARD_TYPE.FastCooking, static row => row.FastCook),
        // The table calls these two by each other's names.
        (REWARD_TYPE.NMC, static row => row.NMT), (REWARD_TYPE.NMT, static row => row.NMC),
    ];

    private readonly Prize gift = RandomType();
    private bool isPaid;

    protected override void OnClose()
    {
        base.OnClose();
        if (!isPaid) GameSetting.showAdsInterOnce(ref GameSetting.iapCustomer, "Ads inter CustomerAds");
    }

    /// <summary>Draws something that the player can use, by the weights of the table "CustomerAds", or else endless lives.</summary>
    internal static Prize RandomType()
    {
        var (amounts, weights) = (Table.CustomerAds[1], Table.CustomerAds[2]);
        for (var tries = 0; tries < Tries; tries++)
        {
            if (Lots.Draw(columns, entry => entry.In(weights), App.Random.Next(99)) is not { In: { } column } drawn) break;
            if (column(amounts) > 0 && IsUseful(drawn.Kind)) return (drawn.Kind, column(amounts));
        }
        return (REWARD_TYPE.HeartIntiny, EndlessMinutes);
    }

    protected override Node Build()
    {
        var bubble = new Picture("ui/bubble", 430, 272)
        {
            Position = new Vector2(-120, 84),
            Components = { new UIBubbleHandle() },
            Children =
            {
                new Label(Texts.Of("CustomerAds/Title"), Looks.Body, 390, 40) { Y = 86 },
                new Picture("ui/icons/gift") { Position = new Vector2(-106, 2) }.Within(118, 118),
                new Label("?", Looks.Number with { Size = 50 }) { Position = new Vector2(-106, -14) },
                new Label(Texts.Of("CustomerAds/Content"), Looks.Body with { Size = 20 }, 200, 60) { Position = new Vector2(88, 26) },
                new TextButton(Texts.Of("watch"), "yellow", 200, 72, showVideo, "ui/video") { Position = new Vector2(88, -46) },
                new Button("ui/close", Close) { Anchor = Spot.TopRight, Position = new Vector2(2, 2), Zoom = 0.72f, Sound = AudioManage.Closing },
            },
        };
        var guest = new Figure($"people/{guests[App.Random.Next(guests.Length)]}", "happy") { Position = new Vector2(-440, -104), Zoom = 1.04f };
        return new Node("Visitor") { X = 130, Children = { guest, bubble } };
    }

    private void showVideo() => AllAdsController.Watch("CustomerAds", "Reward_CustomerAds", () =>
    {
        if (isPaid) return;
        isPaid = true;
        // The map has nothing more to offer for now.
        Closed = null;
        Deeds.Count(Deed.WatchGiftVideo);
        HidePopup();
        AudioManage.instance.PlayCongrat();
        BoxReward2020.Show(Rewards.Grant([gift], new("CustomerAds") { Item = "Reward_CustomerAds" }));
    });

    private static bool IsUseful(REWARD_TYPE kind) =>
        kind == REWARD_TYPE.Cupcake ? GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_CUPCAKE : !Booster.Is((int)kind) || BoosterRow.IsUnlocked((int)kind);

    [State]
    private static void Example() => GameSetting.IDWorldMap = 1;
}
