namespace Zestova.Workbench.Benches;

/// <summary>A thousand nodes in motion, without drawing.</summary>
internal static class Step
{
    public static void Run()
    {
        Easel.Start();
        for (var i = 0; i < 1000; i++)
        {
            var node = App.Stage.Root.AddChild(new Node("Mover"));
            node.MoveTo(i, 300, 1 + (i / 1000f)).Loop();
            node.ScaleTo(1.2f, 0.7f).Ease(Ease.InOutQuad).Loop();
        }
        Measure.Print("step", 600, () => App.Step(1 / 60f));
    }
}
