using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>
/// The tutorial of a feature, played when the feature first shows up. What the chef says and where stands in the table "MoreTutorialGP", one
/// row a step; what happens is a routine: those of a shift in MoreTutorialBase.Shift.cs, and so on. To add one, write its routine and
/// name it in the list below.
/// </summary>
public sealed partial class MoreTutorialBase : TutorialScript
{
    /// <summary>World units of the table, on the canvas.</summary>
    private const float Unit = 72;

    private readonly TypeMoreTutorial type;
    private readonly List<StepTutorial> rows;

    /// <summary>The row that comes next.</summary>
    private int step;

    private MoreTutorialBase(TypeMoreTutorial type, List<StepTutorial> rows) => (this.type, this.rows) = (type, rows);

    public override string Name => $"{type}";

    /// <summary>Explains a feature. False when no explanation begins: then the feature goes on by itself.</summary>
    public static bool Begin(TypeMoreTutorial type)
    {
        if (TutorialManage.Instance is not { } overlay || ScriptOf(type) is not { } script
            || GameSetting.HasTutorial(script.Key) || overlay.Has($"{type}"))
        {
            return false;
        }
        // What happens in every shift sooner or later is explained where it can be seen.
        if (GameSetting.isOnPause && type is TypeMoreTutorial.TutorialBurn or TypeMoreTutorial.TutorialTips or TypeMoreTutorial.TutorialMaxCombo) return false;
        if (Table.MoreTutorialGP.Value.Find(entry => entry.Type == $"{type}") is not { StepTutorial: { Count: > 0 } rows })
        {
            Log.Write($"There are no steps for {type}");
            return false;
        }
        overlay.Play(new MoreTutorialBase(type, rows));
        return true;
    }

    /// <summary>Explains a screen, unless quick hands have closed it or opened something above it meanwhile: then it is explained the next time.</summary>
    /// <param name="screen">Null for the scene itself.</param>
    public static bool Begin(TypeMoreTutorial type, UIPopup? screen) =>
        screen is not { IsClosing: true } && UIController.Instance.Newest == screen && Begin(type);

    /// <summary>Notes that a tutorial was seen: for players who have found out by themselves, and for testers who are past it.</summary>
    public static void Skip(TypeMoreTutorial type) => Note(type, 1);

    /// <summary>The chef has explained every feature: for tests and tools.</summary>
    internal static void SkipAll()
    {
        Array.ForEach(Enum.GetValues<TypeMoreTutorial>(), Skip);
        foreach (var rule in LevelRule.All) DataManager.SetTutorial(rule.Lesson.Key, 1);
    }

    /// <summary>It will come again.</summary>
    internal static void Forget(TypeMoreTutorial type) => Note(type, 0);

    /// <summary>Whether the player has seen it.</summary>
    public static bool IsKnown(TypeMoreTutorial type) => ScriptOf(type) is { } script && GameSetting.HasTutorial(script.Key);

    private static void Note(TypeMoreTutorial type, int state)
    {
        if (ScriptOf(type) is { } script) DataManager.SetTutorial(script.Key, state);
    }

    protected override IEnumerator Play() => ScriptOf(type)!.Value.Steps(this);

    /// <summary>Where it is noted that a tutorial was seen, and its routine.</summary>
    private static (string Key, Func<MoreTutorialBase, IEnumerator> Steps)? ScriptOf(TypeMoreTutorial type) => type switch
    {
        TypeMoreTutorial.TutorialBurn => (PlayerPrefKey.TUTORIAL_BURN, static run => run.TutorialBurn()),
        TypeMoreTutorial.TutorialTips => (PlayerPrefKey.TUTORIAL_TIPS, static run => run.TutorialTips()),
        TypeMoreTutorial.TutorialMaxCombo => (PlayerPrefKey.TUTORIAL_MAX_COMBO, static run => run.TutorialMaxCombo()),
        TypeMoreTutorial.TutorialCondition when LevelRule.Now is { } rule => (rule.Lesson.Key, static run => run.TutorialCondition()),
        TypeMoreTutorial.TutorialNeedMoreTime => (PlayerPrefKey.TUTORIAL_NEED_TIME, static run => run.TutorialNeedMoreTime()),
        TypeMoreTutorial.TutorialNeedMoreCus => (PlayerPrefKey.TUTORIAL_NEED_CUS, static run => run.TutorialNeedMoreCus()),
        TypeMoreTutorial.TutorialNSC => (PlayerPrefKey.TUTORIAL_NEED_SC, static run => run.ShowTutNSC()),
        TypeMoreTutorial.TutorialPlayWithAds => (PlayerPrefKey.PlayWithAds, static run => run.TutorialPlayWithAds()),
        TypeMoreTutorial.TutorialUpgrade => (PlayerPrefKey.TUTORIAL_UPGRADE, static run => run.TutorialUpgrade()),
        TypeMoreTutorial.TutorialUpgradeDone => (PlayerPrefKey.TUTORIAL_UPGRADEDONE, static run => run.TutorialUpgradeDone()),
        TypeMoreTutorial.TutorialLevel2 => (PlayerPrefKey.TUTORIAL_NEXT_LEVEL, static run => run.TutorialLevel2()),
        TypeMoreTutorial.TutorialInfinityHeart => (PlayerPrefKey.TUTORIAL_HEART, static run => run.TutorialInfinityHeart()),
        TypeMoreTutorial.TutorialShop => (PlayerPrefKey.FREEBOOST_X2_COINS, static run => run.TutorialShop()),
        TypeMoreTutorial.TutorialDecorate => (PlayerPrefKey.TUTORIAL_DECORATE, static run => run.TutorialDecorate()),
        TypeMoreTutorial.TutorialDailyTask => (PlayerPrefKey.TUTORIAL_DAILYTASK, static run => run.TutorialDailyTask()),
        TypeMoreTutorial.TutorialDailyWeeklyGift => (PlayerPrefKey.TUTORIAL_DAILY_GIFT, static run => run.TutorialDailyWeeklyGift()),
        TypeMoreTutorial.TutorialReplay => (PlayerPrefKey.TUTORIAL_COLLECT_KEY, static run => run.TutorialReplay()),
        TypeMoreTutorial.TutorialBoot4 => (PlayerPrefKey.TUTORIAL_BOOST_4, static run => run.TutorialBoot4()),
        TypeMoreTutorial.TutorialLevel11 => (PlayerPrefKey.TUTORIAL_LEVEL11, static run => run.PressPlay()),
        TypeMoreTutorial.TutorialNewCoin => (PlayerPrefKey.TUTORIAL_NEW_COIN, static run => run.TutorialNewCoin()),
        TypeMoreTutorial.TutorialSocial => (PlayerPrefKey.TUTORIAL_SOCIAL, static run => run.TutorialSocial()),
        TypeMoreTutorial.TutorialAskHeartSocial => (PlayerPrefKey.TUTORIAL_ASKHEART, static run => run.TutorialAskHeartSocial()),
        TypeMoreTutorial.TutorialPopupAds => (PlayerPrefKey.TUTORIAL_POPUP_ADS, static run => run.TutorialWatchAds()),
        TypeMoreTutorial.TutorialSSP => (PlayerPrefKey.TUTORIAL_SSP, static run => run.TutorialSSP()),
        _ => BoosterLesson.Of(type) is { } lesson ? (lesson.Mark, run => run.TutorialBoot(lesson)) : null,
    };

    /// <summary>The player has seen it: it never comes again.</summary>
    private void Complete() => GameSetting.SetTutorial(ScriptOf(type)!.Value.Key, 1);

    /// <summary>Shows the next row with a place lit up, and waits for a tap on it.</summary>
    /// <param name="hand">1 or 2: a hand shows how often to tap; 0 for none.</param>
    /// <param name="most">Seconds after which it goes on by itself.</param>
    private IEnumerator TapOn(PosTarget target, UIFocusTypeCT kind = UIFocusTypeCT.Button, int hand = 0, float most = 0)
    {
        yield return Find(target);
        yield return Ask(tapped => Show(target, kind, hand, lit: tapped), most);
        step++;
    }

    /// <summary>Like <see cref="TapOn"/>, and then the tapped button does what it always does.</summary>
    private IEnumerator Press(PosTarget target, UIFocusTypeCT kind = UIFocusTypeCT.Button)
    {
        yield return TapOn(target, kind, hand: 1);
        Tap(target);
    }

    /// <summary>Like <see cref="Press"/>, but the player may leave the button alone: a tap anywhere else goes on, too.</summary>
    private IEnumerator PressOrLeave(PosTarget target, UIFocusTypeCT kind = UIFocusTypeCT.Button, float most = 0)
    {
        var isPressed = false;
        yield return Find(target);
        yield return Ask(tapped => Show(target, kind, hand: 1, anywhere: tapped, lit: () =>
        {
            isPressed = true;
            tapped();
        }), most);
        if (isPressed) Tap(target);
    }

    /// <summary>Shows the next row with a place lit up, and waits for a tap anywhere.</summary>
    /// <param name="text">What the chef says, if it isn't what the row says.</param>
    private IEnumerator TapAnywhere(PosTarget target, UIFocusTypeCT kind, string? text = null, int hand = 0)
    {
        yield return Ask(tapped => Show(target, kind, hand, text, anywhere: tapped));
        step++;
    }

    private static void Tap(PosTarget target)
    {
        var node = PositionTarget.Find(target);
        (node as Button ?? node?.FindFirst<Button>())?.Tap();
    }

    /// <summary>Shows the next row, and keeps taps from the game.</summary>
    /// <param name="lit">Called when the player taps what is lit up. Without it and <paramref name="anywhere"/>, the tap reaches what lies there.</param>
    /// <param name="anywhere">Called when he taps anything else; without <paramref name="lit"/>, anything at all.</param>
    private TutorialManage Show(PosTarget target, UIFocusTypeCT kind, int hand, string? text = null, Action? lit = null, Action? anywhere = null)
    {
        var row = rows[Math.Min(step, rows.Count - 1)];
        var scale = new Vector2((float)row.ScaleTarget1x, (float)row.ScaleTarget1y);
        var overlay = Overlay;
        overlay.OnClear();
        _ = kind switch
        {
            UIFocusTypeCT.Circle or UIFocusTypeCT.TwoCircle => overlay.SetCircle1(scale, target),
            UIFocusTypeCT.Button => overlay.SetButton(scale, target),
            _ => overlay.SetTimeWait(scale, target),
        };
        if (hand > 0) overlay.SetHand(target, hand);
        if (row.ShowConverstion == 1 || text is not null)
        {
            overlay.SetConversation(
                new Vector2((float)row.converPosx, row.converPosy) * Unit, text ?? Texts.Of(row.Text), row.dir,
                show: anywhere is not null && lit is null);
        }
        return overlay.SetBlockInput(true, anywhere).SetTarget(kind, lit);
    }
}
