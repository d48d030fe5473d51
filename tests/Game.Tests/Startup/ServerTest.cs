namespace Zestova.Game.Tests.Startup;

/// <summary>Base of tests with a content server, and a folder for what the game keeps.</summary>
public abstract class ServerTest : GameTest, IDisposable
{
    private protected ContentServer Server { get; } = new();

    protected string Folder { get; } = Directory.CreateTempSubdirectory("start").FullName;

    public void Dispose()
    {
        Fresh.Start();
        Server.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Lets the game run until something has come over the wire.</summary>
    protected async Task Until(Func<bool> condition, float step = 0.1f)
    {
        for (var tries = 0; tries < 400 && !condition(); tries++)
        {
            Step(step);
            await Task.Delay(5, TestContext.Current.CancellationToken);
        }
        Assert.True(condition());
    }
}
