using Zestova.Desktop;

namespace Zestova.Game.Tests.Startup;

/// <summary>Two games on one folder would each write the whole save from their own memory.</summary>
public sealed class OneGameTest : GameTest
{
    [Fact]
    public async Task ASecondGameWaitsUntilTheFirstHasEnded()
    {
        var first = OneGame.Begin(Folder, out _)!;
        var starting = Task.Run(() => OneGame.Begin(Folder, out _), TestContext.Current.CancellationToken);
        await Task.Delay(TimeSpan.FromSeconds(1), TestContext.Current.CancellationToken);
        Assert.False(starting.IsCompleted);
        first.Dispose();
        using var second = await starting;
        Assert.NotNull(second);
    }
}
