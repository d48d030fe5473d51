using Zestova.Game.Tests.Shift;

namespace Zestova.Game.Tests.Shell;

public sealed class UIControllerTest : ShiftTest
{
    /// <summary>On the map the second one would open another window over the first.</summary>
    [Fact]
    public void TwoFingersCookAtOnceAndOneChoosesOnTheMap()
    {
        Open("2");
        Assert.True(App.Stage.Input.IsMultiTouch);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Assert.False(App.Stage.Input.IsMultiTouch);
    }
}
