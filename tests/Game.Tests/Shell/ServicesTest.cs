namespace Zestova.Game.Tests.Shell;

public sealed class ServicesTest : GameTest
{
    [Fact]
    public void AServiceOutlivesTheScene()
    {
        Templates.Register(typeof(ServicesTest).Assembly);
        var service = Services.Add(new Lasting());
        Scenes.Open(901);
        Step();
        Assert.False(service.IsDestroyed);
    }

    private sealed class Lasting : Component;

    [Scene(901, "Empty")]
    private sealed class Empty : Component;
}
