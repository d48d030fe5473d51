using System.Collections;

namespace Zestova.Game.Progression;

/// <summary>A won key or card: pops up over its level and flies into the bar.</summary>
public sealed class KeyEffect : Node
{
    private const float FlightTime = 0.4f;

    private readonly Picture imgIcon;
    private readonly Func<Node?> target;
    private Routine? showing;

    /// <param name="target">Where to, asked when it sets out: the bars come to the map after the road. Null lets it vanish on the spot.</param>
    public KeyEffect(string icon, Func<Node?> target) : base("KeyEffect")
    {
        imgIcon = new Picture(icon, 76, 76) { Zoom = 0.5f, Opacity = 0 };
        this.target = target;
        Children.Add(imgIcon);
    }

    /// <summary>It isn't looked at any longer: it flies.</summary>
    public void SetOut() => showing?.Stop();

    /// <summary>Pops up, unless the player is in a hurry, and flies until it has landed.</summary>
    public IEnumerator Fly(bool isHurried)
    {
        if (!isHurried) yield return showing = Run(PopUp());
        imgIcon.StopMotion();
        (imgIcon.Opacity, imgIcon.Zoom) = (1, 1);
        if (target() is { } place)
        {
            EffectController.Instance.MoveEffectDotween(EffectName.EffectLineKeyCard, StagePosition, place.StagePosition, FlightTime);
            yield return this.MoveToStage(place.StagePosition, FlightTime);
        }
        AudioManage.instance.PlayCollectKey();
        Destroy();
    }

    private IEnumerator PopUp()
    {
        yield return 0.5f;
        imgIcon.FadeTo(1, 0.2f);
        imgIcon.ScaleTo(1.3f, 0.3f).Ease(Ease.OutBack);
        EffectController.Instance.RunEffect(this, EffectName.EffectKeyOutline);
        yield return 0.5f;
        yield return imgIcon.ScaleTo(1, 0.2f);
    }
}
