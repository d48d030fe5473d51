namespace Zestova.Game.Tests.Settings;

public sealed class CheatForQATest : GameTest
{
    [Theory]
    [InlineData(1, 1, 16)]
    [InlineData(1, 23, 26)]
    [InlineData(1, 26, 36)]
    [InlineData(2, 1, 11)]
    [InlineData(2, 41, 41)]
    [InlineData(2, 42, 51)]
    public void AJumpEndsBeforeTheNextGate(int world, int level, int gate) => Assert.Equal(gate, DeletePrefs.GateAfter(world, level));

    [Fact]
    public void PlayersHaveNoToolsAndTestersHaveSixPages()
    {
        GameServices.Start();
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        App.Stage.Input.Press(Key.Two);
        Step();
        Assert.Null(App.Stage.Root.FindFirst<CheatForQA>());

        QaMode.Start();
        var titles = Enumerable.Range(0, 7).Select(_ =>
        {
            CheatForQA.Instance.ShowNext();
            return CheatForQA.Instance.currentAds;
        });
        Assert.Equal(["GameVar", "Map", "Card", "Navigation", "Season", "Sound", "None"], titles);
    }
}
