namespace Zestova.Game.WorldMap;

/// <summary>In the chooser, before a later world's restaurants: its view, the keys won there or needed for it, and a way to fetch a newer map.</summary>
public sealed class ItemSeparateWorld : Button
{
    private static readonly int Announced = GameWorld.All.Length + 1;

    public ItemSeparateWorld(int IDMap, Action<int> tapped) : base("ui/row", () => tapped(IDMap), 184, 404)
    {
        this.IDMap = IDMap;
        Name = $"World{IDMap}";
        Zoom = ItemWorldMap.Usual;
        Children.Add([Word(Texts.Of("WorldMap/World", ("number", IDMap)), 158), new Picture("ui/card", 162, 124) { Y = 68, Children = { View(IDMap) } }]);
        if (IDMap == Announced)
        {
            Children.Add(Word(Texts.Of("Coming soon"), -50));
        }
        else if (IsOpen(IDMap))
        {
            Children.Add(new Row
            {
                Y = -60, Gap = 4,
                Children =
                {
                    new Picture("ui/icons/key", 38, 38),
                    new Label($"{DataManager.GetWorldMapKeys(IDMap)}/{GameData.TotalLevels(IDMap)}", Looks.Number with { Size = 24 }),
                },
            });
        }
        else
        {
            Children.Add(
            [
                new Picture("worlds/train-ticket") { Y = -54, Zoom = 0.76f },
                new Row
                {
                    Y = -138, Gap = 8,
                    Children = { new Picture("ui/lock").Within(40, 42), ItemWorldMap.Keys(GameData.TotalLevels(IDMap - 1)) },
                },
            ]);
        }
        if (IDMap != 2 || !IsOpen(2)) return;
        var download = AddChild(new Button("map/button-download", DownBundleMap) { Y = -136 });
        Follow(static () => ContentPack.Map2.IsCurrent, isCurrent => download.IsActive = !isCurrent);
    }

    public int IDMap { get; }

    /// <summary>Whether the player may go there: the world before it is complete and celebrated.</summary>
    public static bool IsOpen(int world) => world == 1 || (world < Announced && DataManager.GetDataWorld(world - 1).RewardWorld != 0);

    private static Label Word(string text, float y) => new(text, Looks.Body with { Size = 26 }, 156, 60) { Y = y };

    // What is worth seeing of it: the whole is twice as wide.
    private static Node View(int world) => new("View")
    {
        Size = new Vector2(154, 116), IsClipped = true, CornerRadius = 20,
        Children = { new Picture($"worlds/world-{world}") { X = world == Announced ? -78 : 0 } },
    };

    private static void DownBundleMap()
    {
        if (!ListUrl.IsReachable)
        {
            UIController.Instance.InitNoInternetMap();
            return;
        }
        UIController.Instance.InitDownloadBundle();
        DownloadBundleMap.Instance!.StartDownloadMap2("Navigation");
    }
}
