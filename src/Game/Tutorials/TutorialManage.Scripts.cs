namespace Zestova.Game.Tutorials;

/// <summary>One tutorial at a time; whoever comes meanwhile waits.</summary>
public sealed partial class TutorialManage : IUpdate
{
    private readonly Node scripts = new("Scripts");

    /// <summary>A tutorial is running: no new customers come, nobody loses patience, nothing burns.</summary>
    public static bool IsRunning => Instance is { isTutorial: true };

    /// <summary>What <see cref="IsRunning"/> tells, set by the tutorial that runs.</summary>
    public bool isTutorial { get; set; }

    /// <summary>The lesson about burnt food is running: the kitchen stands still.</summary>
    public bool TutorialBurn { get; set; }

    /// <summary>Served customers stay where they are.</summary>
    public bool DontMoveCus { get; set; }

    /// <summary>Plays a tutorial as soon as no other one does.</summary>
    internal void Play(TutorialScript script)
    {
        scripts.Children.Add(new Node(script.Name) { IsActive = false, Components = { script } });
        Update(0);
    }

    /// <summary>Whether a tutorial runs or waits.</summary>
    internal bool Has(string name) => scripts.Children.Any(script => script.Name == name);

    public void Update(float seconds)
    {
        if (scripts.Children.Count > 0 && !scripts.Children.Any(static script => script.IsActive)) scripts.Children[0].IsActive = true;
    }

    /// <summary>However it ended: the game goes on.</summary>
    internal void End(TutorialScript script)
    {
        OnClear();
        isTutorial = TutorialBurn = DontMoveCus = false;
        script.Node.Destroy();
        StoreDoor.IgnoreSecondTap();
    }

    /// <summary>Ends the tutorial that runs and forgets those that wait: what they talk about is over.</summary>
    internal void EndAll() => scripts.Children.Clear();

    /// <summary>Lets a customer of a tutorial sit down.</summary>
    /// <param name="posBar">The place at the bar, 0 to 3.</param>
    public void CreateCusTut(int posBar)
    {
        if (posBar is >= 0 and <= 3) GameManage.Instance?.CreateCustomerTus2(posBar, posBar);
    }
}
