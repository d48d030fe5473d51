namespace Zestova.Game.Tests.Store;

public sealed class PiggyBankTest : GameTest
{
    public PiggyBankTest()
    {
        ConnectDB.LoadDataGame();
        var rules = Table.PiggyData.Value;
        (rules.GemPiggyMin, rules.GemPiggyMax, rules.GemColPiggy1, rules.GemColPiggy2) = (60, 120, 5, 3);
        Services.Add(new AddScorePiggy());
        Step();
        GameSetting.IDWorldMap = 1;
        GameData.OnSetLevelUnlock(1, 20);
    }

    private static int Gems => DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT);

    [Fact]
    public void FillsUpToItsBrimAndBeginsAnewWithTheNextChapter()
    {
        Win(20);
        Assert.Equal(0, Gems);
        OfferTimes.Update();
        Win(20);
        Assert.Equal(5, Gems);
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 60);
        Win(20);
        Assert.Equal(63, Gems);
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 119);
        Win(20);
        Assert.Equal((120, 1), (Gems, GameSetting.GemCollectPiggy));
        GameSetting.CollectPiggy = false;
        Win(20);
        Assert.False(GameSetting.CollectPiggy);

        // Bought: the round is over until level 31 is won for the first time.
        Packs.PiggyBank.Bought!(Packs.PiggyBank.Note());
        Win(30);
        OfferTimes.Update();
        Assert.Equal(120, Gems);
        Win(31, stage: 2);
        Assert.Equal(120, Gems);
        Win(31);
        OfferTimes.Update();
        Win(32);
        Assert.Equal(5, Gems);

        // So it is when its time has run out.
        Time.Advance(TimeSpan.FromDays(9));
        OfferTimes.Update();
        Win(33);
        Assert.Equal(5, Gems);
        Win(61);
        Assert.Equal(0, Gems);
    }

    [Theory]
    [InlineData(1, "11 31 61")]
    [InlineData(2, "1 31 61 91")]
    public void ABankThatWasBoughtComesBackWithTheNextChapter(int world, string chapters)
    {
        GameSetting.IDWorldMap = world;
        var levels = Enumerable.Range(1, GameData.TotalLevels(world)).Where(static level =>
        {
            DataUtils.SetString(PlayerPrefKey.BUY_PIGGY, "Ok");
            Win(level);
            return !DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY);
        });
        Assert.Equal(chapters, string.Join(' ', levels));
    }

    [Theory]
    [InlineData(118, "118")]
    [InlineData(120, "120")]
    public void ItsBarTellsHowManyGemsAreBought(int gems, string number)
    {
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, gems);
        UIController.Instance.InitPiggyBank();
        Step(1);
        var count = Assert.Single(App.Stage.Root.FindAll<Label>(), label => label.Text == number);
        var flags = App.Stage.Root.FindAll<Picture>().Where(static picture => picture.Source == "store/bar-mark");
        Assert.All(flags, flag => Assert.True(count.StagePosition.X + (count.Width / 2) < flag.StagePosition.X - (flag.Width / 2)));
    }

    /// <summary>Its payment came late, while he read how it works: it was for sale once more.</summary>
    [Fact]
    public void WhatWasBoughtDoesNotComeBackAfterItsExplanation()
    {
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 81);
        UIController.Instance.InitPopupTutPiggy();
        Step(1);
        Packs.PiggyBank.Bought!(Packs.PiggyBank.Note());
        App.Stage.Root.FindFirst<PiggyContent>()!.Close();
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<PiggyBankManage>());
    }

    /// <summary>On the next visit they are there already.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GemsFlyToThePiggyBankAndOneIsHeard(bool isBehindACard)
    {
        // After the last level, too.
        var level = GameData.TotalLevels(1);
        WorldMapScene.PlayedUpTo(level + 1);
        new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK).Start(TimeSpan.FromHours(60));
        DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "Ok");
        (GameSetting.Num_Levels, GameSetting.isShowCard, GameSetting.CollectPiggy) = (level, isBehindACard, true);
        var gem = SoundLibrary.Find("snd_DiamondGain")!;
        var times = new HashSet<double> { gem.LastPlayed };
        for (var frame = 0; frame < 480; frame++)
        {
            if (frame % 240 == 0) Scenes.Open(GameConstan.id_map1);
            Step();
            times.Add(gem.LastPlayed);
            // None is left over the level.
            if (frame != 239) continue;
            Assert.DoesNotContain(ManageLevel.Instance!.Node.FindAll<Picture>(), static picture => picture is { Source: "ui/icons/gem", Width: 64 });
        }
        Assert.Equal(2, times.Count);
    }

    /// <summary>Its window cut off the counting.</summary>
    [Fact]
    public void ThePiggyBankIsCountedBeforeTheNextLevelOpens()
    {
        WorldMapScene.PlayedUpTo(31);
        new Deadline(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK).Start(TimeSpan.FromHours(60));
        DataUtils.SetString(PlayerPrefKey.UNLOCK_PIGGY, "Ok");
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, Table.PiggyData.Value.GemPiggyMax);
        (GameSetting.CollectPiggy, GameSetting.GemCollectPiggy) = (true, 3);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (30, 30, false);
        Scenes.Open(GameConstan.id_map1);
        Until(static () => LevelScreen.instance is not null);
        Assert.Contains(ButtonMap.Instance!.Find("piggy")!.FindAll<Label>(), static label => label.Text == Texts.Of("PiggyBank/Full"));
    }

    /// <summary>Once when it is worth its price, and once when it is full; but to nobody who has bought it.</summary>
    [Theory]
    [InlineData(-1, false, 0)]
    [InlineData(0, false, 1)]
    [InlineData(1000, false, 2)]
    [InlineData(1000, true, 0)]
    public void ThePiggyBankIsOfferedWhenThereIsSomethingInIt(int more, bool isBought, int times)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(30);
        LoginBonus.Claim(1, 1);
        GameSetting.FeaturePack = 1;
        OfferTimes.Piggy.Start(TimeSpan.FromHours(60));
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, Table.PiggyData.Value.GemPiggyMin + more);
        if (isBought) DataUtils.SetString(PlayerPrefKey.BUY_PIGGY, "Ok");
        var offered = 0;
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(4);
            if (UIController.Instance.Newest is PiggyBankManage) offered++;
        }
        Assert.Equal(times, offered);
    }

    [Fact]
    public void APiggyBankThatWasBoughtLeavesTheMap()
    {
        WorldMapScene.PlayedUpTo(40);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.NotNull(ButtonWith("map/button-piggy"));
        DataUtils.SetString(PlayerPrefKey.BUY_PIGGY, "Ok");
        Step(2);
        Assert.Null(ButtonWith("map/button-piggy"));
    }

    [Fact]
    public void ThePiggyBankHasItsTimeOnce()
    {
        ConnectDB.LoadDataGame();
        OfferTimes.Piggy.Start(TimeSpan.FromHours(1));
        OfferTimes.Update();
        Assert.True(OfferTimes.Piggy.IsAhead);
        Time.Advance(TimeSpan.FromHours(2));
        OfferTimes.Update();
        Assert.False(OfferTimes.Piggy.IsAhead);
    }

    private static void Win(int level, int stage = 1)
    {
        GameSetting.Num_Levels = level;
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, new WinResult(stage, 0, 0, 0, 0, 0, false, false, true));
    }
}
