namespace Zestova.Game.Tests.Shell;

public sealed class SingletonsTest : GameTest
{
    [Fact]
    public void TheFirstCopyOfAServiceStaysAndALaterOneDisappears()
    {
        var first = Services.Add(new Kept());
        var second = Services.Add(new Kept());
        Step();
        Assert.Same(first, Kept.Instance);
        Assert.True(second.IsDestroyed);
        Assert.True(first.Node.IsPersistent);
        first.Node.DestroyNow();
        Assert.Null(Kept.Instance);
    }

    [Fact]
    public void AServiceIsThereWhenItIsAskedFor()
    {
        var service = Asked.Instance;
        Step();
        Assert.Same(service, Asked.Instance);
        service.Node.DestroyNow();
        var inScene = App.Stage.Root.AddChild(new Node()).Add(new Asked());
        Assert.Same(inScene, Asked.Instance);
    }

    private sealed class Kept : SingletonPersistent<Kept>;

    private sealed class Asked : Singleton<Asked>;
}
