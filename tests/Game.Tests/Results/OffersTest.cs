namespace Zestova.Game.Tests.Results;

public sealed class OffersTest : ResultTest
{
    public OffersTest()
    {
        (Table.FreeBoostAds[VideoOffer.MoreGuests.Row].Reward, Table.FreeBoostAds[VideoOffer.MoreTime.Row].Reward) = (2, 20);
        foreach (var video in Table.FreeBoostAds.Value.Values) video.ShowOneGame = 1;
    }

    /// <summary>Each offer with its booster, what a booster or gems bring, and what a video brings.</summary>
    public static TheoryData<string, int, string, string> Offers => new()
    {
        { "UI/Gameplay/NeedBuyTime", Booster.ExtraTime, "GoOn 30", "GoOn 20" },
        { "UI/Gameplay/NeedBuyCus", Booster.MoreGuests, "GoOn 3", "GoOn 2" },
        { "UI/Gameplay/UIChance", Booster.SecondChance, "Forgive", "Forgive" },
    };

    [Theory]
    [MemberData(nameof(Offers))]
    public void ABoosterGemsOrAVideoLetTheShiftGoOn(string offer, int booster, string bought, string watched)
    {
        var type = GameSetting.BoostOf(booster);
        DataManager.m_DataCurrency.SetBooster(type, 1);
        Use(offer, "DontGiveUp/Keep");
        Assert.Equal([bought], Shift.Heard);
        Assert.Equal(0, DataManager.m_DataCurrency.GetBooster(type));

        DataManager.m_DataCurrency.Gems = Table.BoostShop[booster].PriceBoost;
        Use(offer, "DontGiveUp/Keep");
        Assert.Equal([bought, bought], Shift.Heard);
        Assert.Equal(0, GameConstan.GetGem());

        Use(offer, "watch");
        Assert.Equal([bought, bought, watched], Shift.Heard);
        // Achievements ask for more time and guests, but not for those of a video.
        Assert.Equal(booster == Booster.SecondChance ? 0 : 2, DataManager.GetDataAchievement().GetScoreAchiment(booster));

        // One video in a shift.
        Break();
        Open(offer);
        Assert.Empty(Buttons(Texts.Of("watch")));
        // Without gems the offer stays.
        Buttons(Texts.Of("DontGiveUp/Keep")).First().Tap();
        Assert.Equal(3, Shift.Heard.Count);
        Assert.NotNull(ContinueOffer.Open);
    }

    /// <summary>
    /// It opens over the plates of a cook who taps on, now here, now there.
    /// Once he has looked up, or has tapped its button for a while, a tap counts.
    /// Columns: boosters, taps, how far they lie apart, seconds before the last one.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 50, 0.4f, false)]
    [InlineData(1, 5, 50, 0.4f, false)]
    [InlineData(1, 5, 50, 1.1f, true)]
    [InlineData(1, 9, 50, 0.4f, true)]
    [InlineData(1, 9, 0, 0.4f, true)]
    [InlineData(1, 20, -400, 0.4f, false)]
    public void WhoeverStillTapsPlatesTakesNoOffer(int owned, int taps, int apart, float pause, bool isTaken)
    {
        AddGems(50);
        DataManager.m_DataCurrency.SetBooster(BOOST_TYPE.BOOST8, owned);
        Open("UI/Gameplay/NeedBuyTime");
        // Where the green button comes.
        var place = new Vector2(owned > 0 ? 0 : -152, -178);
        for (var tap = 1; tap <= taps; tap++)
        {
            Step(tap == taps ? pause : 0.4f);
            App.Stage.Input.Tap(place + new Vector2(tap % 2 * apart, 0));
        }
        Step(1);
        Assert.Equal(isTaken, Shift.Heard.Count == 1);
    }

    /// <summary>The first one closes the store above the offer. Columns: seconds to the second, and whether that gives the shift up.</summary>
    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(0.9f, true)]
    public void WhoLeavesTheStoreWithTwoKeysKeepsTheShift(float pause, bool isLost)
    {
        Break();
        Open("UI/Gameplay/UIChance");
        Step(2);
        StoreDoor.Open(TAB_IAP.GEM);
        Step(2);
        App.Stage.Input.Press(Key.Escape);
        Step(pause);
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.Equal(isLost, ContinueOffer.Open is null);
    }

    /// <summary>Whatever the day still allows.</summary>
    [Theory]
    [InlineData("UI/Gameplay/NeedBuyTime", Booster.ExtraTime, 2)]
    [InlineData("UI/Gameplay/UIChance", Booster.SecondChance, 3)]
    public void ATableClosesTheVideosOfAShiftWithZero(string offer, int booster, int row)
    {
        DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(booster), 0);
        ConnectDB.FreeVideo(row).ShowOneGame = 0;
        Break();
        Open(offer);
        Assert.Empty(Buttons(Texts.Of("watch")));
    }

    /// <summary>The day's task may ask for several boosters in one shift: a second chance is one, whoever pays for it. More time and guests aren't.</summary>
    [Theory]
    [InlineData("UI/Gameplay/UIChance", Booster.SecondChance, 1)]
    [InlineData("UI/Gameplay/NeedBuyTime", Booster.ExtraTime, 0)]
    public void ASecondChanceForAVideoCountsAsABooster(string offer, int booster, int used)
    {
        DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(booster), 0);
        Use(offer, "watch");
        Assert.Equal(used, GameSetting.numUseBoost);
    }

    /// <summary>Nobody pays twice for a booster.</summary>
    [Fact]
    public void ABoosterBoughtMeanwhileIsUsed()
    {
        DataManager.m_DataCurrency.SetBooster(BOOST_TYPE.BOOST8, 0);
        DataManager.m_DataCurrency.Gems = 50;
        Open("UI/Gameplay/NeedBuyTime");
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        DataManager.m_DataCurrency.SetBooster(BOOST_TYPE.BOOST8, 3);
        ShopController.Instance!.Close();
        Step(1);
        Buttons(Texts.Of("DontGiveUp/Keep")).Single().Tap();
        Assert.Equal(["GoOn 30"], Shift.Heard);
        Assert.Equal((50, 2), (GameConstan.GetGem(), DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST8)));
    }

    /// <summary>The button shows another one each second.</summary>
    [Fact]
    public void AVideoAfterALossBringsTheBoosterThatWasShown()
    {
        Choose(40, 0);
        for (var seconds = 1; seconds < Table.RemoteRandomBoost.Value.TimeCountdown; seconds++)
        {
            var lost = (GameLost)Open("UI/Gameplay/GameLose");
            Step(seconds);
            var button = ButtonWith("ui/button-yellow")!;
            var shown = Offered(button);
            Tap(button, 4);
            Assert.Equal(shown, $"ui/icons/boost_{Array.IndexOf(GameSetting.TimedBoosts, true)}");
            lost.Node.DestroyNow();
            Array.Clear(GameSetting.TimedBoosts);
        }
    }

    /// <summary>Then Play stands for a try without one.</summary>
    [Fact]
    public void AVideoAfterALossIsOfferedForAMoment()
    {
        Choose(40, 0);
        Open("UI/Gameplay/GameLose");
        Step(Table.RemoteRandomBoost.Value.TimeCountdown - 1);
        Assert.NotNull(ButtonWith("ui/button-yellow"));
        Step(2);
        Assert.Null(ButtonWith("ui/button-yellow"));
        Tap(ButtonOf("Lose/TryAgain"));
        Assert.True(LoadingNew.Instance.isStartLoading);
    }

    /// <summary>It brings nothing that the level doesn't need, the player doesn't know yet, or has taken himself.</summary>
    [Theory]
    [InlineData(40, 0, Goals.Coins, 0, "1 6 26")]
    [InlineData(40, Goals.NoBurning, Goals.Coins, 0, "6 26")]
    [InlineData(40, Goals.NobodyLeaves, Goals.Coins, 0, "1 26")]
    [InlineData(40, 0, Goals.Likes, 0, "1 26")]
    [InlineData(40, 0, Goals.Coins, Booster.HelpingHand, "1 6")]
    [InlineData(20, 0, Goals.Coins, 0, "1 6")]
    public void AVideoAfterALossBringsOnlyWhatHelps(int level, int rule, int goal, int taken, string boosters)
    {
        Choose(level, 0);
        (GameSetting.Condition_Level, GameSetting.Type_Level, DataManager.m_DataCurrency.Boost26) = (rule, goal, 1);
        var seen = new SortedSet<int>();
        for (var turn = 0; turn < 10; turn++)
        {
            var lost = Open("UI/Gameplay/GameLose").Node;
            Step(1);
            lost.FindAll<BoosterSlot>().SingleOrDefault(slot => slot.Number == taken)?.Tap();
            for (var seconds = 1; seconds < Table.RemoteRandomBoost.Value.TimeCountdown; seconds++)
            {
                seen.Add(int.Parse(Offered(ButtonWith("ui/button-yellow")!)["ui/icons/boost_".Length..]));
                Step(1);
            }
            lost.DestroyNow();
        }
        Assert.Equal(boosters, string.Join(' ', seen));
    }

    /// <summary>The life that the try needs is bought first, however long the player thinks about it.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(15)]
    public void AVideoBringsTheBoosterThatWasTappedAlsoAfterALifeWasBought(int seconds)
    {
        Choose(40, 0);
        for (var turn = 0; turn < 6; turn++)
        {
            GameConstan.AddHeart(-5, "");
            DataManager.m_DataCurrency.Gems = GameSetting.priceBuyHeart;
            var lost = (GameLost)Open("UI/Gameplay/GameLose");
            Step(1);
            var button = ButtonWith("ui/button-yellow")!;
            var shown = Offered(button);
            Tap(button, seconds);
            Tap(Buttons(Texts.Of("Lives/PlusOne")).Single(), 4);
            Assert.Equal(shown, $"ui/icons/boost_{Array.IndexOf(GameSetting.TimedBoosts, true)}");
            lost.Node.DestroyNow();
            Array.Clear(GameSetting.TimedBoosts);
        }
    }

    /// <summary>While it is drawn, Escape led to the map, and the booster was gone.</summary>
    [Fact]
    public void WhatAVideoHasPaidForIsTakenIntoTheNextTry()
    {
        Choose(40, 0);
        Open("UI/Gameplay/GameLose");
        Step(1);
        GameLost.Instance!.ReplayGameLose();
        Step(5);
        App.Stage.Input.Press(Key.Escape);
        while (!LoadingNew.Instance.isStartLoading) Step(0.1f);
        // The draw has stopped at the one that was won.
        Assert.Equal(
            $"ui/icons/boost_{Array.IndexOf(GameSetting.TimedBoosts, true)}",
            GameLost.Instance!.Node.FindAll<Picture>().Last(static picture => picture.Source.StartsWith("ui/icons/boost_", StringComparison.Ordinal)).Source);
        Step(5);
        Assert.Equal((true, true), (GameManage.Instance is not null, GameSetting.TimedBoosts.Contains(true)));
    }

    /// <summary>On the retry window also where an upgrade is advised, and in the pause. Whoever is quick has taken it before.</summary>
    [Theory]
    [InlineData("UI/Gameplay/GameLose", "LevelScreen/UpgradeHelps", false)]
    [InlineData("UI/Gameplay/GamePause", "Pause/Boosters", false)]
    [InlineData("UI/Gameplay/GamePause", "Pause/Boosters", true)]
    public void TheBoosterThatHelpsMostIsNamedBesideEverythingElse(string window, string other, bool isTaken)
    {
        Choose(20, 0);
        (GameSetting.IDRestaurant, GameSetting.Recommend_Boost) = (2, Booster.CoolPans);
        var shown = Open(window).Node;
        GameSetting.ChosenBoosts[Booster.CoolPans] = isTaken;
        Step(1);
        var words = shown.FindAll<Label>().Where(static label => label is { IsAwake: true, Parent.Zoom: > 0 }).Select(static label => label.Text).ToArray();
        Assert.Equal((!isTaken, true), (words.Contains(Texts.Of("LevelScreen/Recommended")), words.Contains(Texts.Of(other))));
    }

    [Theory]
    [InlineData("UI/Gameplay/NeedBuyTime", "Lose 1")]
    [InlineData("UI/Gameplay/UIChance", "Lose 2")]
    public void GivingUpAsksFirstWhenSomethingIsAtStake(string offer, string lost)
    {
        Break();
        Open(offer).Close();
        Assert.Equal([lost], Shift.Heard);
        Step(1);

        DataManager.GetDataWorld(1).UnlockState = 40;
        DataManager.GetDataModel().dataSeasonPass.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(-3));
        Season.BeginShift();
        Break();
        Open(offer).Close();
        Step(1);
        // The offer has such a button, too.
        Tap(Buttons(Texts.Of("DontGiveUp/Keep")).Last(), 1);
        Assert.Equal([lost], Shift.Heard);
        Assert.NotNull(ContinueOffer.Open);

        ContinueOffer.Open!.Close();
        Step(0.4f);
        // Nobody can have read it yet.
        foreach (var heard in (string[][])[[lost], [lost, lost]])
        {
            Tap(Buttons(Texts.Of("DontGiveUp/GiveUp")).Single(), 1);
            Assert.Equal(heard, Shift.Heard);
        }
        Assert.Null(ContinueOffer.Open);
    }

    /// <summary>Whoever wants to pause in the last second doesn't give up what opens in that moment.</summary>
    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(1, 1)]
    public void EscapeGivesUpOnlyWhatWasSeen(float seconds, int lost)
    {
        Open("UI/Gameplay/NeedBuyTime");
        Step(seconds);
        App.Stage.Input.Press(Key.Escape);
        Step();
        Assert.Equal(lost, Shift.Heard.Count);
    }

    /// <summary>The ads service takes a moment. Escape in it gave the shift up for which the video came, and that paid nothing.</summary>
    [Fact]
    public void NothingIsGivenUpWhileAVideoIsOnItsWay()
    {
        DataManager.m_DataCurrency.Boost8 = 0;
        PracticeAds.Instance.HasAds = false;
        Open("UI/Gameplay/NeedBuyTime");
        Step(1);
        Tap(Buttons(Texts.Of("watch")).Single(), 0.2f);
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        PracticeAds.Instance.HasAds = true;
        Step(5);
        Assert.Equal(["GoOn 20"], Shift.Heard);
    }

    /// <summary>The second of two quick keys found the window behind, and a shift or a won video was lost that the player had wanted to have.</summary>
    [Theory]
    [InlineData("NeedBuyTime", "watch")]
    [InlineData("NeedBuyTime", "DontGiveUp/Keep")]
    [InlineData("GameWin", "+100")]
    public void WhoeverLeavesAVideoOrTheStoreGivesUpNothing(string window, string word)
    {
        DataManager.m_DataCurrency.Boost8 = 0;
        Choose(20, 0);
        (GameSetting.Current_Coins, GameSetting.Coin_New_DW) = (140, 100);
        Open($"UI/Gameplay/{window}");
        Step(5);
        Tap(Buttons(window == "GameWin" ? word : Texts.Of(word)).First(), 1);
        foreach (var pause in (float[])[0.2f, 3])
        {
            App.Stage.Input.Press(Key.Escape);
            Step(pause);
        }
        Assert.Empty(Shift.Heard);
        App.Stage.Input.Press(Key.Escape);
        Step(3);
        Assert.Single(Shift.Heard);
    }

    /// <summary>Points of earlier shifts stay the player's, and nobody loses any in a tournament that he hasn't joined.</summary>
    [Theory]
    [InlineData(true, "24")]
    [InlineData(false, null)]
    public void OnlyTheTournamentPointsOfThisShiftAreAtStake(bool isJoined, string? points)
    {
        DataManager.GetDataWorld(1).UnlockState = 40;
        (GameSetting.EventInfo.id, GameSetting.EventInfo.status, GameSetting.ScorePlus) = (7, 1, 24);
        GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(1));
        DataUtils.SetInt(PlayerPrefKey.ScoreEvent + 7, 500);
        if (isJoined) Tournament.Join();
        Open("UI/Gameplay/NeedBuyTime").Close();
        Assert.Equal(points, App.Stage.Root.FindFirst<DontGiveUp>()?.Node.FindAll<Label>()
            .Select(static label => label.Text)
            .Single(static text => text is "24" or "524"));
    }

    /// <summary>
    /// The festival's score falls back to the last gift that was reached.
    /// Where it stands there, or has none to lose, giving up costs no point. Where nothing else goes, the festival has a warning of its own.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(1, 0, false)]
    [InlineData(1, 1, true)]
    public void NobodyIsWarnedOfALossThatIsNone(int gifts, int points, bool isWarned)
    {
        Templates.Prepare("UI/Gameplay/WarningPause", "festival");
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, (gifts * Table.FoodFest.Value.Point1) + points);
        Open("UI/Gameplay/NeedBuyTime").Close();
        Assert.Equal(isWarned ? typeof(DontGiveUpFF) : null, App.Stage.Root.FindFirst<DontGiveUp>()?.GetType());
    }

    /// <summary>The picture of the booster on a button that offers one for a video.</summary>
    private static string Offered(Node button) => button.FindAll<Picture>()
        .Select(static picture => picture.Source)
        .Single(static picture => picture.StartsWith("ui/icons/", StringComparison.Ordinal));

    private static void Break() => (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBurning]) = (Goals.NoBurning, true);

    /// <summary>Opens the offer and taps a button twice: that must count once.</summary>
    private void Use(string offer, string word)
    {
        Break();
        Open(offer);
        Step(1);
        var button = Buttons(Texts.Of(word)).First();
        button.Tap();
        button.Tap();
        Step(4);
        Assert.Null(ContinueOffer.Open);
        Assert.False(GameSetting.isOnPause);
    }
}
