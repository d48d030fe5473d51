namespace Zestova.Game.Tests.Progression;

public sealed class UnlockNewWorldTest : GameTest
{
    /// <summary>
    /// Nothing opens by itself after the last level: the sign at the end calls, and the map button leads to the same window.
    /// That pays once, however often it is tapped, and leads on.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSignOfACompleteWorldPaysAndLeadsToTheNext(bool isMapButton)
    {
        WorldMapScene.PlayedUpTo(WorldMapScene.BeyondTheLast);
        GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = GameData.TotalLevels(1);
        GameSetting.isFirstTimeLoginGame = false;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Null(UIController.Instance.Newest);
        var sign = App.Stage.Root.FindFirst<NextWorldSign>()!;
        Assert.True(sign.FindFirst<Pointer>()!.IsAwake);
        Tap(isMapButton ? ButtonMap.Instance!.Find("map") : sign, 1);
        var (gems, gift) = (GameConstan.GetGem(), Table.CompleteWorld[1].Gem);
        var claim = UIController.Instance.Newest!.Node.FindAll<TextButton>().Single();
        for (var taps = 0; taps < 2; taps++) claim.Tap();
        Step(0.1f);
        Assert.Equal((1, gems + gift), (DataManager.GetDataWorld(1).RewardWorld, GameConstan.GetGem()));
        // It is counted when it has landed.
        var counter = (CurrencyBar)MiniTopbar.Instance!.imgGem.Parent!;
        Assert.Equal($"{gems}", counter.Text);
        Until(() => counter.Text == $"{gems + gift}", most: 3);
        for (var i = 0; i < 20 && Scenes.CurrentIndex != GameConstan.id_map2; i++) Step(0.5f);
        Assert.Equal((GameConstan.id_map2, gems + gift), (Scenes.CurrentIndex, GameConstan.GetGem()));
    }

    /// <summary>Where it stands the map has buttons.</summary>
    [Fact]
    public void TheBackpackGoesWithAWindowThatClosesAtOnce() =>
        Assert.InRange(SecondsOfBackpack(isClosed: true), 0, SecondsOfBackpack(isClosed: false) - 0.1f);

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

    [Fact]
    public void AWorldWithoutARowPaysWhatTheLastOneDid()
    {
        var second = ConnectDB.RewardWorld(2);

        Assert.Contains((REWARD_TYPE.Coins, Table.CompleteWorld.Value[2].Coin), second);
        Assert.Equal(second, ConnectDB.RewardWorld(3));
    }

    private float SecondsOfBackpack(bool isClosed)
    {
        Restart();
        WorldMapScene.PlayedUpTo(WorldMapScene.BeyondTheLast);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var window = Templates.Create<UnlockNewWorld>("Prefabs/UnlockNewWorld", UIController.Instance.Node)!;
        Step(1);
        window.Node.FindAll<TextButton>().Single().Tap();
        Step(0.1f);
        Assert.Single(App.Stage.Root.FindAll<Backpack>());
        var came = App.Clock.Real;
        if (isClosed) window.Close();
        Until(static () => App.Stage.Root.FindFirst<Backpack>() is null);
        return (float)(App.Clock.Real - came);
    }
}
