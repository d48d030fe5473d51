using System.Collections;

namespace Zestova.Game.Kit;

/// <summary>
/// Rockets that burst left and right of what is celebrated: a few at once, some more slowly, and then there is peace.
/// They end sooner with the tap that goes on (<see cref="End"/>).
/// </summary>
public sealed class Fireworks : Node
{
    // Until the first one, from there to the next, and between the last ones.
    private const float First = 0.75f, Quick = 0.3f, Slow = 0.9f;

    private const float Growth = 0.5f, Glow = 1.1f, Fading = 0.2f;

    private static readonly (Vector2 Place, float Size)[] rockets =
    [
        (new(-500, 230), 1.05f), (new(470, 250), 1.1f), (new(-330, 196), 0.7f), (new(585, 150), 0.7f),
        (new(0, 190), 0.8f), (new(-590, 110), 0.62f), (new(330, 190), 0.66f),
    ];

    private readonly SoundSource sound = new();

    public Fireworks() : base("Fireworks") => Add(sound);

    /// <summary>Nothing more is seen or heard of them.</summary>
    public void End()
    {
        StopRoutines();
        sound.Stop(Fading);
        this.FadeTo(0, Fading).RealTime();
    }

    protected override void OnShown() => Run(Show());

    private IEnumerator Show()
    {
        yield return Wait.Real(First);
        for (var i = 0; i < rockets.Length; i++)
        {
            Burst(i);
            yield return Wait.Real(i < 2 ? Quick : Slow);
        }
    }

    private void Burst(int number)
    {
        var (place, size) = rockets[number];
        var rocket = AddChild(new Picture($"worlds/firework-{(number % 3) + 1}") { Position = place, Zoom = size * 0.2f });
        rocket.ScaleTo(size, Growth).Ease(Ease.OutExpo).RealTime();
        rocket.FadeTo(0, Glow).Delay(Growth).RealTime().Then(rocket.Destroy);
        sound.PlayOnce("FireworksSound");
    }
}
