namespace Zestova.Game.Kitchen;

/// <summary>Everything that stands in the kitchen.</summary>
public abstract partial class ManageRestarant
{
    private readonly Dictionary<Noise, StationSound> sounds = [];

    /// <summary>One sound for all stations that sound alike.</summary>
    public StationSound SoundOf(Noise noise)
    {
        if (!sounds.TryGetValue(noise, out var sound)) sounds[noise] = sound = Node.AddChild(new Node("Sound")).Add(new StationSound(noise));
        return sound;
    }

    /// <summary>Puts a dial over a station, at a place of the layout that counts from its middle.</summary>
    public ClockEffect AddDial(ItemClickBase station, string place)
    {
        var dial = new ClockEffect();
        station.Node.Children.Add(new Node("Dial") { Position = Layout[place], Zoom = Layout.Scale("dial"), Children = { dial } });
        return dial;
    }

    /// <summary>What a kitchen item looks like by now: as on the upgrade screen, or by a name of its own (see <see cref="KitchenArt"/>).</summary>
    public string PictureOf(int item, string? own) => own is null
        ? KitchenItems.Find(restaurant, item)!.PictureAt(Level(item))
        : KitchenArt.Path(restaurant, own);

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        Node.Children.Add([new Picture($"kitchen{restaurant}/room"), new Ground { Stretch = Edges.None }]);
        foreach (var place in plan.Lively)
            Node.Children.Add(new Figure(KitchenArt.Figure(restaurant, place.TrimEnd('1', '2', '3', '4')), "idle") { Position = Layout[place] });
        Node.Children.Add([Guests, new Picture($"kitchen{restaurant}/counter") { Y = -210 }]);
        foreach (var place in plan.Ground)
            Node.Children.Add(new Picture($"kitchen{restaurant}/{place}") { Position = Layout[place], Zoom = Layout.Scale(place) });
        foreach (var row in plan.Plates)
        {
            for (var i = 0; i < row.Counts[^1]; i++)
            {
                var plate = row.Ovens is null ? new StorageBase(this, row) : new StorageRes8(this, row);
                Add(plate, lstStorage, $"slot{lstStorage.Count + 1}", row.Food, i < InUse(row), plate.OnClickServe, plate.Taps);
            }
        }
        foreach (var station in plan.Stations)
        {
            var isInUse = station is not Pan pan || LstItemClick.Count < pan.Pans.First + InUse(pan.Pans);
            var item = new ItemClickBase(this, station);
            Add(item, LstItemClick, station.Place, station.Opens, isInUse, item.RestaurantAction, item.Taps);
        }
    }

    private void Add<T>(T thing, List<T> list, string place, int food, bool isInUse, Action tap, DoubleTap taps) where T : Component
    {
        void Press()
        {
            EventDispatcher.Instance.Dispatch(EventName.ResetIsClick, thing);
            tap();
        }

        var area = new TapArea(Press, taps, thing as ItemClickBase) { Name = place, Position = Layout[place], Components = { thing } };
        if (thing is StorageBase plate) area.Add(new UIHoldHandle(() => plate.IDFood));
        list.Add(thing);
        Node.Children.Add(area);
        if (isInUse) ComesWith(food, area);
        else area.IsActive = false;
    }

    /// <summary>Lies behind everything: a hurried tap that hits nothing means the nearest thing, if it lands close beside it.</summary>
    private sealed class Ground : Node, ITouch
    {
        // Half of the widest gap between two rows.
        private const float Slip = 22;

        public bool IsForQuickHands => true;

        public bool Accepts(Vector2 point) => Nearest(point) is not null;

        public void Down(Vector2 at)
        {
            if (Nearest(FromStage(at)) is not { } thing) return;
            // Only taps that hit food throw it away: one beside it may have been meant for its neighbour, and from the bin nothing comes back.
            thing.Taps.Forget();
            thing.Down(at);
            thing.Cancelled();
            thing.Taps.Forget();
        }

        public void Up(Vector2 at) { }

        private TapArea? Nearest(Vector2 point) =>
            Parent!.Children.OfType<TapArea>()
                .Where(thing => thing.IsAwake && thing.Accepts(default) && Beside(thing, point) <= Slip)
                .MinBy(thing => Beside(thing, point));

        private static float Beside(Node thing, Vector2 point)
        {
            var corner = point - thing.Position + (thing.Pivot * thing.Size);
            return Vector2.Distance(corner, Vector2.Clamp(corner, default, thing.Size));
        }
    }

    private sealed class TapArea : Button
    {
        private readonly ItemClickBase? station;

        public TapArea(Action tap, DoubleTap taps, ItemClickBase? station)
        {
            (this.station, Taps) = (station, taps);
            Sound = "";
            IsForQuickHands = true;
            // Hands are quick in a kitchen: everything answers when the finger comes down, not when it leaves.
            Pressed = tap;
        }

        public DoubleTap Taps { get; }

        public override bool Accepts(Vector2 point) => station?.Station.Hears(station) != false;
    }
}
