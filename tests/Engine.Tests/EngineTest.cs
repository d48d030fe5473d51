[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Zestova.Engine.Tests;

/// <summary>A fresh engine for each test, stepped by hand; an error in a callback fails the test.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest()
    {
        Safely.Strict = true;
        App.Start();
        App.Step(0);
    }

    protected static Node Root => App.Stage.Root;

    /// <summary>So many seconds in frames of a sixtieth.</summary>
    protected static void Step(float seconds)
    {
        TestContext.Current.CancellationToken.ThrowIfCancellationRequested();
        for (var frames = (int)MathF.Round(seconds * 60); frames > 0; frames--) App.Step(1 / 60f);
    }

    public virtual void Dispose()
    {
        Safely.Strict = false;
        GC.SuppressFinalize(this);
    }
}
