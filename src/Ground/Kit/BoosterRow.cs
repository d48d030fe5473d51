namespace Zestova.Game.Kit;

/// <summary>
/// The boosters that can be taken into a shift. A tap takes one or puts it back; the shift itself spends what was taken.
/// One that the player doesn't own leads to the store, one that is still locked tells its level.
/// </summary>
public sealed class BoosterRow : Row
{
    // From left to right, each with the name by which tutorials point at it.
    private static readonly (int Number, PosTarget Target)[] slots =
    [
        (Booster.CoolPans, PosTarget.BoostNofire), (Booster.TurboStove, PosTarget.BoostDouble), (Booster.DoubleCoins, PosTarget.BoostX2),
        (Booster.EasyCombo, PosTarget.Boost11), (Booster.HelpingHand, PosTarget.Boost26),
    ];

    /// <summary>Their numbers, from left to right.</summary>
    public static readonly int[] Numbers = [.. slots.Select(static slot => slot.Number)];

    private readonly Action<int> shop;

    /// <param name="shop">Sells one that the player has none of, by its number.</param>
    public BoosterRow(Action<int> shop) : base("BoosterRow")
    {
        this.shop = shop;
        Gap = 15;
        Children.Add(Numbers.Select(number => new BoosterSlot(number, this)));
    }

    /// <summary>A booster was tapped: it may have been taken or put back.</summary>
    public Action? Changed { get; set; }

    /// <summary>Nothing is taken any more.</summary>
    public static void Clear()
    {
        foreach (var number in Numbers) GameSetting.ChosenBoosts[number] = GameSetting.TimedBoosts[number] = GameSetting.FreeBoosts[number] = false;
        GameSetting.isNoTimer = false;
        GameSetting.ResetAddScoreBoost();
    }

    /// <summary>What the running shift has taken from the player's own.</summary>
    public static IEnumerable<int> Spent => Numbers.Where(static number => GameSetting.ChosenBoosts[number] && !GameSetting.FreeBoosts[number]);

    public static int Owned(int number) => DataManager.m_DataCurrency.GetBooster(GameSetting.BoostOf(number));

    /// <summary>Takes one of the player's own, for the running shift.</summary>
    public static void Spend(int number)
    {
        GameSetting.TypeItemOrvane = "Use_Boost";
        DataManager.m_DataCurrency.AddBooster(GameSetting.BoostOf(number), -1);
    }

    /// <summary>Whether the player has come far enough for a booster. One that the chef explained stays open, also when newer tables bring it later.</summary>
    public static bool IsUnlocked(int number) => GameData.CheckUnlockLevel(Table.BoostShop[number].LevelUnlock) || HasLearned(number);

    /// <summary>Whether the chef has explained it.</summary>
    public static bool HasLearned(int number) => GameSetting.HasTutorial($"{PlayerPrefKey.TUTORIAL_BOOST}{number}");

    /// <summary>What tutorials point at; NONE for a booster that isn't taken into a shift.</summary>
    public static PosTarget TargetOf(int number) => Array.Find(slots, slot => slot.Number == number).Target;

    /// <summary>Says what a booster does, and what endless lives are (0).</summary>
    public static string Explain(int number) => Texts.Of(number == 0 ? "Help/HelpBoost0" : Booster.Of(number)!.About);

    /// <summary>Tells the level that brings a booster.</summary>
    public static string OpensAt(int number)
    {
        var (world, level) = GameWorld.At(Table.BoostShop[number].LevelUnlock);
        return Texts.Of("New_Text_UnlockAt_Boost", $"{level}-1", Texts.Of(world == 1 ? "Map5" : "Map6"));
    }

    /// <summary>A little wobble that says: tap one.</summary>
    public void Wobble()
    {
        foreach (var slot in FindAll<BoosterSlot>()) slot.Wobble();
    }

    /// <summary>Points at the booster that helps most in this level, if there is one.</summary>
    public void Recommend()
    {
        var number = GameSetting.Recommend_Boost;
        if (FindAll<BoosterSlot>().FirstOrDefault(slot => slot.Number == number && !slot.IsRunning) is { } slot && IsUnlocked(number)) slot.Recommend();
    }

    internal void Tap(BoosterSlot slot)
    {
        var number = slot.Number;
        AudioManage.instance.PlayButtonNormalClick();
        if (!IsUnlocked(number))
        {
            Bubble.Toggle(slot, OpensAt(number));
        }
        else if (Owned(number) > 0 || GameSetting.ChosenBoosts[number])
        {
            GameSetting.ChosenBoosts[number] = !GameSetting.ChosenBoosts[number];
        }
        else
        {
            shop(number);
        }
        Changed?.Invoke();
    }
}

/// <summary>One of them: how many there are, whether it is taken, or the lock.</summary>
public sealed class BoosterSlot : Button
{
    private readonly Picture lockPicture = new("ui/lock") { Position = new Vector2(40, -28), Zoom = 0.56f };
    private readonly Picture check = new("ui/check") { Position = new Vector2(42, 38), Zoom = 0.62f };
    private readonly Picture badge = new("ui/plus") { Position = new Vector2(38, -36) };
    private readonly Label count = new("", Looks.Badge with { Size = 25 }, 38, 34) { Position = new Vector2(38, -35) };
    private readonly Picture icon;

    public BoosterSlot(int number, BoosterRow row) : base("ui/row", width: 114, height: 110)
    {
        Number = number;
        Add(new TutorialTarget(BoosterRow.TargetOf(number)));
        Sound = "";
        IsSwitch = true;
        Tapped = () => row.Tap(this);
        icon = new Picture($"ui/icons/boost_{number}", 84, 84) { Y = 5 };
        Children.Add([icon, lockPicture, badge, count, check]);
        Follow(() => (BoosterRow.IsUnlocked(Number), GameSetting.ChosenBoosts[Number] || IsRunning, BoosterRow.Owned(Number)), Show);
    }

    public int Number { get; }

    /// <summary>It works already: nothing is to be done about it any more.</summary>
    public bool IsRunning { get; private set; }

    // One that is taken has a tick instead of its number.
    private void Show((bool IsUnlocked, bool IsTaken, int Owned) now)
    {
        var (isUnlocked, isTaken, owned) = now;
        Face!.Source = isTaken ? "ui/row-on" : "ui/row";
        icon.IsGrey = !isUnlocked;
        lockPicture.IsActive = !isUnlocked;
        check.IsActive = isTaken;
        Find("Tip")?.IsActive = !isTaken;
        count.Text = $"{owned}";
        count.IsActive = isUnlocked && !isTaken && owned > 0;
        badge.IsActive = isUnlocked && !isTaken;
        badge.Source = count.IsActive ? "ui/count" : "ui/plus";
    }

    /// <summary>Shows that it works already.</summary>
    public void ShowRunning()
    {
        IsRunning = true;
        Tapped = null;
    }

    /// <summary>A tag on its upper edge: this one helps most.</summary>
    public void Recommend()
    {
        var tip = AddChild(new Tag(Texts.Of("LevelScreen/Recommended"), 136, 17) { Name = "Tip", Y = 43, Zoom = 0, IsActive = !check.IsActive });
        tip.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        tip.Every(4, () => tip.Swing(), first: 2);
    }

    /// <summary>A little wobble that says: tap me.</summary>
    public void Wobble() => icon.Wobble();
}
