namespace Zestova.Game.WorldMap;

/// <summary>A world in the chooser: its view, the keys won there or needed to get there, and a way to fetch a newer map.</summary>
public sealed class ItemSeparateWorld : Button
{
    private const int Announced = 3;

    public ItemSeparateWorld(int IDMap, bool isShown, Action<int> tapped) : base(isShown ? "ui/row-on" : "ui/row", () => tapped(IDMap), 344, 138)
    {
        this.IDMap = IDMap;
        Name = $"World{IDMap}";
        Children.Add([new Picture($"worlds/world-{IDMap}") { Y = 2 }, Word(Texts.Of("WorldMap/World", ("number", IDMap)), 24, 42)]);
        if (IDMap == Announced) Children.Add(Word(Texts.Of("Coming soon"), 22, -40));
        else if (IsOpen(IDMap)) Children.Add(Keys($"{DataManager.GetWorldMapKeys(IDMap)}/{GameData.TotalLevels(IDMap)}").At(Spot.Center, 92, 42));
        else Children.Add([new Picture("worlds/train-ticket") { Position = new Vector2(94, 14), Zoom = 0.7f }, new Picture("ui/lock") { Position = new Vector2(-132, -40), Zoom = 0.42f }, Word(Texts.Of("WorldMap/Keys", GameData.TotalLevels(IDMap - 1)), 22, -40, 36)]);
        if (IDMap == 2 && IsOpen(2) && !ContentPack.Map2.IsCurrent) Children.Add(new Button("map/button-download", () => DownBundleMap(tapped)) { Position = new Vector2(124, -24), Zoom = 0.8f });
    }

    public int IDMap { get; }

    /// <summary>Whether the player may go there: the world before it is complete and celebrated.</summary>
    public static bool IsOpen(int world) => world == 1 || (world < Announced && DataManager.GetDataWorld(world - 1).RewardWorld != 0);

    private static Label Word(string text, float size, float y, float indent = 0) =>
        new(text, Looks.Number with { Size = size }, 200 - indent, size + 8) { Align = 0, Corner = Spot.Left, Position = new Vector2(22 + indent, y) };

    private static Row Keys(string text) => new() { Gap = 4, Children = { new Picture("ui/icons/key", 34, 34), new Label(text, Looks.Number with { Size = 22 }) } };

    private void DownBundleMap(Action<int> tapped)
    {
        if (!ListUrl.IsReachable)
        {
            UIController.Instance.InitNoInternetMap();
            return;
        }
        UIController.Instance.InitDownloadBundle();
        var download = DownloadBundleMap.Instance!;
        download.StartDownloadMap2("Navigation");
        download.Afterwards(() => tapped(IDMap));
    }
}
