namespace Zestova.Game.Tests.Kit;

public sealed class BackpackTest : GameTest
{
    /// <summary>The map's own is back by then, but somewhere else.</summary>
    [Fact]
    public void CatchesWhatIsOnItsWayWhenTheWindowClosesAtOnce()
    {
        WorldMapScene.PlayedUpTo(60);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var window = Templates.Create<UIPopup>("Prefabs/SeasonPass", UIController.Instance.Node)!;
        Step(1);
        float? size = null;
        window.Node.AddChild(new ItemRewardPopup(REWARD_TYPE.Cupcake, 1)).FlyCopy(() => size = App.Stage.Root.FindFirst<Backpack>()?.Zoom ?? 0);
        window.Close();
        Until(() => size is not null);
        Assert.Equal(1, size!.Value, 0.1f);
        Until(static () => App.Stage.Root.FindFirst<Backpack>() is null, most: 2);
    }

    /// <summary>The second one sets out when the first has just landed.</summary>
    [Fact]
    public void StaysForWhatFollows()
    {
        var cupcake = App.Stage.Root.AddChild(new ItemRewardPopup(REWARD_TYPE.Cupcake, 1));
        List<float> sizes = [];
        for (var number = 1; number <= 2; number++)
        {
            cupcake.FlyCopy(() => sizes.Add(App.Stage.Root.FindAll<Backpack>().Single().Zoom));
            for (var frames = 0; frames < 120 && sizes.Count < number; frames++) Step();
        }
        Assert.Equal([1, 1], sizes);
        Step(1.5f);
        Assert.Empty(App.Stage.Root.FindAll<Backpack>());
    }

    /// <summary>Medals have a place of their own.</summary>
    [Theory]
    [InlineData(REWARD_TYPE.Cupcake, 1)]
    [InlineData(REWARD_TYPE.Medal, 0)]
    public void APopupsOwnComesOnlyForWhatHasNoOtherPlace(REWARD_TYPE kind, float size)
    {
        var backpack = App.Stage.Root.AddChild(new Backpack());
        backpack.Await([kind]);
        Step(0.5f);
        Assert.Equal(size, backpack.Zoom);
    }
}
