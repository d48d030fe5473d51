using System.Runtime.InteropServices;

namespace Zestova.Game.Kitchen;

/// <summary>
/// The kitchen of the running shift, made from the restaurant's table. From back to front: the room, the guests, the counter
/// with all stations. When the shift opens it shows what is new and starts the work.
/// </summary>
public abstract partial class ManageRestarant(int restaurant) : Component
{
    private readonly Restaurants.Restaurant plan = Restaurants.Restaurant.Of(restaurant)!;
    private static ManageRestarant? instance;
    private bool soundOpenFood, isCookingFast = true;

    /// <summary>The kitchen of the running shift; null outside of one.</summary>
    public static ManageRestarant? Instance => instance.Alive();

    public int Restaurant => restaurant;

    public KitchenLayout Layout { get; } = new(restaurant);

    public List<ItemClickBase> LstItemClick { get; } = [];

    public List<StorageBase> lstStorage { get; } = [];

    /// <summary>Where customers belong: in the room, behind the counter.</summary>
    public Node Guests { get; } = new("Guests") { Stretch = Edges.None };

    /// <summary>Every clock of the kitchen.</summary>
    public IEnumerable<ClockBase> Clocks =>
        LstItemClick.SelectMany(static station => station._clock is { } clock ? station.Lstclock.Append(clock) : station.Lstclock);

    /// <summary>The upgrade level of an item, 1 to 3.</summary>
    public int Level(int item) => DataManager.GetItemUpgradeData(restaurant, item);

    /// <summary>How many places of a row are in use.</summary>
    public int InUse(KitchenRow row) => row.Counts[Math.Clamp(Level(row.Item), 1, row.Counts.Length) - 1];

    /// <summary>The station at a place of the layout.</summary>
    public ItemClickBase Station(string place) => LstItemClick.Find(station => station.Station.Place == place)!;

    /// <summary>The item in whose place goods are seen: their own tray, or the machine that makes them.</summary>
    public int SeenAt(int goods)
    {
        var stations = LstItemClick.Select(static station => station.Station);
        return stations.Any(station => station.Item == goods) ? goods
            : stations.OfType<Machine>().FirstOrDefault(machine => Menu.Items(restaurant, machine.Dish).Contains(goods))?.Maker ?? Drinks.Machine;
    }

    /// <summary>The stations of a row that are in use.</summary>
    public ReadOnlySpan<ItemClickBase> Stations(KitchenRow row) => CollectionsMarshal.AsSpan(LstItemClick).Slice(row.First, InUse(row));

    /// <summary>The places for dishes of a row that are in use.</summary>
    public ReadOnlySpan<StorageBase> Plates(KitchenRow row) => CollectionsMarshal.AsSpan(lstStorage).Slice(row.First, InUse(row));

    /// <summary>The first empty place of a row, or null.</summary>
    public StorageBase? FreePlate(KitchenRow row)
    {
        foreach (var plate in Plates(row))
        {
            if (!plate.isFull) return plate;
        }
        return null;
    }

    /// <summary>Makes the first dish that can become another one into that. False when there is none.</summary>
    public bool AddTopping(KitchenRow row, (int From, int To)[] steps)
    {
        foreach (var plate in Plates(row))
        {
            if (!plate.isFull) continue;
            foreach (var (from, to) in steps)
            {
                if (plate.IDFood != from) continue;
                plate.InitFoodStorage(to);
                return true;
            }
        }
        return false;
    }

    /// <summary>Seconds in which an item cooks now.</summary>
    public float CookSeconds(int item)
    {
        if (GameSetting.HasBoost(Booster.TurboStove))
        {
            isCookingFast = true;
            return GameSetting.valueBoost_6;
        }
        // The booster left its times behind, in this shift or the last one.
        if (isCookingFast) GameSetting.NoUsingBoostCook();
        isCookingFast = false;
        return UsualSeconds(item);
    }

    /// <summary>Throws food away. The bin snaps at it; where there is none it flies over the edge of the screen.</summary>
    /// <param name="food">What is seen flying.</param>
    /// <param name="place">Where it was, on the canvas.</param>
    public void ClickRecycle(Node food, Vector2 place)
    {
        const float Flight = 0.35f, Below = -420;
        var bin = LstItemClick.Find(static station => station.Station is Bin);
        bin?.Figure?.Play("active");
        EffectController.Instance.ParentEffect.Children.Add(food);
        food.StagePosition = place;
        food.Zoom = 0.8f;
        food.RotateTo(-170, Flight);
        food.ScaleTo(0.35f, Flight);
        food.JumpTo(bin is null ? new Vector2(place.X, Below) : bin.Node.StagePosition, 90, 1, Flight).Then(food.Destroy);
    }

    /// <summary>The end of a shift: nothing cooks on, nothing is heard.</summary>
    public void StopSound()
    {
        foreach (var clock in Clocks) clock.IsOn = false;
        foreach (var sound in sounds.Values) sound.StopAudio();
        TopBar.instance?.StopTicking();
    }

    /// <summary>Seconds in which an item cooks without a booster.</summary>
    protected virtual float UsualSeconds(int item) => Common.Cook(restaurant, item);

    protected override void Enabled()
    {
        instance = this;
        AudioManage.instance.Music.Volume = plan.Volume();
        AudioManage.instance.PlayMusic(plan.Music);
    }

    protected override void Disabled() => instance = null;
}
