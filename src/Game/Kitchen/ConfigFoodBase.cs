namespace Zestova.Game.Kitchen;

/// <summary>A dish as dish pictures count it: ID5 is dish 5, NONE dish 0.</summary>
public enum IDFOOD
{
    ID1, ID2, ID3, ID4, ID5, ID6, ID7, ID8, ID9, ID10, ID11, ID12, NONE, ID13, ID14, ID15, ID16, ID17, ID18, ID19, ID20, ID21, ID22, ID23, ID24,
}

/// <summary>A dish of a restaurant, drawn in layers that look as good as their kitchen items have become.</summary>
public sealed class ConfigFoodBase : Node
{
    private readonly int restaurant;

    public ConfigFoodBase(int restaurant) : base("Food") => this.restaurant = restaurant;

    /// <summary>A dish as a customer orders it.</summary>
    public static ConfigFoodBase Ordered(int restaurant, int dish)
    {
        var food = new ConfigFoodBase(restaurant);
        food.SetFood(dish, isReady: true);
        return food;
    }

    public void SetFood(IDFOOD food) => SetFood(food < IDFOOD.NONE ? (int)food + 1 : food == IDFOOD.NONE ? 0 : (int)food);

    /// <summary>Shows a dish, by its number on the menu.</summary>
    /// <param name="isReady">As it is in an order, where everything is baked and wrapped.</param>
    public void SetFood(int dish, bool isReady = false)
    {
        var layers = DishPictures.Layers(restaurant, dish, isReady);
        for (var i = 0; i < layers.Length; i++)
        {
            if (i == Children.Count) Children.Add(new Picture(layers[i]));
            else ((Picture)Children[i]).Show(layers[i]);
        }
        for (var i = 0; i < Children.Count; i++) Children[i].IsActive = i < layers.Length;
        var size = layers.Length > 0 ? Children[0].Size : Vector2.Zero;
        // While it springs back it stands on its lower edge: its middle stays where it is.
        Position += (Pivot - new Vector2(0.5f)) * (size - Size);
        Size = size;
    }

    /// <summary>Shows nothing.</summary>
    public void ResetFood()
    {
        foreach (var layer in Children) layer.IsActive = false;
    }
}
