namespace Zestova.Game.Tests.Kit;

public sealed class FireworksTest : GameTest
{
    /// <summary>They end with the tap that goes on, for eye and ear, and by themselves where a window stays open.</summary>
    [Theory]
    [InlineData("Prefabs/RewardIAP2020Popup", true)]
    [InlineData("Prefabs/FullStar", true)]
    [InlineData("Prefabs/UnlockNewWorld", true)]
    [InlineData("Prefabs/UnlockNewWorld", false)]
    public void FireworksEnd(string path, bool isTapped)
    {
        Templates.Prepare(path, "");
        var window = Templates.Create<UIPopup>(path, UIController.Instance.Node)!;
        // The newest rocket has just burst.
        Step(3.2f);
        var fireworks = window.Node.FindFirst<Fireworks>()!;
        Assert.Equal((true, true), (IsSeen(), IsHeard()));
        Assert.Distinct(fireworks.Children.Select(static rocket => rocket.Position));
        if (isTapped) window.Node.FindAll<TextButton>().Select(static button => button.Tapped!).FirstOrDefault(window.Close)();
        Step(isTapped ? 0.6f : 6);
        Assert.Equal((false, false), (IsSeen(), IsHeard()));

        bool IsSeen() =>
            !fireworks.IsDestroyed && fireworks.Opacity > 0 && fireworks.Children.Any(static rocket => rocket is { Zoom: > 0.5f, Opacity: > 0.5f });
        bool IsHeard() => !fireworks.IsDestroyed && fireworks.Get<SoundSource>()!.IsPlaying;
    }
}
