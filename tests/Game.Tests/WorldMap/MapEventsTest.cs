namespace Zestova.Game.Tests.WorldMap;

/// <summary>The map opens its screens for whoever asks over the bus.</summary>
public sealed class MapEventsTest : GameTest
{
    [Theory]
    [InlineData(EventName.ClickBtnMap, "WorldMap")]
    [InlineData(EventName.ClickBtnBackpack, "BackpackController")]
    [InlineData(EventName.ClickBtnSpin, "SpinWheel")]
    [InlineData(EventName.ClickBtnLogin, "UIPopupLoginFB")]
    [InlineData(EventName.clickBtnSocial, "popupUnlockSocial")]
    [InlineData(EventName.ClickBtnResort, "OpenDecoInfo")]
    public void OpensWhatWasAskedFor(EventName asked, string popup)
    {
        WorldMapScene.PlayedUpTo(3);
        MapTutorials.Skip(1, 4);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        EventDispatcher.Instance.Dispatch(asked);
        Step(1);
        Assert.Equal(popup, UIController.Instance.Newest?.GetType().Name);
    }

    [Fact]
    public void TwoTapsOpenOneWindowForSigningIn()
    {
        for (var tap = 0; tap < 2; tap++) UIController.Instance.InitPopupFaceBook();
        Assert.Single(UIController.Instance.Node.FindAll<UIPopupLoginFB>());
    }

    /// <summary>By the map button, or to win the cards that are missing.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGardensButtonsLeadToTheListAndBackToTheMap(bool lacksCards)
    {
        WorldMapScene.PlayedUpTo(30);
        DataManager.m_DataCurrency.TotalCard = 0;
        MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        EventDispatcher.Instance.Dispatch(EventName.ClickBtnResort, (true, 1));
        Step(6);
        Assert.Equal(3, Scenes.CurrentIndex);
        Tap(PositionTarget.Find(PosTarget.btnMissionDecorate), 1);
        var list = Assert.IsType<MissionController>(UIController.Instance.Newest);
        if (lacksCards) list.lstItemmissionClone[0].btnDoit.Tap();
        else list.Close();
        Step(1);
        Tap(lacksCards ? ButtonOf("Play") : ButtonMap.Instance!.Find("map"), 6);
        Assert.Equal(1, Scenes.CurrentIndex);
    }
}
