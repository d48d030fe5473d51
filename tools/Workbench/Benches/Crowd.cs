namespace Zestova.Workbench.Benches;

/// <summary>As full as a screen ever gets: the sample kitchen with forty price tags on top, a third of them bobbing.</summary>
internal static class Crowd
{
    public static void Run()
    {
        Easel.Open("SampleShift");
        using var frames = new FrameMaker();
        for (var i = 0; i < 40; i++) App.Stage.Root.Children.Add(Tag(i));
        App.Step(1 / 60f);
        using var bare = new BareScene();
        Measure.Print("crowd", 900, frames.Next, bare.Draw);
    }

    private static Node Tag(int i)
    {
        var tag = new Picture("ui/icons/coin", 44, 44)
        {
            Position = new Vector2(-560 + (i % 10 * 124), -330 + (i / 10 * 60)),
            Children = { new Picture("ui/icons/star", 20, 20) { X = -20 }, new Label($"+{i * 5}", Game.Kit.Looks.Badge) { X = 24 } },
        };
        if (i % 3 == 0) tag.MoveYTo(tag.Y + 12, 0.8f).Loop();
        return tag;
    }
}
