namespace Zestova.Game.Publisher;

/// <summary>The start of the publisher's record. It is all done at once: whatever has to ask the network does so later, and nobody waits for it.</summary>
public static class OrvaneMain
{
    public static bool InitStarted { get; private set; }

    /// <summary>Level records are only written once this is true.</summary>
    public static bool InitComplete { get; private set; }

    public static void Init()
    {
        if (InitStarted) return;
        InitStarted = true;
        // The settings come first: every record says which experiment the player belongs to.
        OrvaneConfig.Init();
        InitComplete = true;
        _ = DwhSender.Instance;
    }
}
