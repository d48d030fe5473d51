using static Zestova.Game.Kit.PosTarget;

namespace Zestova.Game.Tutorials;

/// <summary>Finds what a tutorial points at, wherever it stands now.</summary>
public static class PositionTarget
{
    /// <summary>The node that is meant, if it is on the screen.</summary>
    public static Node? Find(PosTarget target)
    {
        var found = target switch
        {
            NONE => null,
            <= STORAGE6 => Plate(target)?.Node,
            <= BAR4 => Guest(target - BAR1)?.StatusObj.Node,
            <= POINT20 => Station(target)?.Node,
            COCNUOC => FullCup,
            timeWait => Guest(1)?.StatusObj.TimeLest.Node,
            cusPatience => Guest(3)?.StatusObj.TimeLest.Node,
            modeTopBar => TopBar.instance?.IconTypeLevel.Parent,
            typeTopBar or TxtCoinTopBar => TopBar.instance?.iconCoins.Parent,
            coditionTopbar => TopBar.instance?.iconFinish.Parent,
            TextHeart or TextTimeHeart => TopBarMap.Instance?.imgHeart.Parent,
            imgCoinTopbar => TopBarMap.Instance?.imgCoins.Parent,
            ButtonShop => ButtonMap.Instance?.Find("shop"),
            btnExchangeCoin => ButtonMap.Instance?.Find("exchange"),
            ButtonDecorate => ButtonMap.Instance?.Find("decorate"),
            ButtonSocial => ButtonMap.Instance?.Find("team"),
            comboMax => TopBar.instance?.posCombo.Alive(),
            _ when LevelOf(target) is > 0 and var level => ManageLevel.Instance?.Drag_Level.ElementAtOrDefault(level - 1),
            _ => App.Stage.Root.FindAll<TutorialTarget>().LastOrDefault(mark => mark.PosTarget == target && mark.Node.IsAwake)?.Node,
        };
        return found is { IsAwake: true } ? found : null;
    }

    /// <summary>The place for dishes that is meant, or null.</summary>
    public static StorageBase? Plate(PosTarget target) => ManageRestarant.Instance?.lstStorage.ElementAtOrDefault(target - STORAGE1);

    /// <summary>The station that is meant, or null.</summary>
    public static ItemClickBase? Station(PosTarget target) => ManageRestarant.Instance?.LstItemClick.Find(station => TargetOf(station) == target);

    /// <summary>What a station is called here.</summary>
    public static PosTarget TargetOf(ItemClickBase station) => PAN1 + (int)station.TypePos;

    /// <summary>The first full glass under the drink machine; an empty one while there is none.</summary>
    private static Node? FullCup => ManageRestarant.Instance?.LstItemClick
        .SelectMany(static station => station.Lstclock)
        .MaxBy(static cup => cup.Phase == ClockPhase.Done)?.Node;

    private static CustomerObject? Guest(int bar) => GameManage.Instance?.lstBar[bar].ObjCustomerCurrent;

    // The level of the map on which something is new.
    private static int LevelOf(PosTarget target) => target switch
    {
        Level2 => 2,
        Level4 => 4,
        LevelBoost4 => GameWorld.At(Table.BoostShop[Booster.QuickService].LevelUnlock).Level,
        // Nobody can have these two boosters.
        LevelBootDouble => Table.BoostShop[Booster.DoubleBatch].LevelUnlock,
        LevelBoost12 => GameWorld.At(Table.BoostShop[Booster.LiveMusic].LevelUnlock).Level,
        LevelReplay => NextJob.Find(),
        _ => Array.Find(BoosterLesson.All, lesson => lesson.Target == target)?.Level ?? 0,
    };
}
