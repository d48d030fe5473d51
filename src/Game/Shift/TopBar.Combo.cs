namespace Zestova.Game.Shift;

/// <summary>Dishes served in quick succession: each makes the combo longer, and a longer one pays more.</summary>
public sealed partial class TopBar
{
    internal const int Longest = 8;

    private static readonly ParticleLook flakes = new("life/flake")
    {
        Rate = 4, Life = (1, 1.6f), Speed = (20, 36), Direction = (260, 280), Area = new Vector2(180, 0), Scale = (0.5f, 0.35f), Tint = 0xFFBDE9FF,
    };

    private static readonly ParticleLook sparks = new("map/effects/spark")
    {
        Burst = 7, Life = (0.3f, 0.5f), Speed = (110, 210), Gravity = 260, Scale = (0.5f, 0.15f), Tint = 0xFFFFE27A,
    };

    private readonly Picture[] LstItemCombo = new Picture[Longest];
    private readonly Picture board = new("kitchen1/hud/combo") { Anchor = Spot.TopRight, Position = new Vector2(-196, -38) };
    private readonly Picture dial = new("kitchen1/hud/dial") { X = -78 };
    private readonly Picture ClockCombo = new("kitchen1/hud/dial-full") { FillFrom = Fill.Clock, IsActive = false };
    private readonly Particles imgSnow = new(flakes) { Y = -30, IsActive = false };
    private readonly Label txtCombo = new(Texts.Of("Combos"), Looks.Counter, 130, 26);
    private readonly Label txtCoinCombo = new("", Looks.Counter with { Color = 0xFFFFE27A }) { IsActive = false };
    private float timeCombo, window;

    /// <summary>How many dishes so far: 1 to 8, or 0.</summary>
    public int ComboCount { get; private set; }

    /// <summary>The last label of a combo, for the tutorial that explains it.</summary>
    public Node? posCombo { get; private set; }

    /// <summary>Another dish was served.</summary>
    /// <param name="place">Where, on the canvas.</param>
    public void UpdateClockCombo(Vector2 place)
    {
        ComboCount = ComboCount == Longest ? 1 : ComboCount + 1;
        var step = ComboCount;
        window = 1;
        ClockCombo.FillAmount = 1;
        // The longest one can't be lost any more, only be followed by a new one.
        ClockCombo.IsActive = step < Longest;
        ShowMarkers(step);
        LstItemCombo[step - 1].ScaleThrough((1.6f, 0.1f), (1, 0.15f));
        AudioManage.instance.PlayComboSound(step - 1);
        if (step < TableCoinCombo.First) return;
        var coins = CoinsFor(step);
        AddCoin(coins);
        Achievements.CountCombo(step);
        txtCoinCombo.Text = $"+{coins}";
        txtCoinCombo.X = LstItemCombo[step - 1].X;
        txtCoinCombo.IsActive = true;
        txtCoinCombo.StopMotion();
        txtCoinCombo.Zoom = 0.7f;
        txtCoinCombo.ScaleTo(1, 0.1f).Ease(Ease.OutBack);
        txtCoinCombo.ScaleTo(0.7f, 0.1f).Delay(0.6f).Then(() => txtCoinCombo.IsActive = false);
        posCombo = FlyEffectComobo.Show(place, step, coins);
        if (step < Longest) return;
        Celebrate();
        Deeds.Count(Deed.ReachLongestCombo);
        After(0.5f, static () => MoreTutorialBase.Begin(TypeMoreTutorial.TutorialMaxCombo));
    }

    /// <summary>Takes the time that a combo waits for the next dish. Easy Combo makes it longer, as the ice on it shows, and counts as used once.</summary>
    public void UseBoost11()
    {
        timeCombo = GameSetting.Time_Combo * (GameSetting.useBoost11 ? GameSetting.valueBoost_11 : 1);
        if (GameSetting.useBoost11) GameManage.CountBooster(Booster.EasyCombo);
        imgSnow.IsActive = GameSetting.useBoost11;
        board.Source = GameSetting.useBoost11 ? "kitchen1/hud/combo-easy" : "kitchen1/hud/combo";
        dial.Source = GameSetting.useBoost11 ? "kitchen1/hud/dial-easy" : "kitchen1/hud/dial";
        ShowMarkers(ComboCount);
    }

    // All its stars burst, one after the other, unless the next combo has begun.
    private void Celebrate()
    {
        for (var i = 0; i < Longest; i++)
        {
            var star = LstItemCombo[i];
            After(0.07f * i, () =>
            {
                if (ComboCount != Longest) return;
                star.ScaleThrough((1.9f, 0.1f), (1, 0.2f));
                board.Children.Insert(0, new Particles(sparks) { Position = star.Position, DestroysItself = true });
            });
        }
    }

    private static int CoinsFor(int step) => Table.CoinCombo.Value.Coins.ElementAtOrDefault(step - TableCoinCombo.First);

    private void AddCoin(int coin)
    {
        GameSetting.Current_Coins += coin;
        GameSetting.Coins_Combo += coin;
        if (GameSetting.GoalType == LEVEL_TYPE.COIN) updateProgress(coin);
    }

    private void CountCombo(float seconds)
    {
        if (ComboCount == 0) return;
        window -= timeCombo > 0 ? seconds / timeCombo : 1;
        ClockCombo.FillAmount = window;
        if (window > 0) return;
        ComboCount = 0;
        ClockCombo.IsActive = false;
        ShowMarkers(0);
    }

    // While there is no combo the board says what it is for; ice says that, too.
    private void ShowMarkers(int lit)
    {
        txtCombo.IsActive = lit == 0 && !GameSetting.useBoost11;
        for (var i = 0; i < Longest; i++)
        {
            LstItemCombo[i].Source = i < lit ? "ui/star-on" : "ui/star-off";
            LstItemCombo[i].IsActive = !txtCombo.IsActive;
        }
    }

    private Node MakeCombo()
    {
        board.Children.Add([imgSnow, dial, ClockCombo.At(Spot.Center, -78, 1)]);
        for (var i = 0; i < Longest; i++)
            board.Children.Add(LstItemCombo[i] = new Picture("ui/star-off", 18, 18) { Position = new Vector2(-44 + (17.5f * i), 1) });
        board.Children.Add([txtCombo.At(Spot.Center, 17, 1), txtCoinCombo.At(Spot.Center, 0, -34)]);
        return board;
    }
}
