namespace Zestova.Game.Kit;

/// <summary>Marks a node that tutorials point at: <c>Components = { new TutorialTarget(PosTarget.ButtonPlay) }</c>.</summary>
public sealed class TutorialTarget(PosTarget name) : Component
{
    /// <summary>NONE while it isn't pointed at.</summary>
    public PosTarget PosTarget { get; set; } = name;
}
