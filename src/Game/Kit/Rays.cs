namespace Zestova.Game.Kit;

/// <summary>The light behind something great. It turns, but not where the processor draws: there it would cost more than all the rest.</summary>
public sealed class Rays : Node
{
    private readonly Picture light = new("ui/rays") { IsSoft = true };

    public Rays() : base("Rays")
    {
        Size = light.Size;
        Children.Add(light);
    }

    protected override void OnShown()
    {
        if (!App.Stage.KeepsFrame) light.Spin(360, 40).RealTime();
    }

    protected override void OnHidden() => light.StopMotion();
}
