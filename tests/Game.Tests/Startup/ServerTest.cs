namespace Zestova.Game.Tests.Startup;

/// <summary>Base of tests with a content server.</summary>
public abstract class ServerTest : GameTest
{
    private protected ContentServer Server { get; } = new();

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        GC.SuppressFinalize(this);
    }
}
