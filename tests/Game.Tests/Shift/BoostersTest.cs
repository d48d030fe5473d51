namespace Zestova.Game.Tests.Shift;

public sealed class BoostersTest : ShiftTest
{
    private static DataCurrency Owned => DataManager.m_DataCurrency;

    [Fact]
    public void WhoAsksAboutOneLockedBoosterAfterTheOtherIsToldAboutEach()
    {
        Open("2");
        Assert.Equal([BoosterRow.OpensAt(Booster.QuickService), BoosterRow.OpensAt(Booster.DeepBreath), ""],
            new[] { Booster.QuickService, Booster.DeepBreath, Booster.DeepBreath }.Select(Ask));

        string Ask(int number)
        {
            Use(number);
            Wait(0.6f);
            return string.Join(' ', App.Stage.Root.FindAll<UIWarningHandle>().Where(static bubble => bubble.Node.IsAwake).Select(static bubble => bubble.Text));
        }
    }

    [Fact]
    public void BubblesPointAtTheBoosterThatTheyExplain()
    {
        Open("2");
        TopBar.instance!.ShowBooster(Booster.DoubleCoins);
        Wait(0.5f);
        foreach (var booster in BoostGameplay.Instance!.Node.FindAll<ModelBooster>().Append((Button)TopBar.instance.BadgeOf(Booster.DoubleCoins)).ToArray())
        {
            booster.Tap();
            Wait(0.6f);
            var bubble = App.Stage.Root.FindAll<UIWarningHandle>().Single(static bubble => bubble.Node.IsAwake).Node;
            Assert.Equal(booster.StagePosition.X, bubble.StagePosition.X, 1f);
            var words = bubble.FindFirst<Button>()!;
            Assert.InRange(words.X, -words.Width / 2, words.Width / 2);
        }
    }

    /// <summary>All are announced in the same place, also those that are chosen in the pause.</summary>
    [Fact]
    public void EachBoosterCanBeReadBeforeTheNextOneComes()
    {
        Open("2");
        foreach (var number in (int[])[Booster.CoolPans, Booster.TurboStove]) Manage.StartBooster(number);
        Wait(0.5f);
        Assert.Single(App.Stage.Root.FindAll<BoostpriceEffect>());
        Wait(1);
        Assert.Equal(2, App.Stage.Root.FindAll<BoostpriceEffect>().Count());
    }

    /// <summary>Also the second one: the first one's badge makes room.</summary>
    [Fact]
    public void ABoosterFliesToWhereItsBadgeAppears()
    {
        Open("2");
        var bar = TopBar.instance!;
        bar.ShowBooster(Booster.CoolPans);
        var target = bar.MakeRoomFor(Booster.TurboStove);
        bar.ShowBooster(Booster.TurboStove);
        Wait(0.1f);
        Assert.Equal(bar.BadgeOf(Booster.TurboStove).StagePosition, target);
    }

    /// <summary>Also what is only chosen in the pause.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsTakenAlongWorksAndIsSeenInTheShift(bool isLate)
    {
        var price = 0;
        Open("2 3", () =>
        {
            price = Common.GetPrice(1, 2);
            for (var world = 1; world <= 2; world++) GameData.OnSetLevelUnlock(world, 30);
            foreach (var number in BoosterRow.Numbers)
            {
                Owned.SetBooster(GameSetting.BoostOf(number), 1);
                GameSetting.ChosenBoosts[number] = !isLate;
            }
        });
        if (isLate)
        {
            UIGameplayManager.Instance!.onShowGamePause();
            Step(1);
            foreach (var slot in App.Stage.Root.FindAll<BoosterSlot>().ToArray()) Tap(slot);
            PauseGameControll.Instance!.ContinusGame();
        }
        Wait(10);
        // Easy Combo is seen on the combos' board instead.
        Assert.All(
            BoosterRow.Numbers.Where(static number => number != Booster.EasyCombo),
            static number => Assert.True(TopBar.instance!.BadgeOf(number) is { IsActive: true, Opacity: 1 }));
        Assert.Contains(TopBar.instance!.Node.FindAll<Picture>(), static picture => picture.Source == "kitchen1/hud/combo-easy");
        // And it counts for the day's tasks: one asks for different ones, one for doubled coins.
        Assert.All(BoosterRow.Numbers, static number => Assert.Equal((true, 0), (GameSetting.UsedBoosts[number], BoosterRow.Owned(number))));
        Manage.StartBooster(Booster.CoolPans);
        Assert.Equal(
            (BoosterRow.Numbers.Length, 1, Table.DailyTask.Value[1][0].Goal),
            (GameSetting.numUseBoost, Deeds.GetScore((int)Deed.UseDoubleCoins), Deeds.GetScore((int)Deed.UseDifferentBoosters)));
        // A combo waits for longer than its usual five seconds.
        Serve(2);
        Wait(5.5f);
        Assert.Equal((2 * price, 1), (GameSetting.Coin_New_DW, TopBar.instance.ComboCount));
    }

    /// <summary>A new one is sold and won as soon as it has its line: its place is easily forgotten.</summary>
    [Fact]
    public void EveryBoosterCanBeUsedSomewhere()
    {
        Open("2");
        var inShift = BoostGameplay.Instance!.Node.FindAll<Picture>().Select(static picture => picture.Source).ToArray();
        int[] atTheEnd = [Booster.MoreGuests, Booster.ExtraTime, Booster.SecondChance];
        Assert.DoesNotContain(Booster.Numbers.Except([.. BoosterRow.Numbers, .. atTheEnd]), number => !inShift.Contains($"ui/icons/boost_{number}"));
    }

    /// <summary>Whoever pauses again at once reads the second one when the shift goes on.</summary>
    [Fact]
    public void NoBoosterIsAnnouncedBehindAPause()
    {
        Open("2");
        foreach (var number in (int[])[Booster.CoolPans, Booster.TurboStove]) Manage.StartBooster(number);
        Wait(0.5f);
        UIGameplayManager.Instance!.onShowGamePause();
        Wait(4);
        Assert.Empty(App.Stage.Root.FindAll<BoostpriceEffect>());
        PauseGameControll.Instance!.ContinusGame();
        Wait(0.5f);
        Assert.Single(App.Stage.Root.FindAll<BoostpriceEffect>());
    }

    /// <summary>Each takes one booster, does its work for whoever waits, and nothing at all when nobody needs it.</summary>
    [Theory]
    [InlineData(Booster.QuickService, null)]
    [InlineData(Booster.DeepBreath, Deed.UseDeepBreath)]
    [InlineData(Booster.Cupcake, Deed.GiveCupcake)]
    public void BoostersOfTheShift(int number, Deed? task)
    {
        Open("2 3, 3", () =>
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.SetBooster(GameSetting.BoostOf(number), 2);
        });
        Use(number);
        Assert.Equal(2, Owned.GetBooster(GameSetting.BoostOf(number)));

        var guests = Seat(2);
        if (number != 4)
        {
            // Nobody needs patience yet.
            Use(number);
            Assert.Equal(2, Owned.GetBooster(GameSetting.BoostOf(number)));
        }
        Wait(20);
        guests = [.. guests.OrderBy(guest => guest.IndexCustomer)];
        Use(number);
        Assert.Equal(1, Owned.GetBooster(GameSetting.BoostOf(number)));
        Wait(1.6f);

        var calm = guests.Select(guest => guest.StatusObj.TimeLest.timeTemp > 35).ToArray();
        var served = guests.Select(guest => guest.ProductID.Count == 0).ToArray();
        Assert.Equal(number == Booster.QuickService ? [true, true] : [false, false], served);
        if (number == Booster.DeepBreath) Assert.Equal([true, true], calm);
        if (number == Booster.Cupcake) Assert.Equal([true, false], calm);
        // It doesn't last for ever.
        var patience = guests[0].StatusObj.TimeLest;
        var rest = patience.timeTemp;
        Wait(2);
        Assert.Equal(number != Booster.QuickService, patience.timeTemp < rest - 1);
        // The day's tasks ask for it.
        Assert.Equal((true, 1), (GameSetting.UsedBoosts[number], task is null ? 1 : Deeds.GetScore((int)task)));
    }

    /// <summary>It is on its way for a moment, and whoever gets it still waits.</summary>
    [Theory]
    [InlineData(0, Booster.QuickService)]
    [InlineData(1, Booster.DeepBreath)]
    [InlineData(2, Booster.Cupcake)]
    public void ADoubleClickTakesOneBooster(int place, int number)
    {
        Open("2 3, 3", () =>
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.SetBooster(GameSetting.BoostOf(number), 2);
        });
        Seat(2);
        Wait(10);
        var button = BoostGameplay.Instance!.Node.FindAll<ModelBooster>().ElementAt(place);
        button.Tap();
        Wait(0.2f);
        button.Tap();
        Assert.Equal((1, "1"), (Owned.GetBooster(GameSetting.BoostOf(number)), button.FindFirst<Label>()!.Text));
        Wait(3);
        Assert.True(button.IsInviting);
    }

    /// <summary>Whoever gets the last dish in this very moment waits for nothing more.</summary>
    [Theory]
    [InlineData(Booster.QuickService)]
    [InlineData(Booster.DeepBreath)]
    [InlineData(Booster.Cupcake)]
    public void NoBoosterIsSpentOnWhoHasEverything(int number)
    {
        Open("2", () =>
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.SetBooster(GameSetting.BoostOf(number), 1);
        });
        Seat(1);
        Wait(20);
        Manage.ServeCustomer(2, default);
        Use(number);
        Assert.Equal(1, Owned.GetBooster(GameSetting.BoostOf(number)));
    }

    /// <summary>A second one for guests who are about to be helped would be wasted.</summary>
    [Theory]
    [InlineData(Booster.QuickService)]
    [InlineData(Booster.Cupcake)]
    public void ADeepBreathIsKeptWhileAnotherBoosterIsOnItsWay(int number)
    {
        Open("2", () =>
        {
            foreach (var booster in (int[])[Booster.DeepBreath, number])
            {
                GameSetting.SetTutorial($"TUTORIAL_BOOST_{booster}", 1);
                Owned.SetBooster(GameSetting.BoostOf(booster), 1);
            }
        });
        Seat(1);
        Wait(20);
        Use(number);
        Wait(0.4f);
        Use(Booster.DeepBreath);
        Assert.Equal((0, 1), (Owned.GetBooster(GameSetting.BoostOf(number)), Owned.Boost5));
    }

    /// <summary>It flies for a moment: nobody loses the rest of his patience meanwhile.</summary>
    [Theory]
    [InlineData(Booster.QuickService)]
    [InlineData(Booster.DeepBreath)]
    [InlineData(Booster.Cupcake)]
    public void WhoGetsABoosterWaitsForIt(int number)
    {
        Open("2", () =>
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.SetBooster(GameSetting.BoostOf(number), 1);
            GameSetting.TIME_CUS = 5;
        });
        Seat(1);
        Wait(4.8f);
        Use(number);
        Wait(1);
        Assert.Equal((0, false), (Owned.GetBooster(GameSetting.BoostOf(number)), GameSetting.BrokenRules[Goals.NobodyLeaves]));
    }

    /// <summary>The shift stops for it a moment later, when nobody can be helped any more. No pause comes before, where a booster could be chosen.</summary>
    [Theory]
    [InlineData(Booster.QuickService)]
    [InlineData(Booster.DeepBreath)]
    [InlineData(Booster.Cupcake)]
    public void NoBoosterIsSpentAfterABrokenRule(int number)
    {
        Open("2, 2", () =>
        {
            GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.SetBooster(GameSetting.BoostOf(number), 1);
            GameSetting.Condition_Level = Goals.NoBin;
        });
        Seat(1);
        Wait(20);
        GameSetting.BrokenRules[Goals.NoBin] = true;
        Use(number);
        Assert.Equal((1, false, false), (Owned.GetBooster(GameSetting.BoostOf(number)), GameSetting.isOnPause, GameManage.CanPause));
        Wait(0.2f);
        Assert.True(GameSetting.isOnPause);
    }

    /// <summary>It is what saves a shift in its last second.</summary>
    [Fact]
    public void QuickServiceArrivesBeforeTimeIsUp()
    {
        Open("2 3, 3, 2", () =>
        {
            GameSetting.SetTutorial("TUTORIAL_BOOST_4", 1);
            Owned.SetBooster(BOOST_TYPE.BOOST4, 1);
            (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60);
        });
        Seat(3);
        GameSetting.CUS_NUM = 1;
        Use(Booster.QuickService);
        Until(static () => GameManage.Phase == ShiftPhase.TimeUp);
        Assert.Equal(4, GameSetting.Current_Dishes);
    }

    /// <summary>The same figures come again and again: whoever minimises the game then serves nobody for nothing.</summary>
    [Fact]
    public void QuickServiceIsForOneVisit()
    {
        Open("2, 2", static () =>
        {
            GameSetting.SetTutorial("TUTORIAL_BOOST_4", 1);
            Owned.SetBooster(BOOST_TYPE.BOOST4, 1);
        });
        var guest = Seat(1)[0];
        Use(Booster.QuickService);
        Until(() => guest.Phase == CustomerPhase.Away);
        guest.Node.IsActive = true;
        guest.InitDataCusTus2(0, 3, 1, 0);
        TopBar.instance!.OnApplicationPause(true);
        Assert.Equal((CustomerPhase.Waiting, 1), (guest.Phase, GameSetting.Current_Dishes));
    }

    /// <summary>A booster that the level has brought is marked, also in the second world.</summary>
    [Theory]
    [InlineData(1, 7, 2)]
    [InlineData(2, 11, -1)]
    [InlineData(2, 12, 0)]
    [InlineData(2, 13, -1)]
    public void WhatIsNewIsMarked(int world, int level, int place)
    {
        Open("2", () =>
        {
            (GameSetting.IDWorldMap, GameSetting.Num_Levels, DataManager.GetDataWorld(world).UnlockState) = (world, level, level);
            foreach (var number in (int[])[Booster.DeepBreath, Booster.Cupcake]) GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", world - 1);
        });
        var buttons = BoostGameplay.Instance!.Node.FindAll<ModelBooster>().ToArray();
        Assert.Equal(place, Array.FindIndex(buttons, static button => button.FindAll<Picture>().Any(static picture => picture.Source == "map/badge")));
    }

    /// <summary>Whoever has combos wait longer sees how long: nothing lies on their clock.</summary>
    [Fact]
    public void TheClockOfAnEasyComboIsSeen()
    {
        Open("2 3", static () => GameSetting.useBoost11 = true);
        Seat(1);
        Serve(2);
        var clock = TopBar.instance!.Node.FindAll<Picture>().First(static picture => picture is { Source: "kitchen1/hud/dial-full", IsAwake: true });
        Assert.Equal(clock, clock.Parent!.FindAll<Picture>().Last(picture =>
            picture.IsAwake && Vector2.Distance(picture.StagePosition, clock.StagePosition) < 10));
    }

    /// <summary>It works for a minute, and the loading and the goal are no part of it.</summary>
    [Fact]
    public void ABoosterForAVideoBeginsWithTheKitchen()
    {
        Open("2", static () => (GameSetting.isUsingFaskcookTime, GameSetting.TIME_CUS) = (true, 99));
        Wait(Table.RemoteRandomBoost.Value.TimeBoost - 1);
        var badge = TopBar.instance!.BadgeOf(Booster.TurboStove);
        Assert.Equal((GameSetting.valueBoost_6, true), (ManageRestarant.Instance!.CookSeconds(2), badge.IsActive));
        Wait(1.5f);
        Assert.NotEqual(GameSetting.valueBoost_6, ManageRestarant.Instance.CookSeconds(2));
        Assert.False(badge.IsActive);
    }

    /// <summary>Whoever leaves with a cupcake on the way doesn't hand it on to the next guest.</summary>
    [Fact]
    public void ACupcakeGoesWithItsGuest()
    {
        Open("2, 3");
        var guest = Seat(1)[0];
        var patience = guest.StatusObj.TimeLest;
        patience.AddTimesBoost10();
        guest.Disappear();
        Wait(2);
        Assert.DoesNotContain(patience.Node.Children, static child => child is Picture { Source: "ui/icons/boost_10" });
        // Nor does he wait for it on his own next visit.
        guest.Node.IsActive = true;
        guest.InitDataCusTus2(0, 3, 1, 0);
        Wait(2);
        Assert.Equal(patience.times - 2, patience.timeTemp, 0.2f);
    }

    /// <summary>Whoever has none left buys three, and the first one helps at once.</summary>
    [Fact]
    public void ABoosterIsBoughtInTheMiddleOfAShift()
    {
        Open("2", static () =>
        {
            GameSetting.SetTutorial("TUTORIAL_BOOST_4", 1);
            Owned.Boost4 = 0;
            AddGems(100);
        });
        Seat(1);
        Use(Booster.QuickService);
        Step(1);
        Tap(App.Stage.Root.FindFirst<UIBoostInfo>()!.Node.FindAll<TextButton>().Single(), 2);
        Assert.Equal((100 - (3 * Table.BoostShop[Booster.QuickService].PriceBoost), 2, 1), (GameConstan.GetGem(), Owned.Boost4, GameSetting.Current_Dishes));
    }

    /// <summary>A video brings one cupcake in a shift, which is eaten at once: the next ones cost gems, and their button says so.</summary>
    [Fact]
    public void ACupcakeForAVideoIsOfferedOnce()
    {
        Services.Add(new SkeletonIRVExample());
        Step();
        Open("2", static () =>
        {
            foreach (var number in (int[])[Booster.QuickService, Booster.Cupcake]) GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
            Owned.Boost4 = Owned.Boost10 = 0;
            var video = Table.FreeBoostAds[VideoOffer.Cupcake.Row];
            (video.Reward, video.ShowOneGame) = (1, 1);
        });
        var button = BoostGameplay.Instance!.Node.FindAll<ModelBooster>()[^1];
        var patience = Seat(1)[0].StatusObj.TimeLest;
        Wait(20);
        Assert.True(Shows("ui/video"));
        // No other booster is to be had for it.
        Assert.Single(BoostGameplay.Instance.Node.FindAll<Picture>(), static picture => picture is { IsAwake: true, Source: "ui/video" });
        BoostGameplay.Instance.InitPopupInfoBoost(Booster.QuickService);
        Step(1);
        Assert.Null(ButtonOf("watch"));
        App.Stage.Root.FindFirst<UIBoostInfo>()!.Close();
        Step(1);
        Tap(button, 1);
        Tap(ButtonOf("watch"), 5);
        Assert.Equal((0, true), (Owned.Boost10, patience.timeTemp > 30));
        Assert.True(Shows("ui/plus"));

        bool Shows(string badge) => button.FindAll<Picture>().Any(picture => picture.IsAwake && picture.Source == badge);
    }

    /// <summary>The helping hand serves juice and whatever stands on the plates.</summary>
    [Fact]
    public void TheHelpingHandServes()
    {
        Open("1 2, 2", () => GameSetting.ChosenBoosts[Booster.HelpingHand] = true);
        Seat(2);
        Shift.Plates[0].Put(2);
        Until(() => GameSetting.Current_Dishes == 2, 12);
        Assert.False(Shift.Plates[0].isFull);
    }

    /// <summary>A pause may come while it reaches out for a dish: a second chance must not be offered for a guest whom it serves meanwhile.</summary>
    [Fact]
    public void TheHelpingHandRestsInAPause()
    {
        Open("2", () => GameSetting.ChosenBoosts[Booster.HelpingHand] = true);
        Seat(1);
        Shift.Plates[0].Put(2);
        Wait(0.8f);
        GameSetting.OnPauseGame();
        Wait(2);
        Assert.Equal(0, GameSetting.Current_Dishes);
        GameSetting.UnPauseGame();
        Wait(2);
        Assert.Equal(1, GameSetting.Current_Dishes);
    }

    /// <summary>It never makes anybody wait: the next drink is handed over the moment its cup is full.</summary>
    [Fact]
    public void TheHelpingHandIsQuick()
    {
        Open("1 1 1", () => GameSetting.ChosenBoosts[Booster.HelpingHand] = true);
        Seat(1);
        Until(() => GameSetting.Current_Dishes == 1, 12);
        var (first, fills) = (App.Clock.Game, Shift.Stations[0].Lstclock[0].TimeCook);
        Until(() => GameSetting.Current_Dishes == 3, 30);
        Assert.InRange(App.Clock.Game - first, 0, (2 * fills) + 0.8);
    }

    private static void Use(int number) => BoostGameplay.Instance!.Use(number);
}
