using System.Net;
using SkiaSharp;

namespace Zestova.Workbench;

/// <summary>Opens any template or scene without a window and draws it.</summary>
internal static class Easel
{
    /// <summary>Everything that can be opened: scenes by name, templates by path.</summary>
    public static IEnumerable<string> Names => Scenes.All.Select(s => s.Name).Concat(Templates.Paths);

    /// <summary>Each of them in each look that it declares. Opening one may change the list: take it before.</summary>
    public static (string Name, string State)[] Looks => [.. Names.SelectMany(static name => Templates.States(name).Select(state => (name, state)))];

    public static void Start(TimeProvider? time = null)
    {
        Fresh.Start(time: time);
        ConnectDB.LoadDataGame();
    }

    /// <summary>Starts a record of what players meet, which has to be the same on every computer.</summary>
    public static void StartRecord()
    {
        Start();
        Fonts.IsWithoutSystem = true;
    }

    /// <summary>Starts at the same noon, with the same chance, in the same network: what is seen otherwise than the last time was changed.</summary>
    public static void StartAtNoon()
    {
        Device.LookForNetwork = static () => true;
        Device.LookForCards = static () => [(1, [IPAddress.Parse("192.168.1.20")])];
        Start(new Noon());
        App.Random = new Random(1);
    }

    /// <summary>Opens it with no pixels left from others.</summary>
    /// <param name="before">What is done in the fresh game, before the state that was asked for.</param>
    public static bool Open(string name, string state = "", string language = "English", View? view = null, Action? before = null)
    {
        StartAtNoon();
        before?.Invoke();
        // The map looks for its place when it opens.
        if (view is { } wanted) App.Stage.View = wanted;
        Pictures.NextSize();
        if (!Names.Contains(name)) return Lacks($"screen {name}", Names.Where(known => known.Contains(name, StringComparison.OrdinalIgnoreCase)));
        if (state.Length > 0 && !Templates.States(name).Contains(state)) return Lacks($"state \"{state}\" of {name}", Templates.States(name));
        if (!Texts.Languages.Contains(language)) return Lacks($"language {language}", Texts.Languages);
        Texts.Language = language;
        // No offer covers the map.
        MapOffers.AreOff = true;
        Templates.Prepare(name, state);
        var scene = Scenes.All.FirstOrDefault(s => s.Name == name);
        if (scene.Name is not null) return Scenes.Open(scene.Index) is not null;
        // Popups are looked at over the map, as players see them.
        App.Stage.Root.AddChild(new Picture("map/panel-02"));
        return Templates.Create(name, UIController.Instance.Node) is not null;
    }

    /// <summary>Lets so many seconds pass, in frames of a sixtieth.</summary>
    public static void Step(float seconds)
    {
        for (var frames = (int)(seconds * 60); frames > 0; frames--) App.Step(1 / 60f);
    }

    /// <summary>Whether a tap in its middle does something, and nothing lies over it.</summary>
    public static bool CanBeTapped(Button button) => button is { IsEnabled: true, Tapped: not null } && App.Stage.Input.At(Middle(button)) == button;

    /// <summary>Where a finger taps it.</summary>
    public static Vector2 Middle(Node node) => node.ToStage((Spot.Center - node.Pivot) * node.Size);

    /// <summary>Moves on in frames of a sixtieth, drawing each as a window would, and hands out the last.</summary>
    public static SKImage Draw(float seconds)
    {
        using var paper = new Paper(App.Stage.View);
        for (var frame = 0; frame <= Math.Max(3, (int)(seconds * 60)); frame++)
        {
            App.Step(1 / 60f);
            paper.Draw(waits: true);
        }
        // What follows a moment later on the screen belongs to the picture, too.
        for (var look = 0; look < 3; look++) paper.Draw(waits: true);
        return SKImage.FromBitmap(paper.Pixels);
    }

    public static void Save(SKImage image, string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }

    private static bool Lacks(string what, IEnumerable<string> known)
    {
        var names = string.Join(", ", known.Where(static name => name.Length > 0));
        Log.Write($"There is no {what}{(names.Length > 0 ? "; there is " : "")}{names}");
        return false;
    }

    private sealed class Noon : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 5, 20, 12, 0, 0, TimeSpan.Zero).AddSeconds(App.Clock.Real);
    }
}
