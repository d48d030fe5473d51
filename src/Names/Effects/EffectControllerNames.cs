namespace Zestova.Game.Effects;

public static class EffectControllerNames
{
    extension(EffectController controller)
    {
        /// <summary>An effect that does what the caller wants: neither placed nor ended by itself.</summary>
        public Node? GetObjectInited(string name) => EffectDatas.Create(name) is { } effect ? controller.ParentEffect.AddChild(effect) : null;

        /// <summary><see cref="EffectController.MoveFood"/> for what may be seen where it landed for a while.</summary>
        public void MoveReward(Node FoodTrans, Vector2 start, Vector2 end, float duration, Action? action = null, float timeDelayDestroy = 0) =>
            controller.MoveFood(FoodTrans, start, end, duration, () =>
            {
                action?.Invoke();
                FoodTrans.After(timeDelayDestroy, FoodTrans.Destroy);
            });

        /// <summary>Throws something of the caller's.</summary>
        public void MoveObjectParabolBasic(
            Node transformMover, Vector2 PosStart, Vector2 end, float speed, float direction, Action? action = null, bool DisableObject = false)
        {
            transformMover.StagePosition = PosStart;
            transformMover.ThrowTo(end, direction, speed).Then(() =>
            {
                action?.Invoke();
                if (DisableObject) transformMover.IsActive = false;
            });
        }

        /// <summary>Lets an effect hop.</summary>
        public void MoveEffectDoJump(string name, Vector2 posBegin, Vector2 posEnd, float jumpower, int numjump, float duration, Action? action = null)
        {
            if (controller.Show(name, posBegin) is { } effect)
                effect.JumpTo(posEnd, jumpower, numjump, duration).Then(() => controller.Land(effect, action));
        }
    }
}
