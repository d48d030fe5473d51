namespace Zestova.Game.Store;

/// <summary>A board that sells something makes way for what was bought: nobody wants to read its price behind that.</summary>
internal sealed class MakesWay : Component
{
    protected override void Created() => Follow(static () => BoxReward2020.Instance is null, isFree => Node.FadeTo(isFree ? 1 : 0, 0.2f).RealTime());
}
