namespace Zestova.Game.Kit;

/// <summary>The light behind something great. It turns, but not where the processor draws: there it would cost more than all the rest.</summary>
public sealed class Rays : Node
{
    // Where it stands still, its edges are seen.
    private readonly Picture light = new("ui/rays") { IsSoft = App.Stage.View.HasCard };

    public Rays() : base("Rays")
    {
        Size = light.Size;
        Children.Add(light);
    }

    protected override void OnShown()
    {
        if (App.Stage.View.HasCard) light.Spin(360, 40).RealTime();
    }

    protected override void OnHidden() => light.StopMotion();
}
