namespace Zestova.Game.Kit;

/// <summary>Marks a node that tutorials point at: <c>Components = { new TutorialTarget(PosTarget.ButtonPlay) }</c>.</summary>
public sealed class TutorialTarget(PosTarget name) : Component
{
    /// <summary>NONE while it isn't pointed at.</summary>
    public PosTarget PosTarget { get; set; } = name;

    /// <summary>The slot of a booster on the level screen.</summary>
    public static PosTarget SlotOf(int booster) => booster switch
    {
        Booster.CoolPans => PosTarget.BoostNofire,
        Booster.DoubleCoins => PosTarget.BoostX2,
        Booster.TurboStove => PosTarget.BoostDouble,
        Booster.EasyCombo => PosTarget.Boost11,
        Booster.HelpingHand => PosTarget.Boost26,
        _ => PosTarget.NONE,
    };
}
