namespace Zestova.Game.Tests.Store;

/// <summary>
/// A new player's first fifty levels, through the real screens: five levels a day, then the game is closed until tomorrow.
/// The cooking and most lessons are left out.
/// </summary>
public sealed class OffersOnTheRoadTest : GameTest
{
    private readonly List<string> offered = [];
    private HashSet<UIPopup> open = [];

    private static UIPopup? Top => App.Stage.Root.FindAll<UIPopup>()
        .LastOrDefault(static popup => popup.Node.IsAwake && !popup.IsClosing && popup is not GameWin);

    /// <summary>A line for each day, with the level that comes next.</summary>
    [Fact]
    public void OffersComeOneAtATimeAndNeverInATutorial()
    {
        Begin();
        var days = new List<string>();
        while (GameData.OnGetLevel(1) <= 50)
        {
            for (var until = GameData.OnGetLevel(1) + 5; GameData.OnGetLevel(1) < until || GameManage.Instance is not null;) Act();
            days.Add(string.Join(", ", offered));
            offered.Clear();
            App.Preferences.Flush();
            Time.Advance(TimeSpan.FromHours(24));
            Begin();
        }
        Assert.Equal(
            """


            11 FirstPurchaseEvent, 12 PiggyPopup
            16 FirstPurchaseEvent, 17 WelcomePack, 20 FeaturePack, 21 WelcomePack
            21 FeaturePack, 21 FirstPurchaseEvent, 22 PiggyPopup, 25 SuperWelcomePack
            26 FeaturePack, 26 FirstPurchaseEvent, 29 SuperWelcomePack
            31 FeaturePack, 31 FirstPurchaseEvent, 35 MegaPack
            36 FeaturePack, 36 FirstPurchaseEvent, 37 WelcomePack, 41 WelcomePack
            41 FeaturePack, 41 FirstPurchaseEvent, 42 PiggyPopup, 45 SuperWelcomePack
            46 FeaturePack, 46 FirstPurchaseEvent, 49 SuperWelcomePack
            """,
            string.Join('\n', days));
    }

    private void Begin()
    {
        Restart(Folder);
        MapOffers.AreOff = false;
        Services.Add(new SkeletonIRVExample());
        Services.Add(new AddScorePiggy());
        MapOffers.NoteStart();
        ConnectDB.LoadDataGame();
        // The days below are those of these numbers.
        var bank = Table.PiggyData.Value;
        (bank.Time, bank.GemPiggyMin, bank.GemPiggyMax, bank.GemColPiggy1, bank.GemColPiggy2) = (72, 60, 120, 5, 3);
        GameSetting.SP_Num = 4;
        // A lesson about a booster keeps offers waiting.
        (int Booster, int Level)[] lessons = [(Booster.DoubleCoins, 10), (Booster.TurboStove, 14), (Booster.CoolPans, 19), (Booster.HelpingHand, 28)];
        foreach (var (booster, level) in lessons) Table.BoostShop[booster].LevelUnlock = level;
        foreach (var (number, pack) in Table.FeaturePack.Value) (pack.LevelUnlock, pack.TimeCountDown) = (14 + (5 * number), 24);
        GameSetting.isFirstTimeLoginGame = true;
        foreach (var type in (TypeMoreTutorial[])
            [
                TypeMoreTutorial.TutorialDecorate, TypeMoreTutorial.TutorialSocial,
                TypeMoreTutorial.TutorialUpgrade, TypeMoreTutorial.TutorialUpgradeDone,
            ])
        {
            MoreTutorialBase.Skip(type);
        }
        for (var level = 1; level <= GameData.TotalLevels(1); level++) GameSetting.SetTutorial($"Tutorial1{level}", 1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
    }

    /// <summary>Does what a player would do now.</summary>
    private void Act()
    {
        Note();
        if (TutorialManage.IsRunning && GameManage.Instance is null) Obey();
        else if (Top is LevelScreen) Tap(ButtonOf("Play"));
        else if (Top is DailyBonusController present) present.OnclickBtnClaim();
        else if (Top is { } popup) popup.Close();
        else if (GameWin.Instance is { } win) win.Close();
        else if (GameManage.Instance is { } shift) shift.TestButton(1);
        else if (Gates.Due(1) is { } gate) Open(gate);
        else Play();
        Step(1);
    }

    private void Obey()
    {
        if (TutorialManage.Instance?.AskedFor is { } place) App.Stage.Input.Tap(place);
    }

    private void Note()
    {
        var now = App.Stage.Root.FindAll<UIPopup>()
            .Where(static popup => popup.Node.IsAwake && popup is (SalePopup or FirstPurchaseController or PiggyBankManage))
            .ToHashSet();
        Assert.True(now.Count < 2, $"{string.Join(" and ", now)} at the same time");
        foreach (var offer in now.Except(open))
        {
            Assert.False(TutorialManage.IsRunning);
            offered.Add($"{GameData.OnGetLevel(1)} {offer.Node.Name[..^7]}");
        }
        open = now;
    }

    // Some levels open by themselves, if one waits a moment.
    private void Play()
    {
        for (var i = 0; i < 6 && Top is null && !TutorialManage.IsRunning; i++) Step(0.5f);
        if (Top is not null || TutorialManage.IsRunning) return;
        var next = NextJob.Find();
        ManageLevel.Instance!.Scrollmap1(next);
        Step(0.1f);
        Tap(ManageLevel.Instance.Drag_Level[next - 1]);
    }

    private void Open(Opening gate)
    {
        ManageLevel.Instance!.Scrollmap1(gate.Level);
        Step(0.1f);
        Tap(ManageLevel.Instance.Drag_Level[gate.Level - 1], 1);
        if (ObjectMap.Instance?.lstLandMark.FirstOrDefault(sight => sight.Opening == gate) is { } landmark) Tap(landmark);
    }
}
