using Zestova.Game.Tests.Server;

namespace Zestova.Game.Tests.WorldMap;

public sealed class TeamButtonTest : ServedTest
{
    [Fact]
    public async Task LeadsToTheTeamAsSoonAsTheServerIsThere()
    {
        await Play("Ann");
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(30);
        Scenes.Open(GameConstan.id_map1);
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        Step(1);
        Tap(ButtonMap.Instance!.Find("team"), 1);
        Assert.IsType<UISocialHandle>(UIController.Instance.Newest);
    }
}
