namespace Zestova.Game.Progression;

/// <summary>A restaurant has opened: its name, its picture, and what the opening has paid. All of that is saved already.</summary>
[Template("Prefabs/NewRestaurant")]
public sealed class NewRestaurant : UIPopup
{
    private int IDRes = 2;
    private IReadOnlyList<Prize> paid = [];

    public NewRestaurant() => Priority = 6;

    public static void Show(int restaurant, IReadOnlyList<Prize> paid) =>
        Templates.Create<NewRestaurant>("Prefabs/NewRestaurant", UIController.Instance.Node, popup => (popup.IDRes, popup.paid) = (restaurant, paid));

    public override NamePopups GetNamePopup() => NamePopups.NewRestaurant;

    public override void Close()
    {
        HidePopup();
        foreach (var (kind, _) in paid) Land(kind);
        UIMapHandle.Instance?.UnpackGift();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        AudioManage.instance.PlayCongrat();
        var gifts = new Row { Y = -120, Gap = 14 };
        if (paid.Count == 0) gifts.Children.Add(new Picture("ui/icons/gift", 130, 130));
        else gifts.Children.Add(paid.Select(r => new RewardCell(r.Kind, r.Amount)));
        return new Node("Opening")
        {
            Children =
            {
                new Rays { Y = 60, Opacity = 0.8f },
                new Picture(MapPlan.House(IDRes)) { Y = 70, Zoom = 1.35f },
                new WinRibbon(GameData.RestaurantName[IDRes]) { Y = 268 },
                gifts,
                new TextButton(Texts.Of("Button/Go"), "green", 300, 100, Close) { Y = -266 },
            },
        };
    }

    private static void Land(REWARD_TYPE kind) => EventDispatcher.Instance.Dispatch(kind switch
    {
        REWARD_TYPE.Coins => EventName.AnimCoinTopbar,
        REWARD_TYPE.Gems => EventName.AnimGemTopbar,
        _ => EventName.PlusHeart,
    });
}
