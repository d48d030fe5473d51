using System.Runtime.CompilerServices;

namespace Zestova.Tests;

/// <summary>What the game logs belongs to the test that runs, and is shown when that fails.</summary>
internal static class TestLog
{
    [ModuleInitializer]
    internal static void Listen() => Log.Output = static line =>
    {
        try
        {
            TestContext.Current.TestOutputHelper?.WriteLine(line);
        }
        catch (InvalidOperationException)
        {
            // Something that a test has begun ends after it.
        }
    };
}
