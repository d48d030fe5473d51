using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Microsoft.Extensions.Time.Testing;

// The game's state is static: one test at a time.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Zestova.Game.Tests;

/// <summary>
/// Base of every test that plays: a fresh game, a clock that the test sets, a computer with a network,
/// and errors in callbacks that fail the test.
/// </summary>
public abstract partial class GameTest : IDisposable
{
    private readonly Action<string> output = Log.Output;
    private readonly HashSet<string> nobodys = [];
    private string? folder;

    protected GameTest()
    {
        Safely.Strict = true;
        App.Random = new Random(1);
        Device.LookForNetwork = static () => true;
        Begin();
    }

    /// <summary>The wall clock; noon of a Wednesday at first. Only <see cref="Step"/> and the test itself move it.</summary>
    protected FakeTimeProvider Time { get; } = new(new DateTimeOffset(2026, 5, 20, 12, 0, 0, TimeSpan.Zero));

    /// <summary>A folder of this test alone, for <see cref="Fresh.Start"/> to keep things in.</summary>
    protected string Folder => folder ??= Directory.CreateTempSubdirectory("zestova").FullName;

    /// <summary>A fresh game that remembers what is in a folder. On its map no offers open by themselves.</summary>
    protected void Restart(string? folder = null)
    {
        LookForOwners();
        Begin(folder);
    }

    public virtual void Dispose()
    {
        Log.Output = output;
        LookForOwners();
        if (folder is not null)
        {
            Fresh.Start();
            Directory.Delete(folder, recursive: true);
        }
        GC.SuppressFinalize(this);
        Assert.True(nobodys.Count == 0, $"PlayerPrefKey has to say whose these saved values are: {string.Join(", ", nobodys)}");
    }

    private void Begin(string? folder = null)
    {
        Fresh.Start(folder, Time);
        MapOffers.AreOff = true;
        (GameConstan.FirstLives, GameConstan.timeCoutHeart) = (5, 1800);
        // It begins each new day.
        _ = GameController.Instance;
    }

    private void LookForOwners() => nobodys.UnionWith(App.Preferences.Keys.Where(static key => !HasOwner(key)));

    // Stores, and a kitchen's items, name their keys themselves: all of them are the player's.
    private static bool HasOwner(string key) =>
        PlayerPrefKey.OwnerOf(key) is not null || DataSyncUtils.dictIgnoredKey.ContainsKey(key) || StoreKey().IsMatch(key)
        || KitchenItems.All.Any(item => key == item.Key || key == item.BurnKey);

    [GeneratedRegex(@"^(achi|upgr_res\d|\w+_[ifs])(\.bad\d+)?$")]
    private static partial Regex StoreKey();

    /// <summary>A fresh game for which newer tables have come: each <see cref="Download"/> is one.</summary>
    protected void StartWithDownloads()
    {
        Fresh.Start(Folder, Time);
        UseDownloads();
    }

    /// <summary>What was downloaded is for this version of the game.</summary>
    protected static void UseDownloads() => DataUtils.SetString(PlayerPrefKey.VersionDB, "2");

    /// <summary>A newer table has been downloaded.</summary>
    protected void Download(string table, string text)
    {
        Directory.CreateDirectory(Path.Combine(Folder, "Database"));
        File.WriteAllText(Path.Combine(Folder, "Database", table + ".json"), text);
    }

    /// <summary>Frames a second.</summary>
    protected int Pace { get; set; } = 60;

    /// <summary>Lets the game run for so long.</summary>
    protected void Step(float seconds = 1f / 60)
    {
        for (var frames = Math.Max(1, (int)MathF.Round(seconds * Pace)); frames > 0; frames--)
        {
            TestContext.Current.CancellationToken.ThrowIfCancellationRequested();
            Time.Advance(TimeSpan.FromSeconds(1.0 / Pace));
            App.Step(1f / Pace);
            Stepped();
        }
    }

    /// <summary>Lets the game run until this is so.</summary>
    /// <param name="most">Seconds after which it must be.</param>
    protected void Until(Func<bool> condition, float most = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = App.Clock.Real + most; !condition(); Step()) Assert.True(App.Clock.Real < end, $"It never came to that: {what}");
    }

    /// <summary>Lets the game run until a thing can be tapped, and leaves the player the time to see it.</summary>
    protected Node See(Func<Node?> find)
    {
        Until(() => find() is { } thing && App.Stage.Input.At(Middle(thing)) == thing);
        Step(0.6f);
        return find()!;
    }

    /// <summary>Taps a thing with the finger, then lets the game run. What lies over it has the tap.</summary>
    protected void Tap(Node? thing, float seconds = 1f / 60)
    {
        Assert.NotNull(thing);
        App.Stage.Input.Tap(Middle(thing));
        Step(seconds);
    }

    /// <summary>The middle of a thing, on the canvas. What has just come gets its place first.</summary>
    protected static Vector2 Middle(Node thing)
    {
        App.Stage.Root.Arrange();
        return thing.ToStage((Spot.Center - thing.Pivot) * thing.Size);
    }

    /// <summary>The newest button with this word that can be seen.</summary>
    protected static TextButton? ButtonOf(string term, Node? place = null) =>
        (place ?? App.Stage.Root).FindAll<TextButton>().LastOrDefault(button => button.IsAwake && button.Label.Text == Texts.Of(term));

    /// <summary>The newest button with this picture that can be seen.</summary>
    protected static Button? ButtonWith(string picture) =>
        App.Stage.Root.FindAll<Button>().LastOrDefault(button => button.IsAwake && button.FindAll<Picture>().Any(part => part.Source == picture));

    /// <summary>What a tap would reach: buttons, and grounds that wait for one.</summary>
    protected static List<Node> Reachable() =>
    [
        .. App.Stage.Root.FindAll<Node>().Where(static node =>
            node is (Button { IsEnabled: true, Tapped: not null } or Blocker { Tapped: not null })
            && node.IsAwake
            && IsOnScreen(Middle(node))
            && App.Stage.Input.At(Middle(node)) == node),
    ];

    private static bool IsOnScreen(Vector2 point) => MathF.Abs(point.X) < 640 && MathF.Abs(point.Y) < 360;

    /// <summary>Pays in the practice store, which has just asked.</summary>
    protected void Pay(float seconds) => Tap(App.Stage.Root.FindFirst<PracticePurchase>()!.Node.FindAll<TextButton>()[0], seconds);

    protected static void AddGems(int number) => GameConstan.AddGem("test", "test", "test", number);

    protected static void AddCoins(int number) => GameConstan.AddCoin("test", "test", "test", number);

    /// <summary>Closes all reward boxes that are there or follow.</summary>
    /// <param name="seconds">After each of them.</param>
    protected void CloseBoxes(float seconds = 0.1f)
    {
        for (var end = App.Clock.Real + 60; BoxReward2020.Instance is { } box; Step(seconds))
        {
            Assert.True(App.Clock.Real < end, "A box stays open");
            box.Close();
        }
    }

    /// <summary>The effects that are heard while this happens, in their order.</summary>
    protected static string Hear(Action live)
    {
        var clips = Resources.List("sounds/effects/").Select(static file => SoundLibrary.Find(Path.GetFileNameWithoutExtension(file))!).ToList();
        foreach (var clip in clips) clip.LastPlayed = -1;
        live();
        return string.Join(' ', clips.Where(static clip => clip.LastPlayed >= 0)
            .OrderBy(static clip => clip.LastPlayed)
            .ThenBy(static clip => clip.Name, StringComparer.Ordinal)
            .Select(static clip => clip.Name));
    }

    /// <summary>Lets the game run until all that it has changed is written.</summary>
    protected void WaitForSave()
    {
        Step(0.1f);
        App.Preferences.Flush();
        Step(0.1f);
    }

    /// <summary>After every frame.</summary>
    protected virtual void Stepped() { }

    /// <summary>Milliseconds that <see cref="WaitUntil"/> leaves to others after each look.</summary>
    protected int Pause { get; set; } = 5;

    /// <summary>Lets the game run and leaves time to the network: whatever is on its way would come.</summary>
    protected async Task Listen(int looks = 20)
    {
        for (; looks > 0; looks--)
        {
            Step(0.1f);
            await Task.Delay(Pause, TestContext.Current.CancellationToken);
        }
    }

    /// <summary>Lets the game run until something has come over the wire.</summary>
    protected async Task WaitUntil(Func<bool> condition, float step = 0.1f, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // Ten seconds, longer on a busy machine: what is counted is the time that the game has left to others.
        for (var left = 10_000; !condition() && left > 0; left -= Pause)
        {
            Step(step);
            await Task.Delay(Pause, TestContext.Current.CancellationToken);
        }
        Assert.True(condition(), $"It never came to that: {what}");
    }
}
