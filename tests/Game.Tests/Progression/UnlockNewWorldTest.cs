namespace Zestova.Game.Tests.Progression;

public sealed class UnlockNewWorldTest : GameTest
{
    [Fact]
    public void TapsLeadFromThePartyToTheTicketAndPayOnce()
    {
        WorldMapScene.PlayedUpTo(96);
        Scenes.Open(1);
        Step(1);
        UIController.Instance.InitPopupUnlockNewWorld();
        Step(1);
        var gems = GameConstan.GetGem();
        TapSomewhere();
        Assert.Equal(1, DataManager.GetDataWorld(1).RewardWorld);
        var paid = GameConstan.GetGem();
        Assert.True(paid > gems);

        TapSomewhere();
        Assert.Contains(App.Stage.Root.FindAll<TextButton>(), static button => button.Label.Text == Texts.Of("WorldMap/AllAboard"));
        Assert.Equal(paid, GameConstan.GetGem());
    }

    /// <summary>There is no train yet that keys could be collected for.</summary>
    [Fact]
    public void TheSignAtTheEndOfTheSecondWorldSaysThatTheCooksAreStillBuilding()
    {
        WorldMapScene.PlayedUpTo(120, 2);
        Scenes.Open(2);
        Step(1);
        App.Stage.Root.FindFirst<NextWorldSign>()!.Tap();
        Step(1);
        Assert.IsType<ComingSoon>(UIController.Instance.Newest);
    }

    private void TapSomewhere()
    {
        App.Stage.Input.Tap(new Vector2(300, -120));
        Step(1);
    }
}
