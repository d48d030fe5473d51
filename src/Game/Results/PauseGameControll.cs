namespace Zestova.Game.Results;

/// <summary>The shift stands still: go on, begin again or leave, choose boosters, switch sound and music.</summary>
[Template("UI/Gameplay/GamePause")]
public sealed class PauseGameControll : UIPopup
{
    // How far the smaller buttons are from the middle.
    private const float Aside = 243;

    // Each board has its own colour of words.
    private readonly TextLook small = LevelScreen.BoardText with { Size = 21 };

    private readonly BoosterRow boosters = new(ShowUiBoost) { Y = 120 };

    /// <summary>Boosters that worked before the pause.</summary>
    private readonly bool[] running = [.. Enumerable.Range(0, GameSetting.ChosenBoosts.Length).Select(GameSetting.HasBoost)];

    public static PauseGameControll? Instance => Newest<PauseGameControll>();

    // A tap may open it, and the next one would begin the shift anew.
    protected override float Shield => Glance;

    protected override void OnClose() => ContinusGame();

    /// <summary>Back to the map in the middle of a shift: that costs a life.</summary>
    public static void BackWorldMap()
    {
        Defeat.Charge(isLeft: true);
        BoosterRow.Clear();
        IShift.Now?.Leave(showsOffers: false);
    }

    /// <summary>Names the boosters that go with the running shift, on the edge of a button that ends it; nothing if there are none.</summary>
    public static IEnumerable<Node> Price(Vector2 place)
    {
        var icons = BoosterRow.Spent.Select(static number => new Picture($"ui/icons/boost_{number}").Within(32, 32)).ToArray();
        if (icons.Length == 0) yield break;
        var row = new Row { Gap = 2, Children = { new Label("-1", Looks.Number with { Size = 22 }), icons } };
        row.Arrange();
        // However many there are: it stays clear of the next button.
        row.Zoom = MathF.Min(1, 154 / row.Width);
        yield return new Picture("ui/chip", (row.Width * row.Zoom) + 28, 42) { Position = place, Children = { row } };
    }

    /// <summary>Goes on; what was chosen meanwhile is spent and begins to work.</summary>
    public void ContinusGame()
    {
        var chosen = BoosterRow.Numbers.Where(number => GameSetting.ChosenBoosts[number] && !running[number]).ToList();
        HidePopup();
        GameSetting.UnPauseGame();
        foreach (var number in chosen)
        {
            BoosterRow.Spend(number);
            IShift.Now?.StartBooster(number);
        }
    }

    protected override void Created()
    {
        base.Created();
        foreach (var slot in boosters.FindAll<BoosterSlot>().Where(slot => running[slot.Number])) slot.ShowRunning();
    }

    protected override void Enabled()
    {
        base.Enabled();
        GameSetting.OnPauseGame();
        GameSetting.CountPause++;
        InterstitialGates.AskIfDue(InterstitialGates.Pause, ref GameSetting.CountPause);
    }

    protected override void Disabled()
    {
        // Music that was switched on here is heard already.
        if (GameSetting.isOnPause) GameSetting.StopAllAudio();
    }

    protected override void Opened() => boosters.Recommend();

    protected override Node Build() => new Panel(740, 590, Texts.Of("Pause/Title"), Close, LevelScreen.Board)
    {
        Y = -30,
        Children =
        {
            new Label(Texts.Of("Pause/Boosters"), LevelScreen.BoardText, 400, 34) { Y = 208 },
            boosters,
            new Row
            {
                Y = -4, Gap = 12,
                Children =
                {
                    new InfoRow("ui/sound", "", 309, 92, new Toggle(AudioManage.isPlaySound, AudioManage.instance.SettingSound)),
                    new InfoRow("ui/music", "", 309, 92, new Toggle(AudioManage.isPlayMusic, AudioManage.instance.SettingMusic)),
                },
            },
            Way("blue", "ui/restart", "Pause/Restart", ResetGame, -Aside),
            new TextButton(Texts.Of("Pause/Resume"), "green", 318, 112, ContinusGame) { Y = -150 },
            Way("red", "ui/leave", "Pause/Leave", ClickBackMap, Aside),
            // A new beginning takes them once more, or goes without.
            Price(new Vector2(-Aside, -86)),
        },
    };

    // The word below belongs to the button, and is tapped like it.
    private Button Way(string color, string icon, string term, Action tapped, float x)
    {
        var button = new Button($"ui/button-{color}", tapped, 144, 112)
        {
            Position = new Vector2(x, -166),
            Size = new Vector2(166, 146),
            Children = { new Picture(icon) { Y = 22 }, new Label(Texts.Of(term), small, 166, 28) { Y = -59 } },
        };
        button.Face!.Y = 16;
        return button;
    }

    /// <summary>Explains and sells a booster; the pause comes back afterwards.</summary>
    private static void ShowUiBoost(int number)
    {
        Instance?.MakeRoom();
        UIBoostInfo.Open(number, isFromPause: true);
    }

    // For something else that the player reads while the shift stands still.
    private void MakeRoom()
    {
        TakeNothing();
        HidePopup();
    }

    // Nothing that was chosen here is spent.
    private void TakeNothing()
    {
        foreach (var number in BoosterRow.Numbers) GameSetting.ChosenBoosts[number] &= running[number];
    }

    /// <summary>The same level from its beginning; it costs no life. This shift stands still until the new one is there.</summary>
    private void ResetGame()
    {
        TakeNothing();
        // What worked is taken along, as long as there is more of it, or a video has paid for it.
        foreach (var number in BoosterRow.Numbers) GameSetting.ChosenBoosts[number] &= GameSetting.FreeBoosts[number] || BoosterRow.Owned(number) > 0;
        HidePopup();
        Defeat.StartAgain();
    }

    private void ClickBackMap()
    {
        MakeRoom();
        Templates.Create("UI/Gameplay/WarningPause", Node.Parent!);
    }

    [State]
    private static void Example()
    {
        LevelScreen.Example(20, reached: 20);
        (DataManager.m_DataCurrency.Boost1, DataManager.m_DataCurrency.Boost6, GameSetting.isUsingFaskcook) = (3, 1, true);
    }

    [State("super hard")]
    private static void SuperHard() => (GameSetting.isSuperHard, GameSetting.Recommend_Boost) = (true, Booster.DoubleCoins);
}
