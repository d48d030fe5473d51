namespace Zestova.Game.WorldMap;

/// <summary>What stands on the map between the ground and the levels: restaurants, landmarks, signs to other worlds, and the car to the next one.</summary>
public sealed class ObjectMap(MapPlan plan) : Component
{
    private static ObjectMap? instance;

    // Waits near the sign to the next world as soon as the last levels of this one are open.
    private readonly Node AnimCar = new("NextWorldCar")
    {
        Children = { new Figure("life/car-1", "drive") { Zoom = 0.9f, Components = { new AnimbtnResortMap() } } },
    };

    public static ObjectMap? Instance => instance.Alive();

    public List<MapRestaurant> Restaurants { get; } = [];

    /// <summary>The landmarks that are still to be opened.</summary>
    public IEnumerable<Landmark> lstLandMark => Node.Children.OfType<Landmark>();

    /// <summary>The landmark behind a gate, until that has opened.</summary>
    public Landmark? SightOf(Opening? opening) => lstLandMark.FirstOrDefault(sight => sight.Opening == opening);

    /// <summary>Opens a restaurant of this world, with all the show that it deserves.</summary>
    public void AnimNewRes(int restaurant)
    {
        if (Gates.Of(restaurant) is { } opening && opening.World == plan.World) UIMapHandle.Instance?.OpenGate(opening);
    }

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
                Put(new Button(place.Picture, static () => EventDispatcher.Instance.Dispatch(EventName.clickBtnPreviousWorld))
                {
                    Name = "PreviousWorld", Zoom = 0.8f,
                }, place.At);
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

    private T Put<T>(T sight, Vector2 place) where T : Node
    {
        sight.Anchor = Spot.Left;
        sight.Position = place;
        return Node.AddChild(sight);
    }
}
