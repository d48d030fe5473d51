using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

public sealed class LuckyWheelTest : ResultTest
{
    public LuckyWheelTest()
    {
        GameData.OnSetLevelUnlock(1, 60);
        // One turn is free each day, and one for a video.
        (LuckyWheel.Rules.FreeSpin, LuckyWheel.Rules.QuantitySpinAfterWatchAds) = (1, 1);
    }

    private static object Owned => (
        GameConstan.GetCoin(),
        GameConstan.GetGem(),
        DataManager.m_DataCurrency.TimeHeartInfinity,
        string.Join(' ', BoosterRow.Numbers.Select(BoosterRow.Owned)));

    /// <summary>Waits until the wheel stands still and the button comes that takes its prize.</summary>
    private SpinPrize SeePrize(UIPopup wheel)
    {
        Until(() => wheel.Node.FindFirst<SpinPrize>()?.FindFirst<TextButton>() is { Zoom: > 0 });
        return wheel.Node.FindFirst<SpinPrize>()!;
    }

    /// <summary>
    /// A hundred thousand turns of the real draw, against the table's percents.
    /// Boosters that a new player can't use yet are left out, and the rest shares their part.
    /// </summary>
    [Theory]
    [InlineData(60, new int[0])]
    [InlineData(1, new[] { 3, 4 })]
    public void PrizesComeAsOftenAsTheTableSays(int level, int[] locked)
    {
        const int turns = 100_000;
        DataManager.GetDataWorld(1).UnlockState = level;
        var counts = new int[8];
        for (var turn = 0; turn < turns; turn++) counts[LuckyWheel.Draw()]++;
        var shares = LuckyWheel.Rules.Slots.Select((prize, slot) => locked.Contains(slot) ? 0 : prize.percent).ToArray();
        for (var slot = 0; slot < counts.Length; slot++)
        {
            // Six standard deviations: once in a lifetime.
            var expected = (double)shares[slot] / shares.Sum();
            Assert.InRange((double)counts[slot] / turns, expected - (6 * Math.Sqrt(expected / turns)), expected + (6 * Math.Sqrt(expected / turns)));
        }
    }

    /// <summary>Columns: percents of the eight prizes; how many of the hundred lots bring each.</summary>
    [Theory]
    [InlineData("10 10 10 10 10 10 20 20", "10 10 10 10 10 10 20 20")]
    [InlineData("0 10 10 10 10 10 10 10", "30 10 10 10 10 10 10 10")]
    [InlineData("50 50 10 10 10 10 20 20", "0 20 10 10 10 10 20 20")]
    public void TheFirstPrizeGetsWhatTheOthersLeave(string percents, string lots)
    {
        foreach (var (slot, percent) in LuckyWheel.Rules.Slots.Zip(percents.Split(' '))) slot.percent = int.Parse(percent);
        Assert.Equal(lots, string.Join(' ', Enumerable.Range(0, 8).Select(slot => Enumerable.Range(1, 100).Count(lot => LuckyWheel.PrizeOf(lot) == slot))));
    }

    [Fact]
    public void ShowsWhatItHasPaidAlsoWhenTheGameEndsWhileItTurns()
    {
        Restart(Folder);
        for (var turn = 0; turn < 8; turn++)
        {
            ConnectDB.LoadDataGame();
            GameSetting.IDWorldMap = 1;
            AddGems(100);
            DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
            DataUtils.SetInt(PlayerPrefKey.FREE_SPIN_ADS, 9);
            var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
            Step(1);
            var gems = GameConstan.GetGem();
            wheel.DoSpin();
            wheel.DoSpin();
            var paid = Owned;
            if (turn % 2 == 0)
            {
                Step(1);
                Restart(Folder);
                GameSetting.IDWorldMap = 1;
                Assert.Equal(paid, Owned);
                continue;
            }
            var shown = SeePrize(wheel);
            var (kind, amount) = LuckyWheel.Prizes.ElementAt(wheel.Node.FindFirst<WheelFace>()!.Prize);
            Assert.Equal(gems - LuckyWheel.Rules.GemToSpin + (kind == REWARD_TYPE.Gems ? amount : 0), GameConstan.GetGem());
            var belowPointer = wheel.Node.FindAll<Node>().Where(static part => part.Name == "Field").MaxBy(static field => field.Children[0].StagePosition.Y)!;
            Assert.Equal(RewardCell.Icon(kind), belowPointer.FindFirst<Picture>()!.Source);
            Assert.Equal((kind, amount), wheel.Node.FindAll<ItemRewardPopup>().Select(static cell => (cell.Type_, cell.Value)).Single());
            shown.Clam();
            Until(() => !wheel.Spin);
            Assert.Equal(paid, Owned);
            var lamps = wheel.Node.FindAll<Node>().Single(static part => part.Name == "Lamps").Children;
            Until(() => lamps.All(static lamp => lamp.Opacity == 0), most: 5);
            Restart(Folder);
        }
    }

    /// <summary>
    /// The free turn is followed by one for a video, and then by one for gems.
    /// The finger taps on where the button is, through prize and all.
    /// </summary>
    [Theory]
    [InlineData(0, 0.25f)]
    [InlineData(0, 0.5f)]
    [InlineData(9, 0.25f)]
    [InlineData(9, 0.5f)]
    public void WhoeverTapsOnStartsNeitherAVideoNorPays(int videos, float pause)
    {
        AddGems(100);
        LuckyWheel.Rules.FreeSpin = 1;
        DataUtils.SetInt(PlayerPrefKey.FREE_SPIN_ADS, videos);
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        var button = Middle(ButtonWith("ui/button-green")!);
        var (turns, end) = (0, double.MaxValue);
        while (App.Clock.Real < end)
        {
            var (gems, wasTurning) = (GameConstan.GetGem(), wheel.Spin);
            App.Stage.Input.Tap(button);
            Step(pause);
            if (wheel.Spin && !wasTurning) turns++;
            Assert.Equal((false, true), (AllAdsController.IsShowing, GameConstan.GetGem() >= gems));
            wheel.Node.FindFirst<SpinPrize>()?.Clam();
            // Soon he has seen what the button says now.
            if (wasTurning && !wheel.Spin) end = App.Clock.Real + 2;
        }
        Assert.Equal(1, turns);
    }

    /// <summary>Its button is the same as before, but lay behind the prize.</summary>
    [Fact]
    public void AnotherTurnIsSoldOnceItsButtonCanBeSeenAgain()
    {
        AddGems(100);
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        DataUtils.SetInt(PlayerPrefKey.FREE_SPIN_ADS, 9);
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        wheel.DoSpin();
        SeePrize(wheel).Clam();
        Until(() => !wheel.Spin);
        foreach (var isSold in new[] { false, true })
        {
            Tap(ButtonWith("ui/button-green"), 0.6f);
            Assert.Equal(isSold, wheel.Spin);
        }
    }

    /// <summary>An Escape that comes too early doesn't take a prize that the player hasn't seen yet.</summary>
    [Fact]
    public void EscapeTakesThePrizeOnceItsButtonIsThere()
    {
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        wheel.DoSpin();
        Until(() => wheel.Node.FindFirst<SpinPrize>() is not null);
        App.Stage.Input.Press(Key.Escape);
        Step();
        var claim = wheel.Node.FindFirst<SpinPrize>()!.FindAll<TextButton>().Single();
        Assert.True(claim.IsEnabled);
        SeePrize(wheel);
        App.Stage.Input.Press(Key.Escape);
        Until(() => !wheel.Spin);
        Assert.Equal((false, 0), (claim.IsEnabled, claim.Zoom));
    }

    [Fact]
    public void TheMapsMusicIsSilentFromTheSpinUntilThePrizeIsTaken()
    {
        AudioManage.instance.PlayMusicMap();
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        Assert.True(AudioManage.instance.Music.IsPlaying);
        wheel.DoSpin();
        var prize = SeePrize(wheel);
        Assert.False(AudioManage.instance.Music.IsPlaying);
        prize.Clam();
        Assert.True(AudioManage.instance.Music.IsPlaying);
    }

    /// <summary>
    /// More than three flashes in a second, over so much of the picture, can bring on a fit.
    /// A change of less than a tenth of the light is none.
    /// </summary>
    [Fact]
    public void DoesNotFlashWhileItTurns()
    {
        const int width = 64, height = 36, besideTheHub = 14, middle = 19;
        using var paper = new Paper(new View(width, height));
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        wheel.DoSpin();
        Step(0.1f);
        var lights = new List<float>();
        for (var frame = 0; frame < 60; frame++)
        {
            Step();
            paper.Draw(waits: true);
            lights.Add(MathF.Pow(paper.Pixels.GetPixel(besideTheHub, middle).Green / 255f, 2.2f));
        }
        Assert.InRange(lights.Max() - lights.Min(), 0, 0.1f);
    }

    /// <summary>First what is free, then videos with a rest after each, then gems; tomorrow from the beginning.</summary>
    [Fact]
    public void FreeThenVideosThenGems()
    {
        (LuckyWheel.Rules.FreeSpin, LuckyWheel.Rules.AdsSpin, LuckyWheel.Rules.QuantitySpinAfterWatchAds, LuckyWheel.Rules.Time) = (2, 2, 2, 60);
        AddGems(1000);
        List<SpinPrice> prices = [];
        for (var i = 0; i < 12; i++)
        {
            prices.Add(LuckyWheel.Price);
            if (LuckyWheel.Price == SpinPrice.Video) LuckyWheel.AddVideo();
            else Assert.NotNull(LuckyWheel.Spin());
            if (prices[^1] != SpinPrice.Gems) continue;
            Time.Advance(TimeSpan.FromMinutes(61));
            // The second of two quick taps buys nothing.
            Step(1);
        }
        const SpinPrice free = SpinPrice.Free, video = SpinPrice.Video, spin = SpinPrice.PaidByVideo, gems = SpinPrice.Gems;
        Assert.Equal([free, free, video, spin, spin, gems, video, spin, spin, gems, gems, gems], prices);
        Assert.Equal(10, Deeds.GetScore((int)Deed.SpinWheel));
        // It had begun the evening before.
        Time.Advance(TimeSpan.FromDays(1));
        Step();
        LuckyWheel.AddVideo();
        // Nor does what it has paid for end with the day.
        Time.Advance(TimeSpan.FromDays(1));
        Step();
        Assert.Equal((free, 2), (LuckyWheel.Price, LuckyWheel.VideoLeft));
    }

    /// <summary>Columns: the prize, and whether it counts for the task to win a booster.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(5, 1)]
    [InlineData(7, 0)]
    public void ABoosterThatWasWonCountsForTheDaysTask(int prize, int expected)
    {
        foreach (var (slot, index) in LuckyWheel.Rules.Slots.Select(static (slot, index) => (slot, index))) slot.percent = index == prize ? 100 : 0;
        Assert.Equal(prize, LuckyWheel.Spin());
        Assert.Equal(expected, Deeds.GetScore((int)Deed.WinFromSpinOrVideo));
    }

    [Fact]
    public void LateInTheEveningTheNextTurnComesAtMidnight()
    {
        Time.Advance(TimeSpan.FromHours(11.75));
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        LuckyWheel.AddVideo();
        while (LuckyWheel.Price == SpinPrice.PaidByVideo) LuckyWheel.Spin();
        Assert.Equal((SpinPrice.Gems, 15), (LuckyWheel.Price, Math.Round(LuckyWheel.NextIn.TotalMinutes)));
        Time.Advance(TimeSpan.FromMinutes(15));
        Step();
        Assert.Equal(SpinPrice.Free, LuckyWheel.Price);
    }

    /// <summary>Also when the connection ends during the video: no gems are taken in its place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTurnOfAVideoWaitsForATap(bool isOffline)
    {
        AddGems(100);
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        var gems = GameConstan.GetGem();
        wheel.DoSpin();
        Step(1);
        if (isOffline) SkeletonIRVExample.Instance!.Node.DestroyNow();
        Step(4);
        Assert.Equal((gems, false), (GameConstan.GetGem(), wheel.Spin));
        if (isOffline) Services.Add(new SkeletonIRVExample());
        Step(1);
        Buttons($"{Texts.Of("Free")} (1/1)").Single().Tap();
        Step(1);
        // The next one isn't offered before this one has ended.
        Assert.Equal((true, true), (wheel.Spin, ButtonWith("ui/button-green") is null));
    }

    /// <summary>The finger is on its way to a free turn when the connection goes, and turns cost gems: they are sold beside it.</summary>
    [Fact]
    public void WhatWasFreeAMomentAgoTakesNoGems()
    {
        AddGems(100);
        DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        LuckyWheel.AddVideo();
        var wheel = (SpinWheel)Open("Prefabs/SpinWheel");
        Step(1);
        var (button, gems) = (Buttons($"{Texts.Of("Free")} (1/1)").Single().StagePosition, GameConstan.GetGem());
        SkeletonIRVExample.Instance!.Node.DestroyNow();
        Step(0.1f);
        for (var taps = 0; taps < 3; taps++)
        {
            App.Stage.Input.Tap(button);
            Step(1);
            Assert.Equal((false, gems), (wheel.Spin, GameConstan.GetGem()));
        }
        Tap(Buttons($"{LuckyWheel.Rules.GemToSpin}").Single());
        Assert.True(wheel.Spin);
    }

    /// <summary>The wheel shows and pays them in the order of the columns.</summary>
    [Fact]
    public void EachSlotOfTheWheelIsItsColumn()
    {
        var row = new SpinWheelData();
        Assert.Equal(typeof(SpinWheelData).GetFields().Select(column => column.GetValue(row)).OfType<ItemSpinWheel>(), row.Slots);
    }
}
