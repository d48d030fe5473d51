namespace Zestova.Engine.Timing;

/// <summary>One faulty callback must not stop the frame.</summary>
internal static class Safely
{
    /// <summary>Tests set this, so that an error in a callback fails them instead of being logged.</summary>
    public static bool Strict { get; set; }

    /// <returns>Whether it came to its end.</returns>
    public static bool Call(Action call) => Call(call, static call => call(), call);

    /// <summary>The same for what is called on every frame and must leave no garbage behind.</summary>
    public static bool Call<T>(T on, Action<T> call) => Call(on, call, call);

    private static bool Call<T>(T on, Action<T> call, Delegate named)
    {
        try
        {
            call(on);
            return true;
        }
        catch (Exception error) when (!Strict)
        {
            Log.Error($"{named.Method.DeclaringType?.Name}.{named.Method.Name}", error);
            return false;
        }
    }
}
