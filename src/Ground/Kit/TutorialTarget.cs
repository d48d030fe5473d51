namespace Zestova.Game.Kit;

/// <summary>Marks a node that tutorials point at: <c>Components = { new TutorialTarget(PosTarget.ButtonPlay) }</c>.</summary>
public sealed class TutorialTarget(PosTarget name) : Component
{
    /// <summary>NONE while it isn't pointed at.</summary>
    public PosTarget PosTarget { get; set; } = name;

    /// <summary>The slot of a booster on the level screen.</summary>
    public static PosTarget SlotOf(int booster) => booster switch
    {
        1 => PosTarget.BoostNofire,
        3 => PosTarget.BoostX2,
        6 => PosTarget.BoostDouble,
        11 => PosTarget.Boost11,
        26 => PosTarget.Boost26,
        _ => PosTarget.NONE,
    };
}
