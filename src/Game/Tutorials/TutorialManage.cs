namespace Zestova.Game.Tutorials;

/// <summary>What the tutorials hold back in a shift while they explain something.</summary>
public sealed class TutorialManage : Component
{
    private static TutorialManage? instance;

    public static TutorialManage? Instance => instance.Alive();

    /// <summary>One is running: no new customers come, nobody loses patience, nothing burns.</summary>
    public bool isTutorial { get; set; }

    /// <summary>The one about burnt food: the kitchen stands still.</summary>
    public bool TutorialBurn { get; set; }

    /// <summary>Served customers stay where they are.</summary>
    public bool DontMoveCus { get; set; }

    protected override void Enabled() => instance = this;
}
