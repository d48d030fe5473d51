namespace Zestova.Game.Settings;

/// <summary>The program was started with --qa: testers may use shortcuts and tools that players must not have.</summary>
public static class QaMode
{
    public static bool IsOn { get; private set; }

    /// <summary>Shows the tools. Call it before the first scene opens.</summary>
    public static void Start()
    {
        IsOn = true;
        _ = CheatForQA.Instance;
    }
}
