namespace Zestova.Game.Tests.Kit;

public sealed class BoxRewardTest : Results.ResultTest
{
    /// <summary>One tap is enough when the rewards are there. Whoever is in a hurry taps twice before the box has opened.</summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(0.2f, 2)]
    public void ABoxOpensAndItsRewardsFlyToTheirPlaces(float seconds, int taps)
    {
        AddCoins(100 - GameConstan.GetCoin());
        Step();
        var (before, closed) = (Audio.Time, 0);
        BoxReward2020.Show(Rewards.Grant([(REWARD_TYPE.Coins, 70), (REWARD_TYPE.Gems, 5)], "test"), () => closed++);
        BoxReward2020.Show([(REWARD_TYPE.DoubleCoins, 1)], from: "FoodFest/Title");
        Step(seconds);
        var coins = (CurrencyBar)MiniTopbar.Instance!.imgCoin.Parent!;
        Assert.Equal((0, "100"), (closed, coins.Text));
        for (; taps > 0; taps--)
        {
            BoxReward2020.Instance!.Close();
            Step(0.1f);
        }
        Step(1.4f);
        Assert.Equal((1, "170"), (closed, coins.Text));
        Assert.All(
            ["show-iap", "Magic", "snd_CoinClick", "snd_CoinRun", "snd_DiamondAdd", "snd_DiamondGain"],
            sound => Assert.True(SoundLibrary.Find(sound)!.LastPlayed >= before, $"{sound} isn't heard"));
        // The next one says what it is for.
        Assert.Contains(BoxReward2020.Instance!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("FoodFest/Title"));
    }

    [Fact]
    public void StarsAndColouredPaperFlyOutOfABox()
    {
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)]);
        Step(0.2f);
        BoxReward2020.Instance!.Close();
        Step(0.2f);
        Assert.Contains(EffectController.Instance.ParentEffect.FindAll<Particles>(), static stars => stars.HasLook);
        Assert.Contains(BoxReward2020.Instance.Node.FindAll<Particles>(), static paper => paper.HasLook);
    }

    /// <summary>Whoever was away for long gets much at once.</summary>
    [Fact]
    public void ManyRewardsHaveRoomBesideEachOther()
    {
        BoxReward2020.Show([.. Enumerable.Range(1, 18).Select(static number => new Prize(REWARD_TYPE.Gems, number))]);
        Step(5);
        var places = BoxReward2020.Instance!.Node.FindAll<ItemRewardPopup>().Select(static cell => cell.StagePosition).ToList();
        Assert.Equal(18, places.Distinct().Count());
        foreach (var place in places)
        {
            Assert.True(place is { X: > -560 and < 560, Y: > -215 and < 175 }, $"{place} is too near to the edge");
            Assert.All(places.Where(other => other != place), other => Assert.True(Vector2.Distance(place, other) > 95, $"{place} covers {other}"));
        }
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
