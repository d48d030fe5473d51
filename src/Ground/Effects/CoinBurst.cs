using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>Pops up coins one after another, and each flies along a way to a counter, which jumps every time one lands.</summary>
public sealed class CoinBurst : Component
{
    private const float Pop = 0.2f, Flight = 0.66f;

    // After each coin of a step; three of them make one.
    private static readonly float[] pauses = [0.366f, 0.066f, 0.1f];

    /// <summary>The arrival of all that is collected: the counter jumps and settles.</summary>
    public static void Bump(Node target)
    {
        target.ScaleTo(1.5f, 0.3f).Ease(Ease.OutExpo);
        target.ScaleTo(1, 0.3f).Ease(Ease.OutExpo).Delay(0.5f);
    }

    /// <param name="quantity">Steps of three coins.</param>
    /// <param name="way">Places of the canvas; the last one is where they land.</param>
    public void CollectItem(int quantity, Node target, params Vector2[] way) => Run(PopItems(quantity, target, way));

    private IEnumerator PopItems(int quantity, Node target, Vector2[] way)
    {
        for (var step = 0; step < quantity; step++)
        {
            AudioManage.instance.PlayClickCoin();
            foreach (var pause in pauses)
            {
                Send(target, way);
                yield return pause;
            }
        }
    }

    private void Send(Node target, Vector2[] way)
    {
        var coin = EffectController.Instance.ParentEffect.AddChild(EffectDatas.Create(EffectName.CoinFly)!);
        (coin.Position, coin.Zoom) = (Node.StagePosition, 0);
        coin.ScaleTo(0.75f, Pop).Ease(Ease.OutBack);
        coin.FollowTo(way, Flight).Delay(Pop).Then(() =>
        {
            coin.Destroy();
            AudioManage.instance.PlayRunCoin();
            if (!target.IsDestroyed) Bump(target);
        });
    }
}
