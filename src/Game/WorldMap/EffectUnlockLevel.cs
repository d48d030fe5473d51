namespace Zestova.Game.WorldMap;

/// <summary>Something that shrinks, flies to its place, and is replaced there by what it has unlocked.</summary>
public sealed class EffectUnlockLevel : Component
{
    private const float Small = 0.25f;

    /// <param name="pos">Where to, on the stage.</param>
    /// <param name="unlocked">Is shown when it arrives.</param>
    public void OnMove(Vector2 pos, Node unlocked)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Node.ScaleTo(Small, 0.2f).RealTime().Then(() => Node.MoveToStage(pos, 0.5f).RealTime().Then(() =>
        {
            unlocked.IsActive = true;
            Node.Destroy();
        }));
    }
}
