namespace Zestova.Game.Startup;

/// <summary>A tip on a loading screen, drawn anew each time. Sits on the label.</summary>
public sealed class ControlLoading : Component
{
    private static ControlLoading? instance;

    private int ran;

    public static ControlLoading? Instance => instance.Alive();

    /// <summary>The same tip in the present language.</summary>
    public void ResetText() => ((Label)Node).Text = Texts.Of($"Tips/Tip{ran}");

    protected override void Enabled()
    {
        instance = this;
        ran = App.Random.Next(1, 31);
        ResetText();
    }
}
