namespace Zestova.Engine;

/// <summary>The running program: its time, its tree of nodes, its preferences and its chance.</summary>
public static class App
{
    /// <summary>All time there is: game, real, local and UTC.</summary>
    public static Clock Clock { get; private set; } = new(TimeProvider.System);

    /// <summary>The tree of everything that lives and is drawn.</summary>
    public static Stage Stage { get; private set; } = new(Clock);

    /// <summary>The player's stored keys and values.</summary>
    public static Preferences Preferences { get; private set; } = new(null);

    /// <summary>The game's dice. A test that sets them sees the same again.</summary>
    public static Random Random { get; set; } = new();

    /// <summary>Frames a second that are wanted; a graphics card shows as many as suit the screen.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>Where the program keeps files of its own, or null when it keeps none (most tests, pictures of screens).</summary>
    public static string? DataFolder { get; private set; }

    /// <summary>Starts afresh: everything that ran before is gone. Most tests pass their own clock and no folder.</summary>
    public static void Start(string? dataFolder = null, TimeProvider? time = null)
    {
        Stage.Clear();
        Preferences.Flush();
        DataFolder = dataFolder;
        if (dataFolder is not null) Directory.CreateDirectory(dataFolder);
        FrameRate = 60;
        Clock = new Clock(time ?? TimeProvider.System);
        Stage = new Stage(Clock);
        Scenes.Reset();
        Preferences = new Preferences(dataFolder is null ? null : Path.Combine(dataFolder, "preferences.json"));
        Audio.Start();
    }

    /// <summary>Advances the whole program by so many seconds: the window does it in real time, a test as fast as it can.</summary>
    public static void Step(float seconds)
    {
        Audio.Step(seconds);
        Stage.Step(seconds);
        Preferences.SaveBehind();
    }
}
