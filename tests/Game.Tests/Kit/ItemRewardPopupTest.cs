namespace Zestova.Game.Tests.Kit;

public sealed class ItemRewardPopupTest : GameTest
{
    /// <summary>Columns: what flies, and which counter it goes to.</summary>
    [Theory]
    [InlineData(REWARD_TYPE.Coins, 0)]
    [InlineData(REWARD_TYPE.Gems, 1)]
    [InlineData(REWARD_TYPE.Heart, 2)]
    [InlineData(REWARD_TYPE.HeartIntiny, 2)]
    public void ARewardFliesToItsCounterWhichHops(REWARD_TYPE kind, int counter)
    {
        Notice.Show("", "");
        Step();
        var window = App.Stage.Root.FindFirst<Notice>()!;
        MiniTopbar.Ask(window, Counters.Coins | Counters.Gems | Counters.Lives);
        Step(1);
        var above = MiniTopbar.Instance!;
        Node[] icons = [above.imgCoin, above.imgGem, above.imgHeart];
        var rest = icons[0].Position;
        var hopped = new HashSet<int>();
        var (landed, place) = (0, Vector2.Zero);
        var cell = window.Node.AddChild(new ItemRewardPopup(kind, 3) { Position = new Vector2(200, -100) });
        cell.FlyCopy(() => landed++);
        cell.FlyCopy(() => landed++);
        Assert.All(EffectController.Instance.ParentEffect.Children, part => Assert.Equal(cell.Face.StagePosition, part.StagePosition));
        for (var frame = 0; frame < 180; frame++)
        {
            place = App.Stage.Root.FindFirst<CoinGemEffect>()?.Node.StagePosition ?? place;
            Step();
            hopped.UnionWith(Enumerable.Range(0, 3).Where(i => icons[i].Position != rest));
        }
        Assert.InRange(Vector2.Distance(icons[counter].StagePosition, place), 0, 50);
        Assert.Equal([counter], hopped);
        Assert.All(icons, icon => Assert.Equal((rest, Vector2.One), (icon.Position, icon.Scale)));
        Assert.Equal(2, landed);
        Assert.Empty(EffectController.Instance.ParentEffect.Children);
    }

    /// <summary>They fly nowhere. Whoever waits for them goes on.</summary>
    [Fact]
    public void CoinsOfAnotherWorldHaveLandedAtOnce()
    {
        var landed = 0;
        var cell = App.Stage.Root.AddChild(new ItemRewardPopup(new Prize(REWARD_TYPE.Coins, 70) { World = 2 }));
        cell.FlyCopy(() => landed++);
        Assert.Equal((1, CoinPicture.In(2)), (landed, cell.Face.Source));
        Assert.Null(App.Stage.Root.FindFirst<CoinGemEffect>());
    }

    [Fact]
    public void ACounterCountsOnFromWhatItShows()
    {
        AddCoins(100 - GameConstan.GetCoin());
        var bar = App.Stage.Root.AddChild(new CurrencyBar("coin"));
        Step(1);
        foreach (var (from, to) in ((int, int)[])[(100, 200), (200, 210), (210, 150)])
        {
            AddCoins(to - from);
            for (var frame = 0; frame < 60; frame++)
            {
                Step();
                Assert.InRange(int.Parse(bar.Text), Math.Min(from, to), Math.Max(from, to));
            }
            Assert.Equal($"{to}", bar.Text);
        }
        // Also in the middle of a count.
        AddCoins(100);
        Step(0.2f);
        var shown = int.Parse(bar.Text);
        AddCoins(100);
        Step(0.05f);
        Assert.InRange(int.Parse(bar.Text), shown, 249);
    }
}
