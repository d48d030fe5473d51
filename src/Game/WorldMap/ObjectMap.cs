using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>Everything on the map between the ground and the levels: restaurants, landmarks, the signs to other worlds, and the car that waits for the next one.</summary>
public sealed class ObjectMap(MapPlan plan) : Component
{
    private static ObjectMap? instance;

    // Waits near the sign to the next world as soon as the last levels of this one are open.
    private readonly Node AnimCar = new("NextWorldCar") { Children = { new Figure("life/car-1", "drive") { Zoom = 0.9f, Components = { new AnimbtnResortMap() } } } };

    public static ObjectMap? Instance => instance.Alive();

    public List<MapRestaurant> Restaurants { get; } = [];

    /// <summary>The landmarks that are still to be opened.</summary>
    public IEnumerable<Landmark> lstLandMark => Node.Children.OfType<Landmark>();

    /// <summary>Shows what a gate opens: a restaurant opens itself, a landmark waits for the player's tap. The map may go on by itself again.</summary>
    public void Show(Opening opening)
    {
        ManageLevel.Instance?.isAutoShowLevel = true;
        if (opening.Restaurant > 0) AnimNewRes(opening.Restaurant);
        else if (lstLandMark.FirstOrDefault(landmark => landmark.Opening == opening) is { } landmark) landmark.Call();
    }

    /// <summary>Opens a restaurant, with all the show that it deserves.</summary>
    public void AnimNewRes(int restaurant) => Restaurants.Find(r => r.Id == restaurant)?.Open();

    /// <summary>Buildings look at the saved progress again.</summary>
    public void Refresh()
    {
        foreach (var restaurant in Restaurants) restaurant.Refresh();
        AnimCar.IsActive = GameWorld.Now is { HasNext: true } world && GameSetting.GetKeyUnlock() == world.Levels;
    }

    protected override void Created()
    {
        instance = this;
        foreach (var place in plan.Places)
        {
            if (place.Level > 0)
            {
                var gate = Gates.At(plan.World, place.Level)!;
                Put<Node>(Gates.IsOpen(gate) ? new Plot(gate) : new Landmark(gate, place.Picture), place.At);
            }
            else if (place.Picture.Contains("restaurant", StringComparison.Ordinal))
            {
                Restaurants.Add(Put(new MapRestaurant(Restaurant.In(plan.World).ElementAt(Restaurants.Count).Number, place.Picture), place.At));
            }
            else if (place.Picture.EndsWith("sign-back", StringComparison.Ordinal))
            {
                Put(new Button(place.Picture, static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnPreviousWorld)) { Name = "PreviousWorld", Zoom = 0.8f }, place.At);
            }
            else if (place.Picture.EndsWith("sign-soon", StringComparison.Ordinal))
            {
                Put(new ComingSoonSign(plan.World), place.At);
            }
            else
            {
                Put(new NextWorldSign(plan.World), place.At);
                Put(AnimCar, new Vector2(place.At.X - 400, plan.Street + 27));
            }
        }
        Refresh();
    }

    // What asks for no keys opens as soon as the player arrives: the second world's first restaurant.
    protected override void Started()
    {
        if (Gates.Next(plan.World) is not { Keys: 0 } first) return;
        ManageLevel.Instance!.imgOvelay.IsActive = true;
        Run(Open());

        IEnumerator Open()
        {
            yield return Wait.Until(static () => !LoadingNew.IsHiding);
            Show(first);
        }
    }

    private T Put<T>(T sight, Vector2 place) where T : Node
    {
        sight.Anchor = Spot.Left;
        sight.Position = place;
        return Node.AddChild(sight);
    }
}
