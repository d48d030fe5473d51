namespace Zestova.Game.Tests.Progression;

public sealed class UnlockNewWorldTest : GameTest
{
    [Fact]
    public void TapsLeadFromThePartyToTheTicketAndPayOnce()
    {
        WorldMapScene.PlayedUpTo(96);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        UIController.Instance.InitPopupUnlockNewWorld();
        Step(1);
        var gems = GameConstan.GetGem();
        TapSomewhere();
        Assert.Equal(1, DataManager.GetDataWorld(1).RewardWorld);
        var paid = GameConstan.GetGem();
        Assert.True(paid > gems);
        // It is counted when it has landed.
        var counter = (CurrencyBar)MiniTopbar.Instance!.imgGem.Parent!;
        Assert.Equal($"{gems}", counter.Text);

        TapSomewhere();
        Assert.Equal($"{paid}", counter.Text);
        Assert.Contains(App.Stage.Root.FindAll<TextButton>(), static button => button.Label.Text == Texts.Of("WorldMap/AllAboard"));
        Assert.Equal(paid, GameConstan.GetGem());
    }

    /// <summary>What all its keys bring is told long before; after that only the balloon is left, and no train was promised.</summary>
    [Fact]
    public void TheSignAtTheEndOfTheSecondWorldTellsOfItsReward()
    {
        WorldMapScene.PlayedUpTo(120, 2);
        Scenes.Open(GameConstan.id_map2);
        Step(1);
        var sign = App.Stage.Root.FindFirst<NextWorldSign>()!;
        sign.Tap();
        Step(1);
        var goal = Assert.IsType<UnlockNewWorld>(UIController.Instance.Newest);
        Assert.Equal(ConnectDB.RewardWorld(2).Length, goal.Node.FindAll<RewardCell>().Count());
        Assert.DoesNotContain(goal.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Map1_New"));
        goal.Close();
        DataManager.GetDataWorld(2).RewardWorld = 1;
        Step(1);
        Assert.False(sign.IsActive);
        App.Stage.Root.FindFirst<ComingSoonSign>()!.Tap();
        Step(1);
        Assert.IsType<ComingSoon>(UIController.Instance.Newest);
    }

    private void TapSomewhere()
    {
        App.Stage.Input.Tap(new Vector2(300, -120));
        Step(1);
    }
}
