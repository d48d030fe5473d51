namespace Zestova.Game.Shell;

/// <summary>The program was started with --qa: testers may use shortcuts and tools that players must not have.</summary>
public static class QaMode
{
    public static bool IsOn { get; set; }
}
