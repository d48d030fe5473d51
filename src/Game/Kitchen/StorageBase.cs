namespace Zestova.Game.Kitchen;

/// <summary>
/// A place on the counter that holds a dish until it is served. A tap hands the dish to a customer who wants it;
/// when nobody does, a second quick tap throws it away.
/// </summary>
public class StorageBase(ManageRestarant kitchen, KitchenRow row) : Component
{
    // The booster's helper takes a moment to grab a dish.
    private const float Grab = 0.5f;

    // Above a plate its picture is empty.
    private const float Air = 12;

    private readonly ConfigFoodBase food = new(kitchen.Restaurant);
    private readonly Node look = new("Look");
    private readonly ItemClickEffect click = new();

    /// <summary>Holds something.</summary>
    public bool isFull;

    /// <summary>The dish in it. 0 or less is a bare bun or dough, or nothing: <see cref="isFull"/> tells.</summary>
    public int IDFood;

    /// <summary>The kitchen item whose level says how many such places there are.</summary>
    public int Item => row.Item;

    /// <summary>How large a dish is drawn on it.</summary>
    public float Size => kitchen.Layout.Scale(row.Kind);

    /// <summary>The booster's helper leaves it alone.</summary>
    public bool isDontServe { get; protected init; }

    public DoubleTap Taps { get; } = new();

    protected ManageRestarant Kitchen => kitchen;

    /// <summary>Taps it.</summary>
    public virtual void OnClickServe()
    {
        AudioManage.instance.PlayFoodClick();
        Hop();
        // Somebody may have sat down since the first tap.
        Offer();
        if (isFull && Taps.IsSecond()) Throw();
    }

    /// <summary>Puts a dish on the empty place.</summary>
    /// <param name="isByItself">A machine has made it, without a tap: the plate hops, so that it is seen.</param>
    public void Put(int dish, bool isByItself = false)
    {
        isFull = true;
        InitFoodStorage(dish);
        if (isByItself && !row.IsLively) Hop();
    }

    /// <summary>Shows a dish, or what has become of it.</summary>
    public void InitFoodStorage(int IDFood)
    {
        Taps.Forget();
        this.IDFood = IDFood;
        food.SetFood(IDFood);
        if (row.IsLively) click.OnClickScaleStorage();
        else GameSetting.AnimFood(food);
    }

    /// <summary>The dish is gone.</summary>
    public void ServerDone()
    {
        Taps.Forget();
        isFull = false;
        IDFood = 0;
        food.ResetFood();
    }

    /// <summary>Answers a tap, also one that changes nothing.</summary>
    protected void Hop() => click.OnClick();

    protected void Throw()
    {
        GameSetting.BrokenRules[Goals.NoBin] = true;
        AudioManage.instance.PlaySoundTrash();
        var thrown = new ConfigFoodBase(kitchen.Restaurant);
        thrown.SetFood(IDFood);
        kitchen.ClickRecycle(thrown, Node.StagePosition);
        ServerDone();
    }

    protected override void Created()
    {
        var plate = new Picture(kitchen.PictureOf(row.Item, row.Picture));
        var layout = kitchen.Layout;
        food.Add(new DiskFoodAnim());
        var size = layout.Scale("slot");
        var over = layout.Offset($"{row.Kind}-over-slot");
        // Tapped is what is seen: what towers over the plate, but not the air above it. The pivot stays in the middle of the picture.
        var full = plate.Size * size;
        Node.Size = full + new Vector2(0, over.Y - Air);
        look.Anchor = Node.Pivot = new Vector2(0.5f, full.Y / 2 / Node.Height);
        look.Children.Add([new Node { Zoom = size, Children = { plate } }, new Node { Position = over, Zoom = Size, Children = { food } }]);
        look.Add(click);
        Node.Children.Add(look);
        this.Listen(EventName.AutoServeStorage, AutoServe);
        if (kitchen.Restaurant == 8) this.Listen(EventName.ResetIsClick, ResetClick);
    }

    // So much is tapped in the pizzeria that only two taps in a row count: after a finger on anything else the next one is a first one.
    private void ResetClick(EventName name, object? tapped)
    {
        if (tapped != this) Taps.Forget();
    }

    private void AutoServe(EventName name, object? data)
    {
        if (isFull && !isDontServe && !IsWaiting(Offer)) After(Grab, Offer);
    }

    private void Offer()
    {
        if (isFull && !GameSetting.isOnPause) GameManage.Instance?.ServeCustomer(IDFood, Node.StagePosition, _itemStorage: this);
    }
}
