using System.Collections;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>The window itself, on a screen that nobody sees.</summary>
public sealed class WindowTest : EngineTest
{
    private readonly Action<string> output = Log.Output;
    private readonly List<string> lines = [];
    private readonly Window window;

    public WindowTest()
    {
        Safely.Strict = false;
        Log.Output = lines.Add;
        Log.Forget();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        window = new Window("Test", "memory");
    }

    [Fact]
    public void OneThingThatFailsNeverEndsTheGame()
    {
        var goesOn = 0;
        var node = Root.AddChild(new Node("Faulty") { Size = new Vector2(10) });
        var faults = new Dictionary<string, Action>
        {
            ["routine"] = () => node.Run(Routine()),
            ["wait"] = () => node.Run(Waiting(Wait.Until(static () => throw new InvalidDataException("wait")))),
            ["task"] = () => node.Run(Waiting(Task.FromException(new InvalidDataException("task")))),
            ["timer"] = () => node.Every(0.02f, static () => throw new InvalidDataException("timer")),
            ["motion"] = () => node.Animate(1, static _ => throw new InvalidDataException("motion")).Then(() => goesOn++),
            ["update"] = () => node.AddChild(new FaultyUpdate()),
            ["look"] = () => node.AddChild(new FaultyLook { Size = new Vector2(9) }).Spin(360, 1),
            ["key"] = () =>
            {
                App.Stage.Input.KeyHandlers.Add(static _ => throw new InvalidDataException("key"));
                App.Stage.Input.Press(Key.Space);
            },
            ["closing"] = () => window.Suspended += static _ => throw new InvalidDataException("closing"),
        };
        foreach (var fault in faults.Values) fault();
        Root.AddChild(new Node("Others")).After(0.4f, () =>
        {
            goesOn++;
            window.IsClosing = true;
        });

        Assert.True(window.Run());
        Assert.Equal(2, goesOn);
        // Each told with its trace, and not as often as it happened; code that was made faster meanwhile has another trace.
        Assert.All(faults.Keys, fault => Assert.InRange(lines.Count(line => line.Contains($"InvalidDataException: {fault}", StringComparison.Ordinal) && (line.Contains("   at ", StringComparison.Ordinal) || fault == "task")), 1, 3));
    }

    [Fact]
    public void WithoutASceneItEndsAndSaysSo()
    {
        Templates.Register(typeof(WindowTest).Assembly);
        Scenes.Open(901);
        Assert.False(window.Run());
        Assert.True(Window.HasFailedBefore());
        Assert.False(Window.HasFailedBefore());
    }

    public override void Dispose()
    {
        window.Dispose();
        Log.Output = output;
        base.Dispose();
    }

    private static IEnumerator Routine()
    {
        yield return null;
        throw new InvalidDataException("routine");
    }

    private static IEnumerator Waiting(object wait)
    {
        yield return wait;
    }

    private sealed class FaultyUpdate() : Node("Update"), IUpdate
    {
        public void Update(float seconds) => throw new InvalidDataException("update");
    }

    private sealed class FaultyLook() : Node("Look")
    {
        protected internal override bool HasLook => true;

        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(SKRect.Empty);
            throw new InvalidDataException("look");
        }
    }
}

[Scene(901, "Broken")]
public sealed class BrokenScene : Component
{
    protected override void Created() => throw new InvalidDataException("scene");
}
