namespace Zestova.Game.Ads;

/// <summary>The start of the publisher's tools. Without an address there is nothing to wait for.</summary>
public static class OrvaneMain
{
    public static bool InitStarted { get; private set; }

    /// <summary>Level records are only written once this is true.</summary>
    public static bool InitComplete { get; private set; }

    public static void Init() => InitStarted = InitComplete = true;
}
