namespace Zestova.Game.Kit;

/// <summary>Rockets that burst one after the other, left and right of what is celebrated.</summary>
public sealed class Fireworks : Node
{
    private const float Pause = 0.55f, Growth = 0.5f, Glow = 1.1f;

    private static readonly (Vector2 Place, float Size)[] rockets =
        [(new(-500, 230), 1.05f), (new(470, 250), 1.1f), (new(-330, 196), 0.7f), (new(585, 150), 0.7f), (new(0, 190), 0.8f), (new(-590, 110), 0.62f), (new(330, 190), 0.66f)];

    private int next;

    public Fireworks() : base("Fireworks") { }

    protected override void OnShown()
    {
        Burst();
        Every(Pause, Burst);
    }

    protected override void OnHidden() => Cancel(Burst);

    private void Burst()
    {
        var (place, size) = rockets[next % rockets.Length];
        var rocket = AddChild(new Picture($"worlds/firework-{(next++ % 3) + 1}") { Position = place, Zoom = size * 0.2f });
        rocket.ScaleTo(size, Growth).Ease(Ease.OutExpo).RealTime();
        rocket.FadeTo(0, Glow).Delay(Growth).RealTime().Then(rocket.Destroy);
        AudioManage.instance.PlayFireSound();
    }
}
