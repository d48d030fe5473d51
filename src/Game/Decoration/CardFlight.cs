namespace Zestova.Game.Decoration;

/// <summary>A card flies from the player's counter to what it builds. It is only for show: cards are taken when the thing stands there.</summary>
public static class CardFlight
{
    private const float Seconds = 1;

    private static Node? flying;

    /// <summary>One is on its way: nothing else is begun meanwhile.</summary>
    public static bool IsFlying => flying.Alive() is not null;

    /// <summary>What it flew to has gone.</summary>
    public static void End() => flying.Alive()?.DestroyNow();

    public static void Start(Node from, Node target, Action landed)
    {
        var card = EffectController.Instance.ParentEffect.AddChild(new Picture("areas/deco-card", 84, 84));
        card.StagePosition = from.StagePosition;
        flying = card;
        card.ScaleTo(0.5f, Seconds).Ease(Ease.Linear);
        card.Spin(-360, Seconds);
        var goal = card.Parent!.FromStage(target.StagePosition);
        card.JumpTo(goal, 120, 1, Seconds).Then(() =>
        {
            card.DestroyNow();
            AudioManage.instance.PlayCollectKey();
            landed();
        });
    }
}
