namespace Zestova.Game.Effects;

/// <summary>Flights: on a bow, as a throw, in a straight line. Each thing that lands calls back.</summary>
public sealed partial class EffectController
{
    /// <summary>Flies something of the caller's on a bow; it takes 1.2 times the duration.</summary>
    public void MoveFood(Node FoodTrans, Vector2 start, Vector2 end, float duration, Action? action = null, bool isDestroy = false)
    {
        FoodTrans.StagePosition = start;
        FoodTrans.ArcTo(end, duration).Then(() =>
        {
            action?.Invoke();
            if (isDestroy) FoodTrans.Destroy();
        });
    }

    /// <summary>Flies a coin, gem or heart on a bow; it grows smaller.</summary>
    public void MoveEffectDuration(string name, Vector2 posBegin, Vector2 posEnd, float duration, Action? action = null)
    {
        if (Show(name, posBegin) is not { } effect) return;
        effect.ScaleTo(0.5f, duration).Ease(Ease.Linear);
        effect.ArcTo(posEnd, duration).Then(() => Land(effect, action));
    }

    /// <summary>Throws an effect: so fast sideways, so high over the straight way.</summary>
    public void MoveEffectParabol(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float direction, Action? action = null)
    {
        if (Show(name, posBegin) is { } effect) effect.ThrowTo(posEnd, direction, Speed).Then(() => Land(effect, action));
    }

    /// <summary>Throws one coin or gem that grows smaller. Of several the second and third are fainter.</summary>
    public void MoveObjectParabol(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float doCong, Action? action = null, int indexnumber = 1)
    {
        if (Show(name, posBegin) is not { } effect) return;
        effect.Opacity = 1.25f - (0.25f * indexnumber);
        effect.ScaleTo(0.3f, 1.5f);
        effect.ThrowTo(posEnd, doCong, Speed).Then(() => Land(effect, action));
    }

    /// <summary>Throws three, close behind each other; each calls back.</summary>
    public void MoveObjectTriple(string name, Vector2 posBegin, Vector2 posEnd, float Speed, float doCong, Action? action = null)
    {
        AudioManage.instance.PlayClickGem();
        for (var i = 1; i <= 3; i++)
        {
            var number = i;
            ParentEffect.After((i - 1) * 0.1f, () => MoveObjectParabol(name, posBegin, posEnd, Speed, doCong, action, number));
        }
        ParentEffect.After(2.3f, AudioManage.instance.PlayRunGem);
    }

    /// <summary>Moves an effect in a straight line.</summary>
    public Tween MoveEffectDotween(string name, Vector2 posBegin, Vector2 posEnd, float time, float delayShow = 0, Action? action = null) =>
        Show(name, posBegin) is { } effect ? effect.MoveTo(posEnd, time).Delay(delayShow).Then(() => Land(effect, action)) : default;

    /// <summary>What flew is gone; its last sparks may fade.</summary>
    internal void Land(Node effect, Action? action)
    {
        foreach (var part in effect.Children)
        {
            if (part is Particles particles) particles.Stop();
            else part.IsActive = false;
        }
        effect.After(LongestTrail, () => Keep(effect));
        action?.Invoke();
    }
}
