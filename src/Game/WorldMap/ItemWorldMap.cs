namespace Zestova.Game.WorldMap;

/// <summary>How far a restaurant is.</summary>
public enum StatusRes
{
    Lock, Unlock, Complete,
}

/// <summary>A restaurant in the chooser: its house, the keys found in it, and the way there.</summary>
public sealed class ItemWorldMap : Button
{
    /// <summary>The zoom of a card. Only the restaurant whose keys are being collected is shown in full size.</summary>
    internal const float Usual = 0.95f;

    private const float Inside = 172;

    public ItemWorldMap(int restaurant, Action<ItemWorldMap> tapped) : base(Frame(StatusOf(restaurant)), null, 206, 404)
    {
        IDRes = restaurant;
        status = StatusOf(restaurant);
        Tapped = () => tapped(this);
        if (status != StatusRes.Unlock) Zoom = Usual;
        var all = GameSetting.LevelsOf(restaurant);
        var (found, needed) = (GameSetting.GetCurrentKeyRes(restaurant), all.Last - all.First + 1);
        var content = new Column
        {
            Gap = 8, Y = 4,
            Children =
            {
                status == StatusRes.Lock ? Secret() : new Picture(MapPlan.House(restaurant), 182, 168),
                new Label(GameData.RestaurantName(restaurant), Looks.Body with { Size = 24 }, Inside + 10, 64),
            },
        };
        content.Children.Add(status == StatusRes.Complete
            ? Bar(Texts.Of("WorldMap/Complete"), 1)
            : Bar($"{found}/{needed}", (float)found / needed, "ui/icons/key"));
        content.Children.Add(status == StatusRes.Lock
            ? Closed(restaurant)
            : new TextButton(Texts.Of("Button/Go"), status == StatusRes.Unlock ? "green" : "blue", Inside, 62, Tap));
        Children.Add(content);
        if (status == StatusRes.Complete) Children.Add(new Picture("festive/check-stamp") { Position = new Vector2(72, 168), Zoom = 0.9f });
    }

    public int IDRes { get; }

    public StatusRes status { get; }

    /// <summary>Keys fill one restaurant after the other; the next one opens when one is full.</summary>
    private static StatusRes StatusOf(int restaurant)
    {
        var (first, last) = GameSetting.LevelsOf(restaurant);
        if (GameSetting.GetCurrentKeyRes(restaurant) > last - first) return StatusRes.Complete;
        return restaurant == 1 || StatusOf(restaurant - 1) == StatusRes.Complete ? StatusRes.Unlock : StatusRes.Lock;
    }

    private static string Frame(StatusRes status) => status switch { StatusRes.Unlock => "ui/row-on", StatusRes.Lock => "festive/cell-done", _ => "ui/row" };

    // A lock in place of the house: what that looks like is seen when the restaurant opens.
    private static Node Secret() => new("Secret") { Size = new Vector2(182, 168), Children = { new Picture("ui/lock").Within(110, 116) } };

    // In place of the button: the keys that open it. In a closed world nothing: the world's card says what opens it.
    private static Node Closed(int restaurant)
    {
        var keys = new Node("Closed") { Size = new Vector2(Inside, 62) };
        if (Gates.Of(restaurant) is { Keys: > 0 } opening && ItemSeparateWorld.IsOpen(opening.World)) keys.Children.Add(Keys(opening.Keys));
        return keys;
    }

    /// <summary>How many keys open something.</summary>
    internal static Label Keys(int needed) => new(Texts.Of("WorldMap/Keys", needed), Looks.Body with { Size = 24 }, Inside - 50, 40) { Hugs = true };

    private static LoadingBar Bar(string text, float part, string? icon = null)
    {
        var bar = new LoadingBar(Inside, 30) { Progress = part, Text = text };
        if (icon is not null) bar.Children.Add(new Picture(icon) { Corner = Spot.Left, X = -12, Zoom = 0.46f });
        return bar;
    }
}
