namespace Zestova.Game.Tutorials;

/// <summary>Marks a node that tutorials point at: <c>Components = { new TutorialTarget(PosTarget.ButtonPlay) }</c>.</summary>
public sealed class TutorialTarget(PosTarget name) : Component
{
    public PosTarget PosTarget => name;
}
