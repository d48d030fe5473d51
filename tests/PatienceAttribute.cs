using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.v3;

[assembly: Zestova.Tests.Patience]

namespace Zestova.Tests;

/// <summary>
/// No test waits for ever: one that has gone on for minutes is stopped, and its trace says where it waited.
/// So whatever may wait for long takes the test's token.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class PatienceAttribute : BeforeAfterTestAttribute
{
    private static readonly ConcurrentDictionary<string, ITestContext> running = [];
    private static readonly Timer end = new(static _ => Stop());
    private static string suspect = "the first one";

    /// <summary>A robot that may play for hours has as much time again. The longest test takes four minutes on two slow cores.</summary>
    // The time runs from the program's start on: already what prepares the first test may wait for ever.
    [ModuleInitializer]
    internal static void Renew() => end.Change(TimeSpan.FromMinutes(15), TimeSpan.FromMinutes(1));

    public override void Before(MethodInfo methodUnderTest, IXunitTest test)
    {
        running[test.UniqueID] = TestContext.Current;
        Renew();
    }

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        running.TryRemove(test.UniqueID, out _);
        suspect = $"{test.TestDisplayName}, or the next one";
        Renew();
        if (TestContext.Current.CancellationToken.IsCancellationRequested)
            TestContext.Current.TestOutputHelper?.WriteLine("It has gone on for too long and was stopped where the trace says.");
    }

    private static void Stop()
    {
        if (Debugger.IsAttached) return;
        var waiting = running.Values.Where(static test => !test.CancellationToken.IsCancellationRequested).ToList();
        if (waiting.Count == 0)
        {
            // What doesn't listen can only be ended together with the program.
            var names = running.Values.Select(static test => test.Test!.TestDisplayName).DefaultIfEmpty(suspect);
            Environment.FailFast($"This test never ends: {string.Join(", ", names)}");
        }
        waiting.ForEach(static test => test.CancelCurrentTest());
    }
}
