using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

public sealed class BoxRewardTest : ResultTest
{
    /// <summary>Whoever comes back after weeks may find all kinds in one box.</summary>
    [Fact]
    public void ManyKindsHaveRoomBetweenTheRibbonAndTheWordsBelow()
    {
        BoxReward2020.Show([.. Enum.GetValues<REWARD_TYPE>().Take(16).Select(static kind => new Prize(kind, 3))]);
        Step(5);
        var cells = App.Stage.Root.FindAll<ItemRewardPopup>().Select(static cell => cell.StagePosition.Y).ToArray();
        Assert.Equal((16, true, true), (cells.Length, cells.Max() < 180, cells.Min() > -220));
    }

    [Fact]
    public void BoxesComeOneAfterTheOtherAndNoneIsEmpty()
    {
        var closed = new List<string>();
        BoxReward2020.Show([], () => closed.Add("empty"));
        BoxReward2020.Show([(REWARD_TYPE.Medal, 0)], () => closed.Add("nothing"));
        Assert.Null(BoxReward2020.Instance);

        BoxReward2020.Show([(REWARD_TYPE.Gems, 5), (REWARD_TYPE.Cupcake, 2)], () => closed.Add("first"));
        BoxReward2020.Show([(REWARD_TYPE.Coins, 7)], () => closed.Add("second"));
        Assert.Equal(["empty", "nothing"], closed);
        Collect(cells: 2);
        Assert.Equal(["empty", "nothing", "first"], closed);
        Collect(cells: 1);
        Assert.Equal(["empty", "nothing", "first", "second"], closed);
        Assert.Null(BoxReward2020.Instance);
        // It only shows: whoever opens it has paid before.
        Assert.Equal(0, GameConstan.GetGem());
    }

    /// <summary>It would stand before its rewards.</summary>
    [Fact]
    public void ABoxThatWasOpenedBeforeItFellStaysAway()
    {
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(0.1f);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal(0, BoxReward2020.Instance.Node.FindFirst<AnimBoxTrigger>()!.Node.Opacity);
    }

    /// <summary>All else has gone by then, so that it was seen flying to the middle of the screen.</summary>
    [Fact]
    public void TheBackpackThatCaughtTheBoostersFadesWhereItStands()
    {
        BoxReward2020.Show([(REWARD_TYPE.Cupcake, 2)]);
        Step(4);
        var backpack = BoxReward2020.Instance!.Node.FindAll<Backpack>().Single();
        var places = new HashSet<Vector2>();
        App.Stage.Input.Tap(new Vector2(-500, 0));
        for (var frame = 0; frame < 90 && !backpack.IsDestroyed; frame++)
        {
            places.Add(backpack.StagePosition);
            Step(1 / 60f);
        }
        Assert.Equal((true, 1), (backpack.IsDestroyed, places.Count));
    }

    private void Collect(int cells)
    {
        Step(4);
        Assert.Equal(cells, BoxReward2020.Instance!.Node.FindAll<ItemRewardPopup>().Count());
        App.Stage.Input.Tap(new Vector2(-500, 0));
        App.Stage.Input.Tap(new Vector2(-500, 0));
        Step(1.5f);
    }
}
