namespace Zestova.Game.Gifts;

/// <summary>A guest visits the map and has a surprise for whoever watches a video. It is drawn before, and only what the player can use.</summary>
[Template("Prefabs/CustomerAds")]
public sealed class CustomerAds : UIPopup
{
    private const int Tries = 50, EndlessMinutes = 30;

    private static readonly string[] guests = ["tourist", "grandma", "student", "girl", "rocker"];

    private readonly Prize gift = RandomType();
    private bool isPaid;

    protected override void OnClose()
    {
        base.OnClose();
        if (!isPaid) GameSetting.showAdsInterOnce(ref GameSetting.iapCustomer, "Ads inter CustomerAds");
    }

    /// <summary>Draws by the weights of the table "CustomerAds"; the rest, and whoever has unlocked nothing, gets endless lives.</summary>
    internal static Prize RandomType()
    {
        var (amounts, weights) = (Table.CustomerAds[1], Table.CustomerAds[2]);
        (REWARD_TYPE Kind, int Amount, int Weight)[] all =
        [
            (REWARD_TYPE.Coins, amounts.Coins, weights.Coins), (REWARD_TYPE.Gems, amounts.Gems, weights.Gems),
            (REWARD_TYPE.Cupcake, amounts.Candy, weights.Candy),
            (REWARD_TYPE.SupperCook, amounts.NoBurnt, weights.NoBurnt), (REWARD_TYPE.EasyCombo, amounts.EasyCombo, weights.EasyCombo),
            (REWARD_TYPE.DoubleCoins, amounts.X2Coins, weights.X2Coins), (REWARD_TYPE.HelpingHand, amounts.HelpingHand, weights.HelpingHand),
            (REWARD_TYPE.Patiance, amounts.Patience, weights.Patience), (REWARD_TYPE.FastCooking, amounts.FastCook, weights.FastCook),
            // The table calls these two by each other's names.
            (REWARD_TYPE.NMC, amounts.NMT, weights.NMT), (REWARD_TYPE.NMT, amounts.NMC, weights.NMC),
        ];
        for (var tries = 0; tries < Tries; tries++)
        {
            var drawn = Lots.Draw(all, static entry => entry.Weight, App.Random.Next(99));
            if (drawn.Weight == 0) break;
            if (drawn.Amount > 0 && IsUseful(drawn.Kind)) return (drawn.Kind, drawn.Amount);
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
