namespace Zestova.Game.Effects;

/// <summary>Tells the game when a figure's clip reaches a moment that has a name, like a box that bursts open.</summary>
/// <param name="CannonPaper">The moment's name in the figure's clips.</param>
public sealed class AnimBoxTrigger(string CannonPaper = "burst") : Component
{
    protected override void Created()
    {
        if (Node.FindAll<Figure>().FirstOrDefault() is { } box) box.Happened += Hear;
    }

    private void Hear(string moment)
    {
        if (moment == CannonPaper) EventDispatcher.Instance.Dispatch(EventName.EventSpineBoxReward);
    }
}
