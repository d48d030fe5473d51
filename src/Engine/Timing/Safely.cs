namespace Zestova.Engine.Timing;

/// <summary>One faulty callback must not stop the frame.</summary>
internal static class Safely
{
    /// <summary>Tests set this, so that an error in a callback fails them instead of being logged.</summary>
    public static bool Strict { get; set; }

    public static void Call(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error) when (!Strict)
        {
            Log.Error($"{call.Method.DeclaringType?.Name}.{call.Method.Name}", error);
        }
    }
}
