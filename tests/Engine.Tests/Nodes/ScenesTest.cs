using System.Collections;

namespace Zestova.Engine.Tests.Nodes;

public sealed class ScenesTest : EngineTest
{
    private sealed class Kitchen : Component;

    private sealed class Broken : Component
    {
        protected override void Created() => throw new InvalidDataException("no tables");
    }

    [Fact]
    public void TheNextSceneOpensBehindWhatStaysAsSoonAsItMay()
    {
        Scenes.Register(new SceneAttribute(1, "kitchen"), typeof(Kitchen));
        var curtain = Root.AddChild(new Node("curtain") { IsPersistent = true });
        Root.Children.Add(new Node("old scene"));
        var load = Scenes.Load(1, []);
        load.MayOpen = false;
        curtain.Run(Wait());
        App.Step(0.1f);
        Assert.Equal(("curtain, old scene", 0.9f), (Names(), load.Progress));
        load.MayOpen = true;
        App.Step(0.1f);
        Assert.Equal(("kitchen, curtain, what waited for it", 1), (Names(), load.Progress));
        Assert.Equal((1, false), (Scenes.CurrentIndex, Scenes.IsLost));

        IEnumerator Wait()
        {
            yield return load;
            Root.Children.Add(new Node("what waited for it"));
        }

        static string Names() => string.Join(", ", Root.Children.Select(static node => node.Name));
    }

    /// <summary>The program says so and ends: otherwise the window would stay dark.</summary>
    [Fact]
    public void ASceneThatCannotBeMadeIsLost()
    {
        Scenes.Register(new SceneAttribute(2, "broken"), typeof(Broken));
        Safely.Strict = false;
        Scenes.Open(2);
        Assert.True(Scenes.IsLost);
    }
}
