// The game's state is static: one test at a time.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: AssemblyFixture(typeof(Zestova.Workbench.Tests.FreshGame))]

namespace Zestova.Workbench.Tests;

/// <summary>Starts the game before any test, so that tests which play can begin afresh.</summary>
public sealed class FreshGame
{
    public FreshGame() => Easel.Start();
}
