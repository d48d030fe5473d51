namespace Zestova.Game.Shift;

/// <summary>The bubble with a customer's order: up to three dishes, each with a mark once it has come, and the patience below them.</summary>
public sealed class StatusObject(CustomerObject customer) : Component
{
    private const float DishWidth = 98;

    private static readonly Vector2 overShoulder = new(124, 258), besideDish = new(30, -16);

    // For one, two and three dishes: how high each may be, where they lie from top to bottom, and the patience below them.
    private static readonly (float Height, float[] Places, float Patience)[] rooms =
        [(0, [], 0), (94, [15], -48), (90, [59, -29], -89), (80, [92, 16, -60], -116)];

    private readonly Picture bubble = new("kitchen1/hud/order-1"), alarm = new("kitchen1/hud/order-1-alarm") { IsActive = false };
    private readonly Picture[] lstCheck = new Picture[3];
    private readonly StatePopupAnimation spring = new() { Size = 1, IsOn = false };

    /// <summary>The dishes, from top to bottom.</summary>
    public Button[] LstImgProduct { get; } = new Button[3];

    public HeartTimeLest TimeLest { get; private set; } = null!;

    /// <summary>Shows the order beside somebody who has sat down.</summary>
    public void Open(Vector2 seat)
    {
        Node.Position = seat + overShoulder;
        Node.IsActive = false;
        Node.StopMotion();
        Node.Zoom = 0;
        // Whoever only accompanies somebody shows no order.
        spring.IsOn = !customer.isfollow;
        Node.IsActive = true;
        var dishes = customer.LstIDFoodTemp;
        var room = rooms[dishes.Count];
        bubble.Show($"kitchen1/hud/order-{Math.Max(1, dishes.Count)}");
        alarm.Show($"{bubble.Source}-alarm");
        TimeLest.Node.Y = room.Patience;
        for (var i = 0; i < LstImgProduct.Length; i++)
        {
            LstImgProduct[i].Children.Clear();
            LstImgProduct[i].IsActive = i < dishes.Count;
            if (i < dishes.Count) Draw(i, dishes[i], room.Places[i], room.Height);
        }
    }

    /// <summary>Whoever ordered goes: the bubble shrinks away.</summary>
    public void Close() => Node.ScaleTo(0, 0.12f).Then(() => Node.IsActive = false);

    /// <summary>Empty, and hidden until somebody sits.</summary>
    public void ResetBubble()
    {
        Node.IsActive = false;
        foreach (var check in lstCheck) check.IsActive = false;
    }

    /// <summary>A dish has come: it gets its mark, hops, and makes room.</summary>
    /// <param name="isPriceFood">What it brings flies into the top bar.</param>
    public void ActiveDoneOrder(int id, int NumPriceFood, bool isPriceFood)
    {
        var check = lstCheck[id];
        check.IsActive = true;
        check.Zoom = 0;
        check.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
        check.MoveTo(check.Position - besideDish, 0.35f).Delay(0.75f);
        LstImgProduct[id].ScaleThrough((1.1f, 0.05f), (1, 0.15f), (1.08f, 0.15f), (0.8f, 0.15f), (1.25f, 0.15f), (0, 0.4f));
        if (!isPriceFood) return;
        var from = check.StagePosition;
        if (GameSetting.GoalType == LEVEL_TYPE.COIN) EventDispatcher.Instance.Dispatch(EventName.InitCoinPrice, (NumPriceFood, from + new Vector2(-43, 29)));
        else EventDispatcher.Instance.Dispatch(EventName.InitDishDW, from + new Vector2(-38, 29));
    }

    protected override void Created()
    {
        Node.Add(spring);
        Node.Children.Add([bubble, alarm]);
        for (var i = 0; i < LstImgProduct.Length; i++)
        {
            var place = i;
            LstImgProduct[i] = new Button
            {
                Name = "Dish",
                Sound = "",
                IsForQuickHands = true,
                Size = new Vector2(DishWidth, rooms[^1].Height),
                Components = { new UIHoldHandle(() => customer.Dish(place)) },
            };
            Node.Children.Add(LstImgProduct[i]);
        }
        for (var i = 0; i < lstCheck.Length; i++) Node.Children.Add(lstCheck[i] = new Picture("kitchen1/hud/check") { IsActive = false });
        TimeLest = Node.AddChild(new Node("Patience")).Add(new HeartTimeLest(customer, alarm));
    }

    private void Draw(int place, int dish, float y, float height)
    {
        var food = ConfigFoodBase.Ordered(GameSetting.IDRestaurant, dish);
        if (food.Width > 0) food.Zoom = MathF.Min(DishWidth / food.Width, height / food.Height);
        // Some stand low in their pictures: there is room for what lies on them.
        food.Y = -food.Zoom * Silhouette.Middle(food.Children.OfType<Picture>().Select(static layer => layer.Source));
        LstImgProduct[place].Y = y;
        LstImgProduct[place].Zoom = 1;
        LstImgProduct[place].Children.Add(food);
        lstCheck[place].Position = besideDish + new Vector2(0, y);
    }
}
