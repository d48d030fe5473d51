namespace Zestova.Game.Kitchen;

/// <summary>A cup under a drink machine: empty, filling, full.</summary>
public sealed class Cup : Node
{
    private readonly ClockEffect dial = new();
    private readonly Node full;

    /// <param name="figure">What is seen while it fills.</param>
    /// <param name="glass">The empty cup, where the figure shows only the drink.</param>
    public Cup(ManageRestarant kitchen, string figure, string? glass) : base("Cup")
    {
        Zoom = kitchen.Layout.Scale("cup");
        if (glass is not null) Children.Add(new Picture(KitchenArt.Path(kitchen.Restaurant, glass)));
        Figure = AddChild(new Figure(KitchenArt.Figure(kitchen.Restaurant, figure), "empty"));
        full = AddChild(ConfigFoodBase.Ordered(kitchen.Restaurant, Drinks.Dish));
        full.IsActive = false;
        Children.Add(new Node("Dial") { Position = new Vector2(18, 26), Zoom = 0.6f, Children = { dial } });
    }

    public Figure Figure { get; }

    public void Empty() => Show("empty", 0);

    public void Fill(ClockBase clock)
    {
        Show("fill", clock.TimeCook);
        dial.Clock = clock;
        dial.OnPlayEffect1();
    }

    public void Full()
    {
        Figure.IsActive = false;
        full.IsActive = true;
        GameSetting.AnimFood(full);
    }

    private void Show(string clip, float seconds)
    {
        full.IsActive = false;
        Figure.IsActive = true;
        Figure.Play(clip, isCut: true, seconds: seconds);
    }
}
