[assembly: AssemblyFixture(typeof(Zestova.Workbench.Tests.FreshGame))]

namespace Zestova.Workbench.Tests;

/// <summary>Starts the game before any test, so that tests which play can begin afresh.</summary>
public sealed class FreshGame
{
    public FreshGame() => Easel.Start();
}
