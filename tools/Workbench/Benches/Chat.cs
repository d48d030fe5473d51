using SkiaSharp;
using Zestova.Game.Kit;

namespace Zestova.Workbench.Benches;

/// <summary>Five hundred messages of many lengths, scrolled through from the last to the first and back.</summary>
internal static class Chat
{
    private const int Messages = 500;
    private const string Words = "Level 48 done! Never put three donuts in one pan. Who has a card for the harbour? I give two lives for it, thank you, chefs";

    public static void Run()
    {
        Easel.Start();
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var renderer = new Renderer();
        var messages = new Column { Gap = 8, Children = { Enumerable.Range(0, Messages).Select(Message) } };
        var view = App.Stage.Root.AddChild(new ScrollView(messages, 890, 430) { FollowsEnd = true });
        App.Stage.View = new View(1280, 720);
        App.Step(1 / 60f);
        var place = 0f;
        Measure.Print("chat", 2400, () =>
        {
            place += 24;
            view.Offset = Math.Abs(view.Range - (place % (2 * view.Range)));
            App.Step(1 / 60f);
            renderer.Draw(surface.Canvas, App.Stage.Root, App.Stage.View, keeps: true);
        });
    }

    private static Row Message(int i)
    {
        var text = new Label($"{i}: {Words[..(10 + (i * 37 % (Words.Length - 10)))]}", Looks.Body with { Size = 20 }, 500) { Hugs = true };
        return new Row
        {
            Gap = 10,
            Children =
            {
                new Picture($"social/avatar-puppy-{1 + (i % 3)}", 56, 56),
                new Column
                {
                    Padding = new Edges(34, 12),
                    Align = Spot.Left,
                    Children = { new Picture("social/talk") { IsLoose = true, Stretch = Edges.None }, new Label(i % 2 == 0 ? "Mia" : "Olivia", Looks.Small), text },
                },
            },
        };
    }
}
