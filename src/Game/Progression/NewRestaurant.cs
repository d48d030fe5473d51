namespace Zestova.Game.Progression;

/// <summary>A restaurant has opened: its name, its picture, and what the opening has paid. All of that is saved already.</summary>
[Template("Prefabs/NewRestaurant")]
public sealed class NewRestaurant : UIPopup
{
    // What was paid has landed by then.
    private const float Flight = 0.6f;

    /// <summary>For pictures of it.</summary>
    private static Prize[] example = [];

    private int IDRes = 2;
    private ItemRewardPopup[] gifts = Show(example);

    public static void Show(int restaurant, IReadOnlyList<Prize> paid) =>
        Templates.Create<NewRestaurant>("Prefabs/NewRestaurant", UIController.Instance.Node,
            popup => (popup.IDRes, popup.gifts) = (restaurant, Show(paid)));

    protected override void OnClose()
    {
        foreach (var gift in gifts) gift.Fly();
        HidePopup();
    }

    // What was paid flies to where it is counted; a gift that is still closed needs no counters.
    protected override Counters Above => gifts.Length == 0 ? Counters.None : Counters.Coins | Counters.Gems | Counters.Lives;

    protected override Node Build()
    {
        // What was paid stands on the lawn. Below the counters there is less room for the house.
        var isPaid = gifts.Length > 0;
        Node reward = isPaid
            ? new Column { Gap = 6, Pivot = Spot.Bottom, Position = new Vector2(304, -150), Children = { gifts } }
            : new Picture("ui/icons/gift") { Position = new Vector2(292, -84), Zoom = 1.5f, IsActive = Gates.HasGift };
        return new Node("Opening")
        {
            Children =
            {
                new Rays { Y = 70, Zoom = 1.9f },
                Confetti.Shot().At(Spot.Center, 0, -60),
                new Picture("worlds/lawn") { Y = -120 },
                new Picture(MapPlan.House(IDRes)) { Y = isPaid ? 51 : 70, Zoom = isPaid ? 1.2f : 1.35f },
                new Figure("people/host", "win") { Position = new Vector2(-296, -17), Zoom = 0.78f },
                new Rays { Position = isPaid ? new Vector2(304, 0) : new Vector2(292, -78), Zoom = isPaid ? 0.6f : 0.42f, IsActive = reward.IsActive },
                reward,
                new WinRibbon(GameData.RestaurantName(IDRes)) { Y = isPaid ? 226 : 284 },
                new TextButton(Texts.Of("Button/Go"), "green", 300, 100, Close) { Y = -272 },
            },
        };
    }

    protected override void Enabled()
    {
        OnItsWay.Add(Node, gifts.Select(static gift => new Prize(gift.Type_, gift.Value)));
        base.Enabled();
    }

    // First the house, then what it brings, from the ground up.
    protected override void Opened()
    {
        for (var i = 0; i < gifts.Length; i++) gifts[i].ScaleTo(1, 0.35f).Ease(Ease.OutBack).Delay(0.12f * (gifts.Length - 1 - i)).RealTime();
    }

    protected override void Vanish(Action gone)
    {
        // The house stands there as soon as the map is seen again.
        ObjectMap.Instance?.Restaurants.Find(house => house.Id == IDRes)?.Refresh();
        // The counters stay until it has landed in them.
        base.Vanish(() => this.InvokeSafe(
            () =>
            {
                UIMapHandle.Instance?.UnpackGift();
                gone();
            },
            gifts.Length > 0 ? Flight : 0));
    }

    // The opening was all there was to hear.
    protected override void Disabled() => AudioManage.instance.Music.Resume();

    private static ItemRewardPopup[] Show(IEnumerable<Prize> prizes) =>
        [.. prizes.Select(static prize => new ItemRewardPopup(prize.Kind, prize.Amount, 98) { Zoom = 0 })];

    [State("rewards")]
    private static void WithRewards() => example = [(REWARD_TYPE.Gems, 20), (REWARD_TYPE.Coins, 800), (REWARD_TYPE.HeartIntiny, 30)];
}
