using SDL;

namespace Zestova.Game.Tests.Shift;

public sealed class PauseTest : ShiftTest
{
    private static Vector2 PauseButton => Middle(ButtonWith("kitchen1/hud/pause")!);

    private static Vector2 QuickService => Middle(App.Stage.Root.FindAll<ModelBooster>()[0]);

    private static Vector2 DeepBreath => Middle(App.Stage.Root.FindAll<ModelBooster>()[1]);

    /// <summary>Whoever paused a shift before it began found its first lesson on top of the pause screen, and no way out.</summary>
    [Fact]
    public void AShiftCanBePausedOnceItHasBegun()
    {
        Assert.True(ShiftRun.Load(1, 12, 1));
        Scenes.Open(GameConstan.id_MainScene);
        Step();
        while (GameManage.Phase == ShiftPhase.Closed)
        {
            Assert.False(GameSetting.isOnPause);
            App.Stage.Input.Tap(PauseButton);
            App.Stage.Input.Tap(QuickService);
            App.Stage.Input.Press(Key.Escape);
            Step(0.2f);
        }
        TutorialManage.Instance!.Node.Destroy();
        Step();
        foreach (var isPaused in (bool[])[true, false])
        {
            App.Stage.Input.Press(Key.Escape);
            Step(1);
            Assert.Equal((isPaused, isPaused), (GameSetting.isPauseGame, GameSetting.isOnPause));
        }
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ItsSwitchesStandAsThePlayerHasLeftThem(bool sounds, bool music)
    {
        Open("2");
        AudioManage.instance.SettingSound(sounds);
        AudioManage.instance.SettingMusic(music);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.Equal([sounds, music], PauseGameControll.Instance!.Node.FindAll<Toggle>().Select(static toggle => toggle.IsOn));
    }

    /// <summary>
    /// Somebody leaves hungry while the pause button is held down:
    /// no pause lies in the way of the second chance, and whoever gives up has lost.
    /// </summary>
    [Fact]
    public void APauseThatComesTooLateIsNone()
    {
        Open("2, 2", () => GameSetting.Condition_Level = Goals.NobodyLeaves);
        Seat(1);
        App.Stage.Input.Down(PauseButton);
        Step(0.1f);
        GameSetting.BrokenRules[Goals.NobodyLeaves] = true;
        Step();
        App.Stage.Input.Up(PauseButton);
        Step(5);
        Assert.Null(PauseGameControll.Instance);
        ContinueOffer.Open!.Close();
        Step(1);
        Assert.NotNull(App.Stage.Root.FindFirst<LevelFailed>());
    }

    /// <summary>
    /// The last guest is on his way out, or quick service on its way to him: whoever paused then, or read about a booster, could leave a shift that was won,
    /// without a word, and had lost it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonShiftCannotBeLeft(bool isQuickService)
    {
        Open("2", static () =>
        {
            GameSetting.GOAL = 1;
            DataManager.m_DataCurrency.Boost4 = 1;
            DataManager.m_DataCurrency.Boost5 = 0;
            foreach (var number in (int[])[Booster.QuickService, Booster.DeepBreath]) GameSetting.SetTutorial($"TUTORIAL_BOOST_{number}", 1);
        });
        Seat(1);
        if (isQuickService) App.Stage.Input.Tap(QuickService);
        else Serve(2);
        Step(0.1f);
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.False(GameSetting.isOnPause);
        App.Stage.Input.Tap(DeepBreath);
        Step(0.1f);
        Assert.False(GameSetting.isOnPause);
        Until(static () => GameManage.Phase == ShiftPhase.Won);
    }

    /// <summary>
    /// Coins that are on their way would fly over it, also where one pause follows the other while that still leaves,
    /// and over the question whether to leave, or what tells of a booster. In the store above that, what is bought flies.
    /// </summary>
    [Fact]
    public void NothingFliesOverThePause()
    {
        Open("2");
        var effects = EffectController.Instance.ParentEffect;
        for (var pause = 0; pause < 2; pause++)
        {
            PauseGameControll.Instance?.Close();
            UIGameplayManager.Instance!.TurnAway();
            Step(1);
            Assert.True(effects.Order < 0);
        }
        Tap(ButtonWith("ui/button-red"), 1);
        Assert.True(effects.Order < 0);
        App.Stage.Root.FindFirst<WarningPause>()!.Close();
        Step(1);
        PauseGameControll.Instance!.Close();
        Step(1);
        Assert.True(effects.Order > 0);
        UIBoostInfo.Open(Booster.Cupcake, isFromPause: false);
        Step(1);
        Assert.True(effects.Order < 0);
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(1);
        Assert.True(effects.Order > 0);
    }

    /// <summary>
    /// Over a plate with a dish that somebody waits for. Whoever cooks on isn't kept from it.
    /// Columns: how many more clicks follow, seconds to each, how far beside the plate "Resume" was clicked, and how many dishes are served.
    /// </summary>
    [Theory]
    [InlineData(1, 0.25f, 0, 0)]
    [InlineData(2, 0.25f, 0, 1)]
    [InlineData(1, 0.1f, 60, 1)]
    public void ADoubleClickOnResumeServesNothing(int clicks, float pause, float beside, int served)
    {
        Open("2");
        Seat(1);
        GameSetting.OnPauseGame();
        UIGameplayManager.Instance!.onShowGamePause();
        Step(1);
        var (window, button) = (PauseGameControll.Instance!.Node, Middle(ButtonOf("Pause/Resume")!));
        var plate = ManageRestarant.Instance!.lstStorage.MinBy(plate => Vector2.Distance(Middle(plate.Node), button))!;
        plate.Put(2);
        App.Stage.Input.Tap(Middle(plate.Node) + new Vector2(beside, 0));
        for (; clicks > 0; clicks--)
        {
            Step(pause);
            Until(() => window.IsDestroyed, most: 0.5f);
            Tap(plate.Node);
        }
        Assert.Equal((false, served), (GameSetting.isPauseGame, GameSetting.Current_Dishes));
    }

    [Fact]
    public void APauseThatWasHiddenComesBack()
    {
        Open("2");
        UIGameplayManager.Instance!.onShowGamePause();
        var screen = PauseGameControll.Instance!;
        screen.Node.IsActive = false;
        UIGameplayManager.Instance.onShowGamePause();
        Assert.Equal(screen, PauseGameControll.Instance);
    }

    /// <summary>
    /// Time runs out while the player, who has no quick service left, holds its button down:
    /// what sells some would lie over the offer of more time, and then over the guests.
    /// </summary>
    [Fact]
    public void NoBoosterIsSoldWhenTimeIsUp()
    {
        Open("2, 2", () =>
        {
            GameSetting.SetTutorial("TUTORIAL_BOOST_4", 1);
            (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60);
        });
        Seat(1);
        GameSetting.CUS_NUM = 1;
        App.Stage.Input.Down(QuickService);
        Until(static () => GameManage.Phase == ShiftPhase.TimeUp);
        App.Stage.Input.Up(QuickService);
        Step(1);
        Assert.Null(App.Stage.Root.FindFirst<UIBoostInfo>());
    }

    /// <summary>
    /// In the kitchen every tap counts.
    /// Over it the second one on a booster that has run out would buy some in the store that the first has opened.
    /// </summary>
    [Fact]
    public void ADoubleClickAfterALostShiftBuysNothing()
    {
        Open("2");
        GameData.OnSetLevelUnlock(1, 40);
        AddGems(100);
        GameSetting.OnPauseGame();
        UIGameplayManager.Instance!.onShowGameLose();
        Step(1);
        var slot = Middle(App.Stage.Root.FindAll<BoosterSlot>().First(static slot => slot.Number == Booster.DoubleCoins));
        App.Stage.Input.Tap(slot);
        Step(0.2f);
        App.Stage.Input.Tap(slot + new Vector2(12, -12));
        Step(1);
        Assert.Equal((true, 100), (ShopController.Instance is not null, GameConstan.GetGem()));
    }

    /// <summary>Another window costs no life and no guest. Whoever is back before the shift opens finds it running.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoTurnsAwayFindsTheShiftPaused(bool isBegun)
    {
        Open("2");
        GameManage.Phase = isBegun ? ShiftPhase.Open : ShiftPhase.Closed;
        UIGameplayManager.Instance!.TurnAway();
        Assert.Equal(isBegun, GameSetting.isPauseGame);
        GameManage.Phase = ShiftPhase.Open;
        Step(0.5f);
        Assert.Equal((isBegun, isBegun, 5), (GameSetting.isPauseGame, GameSetting.isOnPause, GameConstan.GetHeart()));
    }

    /// <summary>Loading takes a moment: time enough to turn to another window, and to stay there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public unsafe void AShiftThatOpensBehindAnotherWindowWaits(bool isInFront)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        if (!isInFront) SDL3.SDL_HideWindow(SDL3.SDL_GetKeyboardFocus());
        Open("2");
        Step(0.5f);
        Assert.Equal(!isInFront, GameSetting.isPauseGame);
    }

    /// <summary>He turns away while something lies over the shift, and that closes by itself. A locked screen may leave the window its focus.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public unsafe void AShiftThatGoesOnBehindAnotherWindowWaits(bool isLocked)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Open("2");
        UIBoostInfo.Open(Booster.Cupcake, isFromPause: false);
        Step(1);
        if (isLocked) window.Left = App.Clock.Real;
        else SDL3.SDL_HideWindow(SDL3.SDL_GetKeyboardFocus());
        UIGameplayManager.Instance!.TurnAway();
        Step(1);
        Assert.False(GameSetting.isPauseGame);
        App.Stage.Root.FindFirst<UIBoostInfo>()!.Close();
        Step(1);
        Assert.True(GameSetting.isPauseGame);
    }

    /// <summary>
    /// The pause screen is still on its way out when the booster's popup is closed again: another one comes.
    /// On that, too, a click that only brings the window back hits no button. What was chosen before neither works nor is spent.
    /// </summary>
    [Fact]
    public unsafe void TheBoosterPopupLeadsBackToThePause()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Open("2", static () =>
        {
            GameData.OnSetLevelUnlock(1, 90);
            DataManager.m_DataCurrency.Boost3 = 1;
        });
        App.Stage.Input.Tap(PauseButton);
        Step(1);
        Tap(App.Stage.Root.FindAll<BoosterSlot>().Single(static slot => slot.Number == Booster.DoubleCoins));
        Tap(App.Stage.Root.FindAll<BoosterSlot>().First(static slot => slot.Number != Booster.DoubleCoins), 0.05f);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        var counts = window.TakesFirstClick;
        PauseGameControll.Instance!.ContinusGame();
        Assert.Equal((false, false), (GameSetting.isPauseGame, GameSetting.isOnPause));
        Assert.Equal((false, 1), (GameSetting.HasBoost(Booster.DoubleCoins), BoosterRow.Owned(Booster.DoubleCoins)));
        Step(1);
        Assert.Equal((false, true), (counts, window.TakesFirstClick));
        // It stands still again as the player leaves for the map.
        GameSetting.OnPauseGame();
        Step();
        Scenes.Open(GameConstan.id_map1);
        Assert.True(window.TakesFirstClick);
    }

    /// <summary>
    /// Whoever comes back from another window by a click has looked at nothing yet: it neither buys nor gives up. The next one does.
    /// While guests wait for him, the first one counts.
    /// </summary>
    [Fact]
    public unsafe void TheClickThatBringsTheWindowBackDecidesNothing()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Open("2, 2", static () =>
        {
            Templates.Prepare("Prefabs/DontGiveUp", "festival");
            foreach (var lesson in (string[])["TUTORIAL_BOOST_4", PlayerPrefKey.TUTORIAL_NEED_SC]) GameSetting.SetTutorial(lesson, 1);
            GameSetting.Condition_Level = Goals.NoBin;
            (DataManager.m_DataCurrency.Boost4, DataManager.m_DataCurrency.Boost9) = (0, 0);
            GameConstan.AddHeart(-4, "");
            AddGems(500);
        });
        Seat(1);
        ComeBack(QuickService);
        LeadsOn(MiniTopbar.Instance!.imgGem);
        LeadsOn(ShopController.Instance!.Node.FindFirst<Panel>()!.Close);
        LeadsOn(App.Stage.Root.FindFirst<UIBoostInfo>()!.Node.FindAll<TextButton>().Single());
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        LeadsOn(ButtonWith("ui/button-red"));
        LeadsOn(ButtonOf("Quit/Stay"));
        LeadsOn(ButtonOf("Pause/Resume"));
        GameSetting.BrokenRules[Goals.NoBin] = true;
        Step(5);
        LeadsOn(App.Stage.Root.FindFirst<UIChanceHandle>()!.Node.FindFirst<Panel>()!.Close);
        LeadsOn(ButtonOf("DontGiveUp/GiveUp"));
        LeadsOn(ButtonOf("Lose/TryAgain"));
        LeadsOn(ButtonOf("Lose/TryAgain"));
        LeadsOn(ButtonWith("ui/icons/gem"));

        void LeadsOn(Node? button)
        {
            var before = Seen();
            ComeBack(Middle(button!));
            Assert.Equal(before, Seen());
            Tap(button, 1);
            Assert.NotEqual(before, Seen());
        }

        // The window hands the click on to the game only if it is asked to.
        void ComeBack(Vector2 place)
        {
            if (window.TakesFirstClick) App.Stage.Input.Tap(place);
            Step(1);
        }

        static (PopupBase?, int) Seen() => (UIController.Instance.Newest, GameConstan.GetGem());
    }

    /// <summary>One window gives way to the next, and the next tap finds a button there that costs a life or the whole shift.</summary>
    [Fact]
    public void NobodyLeavesOrBeginsAgainBeforeHeHasLooked()
    {
        Open("2");
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Tap(ButtonWith("ui/button-red"), 0.2f);
        Tap(ButtonOf("Pause/Leave"), 1);
        Tap(ButtonOf("Quit/Stay"), 0.2f);
        Tap(ButtonWith("ui/restart"), 1);
        Assert.NotNull(PauseGameControll.Instance);
    }

    [Fact]
    public void APauseCostsOnlyTheBoostersThatAreChosenInIt()
    {
        Open("2", static () =>
        {
            GameData.OnSetLevelUnlock(1, 90);
            foreach (var number in BoosterRow.Numbers) DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), 2);
            GameSetting.ChosenBoosts[Booster.CoolPans] = true;
        });
        UIGameplayManager.Instance!.onShowGamePause();
        Step(1);
        // A tap doesn't end what works already.
        foreach (var number in (int[])[Booster.DoubleCoins, Booster.CoolPans]) Tap(App.Stage.Root.FindAll<BoosterSlot>().Single(slot => slot.Number == number));
        PauseGameControll.Instance!.ContinusGame();
        Assert.True(GameSetting.ChosenBoosts[Booster.CoolPans]);
        Assert.Equal((1, 1, 2), (BoosterRow.Owned(Booster.CoolPans), BoosterRow.Owned(Booster.DoubleCoins), BoosterRow.Owned(Booster.TurboStove)));
    }

    [Fact]
    public void GuestsAndPansStandStillInAPauseAndMoveOnAfterIt()
    {
        Open("2");
        Figure[] figures = [Seat(1)[0].Node.FindFirst<Figure>()!, .. Shift.Stations.SelectMany(static station => station.Node.FindAll<Figure>())];
        GameSetting.OnPauseGame();
        Wait(0.1f);
        Assert.All(figures, static figure => Assert.Equal(0, figure.Speed));
        GameSetting.UnPauseGame();
        Wait(0.1f);
        Assert.All(figures, static figure => Assert.True(figure.Speed > 0));
    }

    /// <summary>Nothing sizzles or ticks while the player reads about a booster, or is asked whether to leave; afterwards everything is heard again.</summary>
    [Fact]
    public void AShiftIsSilentAsLongAsItStandsStill()
    {
        Open("2", static () => GameData.OnSetLevelUnlock(1, 90));
        Wait(3);
        App.Stage.Input.Tap(PauseButton);
        Step(1);
        Tap(App.Stage.Root.FindAll<BoosterSlot>().First(), 1);
        var heard = new List<bool> { IsHeard() };
        App.Stage.Root.FindFirst<UIBoostInfo>()!.Close();
        Step(1);
        Tap(ButtonWith("ui/button-red"), 1);
        heard.Add(IsHeard());
        App.Stage.Root.FindFirst<WarningPause>()!.Close();
        Step(1);
        PauseGameControll.Instance!.ContinusGame();
        Step(1);
        Assert.Equal([false, false, true], [.. heard, IsHeard()]);

        static bool IsHeard() => Audio.GetVolume(Audio.Music) == 0;
    }

    /// <summary>Up to its last second, also after a pause, and not while the last guests leave: nothing cooks any more.</summary>
    [Fact]
    public void AMachineIsHeardAsLongAsItWorks()
    {
        Open("2", static () =>
        {
            KitchenStates.Prepare(3);
            (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60);
        });
        var machine = Shift.Stations.First(static station => station.Station is Machine);
        machine.RestaurantAction();
        Step(2);
        var heard = new List<bool> { Hums() };
        // The window is minimised, and comes back with the pause.
        AudioManage.instance.OnApplicationPause(true);
        Step(3);
        AudioManage.instance.OnApplicationPause(false);
        Step(3);
        heard.Add(Hums());
        PauseGameControll.Instance!.ContinusGame();
        Step(3.8f);
        heard.Add(Hums());
        Step(0.5f);
        heard.Add(Hums());
        machine.RestaurantAction();
        Seat(1);
        GameSetting.CUS_NUM = 1;
        Until(static () => GameManage.Phase == ShiftPhase.TimeUp);
        Step(0.1f);
        Assert.Equal([true, false, true, false, false], [.. heard, Hums()]);

        static bool Hums() => ManageRestarant.Instance!.Node.FindAll<SoundSource>()
            .Any(static source => source is { Clip: "kitchen_MachineBegin", IsPlaying: true });
    }

    /// <summary>The pause is still on its way out when a rule is broken, or when the player wants to know what a booster does.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShiftThatStopsAgainStaysSilent(bool isBroken)
    {
        Open("2, 2", static () => GameSetting.Condition_Level = Goals.NoBin);
        Seat(1);
        App.Stage.Input.Tap(PauseButton);
        Step(1);
        PauseGameControll.Instance!.ContinusGame();
        if (isBroken) GameSetting.BrokenRules[Goals.NoBin] = true;
        else BoostGameplay.Instance!.InitPopupInfoBoost(Booster.QuickService);
        Step(1);
        Assert.Equal((true, true), (GameSetting.isOnPause, Audio.GetVolume(Audio.Music) < 0));
    }

    /// <summary>The last seconds wait while the game is minimised or the chef explains something, and so does the clock that counts them aloud.</summary>
    [Fact]
    public void TheClockTicksAsLongAsItRuns()
    {
        Open("2, 2", static () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (1, 60, Goals.NoBin), hasTutorials: true);
        TutorialManage.Instance!.EndAll();
        Seat(1);
        GameSetting.CUS_NUM = 11;
        Wait(4);
        var ticks = new List<bool> { Ticks() };
        AudioManage.instance.OnApplicationPause(true);
        Wait(20);
        AudioManage.instance.OnApplicationPause(false);
        PauseGameControll.Instance!.ContinusGame();
        Assert.True(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialCondition));
        Wait(20);
        ticks.Add(Ticks());
        TutorialManage.Instance.EndAll();
        Wait(4);
        Assert.Equal([true, false, true], [.. ticks, Ticks()]);

        static bool Ticks() => App.Stage.Root.FindAll<SoundSource>().Single(static source => source.Clip == "snd_TimeClock").IsPlaying;
    }

    /// <summary>One finger holds the close button, another one opens the store above it: the shift doesn't go on behind the store.</summary>
    [Fact]
    public void NoShiftRunsBehindTheStore()
    {
        Open("2");
        Services.Add(new SkeletonIRVExample());
        Seat(1);
        BoostGameplay.Instance!.InitPopupInfoBoost(Booster.QuickService);
        Step(1);
        var close = Middle(App.Stage.Root.FindFirst<UIBoostInfo>()!.Node.FindFirst<Panel>()!.Close!);
        App.Stage.Input.Down(close, 1);
        Step(0.1f);
        App.Stage.Input.Tap(MiniTopbar.Instance!.imgGem.StagePosition, 2);
        Step(0.5f);
        App.Stage.Input.Up(close, 1);
        Step(1);
        Assert.Equal((true, true), (ShopController.Instance is not null, GameSetting.isOnPause));
    }
}
